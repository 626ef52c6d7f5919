/*
 * Starts the whole game anew for each test and watches the way from launch to home: missing files,
 * timing, the back key, the loading picture and hasty taps. The tests advance the game frame by
 * frame with RunUntil, or by a stretch of time with Host.Step, and nothing moves in between. Most
 * of them wait for home first, which is recognised by the main bar's controller being there.
 */
using Engine;
using Engine.Input;
using Game.App;
using Game.Cards.Map;
using Game.Frame;
using Game.Home;
using Game.Homecoming;
using Game.Startup;
using Game.UI;
using Sdk.Plugins;
using Sdk.Storage;

namespace Game.Tests.Home;

public sealed class LoadingTests
{
    public LoadingTests()
    {
        Host.Reset(1);
        Log.Sink = null;
        GameProgram.Start(
            new GameOptions
            {
                NoLessons = true,
                Meets = [],
                Debug = true,
            }
        );
    }

    private static bool IsHome() => UIMainGroupController.Instance is not null;

    [Fact]
    public void WhatIsMissingIsAskedForAndStopsNobody()
    {
        var asked = 0;
        // The file that is named does not exist, so asking again cannot help. Yes leads to a
        // second request and the same notice, and No must let her go home without the file.
        Sockets.Instance.Need(SceneType.Home, () =>
        {
            asked++;
            return ["rooms/nowhere.xml"];
        });
        RunUntil(static () => UIManager.Instance.IsWindowOpen(NoticeController.Path));
        Assert.Equal(1, asked);
        Click("YesButton");
        RunUntil(() => asked == 2 && UIManager.Instance.IsWindowOpen(NoticeController.Path));
        Click("NoButton");
        RunUntil(IsHome);
    }

    [Fact]
    public void EachStretchOfTheWayHomeIsTimedForItself()
    {
        RunUntil(IsHome);
        Host.Step(0.5f);
        // Loading stands there twice, once before the login and once before home, so each stretch
        // has its own entry.
        Assert.Equal(
            ["Launch", "Loading", "Login", "Loading", "Home"],
            PlatformRecorder.Instance.Of(APTUtils.Service).Select(static call => call.Name)
        );
    }

    [Fact]
    public void TheBackKeyAsksNothingBeforeThePlayerIsHome()
    {
        Host.Frame(1 / 60f);
        // The key is pressed before each frame on the way, so no moment is left out in which a
        // question could open.
        RunUntil(IsHome, beforeEachFrame: static () =>
        {
            Keys.Press("Escape");
            Assert.Empty(UIManager.Instance.Stack);
        });
        Host.Step(0.1f);
        Keys.Press("Escape");
        Host.Step(0.1f);
        Assert.True(UIManager.Instance.IsWindowOpen(NoticeController.Path));
    }

    [Fact]
    public void TheBackKeyOffersToLeaveAWayHomeThatTakesLong()
    {
        RunUntil(IsHome);
        Host.Step(1);
        // A bar that stands still holds the loading screen, as a slow download does.
        SceneFsm.mInstance.ChangeScene(SceneType.Loading, SceneType.Home);
        RunUntil(static () => Root.TryFind("LoadingCtr") is not null);
        // With its controller disabled the bar no longer advances, and the scene stays at Loading
        // until the key is pressed.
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
        RunUntil(IsHome);
        UiLoadingController.Show();
        var title = UiLoadingController.Instance!;
        var back = UiLoadingController.Instance!.Node.Find("bgNode")!;
        // The name counts for the next reload only. The label that is found below belongs to this
        // prefab.
        UiLoadingController.SetLoadingPrefab("Osk3UI/MainUI/HomeButton");
        title.ReloadFromData();
        Assert.NotNull(back.FindDeep("Label"));
        // The second time, the world's own picture is back with its figure.
        title.ReloadFromData();
        EventDispatcher.Queue(new SpeedUpLoadingAnimation(3));
        Host.Step(0.1f);
        // There is just one child, so the named picture was removed when the world's own came
        // back.
        Assert.Equal(3, Assert.Single(back.Children).Find<Engine.Animation.Character>("icon")!.Speed);
    }

    /// <summary>
    /// Nine taps come at different intervals, with smooth frames and with very long ones. However
    /// they fall, they may open the window but must not start the level or spend coins.
    /// </summary>
    [Theory]
    [InlineData(0.1f, 1 / 60f)]
    [InlineData(0.5f, 1 / 60f)]
    [InlineData(1f, 1 / 60f)]
    [InlineData(0.1f, 0.4f)]
    [InlineData(0.5f, 0.4f)]
    public void HoweverImpatientTheTapsOnTheNextLevelTheyOnlyOpenItsWindow(float between, float frame)
    {
        RunUntil(IsHome);
        Host.Step(1);
        var coins = UserData.Instance.GetRes(ResourceId.Gold);
        Tap(UIMainGroupController.Instance!.GoTinyGame, 9);
        var window = (PassEnterTipWindow)UIManager.Instance.GetOpenedWindowByPath(PassEnterTipWindow.Path)!;
        Assert.Equal(coins, UserData.Instance.GetRes(ResourceId.Gold));
        // The first tap on its own button is meant, however many came before.
        Tap(window.GetStartGameBtn, 1);
        Host.Step(1);
        // The window has closed, so its button took the very first tap.
        Assert.False(UIManager.Instance.IsWindowOpen(PassEnterTipWindow.Path));

        void Tap(GameObject button, int times)
        {
            var at = Camera.Interface.CanvasToScreen(button.CanvasPosition);
            var taps = 0;
            var now = 0f;
            // Runs for half a second beyond the last tap, so that late effects still show. Nine
            // taps 0.1 seconds apart take about 1.4 seconds.
            while (taps < times || now < taps * between + 0.5f)
            {
                // In a long frame several taps have come since the last one.
                while (taps < times && taps * between <= now)
                {
                    // The age tells how long ago the tap was made. With frames of 0.4 seconds and
                    // taps every 0.1, the second frame gets those of 0.1, 0.2 and 0.3 seconds with
                    // ages of 0.3, 0.2 and 0.1.
                    Pointer.Down(at, age: now - taps * between);
                    Pointer.Up(at);
                    taps++;
                }
                Host.Frame(frame);
                now += frame;
            }
        }
    }

    [Fact]
    public void OfAMapThatStandsTwiceInTheSaveOnlyOpenEntriesStay()
    {
        List<StorageMap> maps =
        [
            Map(1, isOpen: true),
            Map(2, isOpen: false),
            Map(3, isOpen: false),
            Map(1, isOpen: false),
            Map(3, isOpen: false),
            Map(4, isOpen: true),
            Map(4, isOpen: true),
        ];
        // The list is changed in place. Map 1 loses its closed entry, map 3 loses both as neither
        // is open, and map 4 keeps both. Map 2 is closed too but stands there once, so it stays.
        LoginController.CheckAndFixMapData(maps);
        Assert.Equal([1, 2, 4, 4], maps.Select(static map => map.MapId));

        static StorageMap Map(int id, bool isOpen) => new() { MapId = id, Unlock = isOpen };
    }

    /// <summary>
    /// Presses a button of the notice directly, which must be open, and gives the game a moment to
    /// react.
    /// </summary>
    private static void Click(string button)
    {
        UIManager.Instance.GetOpenedWindowByPath(NoticeController.Path).Click("Root/ButtonGroup/" + button);
        Host.Step(0.1f);
    }

    /// <summary>
    /// Advances the game until the condition holds and fails after 5000 frames, about 83 seconds of
    /// game time, so that a way that is stuck does not hang the tests.
    /// </summary>
    private static void RunUntil(Func<bool> isThere, Action? beforeEachFrame = null)
    {
        for (var frame = 0; !isThere(); frame++)
        {
            beforeEachFrame?.Invoke();
            Assert.True(frame < 5000);
            // Files are read on other threads meanwhile.
            Thread.Sleep(1);
            Host.Frame(1 / 60f);
        }
    }
}
