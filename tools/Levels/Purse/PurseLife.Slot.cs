/*
 * Spins the slot machine with the dollars in items while its event runs and her level has opened
 * it. The first call in a run gives the starting dollars and sets slotDeal, which makes Play
 * collect dollars. The first call after the run finds slotDeal still set and pays the weekend out.
 */
using Game.Cards.Rules;
using Game.Config.Slot;
using Game.Events.Activity;
using Game.Events.Slot;
using Game.Frame;
using RaceModel = Game.Events.Race.Model;

namespace Levels;

// Three days a week the levels carry dollars, and she spins them all. Her place is the usual one for her points.
internal sealed partial class PurseLife
{
    private const int UsualPlace = 7;

    private static readonly Lazy<SlotConfigManager> SlotTables = new(static () =>
    {
        SlotConfigManager.Instance.InitConfig(TestSchedule.ConfigOf(SlotActivityModel.Type));
        return SlotConfigManager.Instance;
    });

    private SlotDeal? slotDeal;
    private int misses;
    private int slotPoints;

    /// <summary>Her points of each weekend that she has played to its end.</summary>
    public List<int> SlotWeekends { get; } = [];

    private void VisitSlotMachine()
    {
        var tables = SlotTables.Value;
        var odds = new SlotOdds(tables);
        if (RunOf(SlotActivityModel.Type) is null || !HasOpened(SlotActivityModel.Type))
        {
            if (slotDeal is not null)
                EndSlotWeekend(tables);
            return;
        }
        if (slotDeal is null)
        {
            // Take also makes sure that items has a dollar entry, which the plain indexers here
            // and in Play need.
            Take([$"{ResourceId.Dollar}|{tables.BaseList[0].InitCurrency}"]);
            slotDeal = odds.Deal;
        }
        var cost = odds.BaseCost.count;
        // Dollars short of one spin stay for the next visit: 25 at a cost of 10 give two spins and
        // leave 5, prizes aside.
        while (items[ResourceId.Dollar] >= cost)
        {
            today.Spins++;
            var row = odds.Draw(misses);
            misses = SlotOdds.IsThreeOfAKind(row) ? 0 : misses + 1;
            slotPoints += row.Score;
            items[ResourceId.Dollar] -= cost;
            today.Slot += Take(SlotOdds.PrizesOf(row).Select(static prize => $"{prize.id}|{prize.count}"));
        }
    }

    private void EndSlotWeekend(SlotConfigManager tables)
    {
        today.Slot += Take(RaceModel.RewardOfRank(tables.RankConfig.RankRewardList, UsualPlace)!.Rewards);
        // The leftover dollars have to become coins before the count is cleared below.
        today.Slot += Earn(items[ResourceId.Dollar] * SlotActivityModel.DOLLAR_TO_COIN);
        SlotWeekends.Add(slotPoints);
        slotDeal = null;
        slotPoints = 0;
        misses = 0;
        items[ResourceId.Dollar] = 0;
    }
}
