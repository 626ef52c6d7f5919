/*
 * Finds the opened fridge window by its path, or closes it that way.
 */
using Game.UI;

namespace Game.Events.Cooking;

public sealed partial class UIFridge
{
    public static UIFridge? Get() => UIManager.Instance.GetOpenedWindowByPath<UIFridge>(Path);

    public static void Close() => UIManager.Instance.CloseWindow(Path);
}
