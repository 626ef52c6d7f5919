namespace Engine.UI;

/// <summary>
/// Arranges the active children of its node. Children that are stretched over the node, as a background is, are left alone.
/// </summary>
/// <remarks>Sizes count without scale, so that a child can pop up without pushing the others.</remarks>
public abstract class Layout : LayoutPart
{
    /// <summary>Margins: left, top, right, bottom.</summary>
    public Vector4 Padding
    {
        get;
        set => Set(ref field, value);
    }

    /// <summary>Where the children stand when there is room left.</summary>
    public TextAlign Align
    {
        get;
        set => Set(ref field, value);
    }

    /// <summary>Size that the children need, along x (0) or y (1).</summary>
    internal abstract float Needed(int axis);

    /// <summary>Places the children along x (0) or y (1).</summary>
    internal abstract void Arrange(int axis);

    /// <summary>Space at the start (left or top) and at both ends together.</summary>
    private protected (float Start, float Both) Margins(int axis) =>
        axis == 0 ? (Padding.X, Padding.X + Padding.Z) : (Padding.Y, Padding.Y + Padding.W);

    /// <summary>Whether it places this child: one that is stretched along the axis is left alone.</summary>
    private protected static bool Takes(GameObject child, int axis) =>
        child.Active && child.AnchorMin[axis] == child.AnchorMax[axis];

    /// <summary>Puts a child at a distance from the left edge, or from the top.</summary>
    private protected void Place(GameObject child, int axis, float from)
    {
        var min = Node.RectMin;
        var size = Node.Size;
        var position = child.Position;
        if (axis == 0)
            position.X = min.X + from + child.Pivot.X * child.Size.X;
        else
            position.Y = min.Y + size.Y - from - (1 - child.Pivot.Y) * child.Size.Y;
        if (Vector2.DistanceSquared(position, child.Position) > 1e-6f)
            child.Position = position;
    }

    private protected static void Resize(GameObject child, int axis, float length)
    {
        var size = child.Size;
        if (Math.Abs(size[axis] - length) < 0.001f)
            return;
        size[axis] = length;
        child.Size = size;
    }
}
