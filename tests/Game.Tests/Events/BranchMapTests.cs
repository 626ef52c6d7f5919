/*
 * Tests the island branch map event, and in places its reef sibling, from the saved record up to
 * the picture the player pulls about. Begin starts the schedule and replays wins on the model;
 * Open then shows the map window and hands it back. Results are read through Map for the live
 * model, Saved for the stored runs, Coins for the purse and Content for the picture's node. These
 * are shared singletons, so the schedule has to be started before the map is opened, and the
 * constructor and Dispose set the level and the screen size around each test.
 */
using System.Numerics;
using Engine;
using Engine.Input;
using Engine.UI;
using Game.Cards.Map;
using Game.Cards.Rules;
using Game.Events.Activity;
using Game.Events.BranchMap;
using Game.Story;
using Game.UI;
using Game.Wallet;
using Sdk.Storage;
using static Game.Events.BranchMap.EctypePassState;

namespace Game.Tests.Events;

public sealed class BranchMapTests : Scene, IDisposable
{
    private const int First = 80001;
    private const int Last = 80015;

    // The coins of the treasure that the third win digs up.
    private const int Treasure = 800;

    /// <summary>
    /// Islands and reefs are both BranchInstance values; tests that must hold for the two of them
    /// loop over BranchInstance.All instead of using this one.
    /// </summary>
    private static readonly BranchInstance Island = BranchInstance.Island;

    public BranchMapTests()
    {
        Host.Step(0.1f);
        // Level 30 is the lowest that opens the event: ItIsOpenFromItsLevelToItsEnd drops it to 29
        // and finds the event closed.
        Progress.CurrentSolitaireLevel = 30;
    }

    private static StorageSolitaire Progress => StorageManager.Instance.GetStorage<StorageSolitaire>();

    private static StorageHotel Saved => StorageManager.Instance.GetStorage<StorageHotel>();

    private static MapEctypeModle Map => Island.Model;

    private static int Coins => CardPlayerModle.Instance.GetPlayerCoinCount();

    /// <summary>
    /// Looked up anew at each call and taken from the last child of MapRoot, so it follows a
    /// reopened map but throws when no picture is shown. Tests without a picture look at
    /// MapRoot.Children themselves.
    /// </summary>
    private static GameObject Content => UIRoot.Instance.MapRoot.Children[^1].Find(BranchMapView.Content)!;

    /// <summary>
    /// TheMapFillsAnyScreenHoweverItIsPulled resizes the static Screen, and that size would
    /// otherwise leak into later tests that work in pixels.
    /// </summary>
    public void Dispose() => Screen.Resize(1334, 750);

    [Fact]
    public void OnlyTheFirstWinOfALevelLeadsOn()
    {
        Begin(won: 2);
        // The range runs from 80000 to 80004. The id before the first level counts as complete,
        // 80001 and 80002 are won, 80003 is open and 80004 is still shut.
        Assert.Equal(
            [Complete, Complete, Complete, Unlock, EctypePassState.Lock],
            Enumerable.Range(First - 1, 5).Select(Map.GetEctypePassState)
        );
        // Win answers with the id it leads on to, or 0 for a level already won. Here 80002 gives 0
        // and 80003 gives 80004.
        Assert.Equal((0, First + 3), (Map.Win(First + 1), Map.Win(First + 2)));

        // A pass id beyond the end opens the map only up to the last level: 80015 becomes playable
        // but not won, so 14 of 15 are complete.
        Map.SetCardPassMapOpenByMapIdAndPassId(Island.Id, Last + 9);
        Assert.Equal((Unlock, 14), (Map.GetEctypePassState(Last), Island.Ctrl.GetCurCompleteCount()));
        // Tuple items are evaluated from left to right, so the first win of 80015 answers 80016,
        // though that id stays locked, and the second answers 0.
        Assert.Equal((Last + 1, 0), (Map.Win(Last), Map.Win(Last)));
        Assert.Equal(Complete, Map.GetEctypePassState(Last));
        Assert.Equal(EctypePassState.Lock, Map.GetEctypePassState(Last + 1));
        Assert.Equal(15, Island.Ctrl.GetCurCompleteCount());
    }

    [Fact]
    public void EachRunKeepsItsOwnRecordWhateverIsSentLater()
    {
        var island = TestSchedule.ConfigOf(Island.ActivityType);
        var reef = TestSchedule.ConfigOf(BranchInstance.Reef.ActivityType);
        Map.InitServerConfig("week 1", island, 10, 20);
        Map.Win(First);
        Map.InitServerConfig("week 3", island, 30, 40);
        // A new run key starts at the first level again, although week 1 had already moved on to
        // 80002.
        Assert.Equal(First, Map.GetCurPassRunningId());
        // Going back to week 1 with the reef's text and other times must change nothing: the
        // record keeps the island, its progress and its end time of 20.
        Map.InitServerConfig("week 1", reef, 50, 60);
        Assert.Equal(Island.Id, Map.GetCurPassMapId());
        Assert.Equal(First + 1, Map.GetCurPassRunningId());
        Assert.Equal(First + 1, Map.GetCurPassSelectId());
        Assert.Equal(20ul, Saved.MapEctypeDatas["week 1"].MapEndTime);

        // With a map id that differs from the record's, the running id is changed only in the live
        // model; the stored one stays at 80002. The next InitServerConfig reads the stored values
        // back.
        Map.SetCurPassMapId(7);
        Map.SetCurPassRunningId(First + 5);
        Assert.Equal(7, Map.GetCurPassMapId());
        Assert.Equal(First + 5, Map.GetCurPassRunningId());
        Assert.Equal(First + 1, Map.Storage.GetCurStorageCardPassMap()!.CardPassId);
        Map.InitServerConfig("week 1", island, 10, 20);
        Assert.Equal((Island.Id, First + 1), (Map.GetCurPassMapId(), Map.GetCurPassRunningId()));
        // Now that the map id matches the record again, the same setters do reach storage: 80006
        // plus 1 gives 80007.
        Map.SetCurPassRunningId(First + 5);
        Map.AddCurPassRunningId(1);
        Assert.Equal(First + 6, Map.Storage.GetCurStorageCardPassMap()!.CardPassId);
        Assert.Null(MapDifferenceUtil.Instance.GetCardPassMapConfigByMapId(MapType.MapNormal, Island.Id));
    }

    [Theory]
    [InlineData("\"maptreasureconfig\"", "\"other\"")]
    [InlineData("TreasureIsland", "\"")]
    [InlineData("80015", "80016")]
    [InlineData("80015", "2147483647")]
    [InlineData("\"Id\":70001", "\"Id\":7")]
    public void ATextThatCannotBePlayedKeepsItClosedAndTouchesNoRecord(string good, string bad)
    {
        TestSchedule.Start(
            Island.Ctrl,
            config: TestSchedule
                .ConfigOf(Island.ActivityType)
                .Replace("\": ", "\":", StringComparison.Ordinal)
                .Replace(good, bad, StringComparison.Ordinal)
        );
        Assert.False(Island.Ctrl.IsActivityOpened());
        Assert.Empty(Saved.MapEctypeDatas);
        Assert.Single(Lines);
    }

    [Fact]
    public void ItIsOpenFromItsLevelToItsEnd()
    {
        TestSchedule.Start(Island.Ctrl, seconds: 5);
        Assert.True(Island.Ctrl.IsActivityOpened());
        Progress.CurrentSolitaireLevel = 29;
        Assert.False(Island.Ctrl.IsActivityOpened());
        Progress.CurrentSolitaireLevel = 30;
        // Six seconds pass in an event that lasts five, so the level is sufficient and only the
        // time can close it.
        Clock.Skip(seconds: 6);
        Assert.False(Island.Ctrl.IsActivityOpened());
    }

    [Fact]
    public void ATreasureIsHersAsTheMapOpensAndOnlyOnce()
    {
        var before = Coins;
        Begin(won: 2);
        MapDifferenceUtil.Instance.NoteBranchWin(Island.Map, First + 2);
        Open(opened: First + 3);
        // No Host.Step lies between opening and this check, so the coins must be paid by the
        // opening itself and not by the end of the scene.
        Assert.Equal(before + Treasure, Coins);
        // The map is closed before she has seen anything, and opened as if she came from that win again.
        Island.Ctrl.CloseMapWindow(true);
        Open(opened: First + 3);
        Host.Step(10);
        // The second opening with the same id pays nothing more, and after ample time no treasure
        // is waiting and no window is left behind.
        Assert.Equal((before + Treasure, false), (Coins, FoundTreasure.IsWaiting));
        Assert.Empty(UIManager.Instance.Stack);
    }

    [Fact]
    public void ATreasureThatNeverSaysItIsOpenIsShownAllTheSameAndOnlyThenCounted()
    {
        var before = Coins;
        Begin(won: 2);
        var window = Open(Island.Ctrl.NoteWin(First + 2));
        // The mound's animation is started by hand and the click follows later, so the scene has
        // to carry on without any signal that the treasure is open.
        Content.Find("SPlayGamePanel/island-mound")!.Get<Engine.Animation.Animator>()!.Play("complete");
        Host.Step(7);
        window.FindTurnBackBtnImg.Get<Button>()!.Click();
        Assert.False(CommonCutSceneCtrl.Instance.IsInCutScene());
        Host.Step(1.5f);
        Assert.IsType<CommonRewardWindow>(Assert.Single(UIManager.Instance.Stack));
        CardPlayerModle.Instance.ShowCoins();
        Host.Step(1);
        // Even after ShowCoins the label keeps the old total while the reward window is up. It
        // reaches the new one, 800 higher, after the back key has closed that window.
        Assert.Equal($"{before}", Counted());
        UIManager.Instance.OnBackKey();
        Host.Step(2);
        Assert.Equal($"{before + Treasure}", Counted());

        string Counted() => window.FindGoldImg.Parent!.Find<Label>("CountText")!.Text;
    }

    [Fact]
    public void ATreasureOutlastsItsEvent()
    {
        var before = Coins;
        Begin(won: 2);
        Island.Ctrl.NoteWin(First + 2);
        Island.Ctrl.Dispose();
        // The win was noted before the controller was disposed, and Grant still pays it. The first
        // call hands over two rewards, the second finds none, which keeps a treasure from being
        // paid twice.
        Assert.Equal((2, 0), (FoundTreasure.Grant().Count, FoundTreasure.Grant().Count));
        Assert.Equal(before + Treasure, Coins);
    }

    [Fact]
    public void EveryLevelHasItsMarkerAndEveryTreasureItsPlace()
    {
        foreach (var branch in BranchInstance.All)
        {
            TestSchedule.Start(branch.Ctrl);
            branch.Ctrl.OpenMapEctypeWindow(0, 0, isExitCardPassEnter: false, isCloseAllPopWindow: true, isPlayRV: false);
            var ids = Enumerable.Range(branch.Model.Config!.PassInitId, branch.Ctrl.GetCurTotalCount()).ToList();
            Assert.All(ids, id => Assert.NotNull(branch.Util.FindCardPassBtnByPassId(id)));
            // Sequences are compared in order, so the boxes in the picture must stand in the order
            // of their levels, with none missing and none left over.
            Assert.Equal(
                ids.SelectMany(static id => MapEctypeModle.GetCardPassDataByPassId(id)!.OpenSGamePrefabs),
                Content.Find("SPlayGamePanel")!.Children.Select(static box => box.Name)
            );
            // Closing removes this picture from MapRoot, so that Content finds the next branch's
            // picture in the next round.
            branch.Ctrl.CloseMapWindow(true);
        }
        Assert.Empty(Lines);
    }

    [Fact]
    public void TheScenesOfAnOutingFollowItsLevelsInOrder()
    {
        foreach (var branch in BranchInstance.All)
        {
            TestSchedule.Start(branch.Ctrl);
            // The scenes are looked up under keys made of the branch id and the level id, and
            // joined in level order. A scene under a wrong key, or a level out of turn, breaks the
            // match with Chapters.
            Assert.Equal(
                branch.Chapters,
                Enumerable
                    .Range(branch.Model.Config!.PassInitId, branch.Ctrl.GetCurTotalCount())
                    .SelectMany(id =>
                        DialogueModel.Instance.ChaptersOf((int)DialogueTriggerType.OnFirstEnterMap, $"{branch.Id}_{id}")
                    )
            );
        }
    }

    [Theory]
    [InlineData("NoSuchMap")]
    [InlineData("MapEctypePanel")]
    public void WithoutItsPictureTheMapKeepsItsButtons(string scene)
    {
        TestSchedule.Start(
            Island.Ctrl,
            config: TestSchedule.ConfigOf(Island.ActivityType).Replace("TreasureIsland", scene, StringComparison.Ordinal)
        );
        // The window must come up with its start button even when the scene cannot be used as a
        // map picture; only the picture itself is absent.
        Assert.NotNull(Open().FindStartBtnTr);
        Assert.Empty(UIRoot.Instance.MapRoot.Children);
    }

    [Fact]
    public void ShownOnceMoreTheMapHasOnePictureWhichGoesWithIt()
    {
        Begin(won: 0);
        Open();
        Open();
        Assert.Single(UIRoot.Instance.MapRoot.Children);
        Island.Ctrl.CloseMapWindow(true);
        Assert.Empty(UIRoot.Instance.MapRoot.Children);
    }

    [Fact]
    public void ALessonFindsTheWindowBeforeALevelOnlyOnItsOwnMap()
    {
        Begin(won: 2);
        var level = MapEctypeModle.GetCardPassDataBySGameName("island-mound")!.Id;
        // Two wins put the stored level at the one named "island-mound", the same level the window
        // below is opened for.
        Assert.Equal(level, StorageMapEctypeHelper.GetStorageCardPassMapByActivityId(Island.Ctrl.ActivityId)!.CardPassId);
        UIManager.Instance.OpenWindow<PassEnterTipWindow>(Island.EnterTipPath, UIWindowType.Normal, level, Island.Map);
        Assert.Equal(
            [true, false],
            BranchInstance.All.Select(static branch => branch.Util.FindPassEnterTipStartGameBtn() is { ActiveInTree: true })
        );
        Assert.Empty(Lines);
    }

    [Fact]
    public void TheWheelZoomsAboutThePointerAndFingersNeverBeyondTheLimits()
    {
        Begin(won: 6);
        Open();
        Host.Step(4);
        Assert.Equal(ScaleByTwoFinger.Max, Content.Scale.X);
        var pixel = Screen.Size / 2 + new Vector2(300, 0);
        var place = new Vector2(300, 0) / Screen.PixelsPerUnit;
        // Remembers which point of the picture lies under the pointer. After the zoom the same
        // screen place must still show it, within half a unit.
        var under = Content.FromCanvas(place);
        Pointer.Wheel(pixel, new Vector2(0, -1));
        Host.Step(1);
        Assert.Equal(1.375f, Content.Scale.X);
        Assert.Equal(under.X, Content.FromCanvas(place).X, 0.5f);

        // Two fingers that begin on one point.
        Pointer.Down(pixel);
        Pointer.Down(pixel, 1);
        // Distances are in pixels. Spreading from 0 to 200 changes nothing, because fingers on one
        // point give no distance to measure from. Closing from 200 to 100 takes the scale from
        // 1.375 to 1.225, and the wide spread to 900 stops at 1.5.
        foreach (var (apart, scale) in (ReadOnlySpan<(float, float)>)[(0, 1.375f), (200, 1.375f), (100, 1.225f), (900, 1.5f)])
        {
            Pointer.Move(pixel - new Vector2(apart, 0), 1);
            Host.Step(0.1f);
            Assert.Equal(scale, Content.Scale.X, 0.001f);
        }
    }

    [Theory]
    [InlineData(1024, 768)]
    [InlineData(3840, 1080)]
    public void TheMapFillsAnyScreenHoweverItIsPulled(int width, int height)
    {
        Screen.Resize(width, height);
        Begin(won: 0);
        Open();
        Host.Step(4);
        // Nine notches are more than enough to reach the smallest scale, where the picture has the
        // least to spare around the screen.
        Pointer.Wheel(Screen.Size / 2, new Vector2(0, -9));
        Host.Step(1);
        Pointer.Down(Screen.Size / 2);
        Pointer.Move(Screen.Size - Vector2.One);
        Host.Step(0.1f);
        // After a pull towards the far corner, the canvas corner is measured in the picture's own
        // units. If it equals half the picture's size, the picture's edge lies just on the
        // screen's corner and leaves no gap.
        var corner = Vector2.Abs(Content.FromCanvas(-Screen.Canvas / 2));
        Assert.Equal(ScaleByTwoFinger.Min, Content.Scale.X);
        Assert.InRange(Vector2.Distance(corner, Content.Size / 2), 0, 0.5f);
    }

    [Theory, InlineData(0, 0), InlineData(3, First + 2)]
    public void TheLastWinLiesBeforeTheRunningLevel(int won, int last)
    {
        Begin(won);
        Assert.Equal(last, Island.Util.GetCurCompleteMaxPassId());
        // Checks both sides of the boundary. With three wins 80003 is behind the player and 80004
        // is the running level; with none, 80001 is.
        Assert.False(Island.Util.IsLastRunningPassId(First + won - 1));
        Assert.True(Island.Util.IsLastRunningPassId(First + won));
        Assert.NotNull(StorageMapEctypeHelper.GetStorageCardPassDataByMapIdAndPassId(Island.Id, First));
        // The level exists but under another map id, so the lookup has to match both ids.
        Assert.Null(StorageMapEctypeHelper.GetStorageCardPassDataByMapIdAndPassId(Island.Id + 50, First));
    }

    [Fact]
    public void AQuestionAboutAMapGoesToTheMapOfThatKind()
    {
        Begin(won: 1);
        var maps = MapDifferenceUtil.Instance;
        Assert.Equal(Island.Id, maps.GetCurPassMapId(Island.Map));
        // The default kind stands for the ordinary map, which has its own model; the questions
        // about Island.Map must not be answered from there.
        Assert.Equal(CardPassMapModle.Instance.GetCurPassMapId, maps.GetCurPassMapId(default));
        Assert.True(maps.CheckIsCompletePassId(Island.Map, First));
        Assert.False(maps.CheckIsCompletePassId(Island.Map, First + 1));
        Assert.NotEqual(maps.GetCurPassMapState(default), maps.GetCurPassMapState(Island.Map));
    }

    private static void Begin(int won)
    {
        TestSchedule.Start(Island.Ctrl);
        for (var i = 0; i < won; i++)
            Map.Win(First + i);
    }

    private static MapEctypeWindow Open(int opened = 0)
    {
        UIRoot.Instance.CatchEmptyTaps(false);
        // The second argument is the level a win has led on to, as NoteWin returns it; 0 opens the
        // map without such a win.
        Island.Ctrl.OpenMapEctypeWindow(0, opened, isExitCardPassEnter: false, isCloseAllPopWindow: true, isPlayRV: false);
        return Island.Util.FindCardPassMapWindow()!;
    }
}
