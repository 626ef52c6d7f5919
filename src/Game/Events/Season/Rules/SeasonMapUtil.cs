/*
 * Separates golden tickets from the other rewards in entry lists, and finds the season's open
 * windows by their paths. Tickets are credited through the model's AddGoldenTicketCount, which
 * also opens the levels they reach; ClaimTask relies on this when it pays a task.
 */
using Engine;
using Game.Config;
using Game.Frame;
using Game.UI;
using Game.Wallet;
using static Game.UI.TipBoxItemsController;

namespace Game.Events.Season;

/// <summary>Finds golden tickets in lists of "id|count" entries, and the map while it is shown.</summary>
public sealed partial class SeasonMapUtil(SeasonMapModle model)
{
    public SeasonMapWindow? Map => UIManager.Instance.GetOpenedWindowByPath<SeasonMapWindow>(model.Season.MapPath);

    public static IEnumerable<int> TicketsIn(IEnumerable<string> entries) =>
        Reward.Parse(entries).Where(IsTicket).Select(static each => each.Count);

    /// <summary>
    /// Each entry is parsed alone so that its original string can be kept. One that does not give
    /// exactly one reward is left out, like a ticket.
    /// </summary>
    public static List<string> GetRewardListExcludeGoldTicket(IEnumerable<string> entries) =>
        [.. entries.Where(static entry => Reward.Parse([entry]) is [var reward] && !IsTicket(reward))];

    public static List<TipBoxItemInfo> GetRewardInfoTips(IEnumerable<string> entries) =>
        Reward.Parse(entries).ConvertAll(TipBoxItemInfo.Of);

    /// <summary>Adds the tickets in the entries to the season, and returns their number.</summary>
    public int FromRewardListAddGoldTicketToSeasonMap(IEnumerable<string> entries, int taskId)
    {
        var added = 0;
        // Each ticket entry is added by itself: entries of 3 and 2 make two adds, each with its
        // own report and event, and return 5.
        foreach (var count in TicketsIn(entries))
        {
            model.AddGoldenTicketCount(
                count,
                new(ItemChangeReason.SeasonTask, $"{taskId}") { extras = { ["task_id"] = $"{taskId}" } },
                isSendEvent: true
            );
            added += count;
        }
        return added;
    }

    public GameObject? FindSeasonLevelUpWindow() =>
        UIManager.Instance.GetOpenedWindowByPath<SeasonMapBuyLevelUpWindow>(model.Season.LevelsPath)?.GetWindowTranfrom();

    /// <summary>
    /// Goes by the item's type, not its id.
    /// </summary>
    private static bool IsTicket(Reward reward) => reward.Item.ItemType == (int)CardItemType.GoldenTicket;
}
