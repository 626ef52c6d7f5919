using Game.Homecoming;

namespace Game.Events.BranchMap;

public sealed partial class MapEctypeWindow
{
    /// <summary>Frees the buttons, and lets the steps at home begin anew.</summary>
    public void OpenCheckChain()
    {
        UnlockClickState();
        WorldCheckModel.Instance.RestartCheck();
    }
}
