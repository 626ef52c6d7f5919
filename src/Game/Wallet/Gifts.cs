using Game.Config;
using Game.Frame;
using Game.UI;
using Sdk.Storage;
using static Game.Wallet.SolitaireBIManager;

namespace Game.Wallet;

/// <summary>All that the player is given, won or bought: granted and saved first, shown afterwards.</summary>
public static class Gifts
{
    /// <summary>The heading of the window that shows a gift.</summary>
    public const string Title = "UI_win_streak_local_rewards_title";

    /// <summary>How faint the picture of a gift is that the player has taken.</summary>
    public const float TakenAlpha = 0.55f;

    private const float BetweenFlights = 0.12f;

    /// <summary>
    /// Puts coins, stars or any item into the wallet that keeps it; false for a negative count. Without a reason the statistics are
    /// not told.
    /// </summary>
    public static bool Grant(int itemId, int count, ItemChangeReasonArgs? reason = null)
    {
        var wallet = CardPlayerModle.Instance;
        if (!CardPassItemModle.IsCardItem(itemId))
            return wallet.Others.Add(itemId, count, reason);
        return itemId == ResourceId.Gold
            ? wallet.AddPlayerCoin(count, reason)
            : wallet.AddItemCount(CardPassItemModle.ItemIdToItemType(itemId), count, reason);
    }

    /// <summary>Takes a price from the wallet that keeps it, or nothing: false when there is not enough.</summary>
    public static bool Take(int itemId, int count, ItemChangeReasonArgs? reason)
    {
        var wallet = CardPlayerModle.Instance;
        if (!CardPassItemModle.IsCardItem(itemId))
            return wallet.Others.Cost(itemId, count, reason);
        return itemId == ResourceId.Gold
            ? wallet.ReducePlayerCoin(count, reason)
            : wallet.ReduceItemCount(CardPassItemModle.ItemIdToItemType(itemId), count, reason);
    }

    /// <summary>
    /// Grants "id|count" entries and marks them as taken, in one write: no end of the game parts the two. What cannot be read is
    /// logged and left out.
    /// </summary>
    public static void Grant(IEnumerable<string> rewards, ItemChangeReasonArgs? reason, Action? markTaken = null) =>
        StorageManager.Instance.InOneWrite(() =>
        {
            foreach (var (item, count) in Reward.Parse(rewards))
            {
                NameBooster(reason, item.ItemType);
                Grant(item.Id, count, reason);
            }
            markTaken?.Invoke();
        });

    /// <summary>Counts by item id.</summary>
    public static Dictionary<int, int> Sum(IEnumerable<(int Id, int Count)> entries) =>
        entries.AggregateBy(static entry => entry.Id, 0, static (sum, entry) => sum + entry.Count).ToDictionary();

    /// <summary>Tells the counter of the item that a gift has reached it.</summary>
    public static void Landed(int itemId)
    {
        if (itemId == ResourceId.Gold)
            CardPlayerModle.Instance.ShowCoins();
        else
            CardPlayerModle.Instance.Others.Landed(itemId);
    }

    /// <summary>For a gift that sets out now: what to call when it lands. Until then no counter adds its coins.</summary>
    public static Action Landing(int itemId, int count) =>
        EffectManager.Instance.HoldBack(itemId == ResourceId.Gold ? count : 0) + (() => Landed(itemId));

    /// <summary>Flies a gift that is granted already to its counter, or to another place, and tells the counter.</summary>
    public static void Fly(
        int itemId,
        int count,
        Vector2 from,
        float delay = 0,
        Vector2? to = null,
        float seconds = EffectManager.UsualSeconds
    ) => EffectManager.Instance.FlyRewards(itemId, count, from, Landing(itemId, count), delay, to, seconds);

    /// <summary>The same for several, one after another. Calls back once, when the first has landed.</summary>
    public static void Fly(IReadOnlyList<Reward> rewards, Vector2 from, Action? landed = null)
    {
        if (rewards.Count == 0)
            landed?.Invoke();
        foreach (var (index, (item, count)) in rewards.Index())
        {
            var land = Landing(item.Id, count);
            if (index == 0)
                land += landed;
            EffectManager.Instance.FlyRewards(item.Id, count, from, land, index * BetweenFlights);
        }
    }

    /// <summary>Flies a gift to its counter as the card game's own items fly: in an arc, after a short wait.</summary>
    /// <param name="looksLikeOne">As few pictures as for one, whatever the count.</param>
    public static void FlyItem(int itemId, int count, Vector2 from = default, bool looksLikeOne = false)
    {
        var effects = EffectManager.Instance;
        var land = Landing(itemId, count);
        effects.FlyItem(
            CardPassItemModle.ItemIdToItemType(itemId),
            looksLikeOne ? 1 : count,
            from,
            effects.CounterOf(itemId)?.CanvasPosition ?? Vector2.Zero,
            () =>
            {
                land();
                // This message follows all that flies so. For coins it has just been sent.
                if (itemId != ResourceId.Gold)
                    EventDispatcher.Queue(EventEnum.CHANGE_GOLD);
            },
            isDelay: true,
            findTarget: () => effects.CounterOf(itemId)
        );
    }

    /// <summary>Coins that are granted already, as a shower from the middle of the screen.</summary>
    public static void ShowerCoins(int count)
    {
        var counter = EffectManager.Instance.CounterOf(ResourceId.Gold);
        EffectManager.Instance.FlyGold(
            count,
            Vector2.Zero,
            counter?.CanvasPosition ?? Vector2.Zero,
            Landing(ResourceId.Gold, count),
            counter
        );
    }

    // The statistics get a booster's type with its change. One reason serves the whole list, so it is set anew for each item.
    private static void NameBooster(ItemChangeReasonArgs? reason, int itemType)
    {
        if (reason is null)
            return;
        reason.boostId = CardPassItemModle.IsPassBeforeBoostType((CardItemType)itemType) ? itemType : 0;
        if (reason.boostId > 0)
            reason.extras["boost_id"] = $"{reason.boostId}";
        else
            reason.extras.Remove("boost_id");
    }
}
