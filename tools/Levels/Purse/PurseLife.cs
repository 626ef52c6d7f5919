/*
 * Simulates a player's days and sums each up in a PurseDay. Live runs Day in order; each visit
 * alternates ComeHome, which collects and furnishes, with Play, and then turns to letters, slot
 * machine, cooking and branch map. The methods share coins, stars, items, levelsWon and the clock
 * now, which Day must set before they run. Coins move through Earn and Spend, which also tell the
 * running tasks.
 */
using Game.Cards.Level;
using Game.Cards.Rules;
using Game.Config;
using Game.Config.Activity;
using Game.Config.Hotel;
using Game.Config.Rooms;
using Game.Debug;
using Game.Frame;
using Game.Rooms.Model;
using Game.Tasks;
using Game.Wallet;
using Server.Content;
using static Game.Wallet.CardTaskTargetType;

namespace Levels;

/// <summary>
/// One <see cref="AveragePlayer"/>, without a screen: harvests, gifts and tasks as they come. She stops when she cannot pay. Prices,
/// rewards and odds are the game's own; her purse is not, because the game holds only one player, in one save.
/// </summary>
internal sealed partial class PurseLife(int seed, QZ7CfgHomeConfigManager hotel)
{
    private const int FirstPassId = CardPassDefine.InitCardPassId;

    /// <summary>
    /// Has to be a Monday at midnight UTC: Day counts Weekday from it, with 0 for Monday.
    /// </summary>
    private static readonly DateTimeOffset FirstMonday = new(2027, 1, 4, 0, 0, 0, TimeSpan.Zero);

    // The letters and the calendar of events that every player's server has.
    private static readonly ServerContent Content = new(folder: null);

    private readonly CardRandom random = new(seed);
    private readonly CardPlayer hands = new(CardPlayerSkill.Average, seed);
    private readonly Dictionary<int, int> items = [];
    /// <summary>
    /// Paid designs that she did not buy, in the order of their places; Redecorate takes them from
    /// the end.
    /// </summary>
    private readonly List<TableRoom_Item> passedOver = [];
    /// <summary>
    /// The head of each queue is the task that counts now. TakeTasks drops a queue once it is
    /// empty, because Peek would throw on it.
    /// </summary>
    private List<Queue<CardTaskEntity>> chains = [];
    private List<string> finalReward = [];
    private PurseDay today = new();
    private long now;
    private int coins = Shipped.Global.Settings.PlayerInitCoinCount;
    private int stars = 1;
    private int levelsWon;
    /// <summary>
    /// Plays of the current main level since her last win; above 0, the level is set up as a
    /// repeated entry.
    /// </summary>
    private int tries;
    private int giftsTaken;
    private int storeGiftsTaken;
    private int taskSets;
    private int placesFurnished;
    private bool hasGift;
    private bool hasStoreGift;
    private bool hasTasks;
    private bool hasLiked;
    /// <summary>
    /// Starts at 0, so the first harvest is due as soon as her level opens it.
    /// </summary>
    private long nextHarvest;

    /// <summary>
    /// Looked up anew at each access, so it already means the next level once levelsWon has gone
    /// up.
    /// </summary>
    private CardPassData Level => CardPassModle.Instance.GetCardPassDataByMapType(levelsWon)!;

    /// <summary>The level after which she finished each room.</summary>
    public List<int> RoomsDone { get; } = [];

    /// <summary>
    /// The spread runs the days at once and in ascending order, which matters since each starts
    /// from the purse the last one left. A second call would count from day 0 again with the same
    /// purse.
    /// </summary>
    public List<PurseDay> Live(int days) => [.. Enumerable.Range(0, days).Select(Day)];

    /// <summary>
    /// The level ahead of her has the id FirstPassId + levelsWon. If the first id were 1, three
    /// wins would make HasWon(3) true and HasWon(4) false.
    /// </summary>
    private bool HasWon(int passId) => FirstPassId + levelsWon > passId;

    /// <summary>Whether she has won the level that opens an event.</summary>
    private bool HasOpened(string eventType) =>
        HasWon(ActivityConfigManager.Instance.DefineList.Find(row => row.Id == eventType)!.OpenTypeParam[0]);

    /// <summary>The run of an event that is on now; null when there is none.</summary>
    private Run? RunOf(string eventType)
    {
        var run = Content.Activities.First(entry => entry.Message.ActivityType == eventType).Current(now);
        // The end itself no longer belongs to the run. Without a run the comparison with null is
        // false, which gives null as well.
        return now < run?.End ? run : null;
    }

    private PurseDay Day(int day)
    {
        // Players begin on different days of the week, and each meets all events by the same calendar.
        var date = FirstMonday.AddDays(seed + day);
        now = date.ToUnixTimeMilliseconds();
        today = new PurseDay { Weekday = (seed + day) % 7 };
        hasGift = false;
        hasStoreGift = false;
        hasTasks = false;
        // Tasks left over from yesterday are dropped without a reward.
        chains = [];
        // Both calls need now at midnight: BeginCookingDay joins a contest only if its start
        // equals now exactly. Events that ended overnight are paid here, into the new day's
        // record.
        VisitSlotMachine();
        BeginCookingDay();
        foreach (var (visit, hour) in AveragePlayer.VisitHours.Index())
        {
            now = date.AddHours(hour).ToUnixTimeMilliseconds();
            for (var play = 0; play < AveragePlayer.PlaysAVisit; play++)
            {
                ComeHome(visit);
                // Tested after ComeHome, which may have earned or spent coins. The break ends the
                // plays of this visit only; letters, events and later visits still follow.
                if (coins < Level.EnterGold && !Holds(CardItemType.FreeTicket))
                {
                    today.CutShort++;
                    break;
                }
                Play();
            }
            ReadLetters();
            VisitSlotMachine();
            CookAll();
            GoOnOuting();
            ComeHome(visit);
            Redecorate();
        }
        today.Coins = coins;
        today.Level = levelsWon + 1;
        today.Entry = Level.EnterGold;
        return today;
    }

    /// <summary>
    /// Collects what is due, then spends stars and coins on the hotel. The daily flags are cleared
    /// by Day, while hasLiked stays set for life. Tasks are taken twice, because the harvest, the
    /// season and the furnishing can complete some.
    /// </summary>
    private void ComeHome(int visit)
    {
        var settings = Shipped.Global.Settings;
        var level = FirstPassId + levelsWon;
        if (!hasGift && level >= settings.OpenDailySignPassId)
            TakeGift();
        if (!hasStoreGift && levelsWon + 1 >= AveragePlayer.StoreFromLevel)
            TakeStoreGift();
        if (!hasLiked && level >= settings.FBLikeUsOpenPassId)
        {
            hasLiked = true;
            today.Letters += Earn(settings.FBLikeUsRewardGold);
        }
        if (!hasTasks && level >= settings.DailyTaskOpenPassId)
            DrawTasks();
        TakeTasks(visit);
        if (level >= settings.OpenHaverstBtn && now >= nextHarvest)
        {
            today.Harvest += Earn(CardUtil.GetHarvestRewardGold(Level.EnterGold, settings));
            // Counts from the moment of harvesting, so time that she let pass after it was due is
            // not made up.
            nextHarvest = now + settings.GrowUpHarvestSpanTime;
            Tell(GetHarvestTotalCount, 1);
        }
        VisitSeason();
        Furnish();
        TakeTasks(visit);
    }

    private void TakeGift()
    {
        hasGift = true;
        // Goes by gifts taken and not by the calendar. If a month had 30 gifts, the 31st
        // (giftsTaken 30) would be entry 0 of month 2.
        var month = DailySignModel.Instance.GetDailySignList(giftsTaken / DailySignModel.SIGN_DAYS + 1);
        today.Gift += Take(month[giftsTaken % DailySignModel.SIGN_DAYS].Rewards);
        giftsTaken++;
    }

    private void TakeStoreGift()
    {
        hasStoreGift = true;
        var all = HotelConfigManager.Instance.ShopDailyGiftConfigs;
        // Starts over after the last gift: with 7 in the list, the eighth is the first again.
        var gift = all[storeGiftsTaken % all.Count];
        storeGiftsTaken++;
        today.StoreGift += Take(gift.ItemID.Zip(gift.ItemNum, static (id, count) => $"{id}|{count}"));
    }

    private void DrawTasks()
    {
        hasTasks = true;
        taskSets++;
        var model = DailyTaskModle.Instance;
        // Whole rooms still to come after the current one, taking the first room's number of
        // places for all. With 10 rooms of 5 places and 12 places furnished, 10 - 1 - 2 = 7.
        var roomsLeft = hotel.TableRoomList.Count - 1 - placesFurnished / hotel.TableRoomList[0].SumNodeCount;
        model.GetRandomDailyTask(new(taskSets, levelsWon, roomsLeft));
        chains = [.. model.GetDailyTaskChains().Select(chain => new Queue<CardTaskEntity>(model.GetChain(chain)!.Select(Begin)))];
        finalReward = model.FinalReward?.Rewards ?? [];
    }

    private static CardTaskEntity Begin(int task) =>
        new(CardTaskDataModle.Instance.GetTaskConfigByTaskId(task)!, new() { CurTaskState = (int)CardTaskState.Running });

    private void TakeTasks(int visit)
    {
        // FindAll gives a list of its own, so chains can shrink inside the loop. A chain hands in
        // at most one task per call.
        foreach (var chain in chains.FindAll(chain => chain.Peek().CurTaskState == CardTaskState.Complete))
        {
            // Paid before Dequeue, so that the coins are told to the finished task and do not
            // count for its successor.
            today.Tasks += Take(chain.Peek().rewardItems);
            chain.Dequeue();
            if (chain.Count > 0)
                continue;
            chains.Remove(chain);
            if (chains.Count > 0)
                continue;
            // Reached only when the last chain has run out, so the final reward comes once a day
            // at most.
            today.Tasks += Take(finalReward);
            today.TasksDoneAt = visit + 1;
        }
    }

    private void Furnish()
    {
        while (hotel.TableRoomNodeList.ElementAtOrDefault(placesFurnished) is { } place)
        {
            var room = hotel.TableRoomList.Find(row => row.Id == place.Nod_Room_ID)!;
            // The first place of a room also carries the price of unlocking it: 2 stars for the
            // place and 3 for the room make 5.
            var price = RoomData.PriceOf(place).count + (place.Id == room.Start_Node ? ItemData.Parse(room.UnlockCost).count : 0);
            if (stars < price)
                return;
            stars -= price;
            today.Places++;
            Tell(DecorationCount);
            var paid = hotel.TableRoomItemList.FindAll(item =>
                DataUtils.NodeOf(item.ItemId) == place.Id && item.Item_Price.Length > 0
            );
            placesFurnished++;
            // She considers a single random design per place. If she buys it, it leaves the list;
            // whatever remains is passed over.
            if (paid.Count > 0 && paid[random.Range(0, paid.Count)] is var fancy && TryBuy(fancy))
            {
                paid.Remove(fancy);
                today.Designs++;
            }
            passedOver.AddRange(paid);
            // placesFurnished already points to the next place. If that lies in another room, or
            // there is none, this room is complete.
            if (hotel.TableRoomNodeList.ElementAtOrDefault(placesFurnished)?.Nod_Room_ID == room.Id)
                continue;
            today.Chests += Take(room.CompleteRewards);
            RoomsDone.Add(levelsWon);
        }
    }

    /// <summary>With the whole hotel furnished, she goes back for the designs that she did without, the last ones first.</summary>
    private void Redecorate()
    {
        // The pattern only looks at the last design, and it is removed once paid for. The first
        // one that she declines ends the loop, even if a cheaper one lies before it.
        while (placesFurnished == hotel.TableRoomNodeList.Count && passedOver is [.., var design] && TryBuy(design))
            passedOver.RemoveAt(passedOver.Count - 1);
    }

    private bool TryBuy(TableRoom_Item design)
    {
        var cost = RoomData.PriceOf(design).Sum(static price => price.count);
        if (!AveragePlayer.BuysDesign(coins, cost, Level))
            return false;
        Spend(cost);
        return true;
    }

    private void Play()
    {
        var level = Level;
        var bet = AveragePlayer.Bet(Shipped.Global.Settings.PassBetProArr, coins, level);
        // A free ticket is used only for a single bet; a higher bet is paid in coins, and the
        // ticket is kept.
        if (bet > 1 || !TryUse(CardItemType.FreeTicket))
            Spend(level.EnterGold * bet);
        // A running task that asks for boosters is one of the things that can make her want one.
        var wantsHelp = AveragePlayer.WantsBooster(
            level,
            tries,
            chains.Exists(chain => chain.Peek() is { taskTargetType: UseBoostCount, CurTaskState: CardTaskState.Running })
        );
        CardItemType[] boosters = [];
        if (wantsHelp && TryUseOrBuy(AveragePlayer.Booster, level.AssistCardCost, AveragePlayer.BuysBooster(coins, level)))
            boosters = [AveragePlayer.Booster];
        var play = new CardLevel(
            CardUtil.DeepCopyUseCardPassDataByIsSecondEnter(level, tries > 0, boosters: boosters),
            Shipped.Global,
            new CardLevelSetup
            {
                Bet = bet,
                Slot = slotDeal,
                Cooking = contest is not null,
                EnterCount = tries + 1,
            }
        );
        play.Start(random.Range(0, int.MaxValue), boosters);
        today.Plays++;
        Tell(LevelTasks.OfEntry(level));
        Finish(play, level);
        tries++;
        if (play.State != LevelState.Won)
            return;
        contest?.FoodBag += play.Counters.CookingCount;
        // Only won plays get here, so the cost of a lost one shows in coins but not in Profit.
        // Winning 900 with an entry of 200 and a bet of 2 adds 500.
        today.Profit += Earn(play.Counters.GoldCount) - level.EnterGold * bet;
        levelsWon++;
        tries = 0;
        stars += play.Counters.DecorationCount;
        if (slotDeal is not null)
            items[ResourceId.Dollar] += play.Counters.DollarCount;
    }

    private void Finish(CardLevel play, CardPassData level)
    {
        // Five more cards are offered before the first move and again after each move that lets
        // the play go on, as often as she wants and can get them.
        do
        {
            while (
                AveragePlayer.WantsFiveCards(play)
                && TryUseOrBuy(
                    CardItemType.Buy5Card,
                    play.Price(CardAid.FiveCards),
                    AveragePlayer.BuysFiveCards(coins, play, level)
                )
            )
                play.AddFiveCards();
        } while (hands.Move(play));
        // Steps are told after the last move, so a task about cards cannot complete in the middle
        // of a play.
        foreach (var step in play.Steps)
            Tell(LevelTasks.Of(step));
        if (play.State == LevelState.Won)
            Tell([.. LevelTasks.OfSpareCards(play), .. LevelTasks.OfWin(play)]);
    }

    private void Tell(params ReadOnlySpan<(CardTaskTargetType Target, int Value)> news)
    {
        foreach (var (target, value) in news)
            Tell(target, value);
    }

    /// <summary>Counts something for her tasks, as <see cref="CardPlayerModle.NoticeTask"/> does for the player's.</summary>
    private void Tell(CardTaskTargetType type, int value = 0)
    {
        // In the daily chains only the head counts, so later tasks start from nothing; the
        // season's tasks all count side by side.
        foreach (var chain in chains)
            chain.Peek().Count(type, value);
        foreach (var task in seasonTasks)
            task.Count(type, value);
    }

    /// <summary>Uses an item that she has, or buys it if she allows herself that.</summary>
    private bool TryUseOrBuy(CardItemType item, int price, bool buys)
    {
        if (TryUse(item))
            return true;
        if (!buys)
            return false;
        Spend(price);
        today.Treats++;
        // A bought item is used at once and never enters items. TryUse tells the tasks itself, so
        // either way the use counts once.
        Tell(UseBoostCount, CardPassItemModle.ItemTypeToItemId(item));
        return true;
    }

    private bool Holds(CardItemType item) => items.GetValueOrDefault(CardPassItemModle.ItemTypeToItemId(item)) > 0;

    private bool TryUse(CardItemType item)
    {
        // Holds treats a missing entry as 0, so past this test the entry exists and is at least 1.
        if (!Holds(item))
            return false;
        var id = CardPassItemModle.ItemTypeToItemId(item);
        items[id]--;
        Tell(UseBoostCount, id);
        return true;
    }

    /// <summary>Gives her the rewards; answers the coins among them.</summary>
    private int Take(IEnumerable<string> rewards)
    {
        // The difference leaves out other items: 50 gold and 2 tickets answer 50, and the tickets
        // go to items.
        var before = coins;
        foreach (var (item, count) in Reward.Parse(rewards))
            if (item.Id == ResourceId.Gold)
                Earn(count);
            else
                items[item.Id] = items.GetValueOrDefault(item.Id) + count;
        return coins - before;
    }

    private int Earn(int amount)
    {
        coins += amount;
        Tell(GetCoin, amount);
        return amount;
    }

    /// <summary>
    /// Does not test the balance; whether she can pay is decided before the call, as in TryBuy.
    /// </summary>
    private void Spend(int amount)
    {
        coins -= amount;
        Tell(CostCoin, amount);
    }
}
