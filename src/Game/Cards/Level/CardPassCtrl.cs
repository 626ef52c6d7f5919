using Game.Ads;
using Game.Cards.Map;
using Game.Cards.Rules;
using Game.Config;
using Game.Frame;
using Game.UI;
using Game.Wallet;
using Sdk.Core;
using static Game.Wallet.SolitaireBIManager;

namespace Game.Cards.Level;

/// <summary>Lets the player into a card level for its price, and out again.</summary>
public sealed partial class CardPassCtrl : Singletion<CardPassCtrl>
{
    public const string Window = "CardPassUI/Prefabs/CardPassPanel";

    /// <summary>
    /// The cards that the running slot event adds to levels of the main map; null while it is closed. The event sets it.
    /// </summary>
    public Func<SlotDeal?> SlotEvent { get; set; } = static () => null;

    /// <summary>Whether levels of the main map collect for the cooking event. The event sets it.</summary>
    public Func<bool> CookingEvent { get; set; } = static () => false;

    /// <summary>Called with the dollars that a won level brought for the slot event. The event sets it.</summary>
    public Action<int> SlotReward { get; set; } = static _ => { };

    /// <summary>
    /// Offers a pack to a player who is about to give up, and calls back with whether she bought it. False when there is nothing
    /// to offer. The store sets it.
    /// </summary>
    public Func<Action<bool>, bool> FailPack { get; set; } = static _ => false;

    /// <summary>Called with the codes of the cards that were played in a won level. The tools for developers set it.</summary>
    public Action<IEnumerable<int>, CardPassData> CardsPlayed { get; set; } = static (_, _) => { };

    /// <summary>Called with the steps of each action, except an undo. The shelf Offered sets it.</summary>
    public Action<ArraySegment<Step>> StepsTaken { get; set; } = static _ => { };

    /// <summary>
    /// The way on from a level that was not begun at home. Called with the level's id, whether it was won, and whether the player
    /// watched its video.
    /// </summary>
    public Dictionary<MapType, Action<int, bool, bool>> WaysOut { get; } = [];

    public bool IsOpenCardPassWindow => UIManager.Instance.IsWindowOpen(Window);

    public static bool IsEnterFreeTicketEnough(int selectBetPro) =>
        CardPlayerModle.Instance.GetItemCountByItemType(CardItemType.FreeTicket) >= CardUtil.GetPassEnterCost(1, selectBetPro);

    public static bool IsCoinEnough(CardPassData pass, int selectBetPro, bool isCostReduce = false) =>
        CardPlayerModle.Instance.GetPlayerCoinCount() >= CoinPrice(pass, selectBetPro, isCostReduce);

    /// <summary>
    /// The level as it is played this time, with the prices of the map it lies on; null when there are no levels.
    /// </summary>
    public static CardPassData? LevelOf(LevelEntry entry)
    {
        var levels = CardPassModle.Instance;
        var pass = levels.GetCardPassDataByMapType(entry.Place, entry.Map) ?? levels.GetFirstPassData();
        if (pass is null)
            return null;
        var again = MapDifferenceUtil.Instance.CheckIsSceondEnter(entry.Map, pass.Id);
        var (recheat, cheatBaseCount, sceneCardCheat) = levels.GroupDeal(again);
        var played = CardUtil.DeepCopyUseCardPassDataByIsSecondEnter(
            pass,
            again,
            recheat,
            cheatBaseCount,
            sceneCardCheat,
            [.. CardPassItemModle.BoostersInOrder(entry.Taken)]
        );
        var priced = PricedAs(pass, entry.Map);
        played.Config.EnterGold = priced.EnterGold;
        played.Config.AddCardCost = priced.AddCardCost;
        played.Config.CancelCost = priced.CancelCost;
        played.Config.WildCardCost = priced.WildCardCost;
        return played;
    }

    /// <summary>
    /// The level whose prices apply. On the main map each level has its own; a branch map takes those of the player's next level
    /// on the main map.
    /// </summary>
    public static CardPassData PricedAs(CardPassData pass, MapType map) =>
        map == MapType.MapNormal ? pass : CardPassModle.Instance.NextLevel ?? pass;

    /// <summary>
    /// Takes the price and opens the level. False when it cannot be paid or there is no level: nothing is taken.
    /// </summary>
    public bool EnterCardPass(LevelEntry entry)
    {
        if (LevelOf(entry) is not { } pass)
            return false;
        var isPaid = ReduceItemOrCoin(pass, entry.Bet, entry.IsCostReduce);
        if (isPaid)
            Open(pass, entry);
        return isPaid;
    }

    /// <summary>Opens a level that costs nothing, as for trying it out.</summary>
    public void Open(CardPassData pass, LevelEntry entry)
    {
        UIManager.Instance.CloseAllOpenWindows(false);
        UIManager.Instance.OpenWindow<CardPassWindows>(Window, UIWindowType.Fixed, pass, entry);
        EventDispatcher.Tell(EventEnum.CardPass_EnterCardPass);
    }

    /// <summary>Closes the level's window for good.</summary>
    public void ExitCardPass() => UIManager.Instance.CloseWindow(Window);

    /// <summary>Opens the store over whatever is shown.</summary>
    public static void OpenShop() => UIManager.Instance.OpenWindow(UINameConst.ShopUI);

    /// <summary>The coins for an entry. After a video only a share is paid, which depends on the player's group.</summary>
    public static int CoinPrice(CardPassData pass, int bet, bool isCostReduce = false)
    {
        var price = CardUtil.GetPassEnterCost(pass.EnterGold, bet);
        return isCostReduce && UserGroupModel.Instance.VideoAt(RewardedVideoPositionEnum.CardPassTicket) is { } reward
            ? (int)MathF.Ceiling(reward.RewardPro * price)
            : price;
    }

    /// <summary>Why coins or items change, and for which level.</summary>
    public static ItemChangeReasonArgs Why(ItemChangeReason reason, CardPassData pass) =>
        new(reason, $"{pass.Id}") { extras = { ["level_id"] = $"{CardPassModle.LevelsWon}", ["pass_id"] = $"{pass.Id}" } };

    /// <summary>Takes the price, from tickets before coins; false when neither suffice.</summary>
    public static bool ReduceItemOrCoin(CardPassData pass, int bet, bool isCostReduce)
    {
        var wallet = CardPlayerModle.Instance;
        if (IsEnterFreeTicketEnough(bet))
        {
            var tickets = CardUtil.GetPassEnterCost(1, bet);
            if (wallet.ReduceItemCount(CardItemType.FreeTicket, tickets, Why(ItemChangeReason.BuyFreeticket, pass)))
                return true;
        }
        return wallet.ReducePlayerCoin(CoinPrice(pass, bet, isCostReduce), Why(ItemChangeReason.LevelPlay, pass));
    }
}
