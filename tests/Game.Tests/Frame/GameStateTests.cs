/*
 * Drives the game's states, the start of its subsystems and its choice of quality, and reads the
 * results from shared objects such as Main.Game, Pointer, Screen and Time. State changes take
 * simulated time, so Host.Step runs before their outcome is checked. Where Lines must be empty,
 * the change has to pass without logging anything.
 */
using Engine;
using Engine.Input;
using Game.App;
using Game.Frame;
using Game.Rooms;
using Game.UI;
using Sdk.Core;

namespace Game.Tests.Frame;

public sealed class GameStateTests : Scene
{
    [Fact]
    public void ASmallGameGetsItsFingersAndCanvasBehindTheCurtainAndGivesThemBack()
    {
        var presses = 0;
        var done = 0;
        Pointer.WentDown += _ => presses++;
        Host.Step(0.1f);
        PressWithTwoFingers();
        // Two fingers went down but one press was counted: multi-touch is off before the small
        // game.
        Assert.Equal(1, presses);

        Main.Game.ChangeState(StateTinyGame.Instance(), true, () => done++);
        Host.Step(2.4f);
        // The change waits behind the transition window: after 2.4 seconds the window is open and
        // the small game is not yet the state.
        Assert.Equal((false, true), (Main.Game.IsInTinyGame(), UIManager.Instance.IsWindowOpen(UINameConst.UITransition)));
        Host.Step(0.7f);
        Main.Game.ChangeState(StateTinyGame.Instance(), false, () => done++);
        PressWithTwoFingers();
        // Both fingers count now, 1 + 2 = 3. Two requests for the same state leave done at 1, so
        // the repeated one adds no call.
        Assert.Equal((true, 3, 1), (Main.Game.IsInTinyGame(), presses, done));
        Assert.InRange(Screen.Canvas.Y, 767.9f, 769);

        Main.Game.ChangeState(StateLogin.Instance());
        Host.Step(0.3f);
        Main.Game.ChangeState(StateLoading.Instance());
        Host.Step(0.3f);
        Assert.Equal((false, Screen.BaseCanvas), (Pointer.MultiTouch, Screen.Canvas));
        Assert.Empty(Lines);
    }

    [Fact]
    public void ComingHomeAsAStateClearsTheMarkInThePreferences()
    {
        // Any value but 0 will do, so that the reset on entering the home state can be seen.
        PreloadSubSystem.Instance.ExceptTag = 3;
        Main.Game.ChangeState(StateInHome.Instance);
        Host.Step(0.3f);
        Assert.Equal(0, PreloadSubSystem.Instance.ExceptTag);
        Assert.Empty(Lines);
    }

    [Fact]
    public void AProgramWithoutTheUsualStartReachesTheLoadingScreenThroughItsSubsystems()
    {
        var all = new SubSystemManager();
        all.AddSubSystem<AccountSubSystem>("Own");
        all.AddSubSystem<AppleAccountSubSystem>();
        all.AddSubSystem<UISubSystem>();
        all.AddSubSystem<RecycleSystem>();
        all.AddSubSystem<CookingSubSystem>();
        all.AddSubSystem<GameStartWarmer>();
        // Adding a subsystem does not initialise it. Start does so before it returns, which is why
        // no Host.Step stands between it and the next check.
        Assert.Equal((false, SceneType.Non), (CookingSubSystem.Instance.IsInit, SceneFsm.mInstance.GetCurrSceneType()));

        all.Start();

        Assert.Equal((true, SceneType.Loading), (CookingSubSystem.Instance.IsInit, SceneFsm.mInstance.GetCurrSceneType()));
        Assert.Empty(Lines);
    }

    /// <summary>
    /// On a phone 1200 megahertz or 1199 megabytes is enough to be held back, while 1250 with 1200
    /// passes. A zero does not count as weak, so 0 and 0 keep 60 frames and all 2400 pixels.
    /// </summary>
    [Theory]
    [InlineData(false, 800, 512, 60, 2400)]
    [InlineData(true, 1200, 4096, 30, 1194)]
    [InlineData(true, 0, 1199, 30, 1194)]
    [InlineData(true, 1250, 1200, 60, 2400)]
    [InlineData(true, 0, 0, 60, 2400)]
    public void OnlyAWeakPhoneGetsFewerFramesAndPixels(bool isMobile, int megahertz, int megabytes, int frames, int width)
    {
        DeviceHelper.Facts = new Machine(isMobile, megahertz, megabytes);
        var quality = new GameObject("Quality").Add<QualityManager>();
        Screen.Resize(2400, 1080);
        QualitySubSystem.Instance.AutoApply();
        // Read before the shared settings are put back and compared afterwards, so a failed
        // assertion cannot leave later tests with a weak device or another screen size.
        var got = (Time.TargetFrameRate, (int)Screen.Size.X);
        DeviceHelper.Facts = new DeviceFacts();
        quality.MatchQuality();
        Screen.Resize(1334, 750);

        Assert.Equal((frames, width), got);
    }

    private static void PressWithTwoFingers()
    {
        // Both fingers go down before either is lifted; lifting one first would make two single
        // touches and prove nothing about multi-touch.
        for (var finger = 0; finger < 2; finger++)
            Pointer.Down(new(100), finger);
        for (var finger = 0; finger < 2; finger++)
            Pointer.Up(new(100), finger);
        Host.Step(0.3f);
    }

    private sealed class Machine(bool isMobile, int megahertz, int megabytes) : DeviceFacts
    {
        public override bool IsMobile => isMobile;

        public override int ProcessorMegahertz => megahertz;

        public override int MemoryMegabytes => megabytes;
    }
}
