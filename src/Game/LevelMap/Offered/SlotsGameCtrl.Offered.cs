using Game.UI;

namespace Game.LevelMap;

// Nothing in the game itself calls these: they are for tables, scripts, partners and the developer menu.
public sealed partial class SlotsGameCtrl
{
    public void ExitSlotsGame() => UIManager.Instance.CloseWindow(SlotsGameWindow.Path);
}
