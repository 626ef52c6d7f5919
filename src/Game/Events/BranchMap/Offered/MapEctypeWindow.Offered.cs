using Game.Homecoming;

namespace Game.Events.BranchMap;

// Nothing in the game itself calls these: they are for tables, scripts, partners and the developer menu.
public sealed partial class MapEctypeWindow
{
    /// <summary>Frees the buttons, and lets the steps at home begin anew.</summary>
    public void OpenCheckChain()
    {
        UnlockClickState();
        WorldCheckModel.Instance.RestartCheck();
    }
}
