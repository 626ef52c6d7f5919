using Engine.Input;
using Engine.UI;

namespace Engine.Drawing;

/// <summary>The graphics and pointer areas of a tree, back to front. Drawing reads them forwards, pointers backwards.</summary>
/// <remarks>Sorted by camera (room first), sorting layer, order, place in the tree.</remarks>
public sealed class DrawOrder
{
    private static readonly DrawOrder Tree = new();
    private static long collected = -1;

    private readonly List<DrawBranch> branches = [];
    private DrawItem[] items = new DrawItem[256];
    private int count;
    private int branchCount;
    private bool isSorted;

    /// <summary>The order of the whole tree as it stands now; collected again only after a change.</summary>
    public static DrawOrder Current
    {
        get
        {
            if (collected == Root.Version)
                return Tree;
            Tree.Collect(Root.Node);
            collected = Root.Version;
            return Tree;
        }
    }

    /// <summary>Everything visible or touchable, back to front.</summary>
    public ReadOnlySpan<DrawItem> Items => items.AsSpan(0, count);

    /// <summary>Collects a node and all below it, as for drawing one branch into a picture.</summary>
    public void Collect(GameObject top)
    {
        Array.Clear(items, 0, count);
        count = 0;
        branchCount = 0;
        isSorted = true;
        if (top.ActiveInTree)
            Walk(top, NewBranch(null));
        if (!isSorted)
            items.AsSpan(0, count).Sort(static (a, b) => a.Key != b.Key ? a.Key.CompareTo(b.Key) : a.Place - b.Place);
    }

    private void Walk(GameObject node, DrawBranch branch)
    {
        var components = node.Components;
        var hasSettings = false;
        PointerListener? listener = null;
        for (var i = 0; i < components.Count; i++)
        {
            var component = components[i];
            if (!component.IsRunning)
                continue;
            hasSettings |= DrawBranch.Knows(component);
            listener ??= component as PointerListener;
        }
        if (hasSettings)
        {
            branch = NewBranch(branch);
            for (var i = 0; i < components.Count; i++)
                if (components[i].IsRunning)
                    branch.Take(components[i]);
        }

        var hasGraphic = false;
        for (var i = 0; i < components.Count; i++)
        {
            if (components[i] is not Graphic { IsRunning: true } graphic)
                continue;
            Put(node, graphic, listener, branch);
            hasGraphic = true;
        }
        if (listener is not null && !hasGraphic)
            Put(node, null, listener, branch);

        var children = node.Children;
        for (var i = 0; i < children.Count; i++)
            if (children[i].ActiveInTree)
                Walk(children[i], branch);
    }

    private void Put(GameObject node, Graphic? graphic, PointerListener? listener, DrawBranch branch)
    {
        var key = branch.Key + (graphic?.Order ?? 0);
        if (count > 0 && key < items[count - 1].Key)
            isSorted = false;
        if (count == items.Length)
            Array.Resize(ref items, count * 2);
        items[count] = new DrawItem(node, graphic, listener, branch, key, count);
        count++;
    }

    private DrawBranch NewBranch(DrawBranch? above)
    {
        if (branchCount == branches.Count)
            branches.Add(new DrawBranch());
        var branch = branches[branchCount];
        branchCount++;
        branch.Follow(above);
        return branch;
    }
}
