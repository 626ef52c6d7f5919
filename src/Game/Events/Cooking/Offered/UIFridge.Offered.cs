using Game.UI;

namespace Game.Events.Cooking;

// Nothing in the game itself calls these: they are for tables, scripts, partners and the developer menu.
public sealed partial class UIFridge
{
    public static UIFridge? Get() => UIManager.Instance.GetOpenedWindowByPath<UIFridge>(Path);

    public static void Close() => UIManager.Instance.CloseWindow(Path);
}
