/*
 * Closes this window by its path, so callers need no instance.
 */
using Game.UI;

namespace Game.Events.Cooking;

public sealed partial class UIClaimFoodMaterial
{
    public static void Close() => UIManager.Instance.CloseWindow(Path);
}
