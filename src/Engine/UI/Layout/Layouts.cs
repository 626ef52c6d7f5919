namespace Engine.UI;

/// <summary>Arranges the marked nodes, once a frame before the picture.</summary>
public static class Layouts
{
    private static readonly List<GameObject> Marked = [];
    private static bool busy;

    /// <summary>Arranges the node and all below it at once.</summary>
    public static void Rebuild(GameObject node)
    {
        if (busy || !node)
            return;
        busy = true;
        try
        {
            // Widths come first: the height of a text follows from its width.
            for (var axis = 0; axis < 2; axis++)
            {
                Fit(node, axis);
                Arrange(node, axis);
            }
        }
        finally
        {
            busy = false;
        }
    }

    /// <summary>Remembers the highest node that a change of this one's size can move.</summary>
    internal static void Mark(GameObject node)
    {
        if (busy)
            return;
        while (node.Parent is { } above && IsArranged(above))
            node = above;
        if (Marked.Count == 0 || Marked[^1] != node)
            Marked.Add(node);
    }

    internal static void MarkAll() => Mark(Root.Node);

    internal static void Run()
    {
        for (var i = 0; i < Marked.Count; i++)
        {
            var node = Marked[i];
            if (!node || !node.ActiveInTree || IsMarkedAgain(i))
                continue;
            Rebuild(node);
        }
        Marked.Clear();
    }

    internal static void Reset() => Marked.Clear();

    /// <summary>Whether the node soon comes again. A mark further back is not looked for: arranging twice does no harm.</summary>
    private static bool IsMarkedAgain(int index)
    {
        const int Next = 32;
        var node = Marked[index];
        for (var i = index + 1; i < Marked.Count && i < index + Next; i++)
            if (Marked[i] == node)
                return true;
        return false;
    }

    private static bool IsArranged(GameObject node)
    {
        var components = node.Components;
        for (var i = 0; i < components.Count; i++)
            if (components[i] is LayoutPart)
                return true;
        return false;
    }

    /// <summary>Inner sizes first.</summary>
    private static void Fit(GameObject node, int axis)
    {
        var children = node.Children;
        for (var i = 0; i < children.Count; i++)
            if (children[i].Active)
                Fit(children[i], axis);
        var components = node.Components;
        for (var i = 0; i < components.Count; i++)
            if (components[i] is SizeFitter { Enabled: true } fitter)
                fitter.Fit(axis);
    }

    /// <summary>Outer places first.</summary>
    private static void Arrange(GameObject node, int axis)
    {
        var components = node.Components;
        for (var i = 0; i < components.Count; i++)
            if (components[i] is Layout { Enabled: true } layout)
                layout.Arrange(axis);
        var children = node.Children;
        for (var i = 0; i < children.Count; i++)
            if (children[i].Active)
                Arrange(children[i], axis);
    }
}
