/*
 * Checks how timed events open, pay, close and fetch their files. A test either signs in, so that
 * the calendar gives out the runs, or builds small tables with Prepare and hands entries to the
 * registry with Apply. It then moves the stopped clock and reads the state from the piggy bank,
 * the slot machine or Fair, a small event that records what it is told. Skipping the clock alone
 * announces nothing: a change is heard when somebody reads the state or when a frame runs. Where
 * files matter, EventFiles answers in place of the resource server.
 */
using Engine;
using Engine.Data;
using Engine.UI;
using Game.Config.Activity;
using Game.Debug;
using Game.Events.Activity;
using Game.Events.PiggyBank;
using Game.Events.Slot;
using Game.Frame;
using Game.UI;
using Protocol;
using Sdk.Core;
using Sdk.Network;
using Sdk.Storage;

namespace Game.Tests.Events;

public sealed class ActivityTests : Scene, IDisposable
{
    /// <summary>
    /// In milliseconds, the unit of the server time and of all times in an entry.
    /// </summary>
    private const ulong Day = 86_400_000;

    private readonly string folder = Directory.CreateTempSubdirectory("events").FullName;

    /// <summary>
    /// The clock stands still on a Tuesday at 10:00, so times compare exactly and the tests that
    /// depend on weekdays know where they begin.
    /// </summary>
    public ActivityTests()
        : base(withServer: true) => Clock.StopAt(new DateTime(2027, 1, 5, 10, 0, 0, DateTimeKind.Utc));

    private static Model Registry => Model.Instance;

    private static PiggyBankActivityModel Bank => PiggyBankActivityModel.Instance;

    private static SlotActivityModel Slot => SlotActivityModel.Instance;

    private static int Coins => UserData.Instance.GetRes(ResourceId.Gold);

    private static ulong Now => Game.Events.Activity.Utils.GetServerTime();

    /// <summary>
    /// The player's folder is let go first, because a test may have opened it inside the folder
    /// that is deleted next.
    /// </summary>
    public void Dispose()
    {
        PlayerFolder.Open(null);
        Directory.Delete(folder, true);
    }

    /// <summary>
    /// The first sign-in is below the event's level: the bank is initialized, but has no run and
    /// has stored nothing. Only the player of the second day gets one.
    /// </summary>
    [Fact]
    public void TheCalendarOpensByLevelAndFollowsTheClockForwardAndBack()
    {
        SignIn();
        Assert.True(Bank.IsActivityInitialized());
        Assert.Equal(State.None, Bank.state);
        Assert.Empty(Configure.GetData().ActivityPiggyBank);
        ReadyPlayers.Become(ReadyPlayers.Find("day2")!);
        SignIn();
        var first = Bank.ActivityId;
        var holds = Bank.GetOneData().DiamondData;
        Assert.True(Bank.IsActivityOpenedWithRes() && holds > 0);

        Clock.Skip(days: 40);
        Assert.Equal((State.Closed, 48), (Bank.state, Bank.GetDayNum()));
        // Forty days later the old run is closed, and signing in brings another one with its own,
        // empty purse.
        SignIn();
        Assert.Equal((true, 0), (Bank.IsActivityOpenedWithRes() && Bank.ActivityId != first, Bank.GetOneData().DiamondData));

        // Back in the time of the first run, the later run is not active, and the next sign-in
        // returns the first. Its diamonds are still there because they are kept for each run.
        Clock.Skip(days: -40);
        Assert.False(Bank.IsActivityActive());
        SignIn();
        Assert.Equal((first, true, holds), (Bank.ActivityId, Bank.IsActivityOpened(), Bank.GetOneData().DiamondData));
        Assert.DoesNotContain(Lines, static line => line.Contains("PIGGY"));
    }

    [Fact]
    public void ATestRunThatIsGoneGivesItsTypeBackToTheCalendar()
    {
        ReadyPlayers.Become(ReadyPlayers.Find("day2")!);
        SignIn();
        var run = Bank.ActivityId;
        // The test run takes 10 seconds and another 10 for the rewards, so 60 seconds lead past
        // both. The sign-in then finds the type free and the calendar's run comes back.
        TestSchedule.Start(Bank, seconds: 10, rewardSeconds: 10);
        Assert.NotEqual(run, Bank.ActivityId);
        Clock.Skip(seconds: 60);
        SignIn();
        Assert.Equal((run, true), (Bank.ActivityId, Bank.IsActivityOpened()));
    }

    [Theory]
    [InlineData("empty")]
    [InlineData("cut")]
    [InlineData("no object")]
    [InlineData("no sheets")]
    [InlineData("no rows")]
    [InlineData("wrong kind")]
    [InlineData("wrong number")]
    [InlineData("half a letter")]
    [InlineData("path")]
    public void AnEntryThatCannotBePlayedStaysClosedWithOneLineAndTouchesNothing(string fault)
    {
        ReadyPlayers.Become(ReadyPlayers.Find("day2")!);
        var fair = Prepare();
        Registry.Register(Bank);
        var entry = Entry(Bank.ActivityType, "bank");
        var good = TestSchedule.ConfigOf(Bank.ActivityType);
        entry.Config = fault switch
        {
            "empty" => "",
            "cut" => good[..200],
            "no object" => "[]",
            "no sheets" => "{}",
            "no rows" => """{"activityconfig":[]}""",
            "wrong kind" => good.Replace("9000", "\"many\""),
            "wrong number" => good.Replace("9000", "9"),
            "half a letter" => good.Replace("9000", "\"\\ud800\""),
            _ => good,
        };
        if (fault == "path")
            entry.ResourcePath.Add(".._.._save_1_x.ab");
        // Taken after all the preparation, so that an equal version afterwards proves that the
        // refused entry has stored nothing.
        var version = StorageManager.Instance.LocalVersion;
        Lines.Clear();

        Apply(entry);
        Assert.Equal((false, version), (Bank.IsActivityActive(), StorageManager.Instance.LocalVersion));
        // The bad entry comes a second time, now with a good neighbour. One line in all shows that
        // the fault is told once, and the neighbour opens in spite of it.
        Apply(entry, Entry("fair", "f"));

        Assert.Contains("stays closed", Assert.Single(Lines));
        Assert.True(fair.IsActivityOpened());
    }

    /// <summary>
    /// Applying the same entry again does not count as a new run, but a changed end does, which
    /// makes two inits. The rival comes while "one" still runs and does not replace it.
    /// </summary>
    [Fact]
    public void ARunIsAppliedWhenItChangesAndEachChangeOfStateIsHeardOnce()
    {
        var fair = Prepare();
        var entry = Entry("fair", "one");
        Apply(entry);
        List<State> partnerHeard = [];
        // The partner listens from the first Apply on. The comparison at the end shows that the
        // subscription outlasts the entry being applied again.
        fair.Entity!.onStateChanged += (_, now) => partnerHeard.Add(now);
        Apply(entry);
        entry.EndTime = Now + 1000;
        Apply(entry, Entry("fair", "rival"));
        Assert.Equal((2, "one"), (fair.Inits, fair.ActivityId));

        Clock.Skip(seconds: 1);
        // StateNow gives the state without telling anybody. Reading state below both finds the
        // change and announces it, so the list is empty before and holds one state after.
        Assert.Equal(State.InReward, fair.StateNow);
        Assert.Empty(fair.Heard);
        Assert.Equal((State.InReward, true, false), (fair.state, fair.IsActivityOpened(), fair.IsActivityInReward()));
        // A partner who reads the state need not wait for the next frame.
        Assert.Equal([State.InReward], fair.Heard);
        // The rewards could be fetched for two days, so after three the run is closed. This time a
        // frame announces it.
        Clock.Skip(days: 3);
        Host.Step(0.1f);

        // The server gives more time to fetch the rewards.
        entry.RewardEndTime = Now + Day;
        Apply(entry);
        Assert.Equal([State.InReward, State.Closed, State.InReward], fair.Heard);
        Assert.Equal(fair.Heard, partnerHeard);
    }

    [Fact]
    public void ARunWithoutAnEntryIsTakenValueByValue()
    {
        var fair = Prepare();
        var start = Now - Day;
        var end = Now + Day;
        var rewardEnd = Now + 2 * Day;
        fair.InitFromServerData("one", "fair", start, end, rewardEnd, false, "", "", ActivityMode.OperatingMode, "");
        var alone = new EntityOperating();
        alone.InitFromServerData("one", "fair", start, end, rewardEnd, false, "", "", "");
        // The run inside the model and one that stands alone must both give every value back as it
        // was handed over. Both are open, because now lies between start and end.
        foreach (var run in new[] { fair.Entity!, alone })
            Assert.Equal(
                ("one", "fair", start, end, rewardEnd, State.Open),
                (run.ActivityId, run.ActivityType, run.StartTime, run.EndTime, run.RewardEndTime, run.state)
            );
    }

    [Fact]
    public void WithoutAServerTheRunsThatSheKnowsGoOn()
    {
        ReadyPlayers.Become(ReadyPlayers.Find("day2")!);
        SignIn();
        // The server is gone from here on. Ten days later the bank can only open by what the game
        // already knows.
        APIManager.Instance.Connect(null);
        Clock.Skip(days: 10);
        SignIn();
        Assert.True(Bank.IsActivityOpenedWithRes());
    }

    /// <summary>
    /// The tables of Prepare set FetchCd to 3600. An answer 3599 seconds old still serves and one
    /// of 3600 does not, while a clock that was set back by an hour does no harm. In the last row
    /// the text is cut, which gives one line and opens nothing.
    /// </summary>
    [Theory]
    [InlineData(-3600, false, true)]
    [InlineData(3599, false, true)]
    [InlineData(3600, false, false)]
    [InlineData(0, true, false)]
    public void TheLastAnswerServesWhileItIsFreshAndWhole(int seconds, bool isCut, bool opens)
    {
        var fair = Prepare();
        var text = MessageJson.Write(new SGetResActivities { Activities = { Entry("fair", "one") } });
        Preferences.SetString(Model.ACTIVITY_SERVER_DATA_KEY, isCut ? text[..40] : text);
        // In seconds, unlike the entry's times. The key holds the moment at which the answer was
        // stored, and the age is counted from there.
        Preferences.SetString(Model.ACTIVITY_EXPIRE_TIME_KEY, $"{Now / 1000}");
        Clock.Skip(seconds: seconds);

        Registry.RequestActivityInfosFromLocal();

        Assert.Equal((opens, isCut ? 1 : 0), (fair.IsActivityOpened(), Lines.Count));
    }

    [Fact]
    public void AnEventThatIsRepeatedOrTakenFromItsChainIsLeftOutWithOneLine()
    {
        var tables = new ActivityConfigManager();
        // The second row repeats Id 1, and the third claims for group 3 a type that belongs to
        // group 1. Two rows stay in the list, the type keeps group 1, and each of the two clashes
        // gives a line.
        tables.Read(
            """
            {"base": [], "define": [], "group": [], "entity": [
                {"Id": 1, "GroupId": 1, "ActivityType": "fair", "Available": true},
                {"Id": 1, "GroupId": 2, "ActivityType": "fair", "Available": true},
                {"Id": 2, "GroupId": 3, "ActivityType": "fair", "Available": true}
            ]}
            """
        );
        Assert.Equal((2, 1, 2), (tables.EntityList.Count, tables.GroupOf("fair"), Lines.Count));
    }

    [Fact]
    public void ABeginnersEventComesOnHerSecondDayAndOnceMoreAndThenSheIsNoBeginner()
    {
        PrepareBankForBeginners(runs: 2);
        // Each run lasts an hour; the second begins two days after the first.
        (int Hours, string Run, State State, eCustomStatus Player)[] looks =
        [
            (0, "", State.None, eCustomStatus.Novice),
            (24, "1", State.Open, eCustomStatus.Novice),
            (2, "1", State.Closed, eCustomStatus.Novice),
            (24, "1", State.Closed, eCustomStatus.Novice),
            (24, "2", State.Open, eCustomStatus.Novice),
            (2, "2", State.Closed, eCustomStatus.NonNovice),
        ];
        // Counted from the beginning, the looks fall at 0, 24, 26, 50, 74 and 76 hours. The player
        // stops being a novice only when the second and last run is over.
        foreach (var look in looks)
        {
            Clock.Skip(hours: look.Hours);
            Host.Step(0.2f);
            // The hours are compared with themselves, so that a failure names the row.
            Assert.Equal(look, (look.Hours, Bank.UserData, Bank.state, (eCustomStatus)Configure.GetData().Custom.Status));
        }
    }

    // From Tuesday the player has a run of her own, which leaves out the weekend; the next run follows the calendar. Her own run
    // goes on when she reaches its level on a Saturday, in the middle of the calendar's run. Each day is told as the number of her own
    // run (none for the calendar's), its state, and the hours left.
    [Theory]
    [InlineData(0, "1None 0, 1Open 72, 1Open 48, 1Open 24, None 0, Open 62")]
    [InlineData(4, "1None 0, 1Open 72, 1Open 48, 1Open 24, None 0, None 0")]
    public void ABeginnersFirstDaysAtTheSlotMachineBeginWithHerLevelAndThenTheCalendarsDo(int daysAfterTuesday, string expected)
    {
        Clock.Skip(days: daysAfterTuesday);
        SignIn();
        List<string> seen = [];
        // The days add up to 0, 0, 1, 2, 5 and 10. From Tuesday the last look falls on a Friday at
        // 10:00, and 62 hours lead to midnight after Sunday. From Saturday it falls on a Tuesday,
        // when the calendar has nothing open.
        foreach (var (level, days) in new[] { (40, 0), (41, 0), (60, 1), (70, 1), (90, 3), (110, 5) })
        {
            Clock.Skip(days: days);
            Game.Cards.CardsPast.SetLevel(level);
            if (days > 0)
                SignIn();
            // The result is not needed, but the question is: a run of her own begins only when
            // somebody asks whether it is open.
            Slot.IsActivityOpened();
            Host.Step(0.2f);
            seen.Add($"{Slot.UserData}{Slot.state} {Slot.GetActivityLeftTime() / 3_600_000}");
        }
        Assert.Equal(expected, string.Join(", ", seen));
    }

    /// <summary>
    /// Reaching the level and letting a day pass does not begin the run; its start stays 0 until
    /// the question is asked. From then on it lasts 72 hours, of which 48 are left a day later.
    /// </summary>
    [Fact]
    public void ARunOfHerOwnBeginsWhenSomebodyFindsItOpen()
    {
        SignIn();
        Game.Cards.CardsPast.SetLevel(41);
        Clock.Skip(days: 1);
        Assert.Equal((0UL, State.None), (Slot.StartTime, Slot.state));
        Assert.True(Slot.IsActivityOpened());
        var start = Now;
        Clock.Skip(days: 1);
        Assert.Equal((start, State.Open, 48UL), (Slot.StartTime, Slot.state, Slot.GetActivityLeftTime() / 3_600_000));
    }

    [Fact]
    public void TheDeveloperMenuBeginsAChainAtAnyLevelAndAnew()
    {
        SignIn();
        // The second round comes 50 hours later, when the first run would still have 22 hours
        // left. Finding 72 again proves that the command begins a new run.
        for (var i = 0; i < 2; i++)
        {
            Model.GetDebugCfg().Find(static command => command.Name == "Start an event chain")!.ClickCallBack("", "");
            Host.Step(0.2f);
            Assert.Equal(("1", State.Open, 72UL), (Slot.UserData, Slot.state, Slot.GetActivityLeftTime() / 3_600_000));
            Clock.Skip(hours: 50);
        }
    }

    /// <summary>
    /// The run lasts 72 hours, so the player returns one hour after its end or a day later than
    /// that.
    /// </summary>
    [Theory]
    [InlineData(73)]
    [InlineData(97)]
    public void ARunThatTheGameChosePaysItsPrizeOnce(int hoursLater)
    {
        SignIn();
        Game.Cards.CardsPast.SetLevel(41);
        Assert.True(Slot.IsActivityOpened());
        SignIn();
        Slot.Welcome();
        // The high score is meant to earn a prize. The ranking is sorted and saved while the run
        // is still open, because the settlement comes after the clock has moved on.
        Slot.Rank!.AddScore(9_999_999);
        Slot.Rank.ReSortRank();
        Slot.SaveRankOnActivityEnd();
        Clock.Skip(hours: hoursLater);
        SignIn();
        List<int> coins = [Coins];
        for (var visit = 0; visit < 2; visit++)
        {
            // The prize is paid in one of two ways, depending on whether the settlement is due. In
            // either case the coins grow at the first visit and stay the same at the second.
            if (Slot.IsSettlementDue)
                Slot.RankRewards();
            else
                Slot.TryPopSettlementOutOfActivity();
            coins.Add(Coins);
            SignIn();
        }
        Assert.True(coins[1] > coins[0] && coins[2] == coins[1], string.Join(' ', coins));
    }

    [Fact]
    public void TheButtonIsGreyUntilTheFilesHaveComeAndATapAsksAgain()
    {
        PlayerFolder.Open(folder);
        var fair = Prepare();
        var entry = Entry("fair", "one");
        // Making it also connects it as the resource server, so it has to exist before Apply asks
        // for files.
        var server = new EventFiles { IsDamaged = true };
        entry.ResourcePath.Add(server.NameOf("events_fair"));
        Apply(entry);
        var button = UIEntranceBase.Create<FairButton>(UIRoot.Instance.Node, fair, "EventButton")!;
        Host.Step(1);
        Assert.True(button.Node.Find("Root/IconGroup/IconGray")!.Active && !fair.IsActivityOpenedWithRes());

        server.IsDamaged = false;
        // This tap only asks for the files again. It does not reach OnClick, so Taps is 1 after
        // the second tap.
        button.Get<Button>()!.Click();
        Host.Step(0.5f);
        Assert.Equal("pictures", Resources.Load<string>("events/fair/note"));
        button.Get<Button>()!.Click();
        Assert.Equal(1, button.Taps);
        Assert.True(button.Node.Find("Root/TimeGroup")!.Active);
        Assert.Equal("1d", button.Node.Find<Label>("Root/TimeGroup/Text")!.Text);

        // The files are looked for on the disk at each question, so an event that was ready stops
        // being so when its bundle is gone.
        File.Delete(Sdk.Assets.FilePathTools.GetBundleLoadPath("events/fair.ab"));
        Assert.False(fair.IsActivityOpenedWithRes());
        Clock.Skip(days: 3);
        Host.Step(0.1f);
        Assert.False(button.Node.Active);
    }

    [Fact]
    public void OnlyThreeEventsAreFetchedAtATime()
    {
        PlayerFolder.Open(folder);
        var server = new EventFiles();
        // Nine downloads at once are allowed here, so that the limit of three can only come from
        // the registry.
        Sdk.Assets.DownloadManager.Instance.SetMaxDownloadsCount(9);
        Sdk.Assets.VersionManager.Instance.LoadVersionFile(static _ => { });
        Host.Step(0.2f);
        // The last "a" repeats a task that is already waiting or running and must not lead to
        // another request. "d" has to wait until a place is free.
        foreach (var id in (string[])["a", "b", "c", "d", "a"])
            Registry.AddDownloadRes(id, new(id, [server.NameOf(id)], static () => [], Model.Of<Fair>()));

        Host.Step(0.05f);
        Assert.Equal("abc", server.Asked);
        Host.Step(1);

        Assert.Equal(("abcd", true), (server.Asked, Registry.IsActivityResourcesDownloaded("d")));
    }

    [Fact]
    public void TheFirstFileThatFailsGivesThePlaceFreeAndTheOthersStillCount()
    {
        PlayerFolder.Open(folder);
        // Holds back every file whose name begins with b, so that the failure of the first file is
        // seen while the second is still on its way.
        var slow = new TaskCompletionSource();
        var fair = Model.Of<Fair>();
        var server = new EventFiles(inStep: false) { BeforeB = slow.Task };
        var late = server.NameOf("b_fair");
        Wait(() => Sdk.Assets.VersionManager.Instance.LoadVersionFile(static _ => { }), static () => true);

        // The first has no checksum, and is refused.
        Registry.AddDownloadRes("a", new("a", ["a_fair_7_none.ab", late], static () => [], fair));
        Wait(static () => { }, () => fair.Failures == 1);
        Assert.True(Model.IsFileNeedDownload(late));

        // Once let go, the second file arrives and is kept. The event stays incomplete without the
        // first, and the failure is not told again.
        Wait(slow.SetResult, () => !Model.IsFileNeedDownload(late));
        Assert.Equal((1, false), (fair.Failures, Registry.IsActivityResourcesDownloaded("a")));

        static void Wait(Action begin, Func<bool> end)
        {
            begin();
            // Runs at least five frames, even if the end is true from the beginning.
            for (var i = 0; i < 500 && (i < 5 || !end()); i++)
            {
                Host.Step(0.02f);
                // The answers come from other threads here, which need real time and not just
                // frames. 500 rounds of 2 milliseconds give them at least a second.
                Thread.Sleep(2);
            }
            Assert.True(end());
        }
    }

    [Fact]
    public void ARunThatTheGameChoseIsEndedByHandAndTakenUpAgain()
    {
        PrepareBankForBeginners(runs: 1);
        Host.Step(0.2f);
        Clock.Skip(days: 1);
        Host.Step(0.2f);
        Assert.Equal(State.Open, Bank.state);
        // Only the known type is valid; an empty name and an unknown one are refused without an
        // exception.
        Assert.Equal(
            [true, false, false],
            new[] { Bank.ActivityType, "", "circus" }.Select(Game.Events.Activity.Utils.IsActivityValid)
        );
        // Ending by hand does not use the run up. While its hour lasts, taking the mark away opens
        // it again.
        foreach (var ends in (bool[])[true, false])
        {
            Bank.SetManualEnd(ends);
            Assert.Equal((ends, !ends), (Bank.ManualEnd, Bank.state == State.Open));
        }
    }

    /// <summary>
    /// The restart alone is not enough: the frame after it lets the answer be applied before a test
    /// reads any state.
    /// </summary>
    private static void SignIn()
    {
        Registry.Restart();
        Host.Step(0.2f);
    }

    /// <summary>
    /// Replaces the calendar with small tables that know Fair and the piggy bank. The chains are
    /// put into the JSON as they stand, so they have to be the members "group" and "entity" without
    /// outer braces. Read returns null for tables that it accepts, and Fair has to be registered
    /// before the registry takes them.
    /// </summary>
    private static Fair Prepare(string chains = "\"group\": [], \"entity\": []", string bankFor = "")
    {
        var tables = new ActivityConfigManager();
        Assert.Null(
            tables.Read(
                $$"""{"base": [{"FetchCd": 3600, "LevelNovice": 20030}], "define": [{"Id": "fair"}, {"Id": "{{Bank.ActivityType}}", "ValidType": "{{bankFor}}"}], {{chains}} }"""
            )
        );
        Registry.Register(Model.Of<Fair>());
        Registry.Prepare(new ProxyCustom(tables));
        return Model.Of<Fair>();
    }

    /// <summary>The piggy bank comes to beginners from their second day on, and by the calendar to all others.</summary>
    private static void PrepareBankForBeginners(int runs)
    {
        // Two runs of one chain: the first begins at once when the group is unlocked, the second
        // depends on the day. With runs at 1 only the first goes into the tables.
        string[] entities = [Run(1, "Immediately", 0), Run(2, "NextDay", 2)];
        Registry.Register(Bank);
        Prepare(
            $$"""
            "group": [{"Id": 1, "UnlockDays": 2, "ValidType": "Novice", "NoviceDepend": 1}],
            "entity": [{{string.Join(", ", entities[..runs])}}]
            """,
            bankFor: "NonNovice"
        );

        // The duration is in seconds, so each run lasts an hour. With two dollar signs, single
        // braces belong to the JSON and double ones take a value.
        static string Run(int id, string trigger, int days) =>
            $$"""{"Id": {{id}}, "GroupId": 1, "ActivityType": "{{Bank.ActivityType}}", "Duration": 3600, "TriggerMode": "{{trigger}}", "TriggerParam": {{days}}, "Available": true}""";
    }

    /// <summary>
    /// Began a day ago, ends in a day and gives another day for the rewards, so it is open at the
    /// time of the call.
    /// </summary>
    private static ResActivity Entry(string type, string id) =>
        new()
        {
            ActivityType = type,
            ActivityId = id,
            StartTime = Now - Day,
            EndTime = Now + Day,
            RewardEndTime = Now + 2 * Day,
        };

    /// <summary>
    /// Hands the entries over as if the server had sent them, without a request or a frame.
    /// </summary>
    private static void Apply(params ResActivity[] entries) =>
        Registry.ParseActivityServerData(new SGetResActivities { Activities = { entries } });

    private sealed class Fair : ModelBase
    {
        public override string ActivityType => "fair";

        public int Inits { get; private set; }

        public int Failures { get; private set; }

        public List<State> Heard { get; } = [];

        /// <summary>
        /// Null means that nothing is wrong, so an entry for this event passes without a
        /// configuration.
        /// </summary>
        public override string? FaultIn(string configJson) => null;

        /// <summary>
        /// Called when the registry takes an entry as new or changed, which makes Inits the count
        /// of entries really applied.
        /// </summary>
        protected override void ReadRun(ResActivity entry) => Inits++;

        public override void OnDownloadResFailed() => Failures++;

        protected override void OnActivityStateUpdate(State stateOld, State stateNew) => Heard.Add(stateNew);
    }

    private sealed class FairButton : UIEntranceBase
    {
        public int Taps { get; private set; }

        protected override ModelBase Event => Model.Of<Fair>();

        /// <summary>
        /// Reached only by a tap that the base class lets through, so a tap that merely repeats a
        /// download is not counted.
        /// </summary>
        protected override void OnClick() => Taps++;
    }

    /// <summary>Takes the place of the resource server. It has the same bundle for every event.</summary>
    private sealed class EventFiles : HttpMessageHandler
    {
        private readonly MemoryStream bundle = new();

        public EventFiles(bool inStep = true)
        {
            // The archive has to be closed before the checksum is taken, because a zip file gets
            // its directory at the end. That closes the stream, too, but ToArray still works on a
            // closed MemoryStream.
            using (var archive = new System.IO.Compression.ZipArchive(bundle, System.IO.Compression.ZipArchiveMode.Create))
            using (var note = new StreamWriter(archive.CreateEntry("events/fair/note.txt").Open()))
                note.Write("pictures");
            Sdk.Assets.ResourceServer.Instance.Connect(new("http://files.invalid", () => this) { InStep = inStep });
        }

        /// <summary>
        /// The first letters of the files asked for, in order. Only HEAD requests are noted, so the
        /// GET that fetches the content does not count a file twice.
        /// </summary>
        public string Asked { get; private set; } = "";

        public bool IsDamaged { get; set; }

        /// <summary>Files whose names begin with b are sent only after this task.</summary>
        public Task BeforeB { get; init; } = Task.CompletedTask;

        /// <summary>
        /// The name carries the checksum of the undamaged bundle, and the game compares what
        /// arrives with it.
        /// </summary>
        public string NameOf(string folder) =>
            $"{folder}_7_{Sdk.Assets.AssetUtils.FormatMD5(Sdk.Assets.AssetUtils.CreateMD5(bundle.ToArray()))}.ab";

        protected override async Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken cancel)
        {
            var name = request.RequestUri!.Segments[^1];
            if (name[0] == 'b')
                await BeforeB;
            if (request.Method == HttpMethod.Head)
                Asked += name[0];
            // The list of versions names no bundles, so the events' files are known only by their
            // own names. A damaged answer has one more byte at its end, and its checksum no longer
            // fits the name.
            HttpContent content = name.EndsWith(".txt", StringComparison.Ordinal)
                ? new StringContent("""{"Version": "v1"}""")
                : new ByteArrayContent([.. bundle.ToArray(), .. IsDamaged ? "!"u8 : []]);
            return new HttpResponseMessage { Content = content };
        }
    }
}
