using Game.Cards.Map;
using Game.Debug;
using Game.Frame;
using Game.UI;

namespace Game.Tests.Home;

/// <summary>A player who keeps tapping in one place, whatever appears there.</summary>
public sealed class DrummingTests
{
    private const string TapLevelButton = "tap 667 640";

    [Theory]
    [InlineData("0.1")]
    [InlineData("0.3")]
    [InlineData("0.5")]
    [InlineData("1")]
    public void NeitherTheLevelButtonNorAHarvestAboveItLeadsIntoALevel(string pause)
    {
        using var player = new Player();
        var drumming = string.Join('\n', Enumerable.Repeat($"{TapLevelButton}\nwait {pause}", 9));
        var owned = Player.Owns;
        player.Do(drumming + "\nsee StarGameBtn\nkey Escape\nwait 1");
        Assert.Equal(owned, Player.Owns);

        var harvest = HavrestMgr.GetHavrestCoin();
        UIManager.Instance.OpenWindow(HavrestSureWindow.Path);
        player.Do("wait 1\n" + drumming + "\nwait 3");
        Assert.Equal(
            (SceneType.Home, owned with { Coins = owned.Coins + harvest }),
            (SceneFsm.mInstance.GetCurrSceneType(), Player.Owns)
        );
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
    public void TheSecondHalfOfADoubleTapOnAHarvestOpensNoLevel()
    {
        using var player = new Player();
        UIManager.Instance.OpenWindow(HavrestSureWindow.Path);
        // The reward's button lies over the button into the next level; 667 663 is a point of both.
        player.Do(
            """
            wait 1
            tap RewardButton
            wait 0.38
            tap 667 663
            wait 1
            gone StarGameBtn
            tap 667 663
            wait 1
            see StarGameBtn
            """
        );
    }
}
