using Engine;
using Engine.Input;
using Engine.UI;
using Game.Debug;
using Game.UI;

namespace Play.Month;

/// <summary>The parts of a window that a player can see, and reach with a finger.</summary>
internal static class Sight
{
    /// <summary>The nodes that are switched on and whose path ends so.</summary>
    public static List<GameObject> All(this GameObject top, string path)
    {
        var names = path.Split('/');
        var found = new List<GameObject>();
        Walk(top);
        return found;

        void Walk(GameObject node)
        {
            if (!node.Active)
                return;
            if (Ends(node, names.Length - 1))
                found.Add(node);
            foreach (var child in node.Children)
                Walk(child);
        }

        bool Ends(GameObject? node, int name) =>
            name < 0
            || (node?.Name.Replace("(Clone)", "", StringComparison.Ordinal) == names[name] && Ends(node.Parent, name - 1));
    }

    public static bool Shows(this UIWindow window, string path) => window.Node.All(path).Count > 0;

    /// <summary>Taps the first of these that she can reach; false when there is none.</summary>
    public static bool Tap(this UIWindow window, params string[] paths) => paths.Any(path => window.Node.All(path).Exists(Tap));

    public static bool Tap(this GameObject? node)
    {
        if (node is not { ActiveInTree: true } || node.Get<Button>() is { Interactable: false })
            return false;
        var pixel = Camera.Of(node).CanvasToScreen(node.CanvasMiddle);
        if (Pointer.NodeAt(pixel) is not { } hit || (hit != node && !hit.IsBelow(node)) || !Pointer.TakesTap(pixel))
            return false;
        Pupil.Tap(Camera.Interface.ScreenToCanvas(pixel));
        return true;
    }

    /// <summary>The home button with a mark on it, by the beginning of its name.</summary>
    public static GameObject? Marked(this UIWindow home, string name)
    {
        foreach (var mark in home.Node.All("Reminder"))
            for (var node = mark.Parent; node is not null; node = node.Parent)
                if (node.Name.StartsWith(name, StringComparison.Ordinal))
                    return node;
        return null;
    }
}
