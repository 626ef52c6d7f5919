using Game.Debug;
using Game.Frame;

namespace Game.Tests.Home;

/// <summary>A player who keeps tapping in one place, whatever appears there.</summary>
public sealed class DrummingTests
{
    // Where the button into the level comes up over it.
    private const string TapLevelButton = "tap 1090 650";

    /// <summary>Who taps slowly sees the window, and has to tap a third time to mean it.</summary>
    [Theory]
    [InlineData("0.1", 9)]
    [InlineData("0.3", 9)]
    [InlineData("0.5", 2)]
    [InlineData("1", 2)]
    public void TheLevelButtonLeadsIntoNoLevel(string pause, int taps)
    {
        using var player = new Player();
        var owned = Player.Owns;
        player.Do(string.Join('\n', Enumerable.Repeat($"{TapLevelButton}\nwait {pause}", taps)) + "\nwait 1\nsee StarGameBtn");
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

    [Fact]
    public void TheButtonThatConfirmsADesignOpensNotThePieceBehindIt()
    {
        using var player = new Player();
        ReadyPlayers.Become(ReadyPlayers.Find("week2")!);
        player.Restart();
        player.Do(
            $"""
            tap 667 600
            wait 1.5
            {string.Join("\nwait 0.3\n", Enumerable.Repeat("tap 888 220", 5))}
            wait 1
            gone ConfirmSelectButton
            """
        );
    }
}
