/*
 * Takes the piggy bank event from the choice of a first bank to the sale of the last, on a scene
 * with a server and a clock stopped at a fixed moment. A test usually starts a run through
 * TestSchedule.Start, writes coins straight into Bank.GetOneData(), moves time with Clock.Skip or
 * Host.Step, and compares ids, coins and the top window. The models, tables and window stack are
 * shared singletons, so the order counts: config text is edited before the start, and the bank's
 * contents after it. The purchase test instead copies a player's folder whenever the state changes
 * and starts again from the copies.
 */
using System.Text.Json.Nodes;
using Engine;
using Engine.Data;
using Game.Events.Activity;
using Game.Events.PiggyBank;
using Game.Frame;
using Game.Home;
using Game.Store;
using Game.Tests.Store;
using Game.UI;
using Sdk.Core;
using Sdk.Network;
using Sdk.Storage;

namespace Game.Tests.Events;

public sealed class PiggyBankTests : Scene
{
    /// <summary>
    /// The moment is fixed and in UTC, so that spans of days and hours come out the same on
    /// whatever date and in whatever time zone the tests run.
    /// </summary>
    public PiggyBankTests()
        : base(withServer: true) => Clock.StopAt(new DateTime(2027, 1, 5, 10, 0, 0, DateTimeKind.Utc));

    private static PiggyBankActivityModel Bank => PiggyBankActivityModel.Instance;

    private static int Coins => UserData.Instance.GetRes(ResourceId.Gold);

    /// <summary>
    /// Cuts the type name of the top window down to its middle, so PiggyBankLeadController would
    /// read as "Lead". An empty stack gives "", which the tests use to say that no window is open.
    /// </summary>
    private static string Top =>
        UIManager.Instance.Stack is [.., var top] ? top.GetType().Name.Replace("PiggyBank", "").Replace("Controller", "") : "";

    /// <summary>
    /// The rows fit an average per payment: 1000 / 2 = 500 cents still gives 102, 1001 / 2 = 500.5
    /// gives 103, and the same 1001 cents over three payments fall back to 102. A last payment 31
    /// days old leads to 101, while 30 days still count. With -5 the payment lies five days ahead
    /// of the clock and counts as recent.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 0, "101")]
    [InlineData(1000, 2, 30, "102")]
    [InlineData(1001, 2, 30, "103")]
    [InlineData(1001, 3, 1, "102")]
    [InlineData(1001, 2, 31, "101")]
    [InlineData(1001, 2, -5, "103")]
    public void WhatSheHasSpentChoosesHerFirstBankForTheWholeRun(ulong cents, uint times, int daysAgo, string first)
    {
        var paid = StorageManager.Instance.GetStorage<StorageCommon>();
        paid.RevenueUSDCents = cents;
        paid.RevenueCount = times;
        paid.LastRevenueTime = (ulong)new DateTimeOffset(Host.Clock().AddDays(-daysAgo)).ToUnixTimeMilliseconds();
        TestSchedule.Start(Bank);
        Assert.Equal(first, Bank.GetConfig()?.Id);

        // She pays between her first look and the beginning of the run.
        paid.RevenueUSDCents = 0;
        // The spending is zero by now, so the same answer can only come from a choice that was
        // kept when the run started. Resetting the group must not bring a new choice either,
        // because the chain would then begin with another bank in the middle of a run.
        Assert.Equal(first, Bank.GetNowConfigId());
        PiggyBankActivityConfigManager.Instance.ResetUserGroup();
        Assert.Equal(first, PiggyBankActivityConfigManager.Instance.GetPiggyBankActivityConfigIDs()[0]);
    }

    [Fact]
    public void ARunWithoutGroupsHasNoneAndOneThatIsSilentAboutThemKeepsThoseBefore()
    {
        var table = PiggyBankActivityConfigManager.Instance;
        var file = JsonNode.Parse(Resources.Load<string>("Configs/QZ7/pigbank")!)!.AsObject();
        table.InitConfigs(file.ToJsonString());
        file.Remove("usergroup");
        table.InitConfigs(file.ToJsonString());
        // The load before this one brought groups in, so finding them here shows that a file
        // without the key leaves the earlier ones in place.
        Assert.NotNull(table.GetUserGroupConfig());

        // An empty list is not the same as a missing key: it removes the groups. The player's
        // chain is then the whole table, in the table's order.
        file["usergroup"] = new JsonArray();
        table.InitConfigs(file.ToJsonString());
        Assert.Null(table.GetUserGroupConfig());
        Assert.Equal(table.GetAllPiggyBankActivityConfigs(), table.GetPiggyBankActivityConfigs());
    }

    [Fact]
    public void AChainMayNameABankTwiceAndEndWithANumberBelowZero()
    {
        var table = PiggyBankActivityConfigManager.Instance;
        var file = JsonNode.Parse(Resources.Load<string>("Configs/QZ7/pigbank")!)!.AsObject();
        file["piggylist"] = JsonNode.Parse(
            """
            [
              { "Id": 1, "PiggyConfigId": "102", "NextPiggyId": "2" },
              { "Id": 2, "PiggyConfigId": "101", "NextPiggyId": "3" },
              { "Id": 3, "PiggyConfigId": "102", "NextPiggyId": "-1" }
            ]
            """
        );
        // A bank's id may begin with noughts.
        file["activityconfig"]![0]!["Id"] = "0101";
        // The chain runs 102, 101, 102 and stops at -1, which is no row. It names "101" while the
        // table now says "0101", so the two must be matched by number and not by text.
        table.InitConfigs(file.ToJsonString());
        Assert.Equal(["102", "0101", "102"], table.GetPiggyBankActivityConfigs().Select(static bank => bank.Id));
        // The ids come in ascending order and not in that of the chain, and a bank that stands in
        // the chain twice is listed twice.
        Assert.Equal(["0101", "102", "102"], table.GetPiggyBankActivityConfigIDs());
    }

    [Fact]
    public void ARowThatSellsABankOfEachChainSellsHerTheOneOfHers()
    {
        // Her chain has no bank 101, which stands first in the table and has the row of 103.
        TestSchedule.Start(
            Bank,
            config: TestSchedule
                .ConfigOf(Bank.ActivityType)
                .Replace("\"PiggyConfigId\":\"101\"", "\"PiggyConfigId\":\"102\"")
                .Replace("\"ShopItemId\":31", "\"ShopItemId\":33")
        );
        // Row 33 now belongs to both 101 and 103. A search that took the first match in the table
        // would answer 101, so the search has to keep to the banks of the player's own chain.
        Assert.Equal(("102", "103"), (Bank.GetNowConfigId(), Bank.GetConfigIdByShopConfigId(33)));
    }

    [Fact]
    public void AChainThatLoopsEndsAndTheLastBankClosesTheRun()
    {
        // Row 2 now points back to row 1, so the chain reads 1, 2, 1. It has to end at the row
        // that was already visited, which leaves 101 and 102 to be sold.
        TestSchedule.Start(
            Bank,
            config: TestSchedule.ConfigOf(Bank.ActivityType).Replace("\"NextPiggyId\":\"3\"", "\"NextPiggyId\":\"1\"")
        );
        Bank.GetOneData().DiamondData = 6000;
        var coins = Coins;

        Pay(31);
        Assert.Equal((coins + 6000, "102"), (Coins, Bank.GetNowConfigId()));
        Pay(32);

        // The test puts nothing into bank 102, yet its sale pays 18,000, which makes 24,000 with
        // the first. No bank follows it, so this sale also closes the run.
        Assert.Equal((coins + 6000 + 18_000, false), (Coins, Bank.IsActivityOpened()));

        // Hands over the reward for a shop row directly, without the purchase that normally comes
        // before it.
        static void Pay(int row) => StoreModel.Instance.GetIPAReward(StoreModel.Instance.GetShopConfigById(row)!, "paid");
    }

    [Theory]
    [InlineData("no bank sells the row")]
    [InlineData("files are missing")]
    public void WhatCannotBeGivenChangesNoBankAndIsSaid(string trouble)
    {
        TestSchedule.Start(Bank);
        Bank.GetOneData().DiamondData = 6000;
        var coins = Coins;
        var row = StoreModel.Instance.GetShopConfigById(31)!;
        if (trouble == "files are missing")
            Game.Events.Activity.Model.Instance.RemoveDownloadRes(Bank.ActivityId);
        else
            PiggyBankActivityConfigManager.Instance.GetAllPiggyBankActivityConfigs().ForEach(static bank => bank.ShopItemId = 99);
        // Both troubles meet the reward step itself: either the run's files are gone, or the banks
        // all point to row 99 and none answers to 31. Coins, bank and contents must stay as they
        // were, and the notice tells the player.
        Bank.PopRewardUIWindow(row);
        Host.Step(1);
        Assert.Equal(coins, Coins);
        Assert.Equal("101", Bank.GetNowConfigId());
        Assert.Equal(6000, Bank.GetOneData().DiamondData);
        Assert.Equal("Notice", Top);
        // The player is not charged for it either.
        UIManager.Instance.CloseAllOpenWindows();
        // The windows were closed just before, so an empty top shows that the purchase stops
        // before it opens anything.
        StoreModel.Instance.Purchase(31);
        Host.Step(1);
        Assert.Equal("", Top);
    }

    [Fact]
    public void ABanksTimeBeginsWhenHomeShowsIt()
    {
        // In milliseconds, the same hour that the config below gives as 3600 seconds.
        const long Life = 3_600_000;
        TestSchedule.Start(
            Bank,
            config: TestSchedule.ConfigOf(Bank.ActivityType).Replace("\"LiveTime\":1209600", "\"LiveTime\":3600")
        );
        Clock.Skip(hours: 2);
        Assert.Equal((true, false, 0), (Bank.IsActivityOpened(), Bank.GetIsFull(), Bank.GetRewardDiamondNumber()));
        // Two hours have passed in a bank that lives for one, and its full hour is still left,
        // because nothing has shown it yet.
        Assert.Equal(("101", Life), (Bank.GetConfig()?.Id, Bank.GetOneDataEndTime()));

        PiggyBankButtonController.Create(UIRoot.Instance.mRoot);
        Host.Step(0.1f);
        Clock.Skip(hours: 0.5);
        // Half of the hour is left, counted from the step in which the button appeared. The
        // tolerance of 1000 ms takes in the 0.1 seconds of that step.
        Assert.Equal(Life / 2, Bank.GetOneDataEndTime(), 1000.0);
    }

    [Fact]
    public void FromABankThatTheTablesHaveLostSheGoesToTheFirstThatIsOpen()
    {
        TestSchedule.Start(Bank);
        var run = Bank.GetStorageActivityData();
        run.OpenState["101"] = false;
        run.NowDataId = "909";
        // 909 is in no table and 101 is closed, so the search goes on to 102. An unknown id must
        // not be taken for the end of the chain, or the run would be marked as finished.
        Assert.Equal(("102", false), (Bank.GetNowConfigId(), run.IsFinishAll));

        // A record without a bank begins anew.
        Configure.GetData().ActivityPiggyBank[Bank.StorageKey] = new();
        Assert.Equal(("101", true), (Bank.GetNowConfigId(), Bank.IsActivityOpened()));
    }

    [Fact]
    public void TheButtonComesWithTheFilesOfTheRun()
    {
        TestSchedule.Start(Bank);
        Game.Events.Activity.Model.Instance.RemoveDownloadRes(Bank.ActivityId);
        var button = PiggyBankButtonController.Create(UIRoot.Instance.mRoot)!;
        Host.Step(0.1f);
        Assert.False(button.Active);

        Clock.Skip(hours: 1);
        // Starting the run again brings its files back. The button is still the one made before,
        // so it has to look for them again by itself.
        TestSchedule.Start(Bank);
        Host.Step(0.1f);
        Assert.True(button.Active);
    }

    [Fact]
    public void TheButtonCountsUpFromWhatItLastShowed()
    {
        TestSchedule.Start(Bank);
        Bank.GetOneData().DiamondData = 2790;
        Bank.GetOneData().LastDiamondData = 2500;
        var button = PiggyBankButtonController.Create(UIRoot.Instance.mRoot)!;
        var text = button.Find<Engine.UI.Label>("PiggyBankButton/Slider/ScheduleText")!;
        Host.Step(1.5f);
        // The count has gone from 2500 to 2790 within the 1.5 seconds, and the amount shown is
        // stored as the starting point for the next count.
        Assert.Equal(("2.8k/9.0k", 2790), (text.Text, Bank.GetOneData().LastDiamondData));
        button.Get<PiggyBankButtonController>()!.ReloadFromData();
        // A reload writes whole thousands and cuts off the rest, so 2790 reads 2k, while the count
        // above rounds it to 2.8k.
        Assert.Equal("2k/9k", text.Text);
    }

    /// <summary>
    /// Up to the minimum of 1000 the share is has / 1000 / 2, so 350 gives 0.175. Above it the rest
    /// is spread over the second half: 3000 gives 0.5 + 2000 / 4000 / 2 = 0.75. The row of 300
    /// departs from that line, with 0.07 where it would give 0.15.
    /// </summary>
    [Theory]
    [InlineData(0, 0)]
    [InlineData(300, 0.07f)]
    [InlineData(350, 0.175f)]
    [InlineData(1000, 0.5f)]
    [InlineData(3000, 0.75f)]
    public void TheMinimumStandsInTheMiddleOfTheBar(int has, float share) =>
        Assert.Equal(share, PiggyBankMainUIController.Share(has, 1000, 5000), 3);

    // The coins in the bank, whether the win is still reported to it, and the scenes that the player visits.
    [Theory]
    [InlineData(0, true, SceneType.CardPass, SceneType.CardPassMap, SceneType.Home)]
    [InlineData(0, false, SceneType.MapEctype, SceneType.CardPass, SceneType.MapEctype, SceneType.Home)]
    [InlineData(9000, true, SceneType.CardPass, SceneType.Home, SceneType.CardPass, SceneType.Home)]
    [InlineData(9000, false, SceneType.CardPass, SceneType.Home, SceneType.MapEctype, SceneType.Home)]
    public void AWinWaitsForItsBankUntilSheLeavesAFullOneForSomethingElse(int holds, bool waits, params SceneType[] way)
    {
        TestSchedule.Start(Bank);
        Bank.GetOneData().DiamondData = holds;
        foreach (var (index, scene) in way.Index())
        {
            // An empty scene stands in for the real one, so that only the change of scene itself
            // can touch the waiting win.
            SceneFsm.mInstance.Register(scene, new Nowhere());
            SceneFsm.mInstance.ChangeScene(scene);
            Host.Step(0.5f);
            // IndexOf finds the first CardPass, so the win is told once even where the way goes
            // there twice. In the rows that expect false, MapEctype is entered after the win;
            // passing through it before the win makes no difference.
            if (index == Array.IndexOf(way, SceneType.CardPass))
                EventDispatcher.Tell(EventEnum.CardPass_CardPassSuccess);
        }
        // Another start of the game.
        Model.Instance.Restart();
        Assert.Equal(waits, Bank.ShouldAddLevelWin);
    }

    /// <summary>
    /// The run is over by hour 73, and 97 is a day later. A bank with 100 coins cannot be bought
    /// and goes with the run, while one with 7000 stays in between, when the run is no longer open
    /// but the event is still active.
    /// </summary>
    [Theory]
    [InlineData(100, 73, false)]
    [InlineData(7000, 73, true)]
    [InlineData(7000, 97, false)]
    public void AfterTheRunABankThatCanBeBoughtStaysForADay(int holds, int hours, bool stays)
    {
        TestSchedule.Start(Bank);
        Bank.GetOneData().DiamondData = holds;
        Clock.Skip(hours: hours);
        Host.Step(0.1f);
        Assert.Equal((false, stays), (Bank.IsActivityOpened(), Bank.IsActivityActive()));
        Assert.Equal(stays, PiggyBankMainUIController.Open() is not null);
    }

    [Fact]
    public void EachWinFillsItOnceAndNeverOverTheBrim()
    {
        TestSchedule.Start(Bank);
        Assert.False(Bank.PiggyBankCheck());
        Assert.InRange(Win(), 500, 699);
        Assert.False(Bank.PiggyBankCheck());
        // She was home too shortly after this one.
        EventDispatcher.Tell(EventEnum.CardPass_CardPassSuccess);
        // Two wins are told before the bank is looked at, the one above and the one inside Win, so
        // the range is twice that of a single win.
        Assert.InRange(Win(), 1000, 1398);
        Bank.GetOneData().DiamondData = 8997;

        // The operands run from left to right: the first win finds room for 3 coins up to the brim
        // of 9000, the second for none.
        Assert.Equal((3, 0), (Win(), Win()));
        Assert.True(Bank.GetIsFull() && Bank.ShouldAddLevelWin);

        // Tells one win, lets four seconds pass so that the filling ends and its window closes by
        // itself, and returns what was added. The check must agree to fill just when the bank is
        // not yet full.
        static int Win()
        {
            var before = Bank.GetOneData().DiamondData;
            EventDispatcher.Tell(EventEnum.CardPass_CardPassSuccess);
            Assert.Equal(!Bank.GetIsFull(), Bank.PiggyBankCheck());
            Host.Step(4);
            Assert.Equal("", Top);
            return Bank.GetOneData().DiamondData - before;
        }
    }

    // Each back key, and the window that is on top after it.
    [Theory]
    [InlineData(2, false, 100, "", 100, true)]
    [InlineData(2, false, 7000, "Warning ", 7000, true)]
    [InlineData(2, true, 7000, "Warning Notice ", 1500, true)]
    [InlineData(96, false, 100, "Lead ", 100, false)]
    [InlineData(96, false, 7000, "Warning Lead Warning Lead ", 7000, false)]
    [InlineData(-96, false, 7000, "", 7000, false)]
    public void WhenTimeRunsOutInTheOpenWindowTheBackKeyLeadsOut(
        int hours,
        bool clears,
        int holds,
        string windows,
        int left,
        bool goesOn
    )
    {
        // The bank lives for one hour here. Two hours therefore end the bank but not the run, 96
        // end both, and -96 puts the clock before the run began.
        var config = TestSchedule.ConfigOf(Bank.ActivityType).Replace("\"LiveTime\":1209600", "\"LiveTime\":3600");
        if (clears)
            config = config.Replace("\"IsTimeoutClear\":false", "\"IsTimeoutClear\":true");
        TestSchedule.Start(Bank, config: config);
        Bank.GetOneData().DiamondData = holds;
        Bank.GetOneData().OldManOpenState = true;
        PiggyBankMainUIController.Open();
        Host.Step(1);
        Clock.Skip(hours: hours);

        // A trailing space in the expected text yields an empty last entry, which stands for one
        // more back key that must leave no window. The text "" yields a single such entry.
        foreach (var window in windows.Split(' '))
        {
            UIManager.Instance.Stack[^1].OnBackKey();
            Host.Step(1);
            // Contains("") is true for any text, so the empty entry needs its own comparison.
            Assert.True(window.Length == 0 ? Top == "" : Top.Contains(window), $"{Top} in place of {window}");
        }

        Assert.Equal(left, Bank.GetOneData().DiamondData);
        Assert.Equal(goesOn, Bank.IsActivityOpened());
        Assert.Equal(hours > 3, Bank.GetStorageActivityData().IsFinishAll);
        // The bank's hour ran out while the run went on, so it must have been given a new one of
        // at most 3,600,000 ms.
        if (hours is > 0 and < 3)
            Assert.InRange(Bank.GetOneDataEndTime(), 1, 3_600_000);
        Assert.Empty(Lines);
    }

    [Fact]
    public void KilledAtAnyMomentOfThePurchaseSheGetsTheBankOnceThoughNoRunIsKnownAnyMore()
    {
        var root = Directory.CreateTempSubdirectory("piggy").FullName;
        var home = Path.Combine(root, "home");
        var kills = new List<(string Folder, bool IsCharged)>();
        var before = 0;
        var key = "";
        using (var buyer = new Buyer(home, Line.Good))
        {
            buyer.Run(3);
            TestSchedule.Start(Bank);
            Bank.AddRandomDiamondData(7000);
            StorageManager.Instance.SaveToDisk();
            before = Coins;
            // Kept for the loop below, where the restarted players have no run from which the key
            // could be read.
            key = Bank.StorageKey;
            var last = "";
            var isCharged = false;
            // Runs at the moments that the buyer chooses and at each queued report, and copies the
            // folder only if something has changed since the last copy.
            buyer.Moment = () =>
            {
                // The copy must hold what a killed game would leave on disk, so a save that is
                // still being written has to end first.
                Preferences.WaitForSave();
                var books = buyer.StoreBooks;
                var state = $"{buyer.Served} {books} {Coins}";
                if (state == last)
                    return;
                last = state;
                // Once set, the mark stays for the later copies, even if the entry leaves the
                // store's books when the purchase is finished.
                if (books.Contains("piggy_1"))
                    isCharged = true;
                var copy = Path.Combine(root, $"{kills.Count}");
                buyer.CopyTo(copy);
                kills.Add((copy, isCharged));
            };
            BIManager.Instance.Queued += _ => buyer.Moment();
            Bank.Purchase(31);
            buyer.Run(2);
            UIManager.Instance.Stack[^1].Click("Root/BuyButton");
            buyer.Run(4);
        }
        // Without copies from both before and after the charge the loop below would prove nothing
        // about one of the two.
        Assert.True(kills.Count(static kill => kill.IsCharged) >= 2 && !kills[0].IsCharged);

        foreach (var (folder, isCharged) in kills)
        {
            using var buyer = new Buyer(folder, Line.Good);
            buyer.Run(5);
            // A charged copy must pay the 7000 on restart, or have paid it already, but not twice;
            // an uncharged one must pay nothing. The folder stands on both sides so that a failure
            // names its copy.
            Assert.Equal((folder, isCharged ? before + 7000 : before), (folder, Coins));
            Assert.Equal((folder, isCharged ? "102" : "101"), (folder, Configure.GetData().ActivityPiggyBank[key].NowDataId));
            Assert.Empty(buyer.Errors);
        }
        PlayerFolder.Open(null);
        Directory.Delete(root, true);
    }
}
