/*
 * Checks scene changes from the bare state machine up to the curtains that hide them. Recorder
 * states and the bus listeners added in the constructor write to one shared log, so its order
 * shows how leaving, entering, callbacks and messages follow each other. SceneFsm, CutSceneCtrl
 * and CommonCutSceneCtrl are shared instances driven by Host.Step, and the step lengths are chosen
 * to look before, during and after a curtain.
 */
using Engine;
using Game.Frame;
using Game.UI;

namespace Game.Tests.Frame;

public sealed class SceneFsmTests : Scene
{
    private static SceneFsm Scenes => SceneFsm.mInstance;
    private readonly List<string> log = [];

    public SceneFsmTests()
    {
        // Home and Chapter get recorders here; a test that needs a failing scene registers its
        // own.
        Scenes.Register(SceneType.Home, new Recorder("home", log));
        Scenes.Register(SceneType.Chapter, new Recorder("map", log));
        string[] messages =
        [
            EventEnum.OnNeedCheckTransSceneEnd,
            EventEnum.OnTransSceneEnd,
            EventEnum.OnTransSceneEffectStartOpen,
            EventEnum.OnTransSceneEffectEnd,
        ];
        foreach (var name in messages)
            EventDispatcher.Instance.AddEventListener<SceneType>(name, scene => log.Add($"{name} {scene}"));
    }

    [Fact]
    public void AChangeLeavesEntersAndThenTellsTheBus()
    {
        Scenes.ChangeScene(SceneType.Home, true);
        Scenes.ChangeScene(SceneType.Chapter, 1, 2);
        Host.Step(0.2f);
        // Both changes are complete before the first message arrives, so "OnTransSceneEnd Home"
        // comes when Chapter has already been entered.
        Assert.Equal(
            [
                "+home True",
                "-home",
                "+map 12",
                "OnNeedCheckTransSceneEnd Home",
                "OnTransSceneEnd Home",
                "OnTransSceneEnd Chapter",
            ],
            log
        );
        Assert.Equal((SceneType.Chapter, SceneType.Home), (Scenes.GetCurrSceneType(), Scenes.GetPreSceneType()));

        // No state is registered for this scene, so the request changes nothing and adds nothing
        // to the six entries.
        Scenes.ChangeScene(SceneType.CardPassEditor);
        Host.Step(0.2f);
        Assert.Equal(6, log.Count);
        Assert.Equal(SceneType.Chapter, Scenes.GetCurrSceneType());

        // Enter must still get an array, since string.Concat throws on a null one; the entry then
        // ends after the space.
        Scenes.ChangeScene(SceneType.Home, null);
        Host.Step(0.2f);
        Assert.Contains("+home ", log);
    }

    [Fact]
    public void AStateThatFailsDoesNotLockTheGameIn()
    {
        Scenes.Register(SceneType.HotelGame, new Recorder("broken", log) { Fails = true });
        Scenes.ChangeScene(SceneType.HotelGame);
        Host.Step(0.2f);
        Scenes.ChangeScene(SceneType.Home);
        Host.Step(0.2f);
        Assert.Equal(SceneType.Home, Scenes.GetCurrSceneType());
        // One line for the failed Enter and one for the failed Exit. Neither exception stops the
        // change to Home.
        Assert.Equal(2, Lines.Count);
    }

    [Fact]
    public void ACurtainCoversTheChange()
    {
        Scenes.ChangeSceneWithEffect(SceneType.Home, () => log.Add("covered"), () => log.Add("gone"));
        Host.Step(5);
        Assert.Equal(["covered", "+home ", "OnTransSceneEffectStartOpen Home", "gone", "OnTransSceneEffectEnd Home"], log);

        // For a scene without a state the curtain does not even cover: the log keeps its five
        // entries and one line reports the request.
        Scenes.ChangeSceneWithEffect(SceneType.CardPassEditor, () => log.Add("covered"));
        Host.Step(5);
        Assert.Equal((5, 1), (log.Count, Lines.Count));
    }

    [Fact]
    public void WhoPlaysAnotherCurtainTakesTheFirstOneDown()
    {
        CutSceneCtrl.Instance.Play(CutSceneCtrl.CutSceneType.Normal, stage => log.Add($"waves {stage}"));
        Host.Step(1.5f);
        CutSceneCtrl.Instance.Play(CutSceneCtrl.CutSceneType.Sakura, stage => log.Add($"blossom {stage}"));
        Host.Step(0.5f);
        // The waves are taken down when the blossom starts, so one active curtain is left, and the
        // waves report no further stage.
        Assert.Single(UIRoot.Instance.CutCanvas.Children, static each => each.Active && each.Get<Curtain>());
        Host.Step(5);
        // Nothing is playing any more, so an end sent by hand must not call the last listener
        // again.
        CutSceneCtrl.Instance.OnStageEvent(CutSceneCtrl.StageIndex.End);
        Assert.Equal(["waves CoverScreen", "blossom CoverScreen", "blossom StartOpen", "blossom End"], log);

        CutSceneCtrl.Instance.Play(CutSceneCtrl.CutSceneType.Black, stage => log.Add($"black {stage}"));
        Host.Step(0.1f);
        // Ends the black curtain before it has covered the screen. It vanishes at once and reports
        // End a single time, even after its usual time has passed.
        CutSceneCtrl.Instance.OnStageEvent(CutSceneCtrl.StageIndex.End);
        Assert.False(Curtain.IsAnyShown);
        Host.Step(3);
        Assert.Equal("black End", Assert.Single(log.Skip(4)));
    }

    [Fact]
    public void ACurtainKeepsItsPicturesUntilAnotherMapIsAskedForOrReached()
    {
        // The second row asks for map 13 and the third still shows it, because the player's map is
        // 11 as before. Reaching map 12 in the last row replaces the pictures. A -1 asks for no
        // map.
        foreach (var (at, asked, shown) in new[] { (11, -1, 11), (11, 13, 13), (11, -1, 13), (12, -1, 12) })
        {
            // The map is the level id's thousands: 11 becomes 11001.
            Game.Hotel.ClientMgr.Instance.CurLevelId = at * 1000 + 1;
            CutSceneCtrl.Instance.Play(CutSceneCtrl.CutSceneType.Normal, static _ => { }, 0, asked);
            Host.Step(0.5f);
            Assert.Contains(
                $"map{shown}",
                Root.Node.FindDeep("Photo_Img02")!.Get<Engine.UI.Image>()!.Sprite!.Name,
                StringComparison.OrdinalIgnoreCase
            );
            Host.Step(3);
        }
    }

    [Fact]
    public void TheNewScenesWindowTakesTheCurtainAwayAndOneThatForgetsIsNamed()
    {
        var curtains = CommonCutSceneCtrl.Instance;
        curtains.OpenCutSceneWithPreload(CommonCutSceneCtrl.CutSceneType.Normal, SceneType.Home, () => log.Add("covered"));
        // Closing is requested before the screen is covered. The request has to wait until the
        // scene has changed, or the change would be seen.
        curtains.CloseCutScene(0, () => log.Add("gone"));
        Host.Step(0.5f);
        Assert.Empty(log);
        Host.Step(2);
        Assert.Equal(["covered", "+home ", "OnTransSceneEnd Home", "gone"], log);
        Assert.False(curtains.IsInCutScene());

        // Nobody closes this curtain. It still stands after 4 seconds and is gone after 8, with
        // one line that names the scene.
        curtains.OpenCutSceneWithPreload(SceneType.Chapter);
        Host.Step(4);
        Assert.True(curtains.IsInCutScene());
        Host.Step(4);
        Assert.False(curtains.IsInCutScene());
        Assert.Contains("Chapter", Assert.Single(Lines));
    }

    [Fact]
    public void TheStartOfAChangeIsToldAtOnceAndIsNoArgumentOfTheScene()
    {
        // With two callbacks the second runs at once, before any step. What follows them, here 7,
        // is handed to the scene's Enter.
        CommonCutSceneCtrl.Instance.OpenCutSceneWithPreload(
            CommonCutSceneCtrl.CutSceneType.Normal,
            SceneType.Home,
            () => log.Add("covered"),
            () => log.Add("begun"),
            7
        );
        Assert.Equal(["begun"], log);
        Host.Step(2.5f);
        Assert.Equal(["begun", "covered", "+home 7"], log.Take(3));
    }

    /// <summary>
    /// Writes its entry before it throws, so a failed attempt is visible in the log as well.
    /// Arguments are joined without a separator: 1 and 2 read "12".
    /// </summary>
    private sealed class Recorder(string name, List<string> log) : FsmState<SceneFsm>
    {
        public bool Fails { get; init; }

        public override void Enter(object[] args)
        {
            log.Add($"+{name} {string.Concat(args)}");
            if (Fails)
                throw new InvalidOperationException("no way in");
        }

        public override void Exit()
        {
            log.Add($"-{name}");
            if (Fails)
                throw new InvalidOperationException("no way out");
        }
    }
}
