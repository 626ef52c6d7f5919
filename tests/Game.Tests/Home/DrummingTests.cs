using Game.Debug;
using Game.Frame;

namespace Game.Tests.Home;

/// <summary>A player who keeps tapping in one place, whatever appears there.</summary>
public sealed class DrummingTests
{
    private const string TapLevelButton = "tap 1180 680";

    [Theory]
    [InlineData("0.1")]
    [InlineData("0.3")]
    [InlineData("0.5")]
    [InlineData("1")]
    public void TheLevelButtonLeadsIntoNoLevel(string pause)
    {
        using var player = new Player();
        var owned = Player.Owns;
        player.Do(string.Join('\n', Enumerable.Repeat($"{TapLevelButton}\nwait {pause}", 9)) + "\nwait 1\nsee StarGameBtn");
        Assert.Equal(owned, Player.Owns);
    }

    [Fact]
    public void TheSecondTapOnTheLevelButtonStartsNoVideo()
    {
        using var player = new Player();
        ReadyPlayers.Become(ReadyPlayers.Find("week2")!);
        UserData.Instance.SetRes(ResourceId.FreeTicket, 0);
        player.Do($"{TapLevelButton}\nwait 0.6\n{TapLevelButton}\nwait 6\nsee AdGameBtn");
    }
}
