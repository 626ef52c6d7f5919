/*
 * Places a node's children one after another along one axis and aligns each separately across it;
 * the subclass fixes that axis, 1 for a column. SizeFitter asks Needed how long the node should
 * be, while Arrange positions the children within the node's present size. Both work from the
 * children's current sizes, so those must be settled first.
 */
namespace Engine.UI;

/// <summary>The common part of rows and columns.</summary>
public abstract class LineLayout : Layout
{
    private readonly int along;

    private protected LineLayout(int along) => this.along = along;

    /// <summary>Space between two children.</summary>
    public float Spacing
    {
        get;
        set => Set(ref field, value);
    }

    /// <summary>Shares the whole room out among the children, equally.</summary>
    public bool Expand
    {
        get;
        set => Set(ref field, value);
    }

    internal override float Needed(int axis)
    {
        var (sum, widest, count) = Measure(axis);
        // Gaps lie only between children: three of length 100 with Spacing 10 need 320 plus
        // margins, and no children need the margins alone.
        return Margins(axis).Both + (axis == along ? sum + Math.Max(0, count - 1) * Spacing : widest);
    }

    internal override void Arrange(int axis)
    {
        var (start, both) = Margins(axis);
        var room = Node.Size[axis] - both;
        if (axis != along)
        {
            foreach (var child in Node.Children)
                if (Takes(child, axis) && Takes(child, along))
                    Place(child, axis, start + (room - child.Size[axis]) * Align.Lead(axis));
            return;
        }
        var (sum, _, count) = Measure(axis);
        if (count == 0)
            return;
        var gaps = (count - 1) * Spacing;
        // A rectangle that grows with its children has no room to share out.
        var expand = Expand && !(Node.Get<SizeFitter>()?.Fits(along) ?? false);
        var at = start + (expand ? 0 : (room - sum - gaps) * Align.Lead(axis));
        foreach (var child in Node.Children)
        {
            if (!Takes(child, axis))
                continue;
            // With a room of 320, Spacing 10 and three children, each gets (320 - 20) / 3 = 100.
            // The lower bound prevents negative lengths when the gaps exceed the room.
            if (expand)
                Resize(child, axis, Math.Max(0, (room - gaps) / count));
            Place(child, axis, at);
            at += child.Size[axis] + Spacing;
        }
    }

    private (float Sum, float Widest, int Count) Measure(int axis)
    {
        var sum = 0f;
        var widest = 0f;
        var count = 0;
        foreach (var child in Node.Children)
        {
            if (!Takes(child, axis))
                continue;
            var length = child.Size[axis];
            sum += length;
            widest = Math.Max(widest, length);
            count++;
        }
        return (sum, widest, count);
    }
}
