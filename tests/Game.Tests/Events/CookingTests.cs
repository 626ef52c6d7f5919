/*
 * Tests the cooking contest: bags of food, recipes and kitchen levels, the race against rivals,
 * the chests and prizes, and the windows that show them. Begin starts a run of four days, and
 * tests move through it by skipping the clock, where day 4.5 lies in the time for rewards. Actions
 * go to the Contest model or through its windows, and results are read from the model, the purse
 * and the window stack. The clock and the models are shared, so the constructor stops the clock at
 * one fixed moment before each test.
 */
using Engine;
using Game.Config.Cooking;
using Game.Events.Activity;
using Game.Events.Cooking;
using Game.Frame;
using Game.UI;
using Game.Wallet;

namespace Game.Tests.Events;

public sealed class CookingTests : Scene
{
    private const int Day = 24 * 3600;
    private const int Egg = 4;
    private const int Tomato = 12;
    private const int Fish = 5;

    public CookingTests()
    {
        // With a stopped clock the days skipped in a test lead to the same point of the run
        // whenever it is executed, and Clock.Skip alone has to move time.
        Clock.StopAt(new DateTime(2027, 1, 4, 10, 0, 0, DateTimeKind.Utc));
        Host.Step(0.1f);
    }

    private static CookingModel Contest => CookingModel.Instance;

    /// <summary>
    /// The recipe of the first bag. One dish takes two of Egg and one of Tomato, figures that
    /// several tests below rely on.
    /// </summary>
    private static CookBook FriedEggs => Contest.CookbookDic[Kitchen.FirstRecipe];

    private static Game.Events.RewardSendCenter.Model Promises => Game.Events.RewardSendCenter.Model.Instance;

    private static int Coins => CardPlayerModle.Instance.GetPlayerCoinCount();

    [Fact]
    public void ThePoolGivesEachWeightyEntryOnce()
    {
        // The fixed seed makes the order repeatable: the entry of weight 30 comes before the one
        // of weight 1.
        var pool = new RandomUtil(new Random(1));
        pool.AddRandomConfig(new(1, 1), new(2, 0), new(3, 30));
        List<int> drawn = [];
        // An entry of weight 0 is still in the pool at the end, yet the draw then returns null and
        // ends the loop. Without the removal below, the loop would go on drawing the same entries.
        while (pool.GetRandomValue() is { } entry)
        {
            drawn.Add(entry.Id);
            pool.RemoveRandomConfig(entry.Id);
        }
        Assert.Equal([3, 1], drawn);
    }

    [Fact]
    public void HerFirstBagHoldsTheFirstDishAndLaterOnesWhatHerPageNeeds()
    {
        // Four bags are sent before the contest runs and must not count; only the one sent after
        // Begin is there to open.
        GiveBags(4);
        Begin();
        GiveBags(1);
        Assert.Equal([new(Egg, 2), new(Tomato, 1)], Contest.OpenBags());
        // The first dish uses up the whole bag, so the second attempt fails for want of food and
        // adds no points.
        Assert.Equal((true, false), (Contest.Cook(FriedEggs), Contest.Cook(FriedEggs)));
        Assert.Equal((0, 0, FriedEggs.Points), (Contest.FoodBagCount, Contest.GetFoodCount(Egg), Contest.Kitchen.Score));

        Assert.False(Contest.IsUnlockFood(Fish));
        // Enough points for the highest level at once, which unlocks the foods of all three pages,
        // Fish among them.
        Contest.AddPoints(100_000);
        Assert.True(Contest.IsMaxlevel() && Contest.IsUnlockFood(Fish));
        // That is more than the page has, so each bag holds one of each kind.
        CookingModel.ConfigBase!.FoodOutPut = 99;
        GiveBags(5);
        var found = Contest.OpenBags();
        // Five bags bring each food that the third page's recipes need and no other, five of each,
        // all of them added to the store.
        Assert.Equal(Contest.GetAllCookBookByLevel(3).Order(), found.Keys.Order());
        Assert.All(found, each => Assert.Equal((5, 5), (each.Value, Contest.GetFoodCount(each.Key))));
    }

    [Theory]
    [InlineData("GAME_EVENT_POP_SHOW", true)]
    [InlineData("93", false)]
    [InlineData("", false)]
    public void OnlyANameNamesAnEventOfTheStatistics(string name, bool isOne) =>
        Assert.Equal(isOne, CookingModel.TryParseGameEventType(name, out _));

    [Fact]
    public void ALockedRecipeTakesNothing()
    {
        Begin();
        // Nine of each food are in store, so only the lock can be the reason for the refusal, and
        // a refusal must leave each count at nine.
        foreach (var food in Contest.FoodDicDic.Keys)
            Contest.AddFood(food, 9);
        Assert.False(Contest.Cook(Contest.CookbookGroupDic[2][0]));
        Assert.All(Contest.GetData().FoodList.Values, count => Assert.Equal(9, count));
    }

    [Fact]
    public void WhoComesLatePlaysOnUntilTheRewardsEndAndWhoNeverCameGetsNothing()
    {
        StartUnseen();
        Clock.Skip(days: 2);
        Assert.True(Contest.IsActivityOpened());
        // First seen on day 2, with 3 days left: the player's time reaches day 5, one day past the
        // regular end.
        Assert.Equal(3 * Day, Contest.GetLeftOpenTime() / 1000.0, 1.0);
        Clock.Skip(days: -1);
        // Set back to day 1, the answer is 3 days again, although day 5 would then be 4 days away.
        Assert.Equal(3 * Day, Contest.GetLeftOpenTime() / 1000.0, 1.0);
        Clock.Skip(days: 3.5);
        // Day 4.5 would be reward time for someone who came early, but a latecomer is still
        // playing. At day 5.1 it is over for this player too.
        Assert.Equal((true, false), (Contest.IsActivityOpened(), Contest.IsActivityInReward()));
        Clock.Skip(days: 0.6);
        Assert.False(Contest.IsActivityActive());

        StartUnseen();
        Clock.Skip(days: 4.5);
        // First seen at day 4.5, after play has ended, the contest stays closed and no record is
        // made.
        Assert.False(Contest.IsActivityActive() || Contest.HasData());

        // No time for rewards.
        TestSchedule.Start(Contest, 4 * Day, rewardSeconds: -4 * Day);
        Assert.Equal(4 * Day, Contest.GetLeftOpenTime() / 1000.0, 1.0);
    }

    [Fact]
    public void OnTheDayOfRewardsHerRivalsAreThereThoughTheClockWasWrongAtTheStart()
    {
        Begin();
        Clock.Skip(days: 40);
        // The standings are set up while the clock is 40 days ahead; then it goes back to day 4.5.
        // The rivals must be there all the same.
        Contest.InitFromServerRank();
        Clock.Skip(days: -35.5);
        Host.Step(0.1f);
        Assert.True(Contest.IsActivityInReward());
        Assert.NotEmpty(Contest.Rank!.AISystem.AIProperties);
    }

    [Fact]
    public void ChestsThatSheDidNotOpenComeWithThePrizeAndNothingIsPaidTwice()
    {
        Begin();
        var before = Coins;
        Contest.AddPoints(100_000);
        // Adds up the gold of all the chests and of the first prize, since Coins shows nothing
        // else. With 100,000 points the player is expected to come first.
        var all = Contest
            .Stages.Append(Contest.Rank!.GetRewardOfRank(1)!)
            .SelectMany(row => Reward.Parse(row.Rewards))
            .Where(each => each.Item.Id == ResourceId.Gold)
            .Sum(each => each.Count);
        Assert.Same(Contest.Stages[0], Contest.ClaimStage());
        // One chest is claimed by hand and the others are left, but nothing is offered while the
        // contest is still running.
        Assert.False(Promises.AutoPop() || Contest.CheckAutoPop());

        Clock.Skip(days: 4.5);
        // The order matters: CheckAutoPop runs first, and then the reward centre has something to
        // show. The unopened chests are part of it, so ClaimStage finds none afterwards.
        Assert.True(Contest.IsActivityInReward() && Contest.CheckAutoPop() && Promises.AutoPop());
        Assert.Null(Contest.ClaimStage());
        // Back on day 1.5 a finished contest must not open again, or its chests and prize could be
        // earned a second time.
        Clock.Skip(days: -3);
        Assert.False(Contest.IsActivityOpened());
        Clock.Skip(days: 40);
        // The exact sum catches both a chest paid twice and one that was lost.
        Assert.Equal((false, before + all), (Promises.AutoPop(), Coins));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void TwoPressesCookOneDishWhosePointsAreHersThoughTheKitchenCloses(bool destroy)
    {
        Begin();
        Contest.AddFood(Egg, 9);
        Contest.AddFood(Tomato, 9);
        var window = UIMain.Open()!;
        // Another recipe is shown first, so the presses below must cook the one chosen last and
        // not the one the window opened with.
        window.SetShowFoodDetail(Contest.CookbookGroupDic[1].First(static recipe => recipe != FriedEggs).Id);
        Host.Step(1);
        window.SetShowFoodDetail(FriedEggs.Id);
        window.OnClickCookCall();
        window.OnClickCookCall();
        Host.Step(0.3f);
        // Closes the window while the dish is still on its way, once destroying it and once only
        // hiding it.
        window.CloseWindowWithinUIMgr(destroy);
        UIMain.Open();
        Host.Step(4);
        // Nine less two leaves seven, so the second press took no food, and the points of the one
        // dish arrive although its window was closed.
        Assert.Equal((7, FriedEggs.Points), (Contest.GetFoodCount(Egg), Contest.Kitchen.Score));
        Do("key Escape\nwait 1");
        Assert.Empty(UIManager.Instance.Stack);
        Assert.Empty(Lines);
    }

    [Fact]
    public void AChestIsCountedWhenItIsPaidThoughTheStandingsClose()
    {
        Begin();
        Contest.AddPoints(CookingModel.GoalOf(Contest.Stages[0]));
        var before = Coins;
        var window = Contest.OpenRank(autoClose: false)!;
        // Stops at the step in which the coins arrive, so that the window closes right after the
        // payment. The bound of 100 steps ends the wait if they never come.
        for (var i = 0; i < 100 && Coins == before; i++)
            Host.Step(0.1f);
        window.CloseWindowWithinUIMgr();
        var paid = Coins;
        window = Contest.OpenRank(autoClose: false)!;
        Host.Step(5);
        // Reopened, the standings must not pay the same chest again, and must still reach the
        // state in which they can be closed.
        Assert.Equal((true, paid, true), (paid > before, Coins, window.GetCloseBtn().Active));
        Assert.Empty(Lines);
    }

    [Fact]
    public void BagsAndStandingsThatWereOnlyHiddenBeginAnew()
    {
        Begin();
        var closed = 0;
        for (var time = 1; time <= 2; time++)
        {
            var bags = UIClaimFoodMaterial.Create()!;
            bags.Open([new(Egg, 2), new(Tomato, 1)], null, () => closed++);
            // Two kinds of food give two cells. In the second round, leftovers from the hidden
            // window would show up here as extra ones.
            Assert.Equal(2, bags.Node.Find("Root/Group")!.Children.Count);
            var standings = Contest.OpenRank(autoClose: false)!;
            Host.Step(5);
            Assert.True(standings.GetCloseBtn().Active);
            UIManager.Instance.CloseAllOpenWindows(false);
            // The callback must run once per closing: a handler kept from the first round would
            // make the count 3 instead of 2.
            Assert.Equal(time, closed);
        }
    }

    [Fact]
    public void TheStandingsOfferThemselvesOnlyAfterAChangeAndAChestsTipLeavesByItself()
    {
        Begin();
        var entrance = UIMain.Open()!.Node.GetBelow<UIRankEntrance>().Single();
        // One point short of the first chest, so the standings open because of the changed rank
        // and not for a chest.
        Contest.AddPoints(CookingModel.GoalOf(Contest.Stages[0]) - 1);
        // Feigns a climb by one place, which is the change the entrance looks for. Once the
        // standings have been shown, the second TryOpen finds nothing new.
        Contest.GetStorageRank().PlayerLastRank = Contest.GetStorageRank().PlayerRank + 1;
        entrance.TryOpen();
        Host.Step(5);
        var standings = CookingModel.GetRank()!;
        standings.Node.GetBelow<UIRankRewardCell>().First().ShowAutoHideTip();
        Assert.False(standings.IsOnTop);
        Host.Step(1);
        Assert.True(standings.IsOnTop);

        standings.CloseWindowWithinUIMgr();
        entrance.TryOpen();
        Assert.Null(CookingModel.GetRank());
    }

    [Fact]
    public void ScrolledOutOfSightHerRowStandsAtTheEdgeAndNowhereElse()
    {
        Begin();
        Contest.AddPoints(1);
        var standings = Contest.OpenRank(autoClose: false)!;
        Host.Step(10);
        var list = standings.Node.Find<TableView>("Root/RankList")!;
        foreach (var index in (ReadOnlySpan<int>)[0, Contest.Rank!.Properties.Count - 1])
        {
            list.ReloadData(TableView.ReloadType.ScrollTo, index);
            Host.Step(0.1f);
            // At either end of the list just one row bears the frame. Two would mean that the row
            // at the edge stays beside the one in the list, none that the player's row is lost.
            Assert.Single(standings.Node.GetBelow<UIRankComItem>(), static row => row.Node.Find("Item/frame")!.ActiveInTree);
        }
    }

    [Theory]
    [InlineData("\"Group\":3", "\"Group\":4")]
    [InlineData("\"FoodOutPut\":3", "\"FoodOutPut\":0")]
    [InlineData("\"FoodMaterialIds\":[4,12]", "\"FoodMaterialIds\":[4,77]")]
    [InlineData("\"FoodMaterialIds\":[4,12]", "\"FoodMaterialIds\":[4]")]
    [InlineData("\"UnlockLevel\":1", "\"UnlockLevel\":2")]
    [InlineData("50006|12000", "5006|12000")]
    public void BadTablesKeepItClosed(string good, string bad)
    {
        // Replace changes each place where the text occurs, so a case may alter several rows.
        // Whatever rule is broken, the contest stays shut, saves no record and reports it in one
        // line.
        TestSchedule.Start(
            Contest,
            config: TestSchedule.ConfigOf(Contest.ActivityType).Replace(good, bad, StringComparison.Ordinal)
        );
        Assert.False(Contest.IsActivityActive());
        Assert.Empty(CookingModel.Data);
        Assert.Single(Lines);
    }

    [Fact]
    public void ARecipeMayOpenLaterThanItsPage()
    {
        // The points are part of the pattern so that the unlock level is changed for this recipe
        // only and the rest of the page stays at level 1.
        const string Pancakes = "\"Points\":170,\"UnlockLevel\":";
        var config = TestSchedule.ConfigOf(Contest.ActivityType);
        TestSchedule.Start(Contest, 4 * Day, config: config.Replace(Pancakes + "1", Pancakes + "2", StringComparison.Ordinal));
        var late = Contest.CookbookGroupDic[1].Single(static recipe => recipe.UnlockLevel == 2);
        Assert.False(Contest.Kitchen.IsUnlocked(late));
        Contest.Kitchen.AddLevel();
        Assert.True(Contest.Kitchen.IsUnlocked(late));
    }

    [Theory]
    [InlineData("")]
    [InlineData("{")]
    [InlineData("\"foodmaterial\"")]
    [InlineData("\"aiput\"")]
    public void WithoutItsSheetsItCooksFromTheShippedOnesAndHasNoRace(string missing)
    {
        var whole = TestSchedule.ConfigOf(Contest.ActivityType);
        // Forgets the text of an earlier run.
        CookingModel.ConfigMgr.InitConfig();
        TestSchedule.Start(
            Contest,
            4 * Day,
            config: missing.Length < 2 ? missing : whole.Replace(missing, "\"other\"", StringComparison.Ordinal)
        );
        // The start may report the missing sheet; the check at the end is only about what cooking
        // writes.
        Lines.Clear();
        Contest.AddFood(Egg, 2);
        Contest.AddFood(Tomato, 1);
        var window = UIMain.Open()!;
        Host.Step(1);
        window.OnClickCookCall();
        Host.Step(4);
        UIMain.Close();
        Host.Step(1);
        Assert.Equal(FriedEggs.Points, Contest.Kitchen.Score);
        // Without the food sheet the tables for the race are still there; in the other cases the
        // race has no base, yet the dish earns its points.
        Assert.Equal(missing == "\"foodmaterial\"", Contest.Rank!.RankBase is not null);
        Assert.Empty(Lines);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void ALessonThatAScriptAsksForLocksTheScreenOnlyUntilItsMoment(bool fails)
    {
        Begin();
        var window = UIMain.Open()!;
        // Lessons have to be switched on here, or the guide would have nothing to wait for.
        GameOptions.Current = GameOptions.Current with { NoLessons = false };
        var wasReady = false;
        window.StartRoutine(Contest.DOGuide(Game.Guide.QZ7GameGuideType.CookingActivityEnd, 0, () =>
            {
                wasReady = true;
                if (fails)
                    throw new InvalidOperationException("A script's own fault.");
            }));
        // No step has passed yet, so the mask must go up as soon as the routine starts.
        Assert.IsType<UIMask>(UIManager.Instance.Stack[^1]);
        Host.Step(1);
        Assert.True(wasReady);
        // The mask has to go even when the callback throws, or the screen would stay locked.
        Assert.DoesNotContain(UIManager.Instance.Stack, each => each is UIMask);
    }

    [Theory]
    [InlineData(0.6f, false)]
    [InlineData(0.2f, true)]
    public void AnOpenLockedRecipeClosesItsTipOnTheSecondTapUnlessThatIsOfADoubleTap(float pause, bool isDouble)
    {
        Begin();
        UIMain.Open()!.CreateCookboolList(2);
        Host.Step(1);
        var recipe = UIMain.Get()!.FindFristCookbook()!;
        List<bool> isOpen = [];
        for (var tap = 0; tap < 3; tap++)
        {
            // Turns the recipe's middle from canvas units into pixels, measured from the centre of
            // the screen.
            var at = Screen.Size / 2 + recipe.CanvasMiddle * Screen.PixelsPerUnit;
            Engine.Input.Pointer.Down(at);
            Host.Step(0.05f);
            Engine.Input.Pointer.Up(at);
            Host.Step(pause);
            isOpen.Add(UIManager.Instance.GetOpenedWindowByPath<TipBoxController>("CardCommonUI/Prefabs/TipBox"));
        }
        // After a pause of 0.6 the second tap closes the tip and the third opens it again. After
        // 0.2 the second tap belongs to a double tap and leaves the tip open.
        Assert.Equal([true, isDouble, true], isOpen);
    }

    [Fact]
    public void TheAverageCookEndsBetweenThirdAndTwelfth()
    {
        // As tools/Levels purse counts them.
        const int BagsAVisit = 6;
        List<int> places = [];
        for (var week = 0; week < 6; week++)
        {
            Begin();
            // Twelve visits of eight hours fill the four days. Another half day reaches the
            // rewards, and 2.5 more make seven days, so each round is one whole week.
            for (var visit = 0; visit < 12; visit++)
            {
                GiveBags(BagsAVisit);
                Contest.OpenBags();
                // Cooks the dish with the most points for as long as the food lasts; MaxBy gives
                // null once nothing can be cooked, which ends the loop.
                while (Contest.CookbookDic.Values.Where(Contest.CanCook).MaxBy(recipe => recipe.Points) is { } dish)
                    Contest.Cook(dish);
                Clock.Skip(hours: 8);
            }
            Clock.Skip(days: 0.5);
            Host.Step(0.1f);
            places.Add(Contest.GetStorageRank().PlayerRank);
            // Past rounds are kept under numbers that start at 1, hence week + 1.
            Assert.Equal(Contest.GetStorageRank().PlayerRank, CookingModel.GetLastRankData()[week + 1].Rank);
            Clock.Skip(days: 2.5);
        }
        Assert.InRange(places.Average(), 3, 12);
    }

    private static void Begin()
    {
        TestSchedule.Start(Contest, 4 * Day);
        Host.Step(0.1f);
    }

    private static void StartUnseen()
    {
        TestSchedule.Start(Contest, 4 * Day);
        // Forgets the record that the start has just made, so that the contest looks as if the
        // player had not been there yet.
        CookingModel.Data.Clear();
    }

    /// <summary>
    /// Bags go out as an event, as from the rest of the game, so the contest itself decides whether
    /// they count.
    /// </summary>
    private static void GiveBags(int count) => EventDispatcher.Tell(EventEnum.ADD_FOODBAG_COUNT, count);
}
