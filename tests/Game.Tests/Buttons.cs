using Engine;
using Engine.UI;
using Game.UI;

namespace Game.Tests;

/// <summary>
/// Clicks a button by code. It is found by its path, or by its name alone. If it is not there, the error names it and the open
/// windows, because another window may be in the way.
/// </summary>
public static class Buttons
{
    public static void Click(this UIWindow? window, string path) => window.ButtonAt(path).Click();

    public static void Click(this GameObject? node, string path) => node.ButtonAt(path).Click();

    public static Button ButtonAt(this UIWindow? window, string path) => (window ? window!.Node : null).ButtonAt(path);

    public static Button ButtonAt(this GameObject? node, string path)
    {
        if ((node?.TryFind(path) ?? node?.FindDeep(path))?.Get<Button>() is { } button)
            return button;
        var open = string.Join(", ", UIManager.Instance.Stack.Select(static window => window.GetType().Name));
        throw new InvalidOperationException(
            $"There is no button '{path}' in {node?.Name ?? "the window, which is not open"}. Open are: {(open.Length > 0 ? open : "no pop-ups")}."
        );
    }
}
