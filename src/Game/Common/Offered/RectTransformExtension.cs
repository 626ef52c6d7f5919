using Engine;

namespace Game.Common;

/// <summary>Places a node's rectangle within the one above.</summary>
public static class RectTransformExtension
{
    /// <summary>Gives a node the anchors, pivot, place and size of another.</summary>
    public static void CopyPositionFrom(this GameObject to, GameObject from)
    {
        to.Pivot = from.Pivot;
        to.AnchorMin = from.AnchorMin;
        to.AnchorMax = from.AnchorMax;
        to.SizeDelta = from.SizeDelta;
        to.Anchored = from.Anchored;
    }

    public static void SetRectTransformAnchor(this GameObject rect, AnchorType anchorType)
    {
        if (Enum.IsDefined(anchorType))
            rect.AnchorMin = rect.AnchorMax = (SideOf(anchorType) + Vector2.One) / 2;
    }

    /// <summary>Puts the node into the middle, in its own size.</summary>
    public static void MoveOrigin(this GameObject rect)
    {
        rect.SetRectTransformAnchor(AnchorType.MIDDLE);
        rect.Pivot = new Vector2(0.5f);
        rect.Position = default;
        rect.Scale = Vector2.One;
    }

    /// <summary>Stretches the node over the one above.</summary>
    public static void SetFullRect(this GameObject rect)
    {
        rect.Pivot = new Vector2(0.5f);
        rect.Scale = Vector2.One;
        rect.Stretch();
    }

    /// <summary>Kept for callers that order things by depth: a flat node has none.</summary>
    public static void SetLocalPositionZ(this GameObject transform, float z) { }

    /// <summary>Puts a node with its pivot in the middle at a side, so far from the edge.</summary>
    public static void SetMargin(this GameObject rect, AnchorType type, Vector2 margin)
    {
        if (rect.Parent is { } parent)
            rect.Position = SideOf(type) * ((parent.Size - rect.Size) / 2 - margin);
    }

    /// <summary>Fixes the node to one or two edges, so far from them and so large; what has no edge stays as it is.</summary>
    public static void SetAnchorWithMarginAndSize(this GameObject rect, AnchorType type, Vector2 margin, Vector2 size)
    {
        var side = SideOf(type);
        var pivotFromEdge = new Vector2(0.5f) + side * (new Vector2(0.5f) - rect.Pivot);
        rect.AnchorMin = Fix((side + Vector2.One) / 2, rect.AnchorMin);
        rect.AnchorMax = Fix((side + Vector2.One) / 2, rect.AnchorMax);
        rect.SizeDelta = Fix(size, rect.SizeDelta);
        rect.Anchored = Fix(-side * (margin + size * pivotFromEdge), rect.Anchored);

        Vector2 Fix(Vector2 wanted, Vector2 now) => new(side.X == 0 ? now.X : wanted.X, side.Y == 0 ? now.Y : wanted.Y);
    }

    public static void SetAnchorWithMargin(this GameObject rect, AnchorType type, Vector2 margin) =>
        rect.SetAnchorWithMarginAndSize(type, margin, rect.Size);

    /// <summary>Changes the size and keeps the anchors.</summary>
    public static void ReSetSize(this GameObject rect, Vector2 size) => rect.Size = size;

    private static Vector2 SideOf(AnchorType type) =>
        type switch
        {
            AnchorType.BOTTOM => new(0, -1),
            AnchorType.RIGHT_TOP => new(1, 1),
            AnchorType.LEFT => new(-1, 0),
            AnchorType.LEFT_TOP => new(-1, 1),
            AnchorType.RIGHT_BOTTOM => new(1, -1),
            AnchorType.RIGHT => new(1, 0),
            AnchorType.LEFT_BOTTOM => new(-1, -1),
            AnchorType.TOP => new(0, 1),
            _ => default,
        };
}
