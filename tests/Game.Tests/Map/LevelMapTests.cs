/*
 * Covers the level map and what stands on it, such as the dog, the slot machine, the harvest and
 * the level buttons, together with the model that knows which map and level a player is on. The
 * tests work on shared singletons and look either at the model or, after a script run by Do, at
 * the scene. Most scene tests begin with Open, which sets the level and builds the map anew, so a
 * test can call it again to return at another level.
 */
using Engine;
using Game.Cards;
using Game.Cards.Map;
using Game.Cards.Rules;
using Game.Config;
using Game.Config.General;
using Game.Frame;
using Game.Guide;
using Game.LevelMap;
using Game.UI;
using Game.Wallet;
using Sdk.Storage;

namespace Game.Tests.Map;

public sealed class LevelMapTests : Scene
{
    public LevelMapTests() => Host.Step(0.1f);

    private static int Coins => UserData.Instance.GetRes(ResourceId.Gold);

    private static CardPassMapModle Maps => CardPassMapModle.Instance;

    [Fact]
    public void TheDogPaysThreePatsADay()
    {
        // One minute before midnight, so that the two minutes skipped below end at 00:01 of the
        // next day. The fourth pat pays 0 on the first day, and the pay begins again on the
        // second.
        Clock.StopAt(new DateTime(2027, 1, 8, 23, 59, 0, DateTimeKind.Utc));
        var dog = DogModel.Instance;
        Assert.Equal([50, 50, 50, 0], [dog.Pat(), dog.Pat(), dog.Pat(), dog.Pat()]);
        Clock.Skip(minutes: 2);
        Assert.Equal(50, dog.Pat());
    }

    // Of 10000 lots the rows have 5000, 0, 3000 and 1000.
    [Theory]
    [InlineData(5000, 1)]
    [InlineData(5001, 3)]
    [InlineData(8000, 3)]
    [InlineData(8001, 4)]
    [InlineData(9001, 1)]
    public void ALotFallsToItsRowAndWhatIsLeftOverToTheFirst(int lot, int id)
    {
        // The running totals for ids 1 to 4 are 5000, 5000, 8000 and 9000. Lot 5001 is past row 1,
        // cannot fall to row 2, which has no weight, and lands on 3. Lot 9001 is beyond the last
        // total and goes back to 1.
        SlotsGameModle.Instance.slotsGameConfigList =
        [
            .. ((int[])[5000, 0, 3000, 1000]).Select(
                static (weight, index) => new TableSlotGameData { id = index + 1, proValue = weight }
            ),
        ];
        Assert.Equal(id, SlotsGameModle.Instance.RowAt(lot).id);
    }

    [Fact]
    public void ASpinPaysOnceAndBeforeItsReelsStop()
    {
        // Several symbols of the machine may stand for one item. Distinct keeps such an item from
        // being added up more than once, which would make a prize look larger than it was.
        int Owned() =>
            Enum.GetValues<SlotsGameItemType>()
                .Select(SlotsGameModle.ItemOf)
                .Distinct()
                .Sum(static type => CardPlayerModelEx.GetItemCount(CardPassItemModle.ItemTypeToItemId(type)));
        var before = Owned();
        SlotsGameCtrl.Instance.EnterSlotsGame(CardPassModle.Instance.GetFirstPassData()!);
        // The prize can be read as soon as the window is open, before the spin, so the reels only
        // show a result that is already settled.
        var prize = UIManager.Instance.GetOpenedWindowByPath<SlotsGameWindow>(SlotsGameWindow.Path)!.GetRewardCount();
        Do("wait 0.5\ntap StartSlotBtn");
        // Checked right after the tap, while the reels still turn. The same sum is checked again
        // after the machine has been left, where a second payment would show.
        Assert.Equal(before + prize, Owned());
        Do("key Escape\nwait 6\nkey Escape\nwait 3\ngone SlotsGamePanel");
        Assert.Equal(before + prize, Owned());
        // With a prize of 0 the two comparisons above would hold even if nothing had ever been
        // paid.
        Assert.True(prize > 0);
        Assert.Empty(Lines);
    }

    [Fact]
    public void AMachineThatWasOnlyHiddenSpinsAgain()
    {
        var ends = 0;
        EventDispatcher.Instance.AddEventListener(EventEnum.CardPass_SlotsGameEnd, _ => ends++);
        for (var time = 0; time < 2; time++)
        {
            SlotsGameCtrl.Instance.EnterSlotsGame(CardPassModle.Instance.GetFirstPassData()!);
            // No end has been told on the first entry and exactly one by the second, so the spin
            // of the first round ends once although its window was taken away.
            Assert.Equal(time, ends);
            var window = UIManager.Instance.GetOpenedWindowByPath<SlotsGameWindow>(SlotsGameWindow.Path)!;
            // The count has to be the same in both rounds: a machine that is shown again must not
            // add its symbols to the reel a second time.
            Assert.Equal(24, window.Node.Find("Root/RectMask/Reel1")!.Children.Count);
            var spin = window.ButtonAt("StartSlotBtn");
            Assert.True(spin.Interactable);
            Do("wait 0.5\ntap StartSlotBtn\nwait 1");
            Assert.False(spin.Interactable);
            // The window goes away while its button is still locked. The next round has to find
            // the button free again.
            UIManager.Instance.CloseAllOpenWindows(false);
        }
    }

    [Fact]
    public void OnlyTheButtonsInSightExist()
    {
        Open(level: 140);
        Do("see Pass20140/Button\nwheel ScrollViewMap 1000\nwait 2\ntext Pass20001/Button/Text 1\ngone Pass20140/Button");
        // The road has at least 140 levels, yet only the buttons near the view may exist.
        // Scrolling to the start must bring the button of level 1 and remove that of level 140.
        Assert.InRange(Root.Node.FindDeep("CardPassList")!.GetBelow<Engine.UI.Button>().Count, 8, 16);
        Assert.Empty(Lines);
    }

    [Fact]
    public void TheNextMapOpensWithItsFirstLevelAndTheFlagLeadsBackToIt()
    {
        // The first map is cut off at 20010 and a second one takes over from 20011 to 20020, which
        // puts the border between maps at levels 10 and 11.
        var rows = QZ7CfgGameConfigManager.Instance.MapConfigList;
        rows[0].PassEndId = 20010;
        rows.Add(
            new()
            {
                Id = 10002,
                SceneName = "CoastRoad",
                PassInitId = 20011,
                PassEndId = 20020,
            }
        );
        try
        {
            // Level 10 still belongs to the first map. The next map can be looked at with
            // ForwardBtn, but a tap on its first level must not open the entry window.
            Open(level: 10);
            Assert.Equal(10001, Maps.GetRunningCardMapId);
            Do("tap ForwardBtn\nwait 4\ntap Pass20011/Button\nwait 2\ngone PassEnterTip");

            // Level 11 is the first of the second map, so the map opens there and has no way
            // forward. The flag leads back to it after a look at the first map.
            Open(level: 11);
            Assert.Equal((10002, 20011), (Maps.GetCurPassMapId, Maps.GetCurPassRunningId));
            Do(
                """
                gone ForwardBtn
                tap BackBtn
                wait 4
                see Pass20010/Button/StarPanel
                tap passSelectFlagBack
                wait 4
                tap Pass20011/Button
                see PassEnterTip
                """
            );

            // The map and level being looked at are kept apart from the progress: going back to
            // 20003 leaves GetRunningCardPassId at 20011. Reach then moves the view along with the
            // progress, to 20012 on map 10002.
            Maps.SetCurPassMapId(10001);
            Maps.SetCurPassRunningId(CardPassMapModle.GetCardPassIdByPassResBtnName("Pass20003"));
            Assert.Equal((10001, 20003, 20011), (Maps.GetCurPassMapId, Maps.GetCurPassRunningId, Maps.GetRunningCardPassId));
            Maps.Reach(20012);
            Assert.Equal((10002, 20012), (Maps.GetCurPassMapId, Maps.GetCurPassRunningId));
            Assert.Empty(Lines);
        }
        finally
        {
            // The rows are shared by the whole process. They are loaded again even if an assertion
            // fails, or later tests would meet the shortened map.
            QZ7CfgGameConfigManager.Instance.InitConfig();
        }
    }

    [Fact]
    public void ANewPlayersFirstHarvestHasItsTime() =>
        Assert.True(StorageManager.Instance.GetStorage<StorageGame>().NextGrowUpHarvestTime > 0);

    [Fact]
    public void ALessonThatIsAskedForTheFirstTimeIsNotedDownAsLocked()
    {
        const int Lesson = 7;
        const int Locked = 1;
        // Asking also writes: the lesson has no entry before, and the next line reads the stored
        // one directly to prove that it was made.
        Assert.Equal(Locked, StorageGameGuideHelper.Instance.GetStorageGuide(Lesson));
        Assert.Equal(Locked, StorageManager.Instance.GetStorage<StorageGame>().GameGuideData[Lesson]);
    }

    [Fact]
    public void ThePlayersHighestLevelFollowsTheRoad()
    {
        // MaxLevel holds the id of the level and not its number: 20005 plus 1 has to arrive there
        // as 20006.
        Maps.SetCurPassRunningId(20005);
        Maps.AddCurPassRunningId(1);
        Assert.Equal((20006, 20006), (Maps.GetRunningCardPassId, StorageManager.Instance.GetStorage<StorageGame>().MaxLevel));
    }

    [Fact]
    public void AnUnknownMapCountsNoEntriesAndReadsThoseOfTheMainRoad()
    {
        const MapType Unknown = (MapType)9;
        var maps = MapDifferenceUtil.Instance;
        // This entry must be dropped. Neither the main road nor the unknown type may report a
        // second visit afterwards.
        maps.AddCurStorageCardPassDataEnterCount(Unknown, 20005, 1);
        Assert.False(maps.CheckIsSceondEnter(MapType.MapNormal, 20005));
        Assert.False(maps.CheckIsSceondEnter(Unknown, 20005));
        // One counted entry makes the next visit the second. The unknown type reports it too,
        // since it reads the counts of MapNormal.
        maps.AddCurStorageCardPassDataEnterCount(MapType.MapNormal, 20005, 1);
        Assert.True(maps.CheckIsSceondEnter(Unknown, 20005));
    }

    [Theory, InlineData(false), InlineData(true)]
    public void AWinLeadsOnToTheNextLevelOrBackToItsOwn(bool again)
    {
        const int Won = 20006;
        CardsPast.SetLevel(7);
        CardPassMapCtrl.Instance.Init();
        // The first value is the level asked for again, or 0 for none. With 20006 the map offers
        // 20006 once more, and with 0 it goes on to 20007.
        new SceneFsmCardPass().Enter([again ? Won : 0, Won, true]);
        Do("wait 0.1");
        Assert.Equal(again ? Won : Won + 1, CardPassMapUtils.Instance.FindCardPassMapWindow()!.GetEnterPassId());
        if (!again)
            Assert.Equal(Won + 1, Maps.GetCurPassSelectId);

        // The sixth level lets a palm grow, for which the road is cleared.
        var buttons = Root.Node.FindDeep("CardPassList")!.GetOrAdd<Engine.UI.Group>();
        Assert.Equal(1, buttons.Alpha);
        // The buttons are visible at first, have faded out by now while the palm grows, and must
        // be back after the next wait.
        Do("wait 1.2");
        Assert.Equal(0, buttons.Alpha);
        Do("wait 2.5\nsee Pass20006/Button/StarPanel");
        Assert.Equal(1, buttons.Alpha);
    }

    [Fact]
    public void AHarvestIsPaidByItsWindowAloneAndTheMapsButtonsWaitForItsCoins()
    {
        // The plants have a clock of their own.
        HavrestMgr.Instance.SetNextGrowUpTime();
        Open(level: 12);
        var before = Coins;
        // The amount is read before the tap, because the harvest starts the waiting time anew.
        var harvest = HavrestMgr.GetHavrestCoin();
        // The first tap on SettingBtn falls into the flight of the coins and must open nothing,
        // while the same tap after the wait opens the window. The text at the end shows the
        // harvest added once, so the map must not pay it again.
        Do(
            $"""
            see HavrestBtn/Reward
            tap HavrestBtn
            wait 3
            tap HavrestUI/Root/ButtonGroup2/RewardButton
            wait 1
            tap SettingBtn
            wait 0.5
            gone Setting(Clone)
            wait 6
            see HavrestBtn/TimeGroup
            tap SettingBtn
            wait-for Setting(Clone)
            key Escape
            wait 1
            text GoldCountText {before + harvest}
            """
        );
        Assert.Equal(before + harvest, Coins);
    }

    [Fact]
    public void AMaskedPlantStaysAwayWhileTheRoadScrollsAndTheDogRestsOutOfSight()
    {
        Open(level: 5);
        var map = CardPassMapUtils.Instance.FindCardPassMapWindow()!;
        var plant = Root.Node.FindDeep("GrowUpPanel")!.Children[0];
        var dog = Root.Node.FindDeep("DogSkin01")!.Get<Engine.Animation.Character>()!;
        // The dog may rest anywhere along the road.
        dog.Node.Parent!.Position = plant.Position;
        Do("wait 0.1");
        Assert.True(plant.Active && dog.Enabled);
        // The plant is masked while it is in view. Scrolling away and back switches things in
        // sight on again, and there the mask has to win: the dog is enabled, the plant stays
        // inactive until the mask is lifted.
        map.MaskGrowUpBefore(false);
        Do("wheel ScrollViewMap -60\nwait 2");
        Assert.False(dog.Enabled);
        Do("wheel ScrollViewMap 1000\nwait 2");
        Assert.Equal((false, true), (plant.Active, dog.Enabled));
        map.MaskGrowUpBefore(true);
        Assert.True(plant.Active);
    }

    [Fact]
    public void APlantGrowsToItsEndOutOfSight()
    {
        Open(level: 140);
        var layer = Root.Node.FindDeep("GrowUpPanel")!;
        // The plant stands at the start of the road, far from level 140. The small turn of the
        // wheel makes the map look again at what is in sight, which must not cut the growth short.
        // The plant is still active after 0.5 and is put away once it is done.
        layer.Get<CardPassAnimatorSet>()!.ForceAnimation([layer.Children[0]], 1);
        Do("wheel ScrollViewMap 1\nwait 0.5");
        Assert.True(layer.Children[0].Active);
        Do("wait 1");
        Assert.False(layer.Children[0].Active);
    }

    [Fact]
    public void ArrowsSayWhereMoreEventButtonsAre()
    {
        Open(level: 5);
        // The few buttons there are at first fit into the view, so neither arrow shows. With more
        // of them only the lower arrow shows at the top, and only the upper one at the end.
        Do("gone UpImage\ngone DownImage");
        Game.Homecoming.SampleButtons.Fill(HomeColumn.Right, Root.Node.FindDeep("ActivityEvents")!.Find("Viewport/Content")!);
        Do(
            """
            wait 0.2
            gone UpImage
            see DownImage
            wheel ActivityEvents -100
            wait 1
            see UpImage
            gone DownImage
            """
        );
    }

    [Theory]
    [InlineData("ring_50", "a", 40, 13)]
    [InlineData("ring_50", "a", 9, 5)]
    [InlineData("ring_120", "a", 40, 40)]
    [InlineData("sea", "wu01 left", 40, 10)]
    [InlineData("sea", "langhua", 40, 15)]
    public void MarkedParticlesAreThinnedOut(string thing, string name, int before, int after)
    {
        var layer = new GameObject("Layer");
        // The parent is inactive, so particles that are not showing yet have to be found as well.
        var particles = new GameObject(name, new GameObject(thing, layer) { Active = false }).Add<Engine.UI.Particles>();
        // Rate times Life.Y is then the count in the row: with 40 particles and a Life.Y of 2, the
        // rate would be 20.
        particles.Rate = before / particles.Life.Y;
        // Both are added after the particles are in place with their rate, and no step runs before
        // the check, so the thinning has to be done by then.
        layer.Add<CardPassEffect>();
        layer.Add<CardPassWater>();
        Assert.Equal(after, CardPassEffect.MostOf(particles));
    }

    [Fact]
    public void AGuideLineComesToRestOnTheGrid()
    {
        CardEditorMoveLine.Switch(UIRoot.Instance.EffectRoot);
        // The pointer goes 46 to the right and 200 along the other axis. The column comes to rest
        // at 50 and ignores the second movement.
        Do("drag 667 100 to 713 300");
        Assert.Equal(new(50, 0), Root.Node.FindDeep("Column")!.Position);
    }

    [Fact]
    public void OthersFindTheMapsPartsWhileItIsOpen()
    {
        var map = CardPassMapUtils.Instance;
        // Without an open map the lookups answer null instead of failing, so a caller has to
        // expect that.
        Assert.All(
            [map.FindCardPassBtnByPassId(20_012), map.FindSelectPassFlagPoint(), map.FindHavrestBtn(), map.FindMapGoldImg()],
            Assert.Null
        );
        Open(12);
        Assert.All(
            [map.FindCardPassBtnByPassId(20_012), map.FindSelectPassFlagPoint(), map.FindHavrestBtn(), map.FindMapGoldImg()],
            Assert.NotNull
        );
        Assert.Equal((false, true), (map.IsLastRunningPassId(20_011), map.IsLastRunningPassId(20_012)));
    }

    [Fact]
    public void ShownOnceMoreTheMapHasOnePictureAndLeavesNothingBehind()
    {
        Open(1);
        // Shown a second time without closing. The picture of the first time must be replaced or
        // kept, not joined by another.
        CardPassMapCtrl.Show();
        Assert.Single(Root.Node.FindDeep("CardPassMapPanel(Clone)")!.Children, static part => part.Get<CoastRoad>() is not null);
        CardPassMapCtrl.Instance.CloseMapWindow(true);
        // Asked for after the map is closed, when there is no coin image to fly to. This must not
        // fail or write a line.
        CardPassMapUtils.Instance.GetFlyItemDestPos(CardItemType.Gold);
        Assert.Empty(Lines);
    }

    /// <summary>
    /// The level is set first because the map is built from it. A map left open by an earlier call
    /// is closed before Init and Show, and the wait lets the new one settle before a test looks at
    /// it.
    /// </summary>
    private void Open(int level)
    {
        CardsPast.SetLevel(level);
        CardPassMapCtrl.Instance.CloseMapWindow(true);
        CardPassMapCtrl.Instance.Init();
        CardPassMapCtrl.Show();
        Do("wait 1");
    }
}
