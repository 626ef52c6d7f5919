/*
 * Opens the shop over a panel and closes both again, to check that the main bar returns only when
 * the last of them has gone.
 */
using Game.Cards.Level;
using Game.Debug;
using Game.Home;
using Game.UI;

namespace Game.Tests.Home;

public sealed class BarReturnTests : IDisposable
{
    private readonly Player player = new();

    public void Dispose() => player.Dispose();

    [Theory]
    [InlineData("Osk3UI/Mail/FBMailBox")]
    [InlineData("PiggyBank/PiggyBankMainUI")]
    public void TheBarComesBackAfterAShopThatWasOpenedOverAPanel(string panel)
    {
        WindowSamples.Open(panel);
        player.Do("wait 1");
        CardPassCtrl.OpenShop();
        player.Do("wait 1\nkey Escape\nwait 1");
        Assert.Equal(
            (false, true),
            (UIManager.Instance.IsWindowOpen(UINameConst.ShopUI), UIManager.Instance.IsWindowOpen(panel))
        );
        // The shop is closed but the panel beneath it is still open, so the bar must stay away.
        Assert.True(UIMainGroupController.Instance!.IsOut);
        player.Do("key Escape\nwait 1.5");
        Assert.False(UIMainGroupController.Instance.IsOut);
    }
}
