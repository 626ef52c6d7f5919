using Engine;
using Game.Debug;
using Game.Events.Cooking;
using Game.Hotel;
using Game.Rooms.Decorating;
using Game.UI;

namespace Game.Tests.UI;

public sealed class WindowPartsTests : Scene
{
    public WindowPartsTests() => Host.Step(0.1f);

    /// <summary>These paths are looked up only when somebody asks, so opening the window does not prove them.</summary>
    [Fact]
    public void ThePartsThatWindowsHandOutAreInTheirTrees()
    {
        Assert.True(Open<LevelObjWindow>(UINameConst.LevelObjUI).CloseTrans.ActiveInTree);
        Assert.True(Open<UpgradeAndLevelController>(UpgradeAndLevelController.Path).CloseTrans.ActiveInTree);
        Assert.True(Open<UpgradeWindow>(UINameConst.UpgradeUI).UpgradeCurrencyController.IsRunning);
        var bar = Open<UIDecorationExpBarController>(UINameConst.UIDecorationExpBar);
        Assert.NotSame(bar.IconPoint, bar.PopupNode);
        Assert.True(bar.PlayChestOpenAnimation() > 0);
        Assert.Empty(Lines);
    }

    [Fact]
    public void TheKitchensWindowsAreClosedFromOutside()
    {
        foreach (var (path, close) in new (string, Action)[] { (UIFridge.Path, UIFridge.Close), (UIClaimFood.Path, UIClaimFood.Close), (UIClaimFoodMaterial.Path, UIClaimFoodMaterial.Close) })
        {
            WindowSamples.Open(path);
            Assert.True(UIManager.Instance.IsWindowOpen(path), path);
            close();
            Host.Step(0.5f);
            Assert.False(UIManager.Instance.IsWindowOpen(path), path);
        }
    }

    [Fact]
    public void WhoeverOpensTheUnlockWindowHearsOnceThatItClosed()
    {
        var closed = 0;
        var window = UnlockController.Open(() => closed++, 3, 5, 1)!;
        Host.Step(1);
        Assert.Equal((0, 3), (closed, window.keyCount));
        UIManager.Instance.ClearAllWindows();
        Host.Step(1);
        Assert.Equal(1, closed);
    }

    [Fact]
    public void ThreeTapsOnEachSideInEveryRoundOpenTheCheckOfFiles()
    {
        var secret = new GameObject("Secret").Add<Game.Downloads.EnterAssetCheck>();
        secret.loopTime = 1;
        for (var taps = 0; taps < 6; taps++)
        {
            secret.LeftOnClick();
            Assert.False(UIManager.Instance.IsWindowOpen(Game.Downloads.AssetCheck.Path));
            secret.RightOnClick();
        }
        Assert.True(UIManager.Instance.IsWindowOpen(Game.Downloads.AssetCheck.Path));
    }

    private static T Open<T>(string path) where T : UIWindow
    {
        UIManager.Instance.ClearAllWindows();
        Host.Step(0.5f);
        WindowSamples.Open(path);
        Host.Step(1);
        return UIManager.Instance.GetOpenedWindowByPath<T>(path)!;
    }
}
