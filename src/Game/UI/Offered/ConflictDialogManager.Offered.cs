namespace Game.UI;

// Nothing in the game itself calls these: they are for tables, scripts, partners and the developer menu.
public sealed partial class ConflictDialogManager
{
    public bool CheckConflict(string windowName, IReadOnlyDictionary<string, UIWindow> memoryWindows) =>
        GetWindowOrder(windowName) is > 0 and var order
        && memoryWindows.Any(other =>
            other.Value is { mIsOpen: true } && GetWindowOrder(other.Key) > order && !GetFrinends(other.Key).Contains(windowName)
        );
}
