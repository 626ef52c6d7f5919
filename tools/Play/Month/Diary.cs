using Engine;
using Game.Ads;
using Game.Cards.Level;
using Game.Cards.Rules;
using Game.Config;
using Game.Events.Cooking;
using Game.Events.PiggyBank;
using Game.Events.Season;
using Game.Events.Slot;
using Game.Frame;
using Game.Guide;
using Game.Home;
using Game.Homecoming;
using Game.Rooms;
using Game.Store;
using Game.UI;
using Game.Wallet;
using Google.Protobuf;
using Protocol;
using Sdk.Network;
using static Game.Guide.QZ7GameGuideType;

namespace Play.Month;

/// <summary>
/// Watches the player and notes what the game does to her. It changes only the clock, which it holds to a person's pace.
/// </summary>
internal sealed class Diary(PlayClock clock)
{
    private static readonly TimeSpan Thought = TimeSpan.FromSeconds(1.2);

    // The steps with which a lesson at home or at a level's door begins.
    private static readonly QZ7GameGuideType[] FirstSteps =
    [
        NoticeCleanNode,
        NoticeNewNode,
        HavrestBtn,
        GuideShop,
        GuideChoiceRoom,
        CardSkinSetting,
        GuideTaskButton,
        .. SeasonInstance.All.Select(static season => season.FirstLesson),
        MapEctypeEnter,
        MapEctypeEnter70002,
        SlotActivityButton,
        CookingActivityEnter,
        GuideUseDoubleBtn,
        UseCollectNormalCard,
        UseCurrencyDoubleItem,
        UseAllToSpadesItem,
        UseCleanDebuffItem,
    ];

    private readonly HashSet<UIWindow> seen = [];
    private readonly Greetings greetings = new();
    private Homecoming? homecoming;
    private GameObject? advert;
    private bool isStart;

    // Whether windows open because she has asked for them, and no longer by themselves.
    private bool isHerTurn;

    private int stake;

    public List<Day> Days { get; } = [];

    public Day Today => Days[^1];

    /// <summary>The level before which she first met a window, a lesson or a button.</summary>
    public Dictionary<string, int> FirstMet { get; } = [];

    /// <summary>The level before which each room was finished.</summary>
    public List<int> RoomsDone { get; } = [];

    /// <summary>Each race by its run, with the place that she ends on.</summary>
    public Dictionary<string, (string Name, int Place, int Points, DateTime Joined, DateTime Left)> Races { get; } = [];

    /// <summary>Each season by its run: when she joined it, and how far she had come when.</summary>
    public Dictionary<string, (DateTime Joined, DateTime At, double Share)> Seasons { get; } = [];

    /// <summary>Seconds from the first start to her first card, and to her first piece of furniture.</summary>
    public double FirstCard { get; private set; }

    public double FirstPiece { get; private set; }

    /// <summary>The window that first asked her for money, and before which level.</summary>
    public (string Window, int Level)? FirstOffer { get; private set; }

    /// <summary>Grows with each thing that she achieves.</summary>
    public int Progress { get; private set; }

    public static int Level => CardPassModle.LevelNumber;

    public void BeginVisit()
    {
        homecoming = null;
        isStart = true;
        seen.Clear();
        BIManager.Instance.Queued += Count;
    }

    /// <summary>Called after each frame.</summary>
    public void Watch()
    {
        if (FirstOffer is null && UIManager.Instance.Stack is [.., var top] && AsksForMoney(top))
            FirstOffer = (Path.GetFileName(top.WindowName), Level);
        if (UIMainGroupController.Instance is null)
        {
            homecoming = null;
            if (FirstCard == 0 && Guest.Front is CardPassWindows { Level.CardsPlayed: > 0 })
                FirstCard = SinceStart;
            return;
        }
        homecoming ??= ComeHome();
        NoteLessons(homecoming);
        NoteWindows(homecoming);
    }

    private Homecoming ComeHome()
    {
        var arrival = new Homecoming(Level, isStart);
        Today.Homecomings.Add(arrival);
        isStart = false;
        isHerTurn = false;
        greetings.Begin(Today);
        return arrival;
    }

    // A lesson takes her by the hand, so what opens after it was asked for.
    private void NoteLessons(Homecoming arrival)
    {
        if (GameGuideWindow.I is not { } lesson)
            return;
        foreach (var step in FirstSteps.Where(step => lesson.CheckIsRunningGuideId((int)step)))
        {
            var name = $"{step}";
            if (arrival.Lessons.Contains(name))
                continue;
            Meet(name);
            arrival.Lessons.Add(name);
            isHerTurn = true;
        }
    }

    private void NoteWindows(Homecoming arrival)
    {
        // The coins that fly into the piggy bank take no tap.
        var windows = UIManager.Instance.Stack.Where(static window =>
            window is not (GameGuideWindow or PiggyBankRewardAniController)
        );
        foreach (var (depth, window) in windows.Index())
        {
            // A window that opens over another one was opened by a tap in that.
            var isNew = seen.Add(window);
            if (!isNew || depth > 0)
                continue;
            var name = Path.GetFileName(window.WindowName);
            Meet(name);
            var openedByItself = !isHerTurn || WorldCheckModel.Instance.IsInCheck;
            if (!openedByItself)
                continue;
            arrival.Windows.Add(name);
            greetings.Open(name);
        }
    }

    /// <summary>Home has come to rest: what opens from now on, she has asked for.</summary>
    public void Settled()
    {
        isHerTurn = true;
        foreach (var column in Enum.GetValues<HomeColumn>())
        foreach (var button in UIMainGroupController.Instance!.ParentOf(column).Children.Where(static button => button.Active))
            Meet($"[{button.Name.Replace("(Clone)", "", StringComparison.Ordinal)}]");
        var room = RoomManager.Instance.CurrentInRoom!;
        Today.Room = room.Id;
        Today.Places = room.OwnNodeCount;
        var isDone = room.OwnNodeCount >= room.Data.RoomConfig.SumNodeCount;
        var roomsDone = isDone ? room.Id : room.Id - 1;
        if (RoomsDone.Count < roomsDone)
            RoomsDone.Add(Level);
        if (FirstPiece == 0 && room.OwnNodeCount > 0)
            FirstPiece = SinceStart;
    }

    public void Plays(int entry)
    {
        Today.Plays++;
        stake = entry;
    }

    public void Thinks()
    {
        Progress++;
        clock.Pass(Thought);
    }

    public void SawAdvert(GameObject shown)
    {
        if (advert != shown)
            Today.Adverts.Add(Level);
        advert = shown;
    }

    public void EndVisit()
    {
        var wallet = CardPlayerModle.Instance;
        Today.Level = Level;
        Today.Coins = wallet.GetPlayerCoinCount();
        Today.Stars = wallet.GetPlayerDecorationCoin();
        Today.Entry = Guest.Next.EnterGold;
        var had = Days.Count > 1 ? Days[^2].Coins : QZ7Utils.GetGlobalConfigList()[0].PlayerInitCoinCount;
        Today.Untold = Today.Coins - had - Today.Earned.Values.Sum() + Today.Spent.Values.Sum();
        NoteRaces();
        NoteSeasons();
    }

    private void NoteRaces()
    {
        var slots = SlotActivityModel.Instance;
        var contest = CookingModel.Instance;
        if (slots.IsActivityOpened())
            Note("slot", slots.ActivityId, slots.GetStorageRank().PlayerScore, SlotActivityModel.GetLastRankData());
        if (contest.IsActivityOpened())
            Note("cooking", contest.ActivityId, contest.Kitchen.Score, CookingModel.GetLastRankData());

        void Note(string name, string run, int points, Sdk.Storage.StorageDictionary<int, Sdk.Storage.StorageCookingRank> ends)
        {
            if (ends.Values.FirstOrDefault(end => end.ActivityId == run) is { } end)
                Races[run] = (name, end.Rank, points, Races.TryGetValue(run, out var race) ? race.Joined : clock.Now, clock.Now);
        }
    }

    // A season that she has finished keeps the moment at which she did.
    private void NoteSeasons()
    {
        foreach (var season in SeasonInstance.All.Where(static season => season.Ctrl.IsActivityOpened()))
        {
            var before = Seasons.GetValueOrDefault(season.Ctrl.ActivityId, (clock.Now, clock.Now, 0));
            if (before.Share < 1)
                Seasons[season.Ctrl.ActivityId] = (
                    before.Joined,
                    clock.Now,
                    (double)season.Model.GetGoldenTicketNum() / season.Model.GetMaxSeasonLevelNeedTotalGoldenTicketNum()
                );
        }
    }

    // Days begin at midnight, and her first visit some hours later.
    private double SinceStart => (clock.Now - Days[0].Date).TotalSeconds - Game.Debug.AveragePlayer.VisitHours[0] * 3600;

    private void Meet(string name) => FirstMet.TryAdd(name, Level);

    private static bool AsksForMoney(UIWindow window) =>
        window
            is OfferWindow
                or SeasonOfferWindow
                or ActivityUISlotDollarGift
                or UIDiscountController
                or UIRemoveAdsTipController
                or PiggyBankMainUIController;

    private void Count(IMessage message)
    {
        if (message is not BiEventPennmark { ItemChange: { } change })
            return;
        Progress++;
        var reason = (ItemChangeReason)change.Reason;
        var amount = (int)change.Amount;
        if (amount > 0)
            greetings.Take();
        // Jackpot and balloon are told by themselves, and again in the sum of their level.
        if (
            change.Item != "ITEM_COIN"
            || reason is ItemChangeReason.CreateProfile or ItemChangeReason.Jackpot or ItemChangeReason.Flygift
        )
            return;
        var column = amount > 0 ? Today.Earned : Today.Spent;
        column[reason] = column.GetValueOrDefault(reason) + Math.Abs(amount);
        // Later ones are changes, beyond the one design that each place gets.
        if (reason == ItemChangeReason.Decorate && !RoomManager.Instance.IsHotelComplete)
            Today.Designs++;
        if (reason == ItemChangeReason.PassLevel)
        {
            Today.Wins++;
            Today.Stakes += stake;
        }
    }
}
