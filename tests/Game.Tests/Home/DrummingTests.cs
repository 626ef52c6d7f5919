using Game.Debug;
using Game.Frame;

namespace Game.Tests.Home;

/// <summary>A player who keeps tapping in one place, whatever appears there.</summary>
public sealed class DrummingTests
{
    // Where the button into the level comes up over it.
    private const string TapLevelButton = "tap 1090 650";

    [Theory]
    [InlineData("0.1")]
    [InlineData("0.4")]
    [InlineData("0.6")]
    [InlineData("0.9")]
    public void TheLevelButtonLeadsIntoNoLevel(string pause)
    {
        using var player = new Player();
        var owned = Player.Owns;
        player.Do(string.Join('\n', Enumerable.Repeat($"{TapLevelButton}\nwait {pause}", 9)) + "\nwait 1\nsee StarGameBtn");
        Assert.Equal(owned, Player.Owns);
    }

    [Fact]
    public void WhoHasReadTheWindowPlaysWithoutMovingTheMouse()
    {
        using var player = new Player();
        player.Do($"{TapLevelButton}\nwait 1\n{TapLevelButton}\nwait-for CardPassPanel(Clone)");
    }

    /// <summary>The order comes up with "Buy" over the price of the wild cards.</summary>
    [Theory]
    [InlineData("0.4")]
    [InlineData("0.6")]
    [InlineData("1")]
    public void ThePriceOpensTheOrderAndBuysNothing(string pause)
    {
        using var player = new Player();
        Game.Store.CardShopModel.Instance.OpenShop();
        player.Do(
            $"""
            wait 1.5
            {string.Join('\n', Enumerable.Repeat($"tap 928 524\nwait {pause}", 8))}
            see TestPurchase/Root/BuyButton
            wait 1.5
            tap 928 524
            gone TestPurchase/Root/BuyButton
            """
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
