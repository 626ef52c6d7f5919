/*
 * Offers console options for the slot machine: one opens its end panel, and another adds the typed
 * SlotScore to the race.
 */
using Game.Events.Slot;

namespace Game.Debug;

// The slot machine.
public sealed partial class DebugOptions
{
    [Option(categoryOther, "Slot points to add")]
    public int SlotScore { get; set; }

    [Option(categoryUI, "Exchange dollars", Closes = true)]
    public void OpenDollarExchange() => SlotEndPanelController.Open(null);

    [Option(categoryOther, "Add slot points and rank anew", Closes = true)]
    public void AddSlotScore()
    {
        // Needs both an open activity and a rank; the pattern also binds that rank to race.
        if (!SlotActivityModel.Instance.IsActivityOpenedWithRes() || SlotActivityModel.Instance.Rank is not { } race)
            throw new FormatException("The slot machine is not open.");
        // Points go in before the ranking is sorted, so the new order counts them.
        race.AddScore(SlotScore);
        race.ReSortRank();
    }
}
