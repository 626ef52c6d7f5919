/*
 * Checks that three taps on the user id and three on the version, done twice over, open the window
 * that checks the files.
 */
using Engine;
using Game.Downloads;
using Game.Profile;
using Game.Tests.Home;
using Game.UI;

namespace Game.Tests.Profile;

public sealed class SettingsTests
{
    [Fact]
    public void TheSmallPrintHidesTheWayToTheCheckOfFiles()
    {
        using var player = new Player();
        UIManager.Instance.OpenWindow<HotelSetController>(UIWindowType.Normal);
        player.Do("wait 1");
        for (var rounds = 0; rounds < 2; rounds++)
        {
            // Looked at before each round, so 6 of the 12 taps must not be enough.
            Assert.False(UIManager.Instance.IsWindowOpen(AssetCheck.Path));
            foreach (var text in (string[])["UserID", "Version"])
                for (var taps = 0; taps < 3; taps++)
                    player.Do("tap Set/Text/" + text);
        }
        Host.Step(0.5f);
        Assert.True(UIManager.Instance.IsWindowOpen(AssetCheck.Path));
    }
}
