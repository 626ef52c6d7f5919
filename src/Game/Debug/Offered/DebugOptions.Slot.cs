using Game.Events.Slot;

namespace Game.Debug;

// The slot machine.
public sealed partial class DebugOptions
{
    [Option(categoryTest, "Slot points to add", Sort = 2, Min = 0, Max = 1_000_000, Increment = 100)]
    public int SlotScore { get; set; }

    [Option(categoryUI, "Exchange dollars", Closes = true)]
    public void OpenDollarExchange() => SlotEndPanelController.Open(null);

    [Option(categoryTest, "Add those points and rank anew", Sort = 3, Closes = true)]
    public void AddSlotScore()
    {
        if (!SlotActivityModel.Instance.IsActivityOpenedWithRes() || SlotActivityModel.Instance.Rank is not { } race)
            throw new FormatException("The slot machine is not open.");
        race.AddScore(SlotScore);
        race.ReSortRank();
    }
}
