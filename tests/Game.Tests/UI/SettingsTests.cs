using Engine.Audio;
using Game.Tests.Home;
using Game.UI;

namespace Game.Tests.UI;

public sealed class SettingsTests : IDisposable
{
    private readonly Player player = new();

    public void Dispose() => player.Dispose();

    [Fact]
    public void TheSwitchForSoundsSilencesButtonsTooAndClicksOnlyWhenTurnedOn()
    {
        var clicks = 0;
        UIManager.Instance.OpenWindow("Osk3UI/Setting/Setting");
        player.Do("wait 1");
        Sound.Began += _ => clicks++;
        foreach (var (button, heard) in new[] { ("ButtonSound", 0), ("ButtonMusic", 0), ("ButtonSound", 1), ("ButtonMusic", 2) })
        {
            player.Do("tap " + button);
            Assert.Equal(heard, clicks);
        }
    }
}
