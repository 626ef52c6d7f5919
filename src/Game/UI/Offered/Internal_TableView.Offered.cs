// For lists whose number of cells changes without a reload.
namespace Game.UI;

public sealed partial class Internal_TableView
{
    /// <summary>Asks for the number of cells again. All are placed anew in the next frame.</summary>
    public void ReAllocateCellList()
    {
        foreach (var group in groups.Values)
            group.QueueInvisible();
        Measure();
        MinVisibleIndex = 0;
        MaxVisibleIndex = -1;
        followed = float.NaN;
    }

    public void SetCellFadingDelegate(DelegateCellsFading listener) => fading = listener;

    public void SetOnPageChangedDelegate(DelegateOnPageChanged listener) => pageChanged = listener;
}
