using Engine;
using Engine.Input;
using Game.App;
using Game.Cards.Map;
using Game.Frame;
using Game.Home;
using Game.Homecoming;
using Game.Startup;
using Game.UI;
using Sdk.Storage;

namespace Game.Tests.Home;

public sealed class LoadingTests
{
    public LoadingTests()
    {
        Host.Reset(1);
        Log.Sink = static (_, _) => { };
        GameProgram.Start(
            new GameOptions
            {
                NoLessons = true,
                Meets = [],
                Debug = true,
            }
        );
    }

    [Fact]
    public void WhatIsMissingIsAskedForAndStopsNobody()
    {
        var asked = 0;
        Sockets.Instance.Need(SceneType.Home, () =>
        {
            asked++;
            return ["rooms/nowhere.xml"];
        });
        RunUntil(static () => UIManager.Instance.IsWindowOpen("Osk3UI/Common/Notice"));
        Assert.Equal(1, asked);
        Click("YesButton");
        RunUntil(() => asked == 2 && UIManager.Instance.IsWindowOpen("Osk3UI/Common/Notice"));
        Click("NoButton");
        RunUntil(static () => UIMainGroupController.Instance is not null);
    }

    [Fact]
    public void TheBackKeyAsksNothingBeforeThePlayerIsHome()
    {
        Host.Frame(1 / 60f);
        RunUntil(static () =>
        {
            if (UIMainGroupController.Instance is not null)
                return true;
            Keys.Press("Escape");
            Assert.Empty(UIManager.Instance.Stack);
            return false;
        });
        Host.Step(0.1f);
        Keys.Press("Escape");
        Host.Step(0.1f);
        Assert.True(UIManager.Instance.IsWindowOpen("Osk3UI/Common/Notice"));
    }

    [Fact]
    public void TheBackKeyOffersToLeaveAWayHomeThatTakesLong()
    {
        RunUntil(static () => UIMainGroupController.Instance is not null);
        Host.Step(1);
        // A bar that stands still holds the pass as a slow download does.
        SceneFsm.mInstance.ChangeScene(SceneType.Loading, SceneType.Home);
        RunUntil(static () => Root.TryFind("LoadingCtr") is not null);
        Root.TryFind("LoadingCtr")!.Get<LoadingController>()!.Enabled = false;
        Host.Step(1.5f);
        Assert.Equal(SceneType.Loading, SceneFsm.mInstance.GetCurrSceneType());
        Keys.Press("Escape");
        Host.Step(0.5f);
        Click("YesButton");
        Host.Step(0.5f);
        Assert.True(Host.IsQuitting);
    }

    [Fact]
    public void ANamedPictureServesOnceAndTheWorldsOwnHurriesWithTheBar()
    {
        RunUntil(static () => UIMainGroupController.Instance is not null);
        UiLoadingController.Show();
        var title = UiLoadingController.Instance!;
        var back = UiLoadingController.Instance!.Node.Find("bgNode")!;
        UiLoadingController.SetLoadingPrefab("Osk3UI/MainUI/HomeButton");
        title.ReloadFromData();
        Assert.NotNull(back.FindDeep("Label"));
        title.ReloadFromData();
        EventDispatcher.Queue(new SpeedUpLoadingAnimation(3));
        Host.Step(0.1f);
        Assert.Equal(3, Assert.Single(back.Children).Find<Engine.Animation.Character>("icon")!.Speed);
    }

    [Theory]
    [InlineData(0.1f, 1 / 60f)]
    [InlineData(0.5f, 1 / 60f)]
    [InlineData(1f, 1 / 60f)]
    [InlineData(0.1f, 0.4f)]
    [InlineData(0.5f, 0.4f)]
    public void HoweverImpatientTheTapsOnTheNextLevelTheyOnlyOpenItsWindow(float between, float frame)
    {
        RunUntil(static () => UIMainGroupController.Instance is not null);
        Host.Step(1);
        var coins = UserData.Instance.GetRes(ResourceId.Gold);
        Tap(UIMainGroupController.Instance!.GoTinyGame, 9);
        var window = (PassEnterTipWindow)UIManager.Instance.GetOpenedWindowByPath(PassEnterTipWindow.Path)!;
        Assert.Equal(coins, UserData.Instance.GetRes(ResourceId.Gold));
        // The first tap on its own button is meant, however many came before.
        Tap(window.GetStartGameBtn, 1);
        Host.Step(1);
        Assert.False(UIManager.Instance.IsWindowOpen(PassEnterTipWindow.Path));

        void Tap(GameObject button, int times)
        {
            var at = Camera.Interface.CanvasToScreen(button.CanvasPosition);
            for (var (tap, waited) = (0, 0f); tap < times || waited < tap * between + 0.5f; waited += frame)
            {
                for (; tap < times && tap * between <= waited; tap++)
                {
                    Pointer.Down(at, age: waited - tap * between);
                    Pointer.Up(at);
                }
                Host.Frame(frame);
            }
        }
    }

    [Fact]
    public void AMapThatStandsTwiceInTheSaveKeepsWhatIsOpen()
    {
        List<StorageMap> maps =
        [
            Map(1, true),
            Map(2, false),
            Map(3, false),
            Map(1, false),
            Map(3, false),
            Map(4, true),
            Map(4, true),
        ];
        LoginController.CheckAndFixMapData(maps);
        Assert.Equal([1, 2, 4, 4], maps.Select(static map => map.MapId));

        static StorageMap Map(int id, bool unlock) => new() { MapId = id, Unlock = unlock };
    }

    private static void Click(string button)
    {
        UIManager.Instance.GetOpenedWindowByPath("Osk3UI/Common/Notice").Click("Root/ButtonGroup/" + button);
        Host.Step(0.1f);
    }

    private static void RunUntil(Func<bool> isThere)
    {
        for (var frame = 0; !isThere(); frame++)
        {
            Assert.True(frame < 5000);
            Thread.Sleep(1);
            Host.Frame(1 / 60f);
        }
    }
}
