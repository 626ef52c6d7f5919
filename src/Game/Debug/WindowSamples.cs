using Engine;
using Game.Frame;
using Game.UI;

namespace Game.Debug;

/// <summary>Opens any window by path as a player would see it: for tools, and for the test that looks at all windows.</summary>
public static class WindowSamples
{
    /// <summary>All trees of windows, by the path that opens them.</summary>
    public static IEnumerable<string> Paths =>
        Resources
            .FilesIn("UI")
            .Select(static file => file["UI/".Length..^".xml".Length])
            .Where(static path => WindowClasses.Find(path) is not null);

    /// <summary>The paths of all windows, and of everything else that has a sample.</summary>
    public static IEnumerable<string> All => Paths.Union(Sockets.Instance.Samples.Keys).Order(StringComparer.Ordinal);

    /// <summary>
    /// Opens a window with typical data; a tree that is no window is shown as it is. False when there is nothing of that name.
    /// </summary>
    public static bool Open(string path)
    {
        if (Sockets.Instance.Samples.TryGetValue(path, out var open))
        {
            open();
            return true;
        }
        if (WindowClasses.Find(path) is not null)
        {
            UIManager.Instance.OpenWindow(path);
            return true;
        }
        var file = Resources.Has<GameObject>("UI/" + path) ? "UI/" + path : path;
        if (Resources.Load<GameObject>(file) is not { } tree)
            return false;
        GameObject.Instantiate(tree, UIRoot.Instance.EffectRoot);
        return true;
    }
}
