using Game.Cards.Rules;
using Game.Config;
using Game.Config.General;
using Game.Frame;
using Sdk.Core;
using static Game.Wallet.SolitaireBIManager;

namespace Game.Wallet;

/// <summary>
/// The player's property: coins and items, and the stars, which the home keeps. Every change is reported to the screens, the tasks
/// and the statistics.
/// </summary>
public sealed partial class CardPlayerModle : Singletion<CardPlayerModle>
{
    private static StoragePlayerHelper Saved => StoragePlayerHelper.Instance;

    /// <summary>Unlocks a card skin that was given as an item: called with the item's id. The skins set it.</summary>
    public Action<int, ItemChangeReasonArgs?> SkinGiven { get; set; } = static (_, _) => { };

    /// <summary>The same for a portrait. The player's profile sets it.</summary>
    public Action<int, ItemChangeReasonArgs?> PortraitGiven { get; set; } = static (_, _) => { };

    public CoinShop Shop { get; set; } = new(static () => { }, static () => false, static () => false);

    /// <summary>Whether a letter with coins lies unopened. The post sets it.</summary>
    public Func<bool> HasCoinsInMail { get; set; } = static () => false;

    public OtherItems Others { get; set; } =
        new(static _ => 0, static (_, _, _) => false, static (_, _, _) => false, static _ => { });

    /// <summary>Lets the rest of the game ask for coins and items by resource id.</summary>
    public void Init()
    {
        Saved.Init();
        // The card game's own event reaches the other counters too, whether the wallet sends it or a partner.
        var events = EventDispatcher.Instance;
        events.RemoveEventListener(EventEnum.CardPass_PlayerCoinRefresh, TellCounters);
        events.AddEventListener(EventEnum.CardPass_PlayerCoinRefresh, TellCounters);
        // UserData's reasons are for the hotel's statistics, so changes that come this way are not reported to the card game's.
        Keepers.Register(
            ResourceId.Gold,
            new ResourceKeeper(GetPlayerCoinCount, Saved.SetPlayerCoinCount)
            {
                Add = (count, _, _) => AddPlayerCoin(count, null),
                Spend = (count, _, _) => ReducePlayerCoin(count, null),
                More = () =>
                {
                    SolitaireBIManager.Instance.SendGameEvent("GameEventPopShowShop");
                    Shop.Open();
                },
                IsFree = () => Shop.HasVideo(),
                IsOnSale = () => Shop.HasSale(),
            }
        );
        foreach (var item in QZ7CfgGameConfigManager.Instance.HotelItemConfigList)
        {
            if (!CardPassItemModle.IsCardItem(item.Id) || item.Id is ResourceId.Gold or ResourceId.Star)
                continue;
            var type = CardPassItemModle.ItemIdToItemType(item.Id);
            Keepers.Register(
                item.Id,
                new ResourceKeeper(() => GetItemCountByItemType(type), count => Saved.SetItemCount(type, count))
                {
                    Add = (count, _, _) => AddItemCount(type, count, null),
                    Spend = (count, _, _) => ReduceItemCount(type, count, null),
                }
            );
        }
    }

    public int GetPlayerCoinCount() => Saved.GetPlayerCoinCount();

    public int GetPlayerDecorationCoin() => UserData.Instance.GetRes(ResourceId.Star);

    /// <summary>Stars or items; coins have methods of their own. An item that was never seen enters the save with 0.</summary>
    public int GetItemCountByItemType(CardItemType type) =>
        type == CardItemType.Star ? GetPlayerDecorationCoin() : Saved.GetItemCountByItemType(type);

    /// <summary>Adds coins. The counters on the screen change only with <see cref="ShowCoins"/>.</summary>
    public bool AddPlayerCoin(int num, ItemChangeReasonArgs? args)
    {
        if (!Saved.AddPlayerCoin(num))
            return false;
        TellCoins(num, args);
        return true;
    }

    /// <summary>
    /// Lets the counters of coins read the wallet again: for coins that were added in silence, once they have landed there.
    /// </summary>
    public void ShowCoins() => EventDispatcher.Announce(EventEnum.CardPass_PlayerCoinRefresh);

    /// <summary>Takes coins, or nothing: false when there are not enough.</summary>
    public bool ReducePlayerCoin(int num, ItemChangeReasonArgs? args)
    {
        var paid = Saved.ReducePlayerCoin(num);
        ShowCoins();
        if (!paid)
            return false;
        SolitaireBIManager.Instance.SendItemChangeEvent("Coin", -num, GetPlayerCoinCount(), args);
        NoticeTask(CardTaskTargetType.CostCoin, num);
        return true;
    }

    /// <summary>Adds stars. Unlike for coins, the statistics get the number from before the change.</summary>
    public void AddPlayerDecorationCoin(int num, ItemChangeReasonArgs? args)
    {
        SolitaireBIManager.Instance.SendItemChangeEvent("DecorationCoin", num, GetPlayerDecorationCoin(), args);
        if (num > 0)
            UserData.Instance.AddRes(ResourceId.Star, num);
    }

    /// <summary>
    /// Adds what a level pays to the wallet. Statistics and tasks hear of it from <see cref="TellWinnings"/>, once all is granted.
    /// <paramref name="coins"/> is null in a level that pays none.
    /// </summary>
    public void AddWinnings(int? coins, int stars)
    {
        Saved.AddPlayerCoin(coins ?? 0);
        UserData.Instance.AddRes(ResourceId.Star, stars);
    }

    public void TellWinnings(int? coins, int stars, ItemChangeReasonArgs? args)
    {
        if (coins is { } sum)
            TellCoins(sum, args);
        // As for other stars that are won, the statistics get the number from before.
        SolitaireBIManager.Instance.SendItemChangeEvent("DecorationCoin", stars, GetPlayerDecorationCoin() - stars, args);
    }

    private void TellCounters(BaseEvent _) =>
        EventDispatcher.Announce(new CommonEvent<int, int>(EventEnum.CHANGE_GOLD, GetPlayerCoinCount(), 0));

    private void TellCoins(int num, ItemChangeReasonArgs? args)
    {
        SolitaireBIManager.Instance.SendItemChangeEvent("Coin", num, GetPlayerCoinCount(), args);
        NoticeTask(CardTaskTargetType.GetCoin, num);
    }

    /// <summary>Takes stars, at most as many as she has. Here too the statistics get the number from before the change.</summary>
    public void ReducePlayerDecorationCoin(int num, ItemChangeReasonArgs? args)
    {
        SolitaireBIManager.Instance.SendItemChangeEvent("DecorationCoin", -num, GetPlayerDecorationCoin(), args);
        UserData.Instance.SetRes(ResourceId.Star, Math.Max(GetPlayerDecorationCoin() - num, 0));
    }

    /// <summary>Tells the statistics that stars were spent on the hotel.</summary>
    public void BIStarCost(int count) =>
        SolitaireBIManager.Instance.SendItemChangeEvent(
            "DecorationCoin",
            -count,
            GetPlayerDecorationCoin(),
            new ItemChangeReasonArgs(ItemChangeReason.Decorate)
        );

    /// <summary>Adds stars or items; coins have methods of their own.</summary>
    public bool AddItemCount(CardItemType type, int num, ItemChangeReasonArgs? args)
    {
        var added = Saved.AddItemCount(type, num);
        EventDispatcher.Announce(EventEnum.CardPass_PlayerItemRefresh, type);
        if (!added)
            return false;
        // The save counts stars as an item too; those that she can spend are the home's.
        if (type == CardItemType.Star)
            AddPlayerDecorationCoin(num, args);
        else if (CardPassItemModle.IsCardSkinType(type))
            SkinGiven(CardPassItemModle.ItemTypeToItemId(type), args);
        else if (CardPassItemModle.IsPortraitType(type))
            PortraitGiven(CardPassItemModle.ItemTypeToItemId(type), args);
        else
            SolitaireBIManager.Instance.SendItemChangeEvent(NameOf(type), num, GetItemCountByItemType(type), args);
        return true;
    }

    /// <summary>Takes items, or nothing: false when there are not enough.</summary>
    public bool ReduceItemCount(CardItemType type, int num, ItemChangeReasonArgs? args)
    {
        var hasEnough = num >= 0 && GetItemCountByItemType(type) >= num;
        if (hasEnough)
            Saved.ReduceItemCount(type, num);
        EventDispatcher.Announce(EventEnum.CardPass_PlayerItemRefresh, type);
        if (!hasEnough)
            return false;
        if (type == CardItemType.Star)
            ReducePlayerDecorationCoin(num, args);
        else
            SolitaireBIManager.Instance.SendItemChangeEvent(NameOf(type), -num, GetItemCountByItemType(type), args);
        NoticeTask(CardTaskTargetType.UseBoostCount, CardPassItemModle.ItemTypeToItemId(type), num);
        return true;
    }

    /// <summary>Tells the tasks that something they may count has happened.</summary>
    public static void NoticeTask(CardTaskTargetType target, params ReadOnlySpan<int> values)
    {
        var datas = new object[values.Length + 1];
        datas[0] = target;
        for (var i = 0; i < values.Length; i++)
            datas[i + 1] = values[i];
        EventDispatcher.Announce(EventEnum.CardPass_NoticeTaskCompleteTigger, datas);
    }

    /// <summary>Tells the tasks of several such things, each with its value.</summary>
    public static void NoticeTasks(params ReadOnlySpan<(CardTaskTargetType Target, int Value)> news)
    {
        foreach (var (target, value) in news)
            NoticeTask(target, value);
    }

    private static string NameOf(CardItemType type) =>
        type switch
        {
            _ when CardAids.Of(type) is { } aid => aid.Name,
            CardItemType.FreeTicket => "Tickets",
            CardItemType.GoldenTicket => "Battlepass",
            CardItemType.Dollar => "Dollar",
            _ => CardPassItemModle.IsPassBeforeBoostType(type) ? "Boost" : "Coin",
        };
}
