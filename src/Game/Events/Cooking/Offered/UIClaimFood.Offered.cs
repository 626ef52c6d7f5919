/*
 * Closes the window by its path, so callers need no instance.
 */
using Game.UI;

namespace Game.Events.Cooking;

public sealed partial class UIClaimFood
{
    public static void Close() => UIManager.Instance.CloseWindow(Path);
}
