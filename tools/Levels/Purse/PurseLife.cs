using Game.Cards.Rules;
using Game.Cards.Wallet;
using Game.Config.Hotel;
using Game.Config.Rooms;
using Game.Frame;
using Game.Tasks;
using static Game.Cards.Wallet.CardTaskTargetType;

namespace Levels;

/// <summary>
/// One average player: three visits a day, harvests, gifts and tasks as they come. She raises the bet when she is rich, helps
/// herself when little is missing, likes a paid design for every second place, and stops when she cannot pay. She watches no
/// videos: the purse must hold without them.
/// </summary>
internal sealed partial class PurseLife(int seed, QZ7CfgHomeConfigManager hotel)
{
    private const int PlaysAVisit = 6, PlaysBetweenHome = 2, StoreLessonAfter = 4, FirstPassId = 20001;
    private static readonly int[] VisitHours = [8, 13, 20];

    private readonly CardRandom random = new(seed);
    private readonly CardPlayer hands = new(CardPlayerSkill.Average, seed);
    private readonly Dictionary<int, int> items = [];
    private List<Queue<CardTaskEntity>> chains = [];
    private List<string> finalReward = [];
    private PurseDay today = new();
    private int coins = Shipped.Global.Settings.PlayerInitCoinCount, stars = 1, index, tries, gifts, storeGifts, sets, places;
    private bool hasGift, hasStoreGift, hasTasks;
    private long nextHarvest;

    private CardPassData Level => CardPassModle.Instance.GetCardPassDataByMapType(index)!;

    public List<PurseDay> Live(int days) => [.. Enumerable.Range(0, days).Select(Day)];

    // Players begin on different days of the week, and each meets all events by the same calendar. Monday is 0.
    private int Weekday(int day) => (day + seed) % 7;

    private int Week(int day) => (day + seed) / 7;

    private PurseDay Day(int day)
    {
        (today, hasGift, hasStoreGift, hasTasks, chains) = (new PurseDay(), false, false, false, []);
        VisitSlotMachine(day);
        BeginCookingDay(day);
        foreach (var (visit, hour) in VisitHours.Index())
        {
            for (int play = 0; play < PlaysAVisit; play++)
            {
                if (play % PlaysBetweenHome == 0 || coins < Level.EnterGold) ComeHome((day * 24L + hour) * 3_600_000, visit);
                if (coins < Level.EnterGold)
                {
                    today.CutShort++;
                    break;
                }
                Play();
            }
            VisitSlotMachine(day);
            CookAll();
            GoOnOuting(day);
            ComeHome((day * 24L + hour) * 3_600_000, visit);
        }
        (today.Coins, today.Level, today.Entry, today.Weekday) = (coins, index + 1, Level.EnterGold, Weekday(day));
        return today;
    }

    private void ComeHome(long now, int visit)
    {
        var settings = Shipped.Global.Settings;
        if (!hasGift && (hasGift = FirstPassId + index >= settings.OpenDailySignPassId))
            today.Gift += Take(DailySignModel.Instance.GetDailySignList(gifts / DailySignModel.SIGN_DAYS + 1)[gifts++ % DailySignModel.SIGN_DAYS].Rewards);
        if (!hasStoreGift && (hasStoreGift = index >= StoreLessonAfter)) TakeStoreGift();
        if (!hasTasks && (hasTasks = FirstPassId + index >= settings.DailyTaskOpenPassId)) DrawTasks();
        TakeTasks(visit);
        if (FirstPassId + index >= settings.OpenHaverstBtn && now >= nextHarvest)
        {
            today.Harvest += Earn(CardUtil.GetHarvestRewardGold(Level.EnterGold, settings));
            nextHarvest = now + settings.GrowUpHarvestSpanTime;
            Tell(GetHarvestTotalCount, 1);
        }
        VisitSeason(now);
        Furnish();
        TakeTasks(visit);
    }

    private void TakeStoreGift()
    {
        var all = HotelConfigManager.Instance.ShopDailyGiftConfigs;
        var gift = all[storeGifts++ % all.Count];
        today.StoreGift += Take(gift.ItemID.Zip(gift.ItemNum, static (id, count) => $"{id}|{count}"));
    }

    private void DrawTasks()
    {
        var model = DailyTaskModle.Instance;
        model.GetRandomDailyTask(new(++sets, index, hotel.TableRoomList.Count - 1 - places / hotel.TableRoomList[0].SumNodeCount));
        chains = [.. model.GetDailyTaskChains().Select(chain => new Queue<CardTaskEntity>(model.GetChain(chain)!
            .Select(task => new CardTaskEntity(CardTaskDataModle.Instance.GetTaskConfigByTaskId(task)!, 0, CardTaskState.Running))))];
        finalReward = model.FinalReward?.Rewards ?? [];
    }

    private void TakeTasks(int visit)
    {
        foreach (var chain in chains.FindAll(chain => chain.Peek().CurTaskState == CardTaskState.Complete))
        {
            today.Tasks += Take(chain.Peek().rewardItems);
            chain.Dequeue();
            if (chain.Count > 0 || !chains.Remove(chain) || chains.Count > 0) continue;
            today.Tasks += Take(finalReward);
            today.TasksDoneAt = visit + 1;
        }
    }

    private void Furnish()
    {
        while (hotel.TableRoomNodeList.ElementAtOrDefault(places) is { } place)
        {
            var room = hotel.TableRoomList.Find(row => row.Id == place.Nod_Room_ID)!;
            int price = ItemData.Parse(place.Unlock_Cost).count + (place.Id == room.Start_Node ? ItemData.Parse(room.UnlockCost).count : 0);
            if (stars < price) return;
            stars -= price;
            today.Places++;
            Tell(DecorationCount);
            var paid = hotel.TableRoomItemList.FindAll(item => DataUtils.NodeOf(item.ItemId) == place.Id && item.Item_Price.Length > 0);
            if (places++ % 2 == 1 && paid.Count > 0 && ItemData.Parse(paid[random.Range(0, paid.Count)].Item_Price).count is var cost && coins - cost >= 3 * Level.EnterGold)
            {
                Spend(cost);
                today.Designs++;
            }
            if (hotel.TableRoomNodeList.ElementAtOrDefault(places)?.Nod_Room_ID != room.Id) today.Chests += Take(room.CompleteRewards);
        }
    }

    private void Play()
    {
        var level = Level;
        int bet = Shipped.Global.Settings.PassBetProArr.Last(bet => bet == 1 || coins >= 12 * bet * level.EnterGold);
        if (bet > 1 || !Use(CardItemType.FreeTicket)) Spend(level.EnterGold * bet);
        // A task that asks for a booster is a reason to treat herself.
        bool wantsHelp = level.IsHard || tries > 1 || chains.Exists(chain => chain.Peek() is { taskTargetType: UseBoostCount, CurTaskState: CardTaskState.Running });
        CardItemType[] boosters = wantsHelp && Treat(CardItemType.CollectNormalCard, level.AssistCardCost, 5 * level.AssistCardCost) ? [CardItemType.CollectNormalCard] : [];
        var play = new CardLevel(CardUtil.DeepCopyUseCardPassDataByIsSecondEnter(level, tries > 0), Shipped.Global,
            new CardLevelSetup { Bet = bet, Slot = slotDeal, Cooking = contest is not null, EnterCount = tries + 1, TellsSteps = false, KeepsUndo = false });
        play.Start(random.Range(0, int.MaxValue), boosters);
        today.Plays++;
        Tell(EnterCardPassTotalCount);
        Finish(play, level);
        tries++;
        if (play.State != LevelState.Won) return;
        contest?.FoodBag += play.Counters.CookingCount;
        today.Profit += Earn(play.Counters.GoldCount) - level.EnterGold * bet;
        (index, tries, stars) = (index + 1, 0, stars + level.RewardDecoration);
        if (slotDeal is not null) items[ResourceId.Dollar] += play.Counters.DollarCount;
        Tell(SurplusHandCardTotalCount, play.Stock.Count);
        Tell(HandCardTotalPassCount, play.Stock.Count);
        Tell(GetTotalStar, play.Stars);
        Tell(PassCardPassCount);
    }

    private void Finish(CardLevel play, CardPassData level)
    {
        int played = 0;
        do
        {
            if (play.CardsPlayed > played) TellPlayed(play);
            played = play.CardsPlayed;
            // So near the end she buys five cards, if that leaves enough to play on.
            while (play.State == LevelState.OutOfCards && play.LayoutLeft <= 3 && Treat(CardItemType.Buy5Card, play.Price(CardAid.FiveCards), 4 * level.EnterGold))
                play.AddFiveCards();
        }
        while (hands.Move(play));
        Tell(CombineRewardCount, play.Counters.CombineRewardTotalCount);
    }

    private void TellPlayed(CardLevel play)
    {
        Tell(CombineMaxCount, play.Counters.OnceCombineTotalCount);
        Tell(SolitaireTotalCount, 1);
        Tell(SolitaireCardValue, play.Open!.Code);
        Tell(SolitaireCardColor, play.Open.Code);
    }

    private void Tell(CardTaskTargetType type, int value = 0)
    {
        foreach (var chain in chains) chain.Peek().Count(type, value);
        foreach (var task in seasonTasks) task.Count(type, value);
    }

    /// <summary>Uses an item that she has, or buys it if that leaves her so much.</summary>
    private bool Treat(CardItemType item, int price, int keeps)
    {
        if (Use(item)) return true;
        if (coins - price <= keeps) return false;
        Spend(price);
        today.Treats++;
        Tell(UseBoostCount, CardPassItemModle.ItemTypeToItemId(item));
        return true;
    }

    private bool Use(CardItemType item)
    {
        int id = CardPassItemModle.ItemTypeToItemId(item);
        if (items.GetValueOrDefault(id) == 0) return false;
        items[id]--;
        Tell(UseBoostCount, id);
        return true;
    }

    /// <summary>Answers the coins among the rewards.</summary>
    private int Take(IEnumerable<string> rewards)
    {
        int before = coins;
        foreach (var (item, count) in Reward.Parse(rewards))
            if (item.Id == ResourceId.Gold) Earn(count);
            else items[item.Id] = items.GetValueOrDefault(item.Id) + count;
        return coins - before;
    }

    private int Earn(int amount)
    {
        coins += amount;
        Tell(GetCoin, amount);
        return amount;
    }

    private void Spend(int amount)
    {
        coins -= amount;
        Tell(CostCoin, amount);
    }
}
