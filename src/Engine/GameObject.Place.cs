using Engine.UI;
using SkiaSharp;

namespace Engine;

/// <summary>Where a node stands: one flat space, canvas units, y up, one angle counter-clockwise in degrees.</summary>
public sealed partial class GameObject
{
    private Vector2 anchored;
    private Vector2 sizeDelta;
    private Vector2 scale = Vector2.One;
    private Vector2 anchorMin = new(0.5f);
    private Vector2 anchorMax = new(0.5f);
    private Vector2 pivot = new(0.5f);
    private float rotation;
    private Matrix3x2 toCanvas;
    private bool moved = true;

    /// <summary>The lower left anchor as a share of the parent's rectangle.</summary>
    public Vector2 AnchorMin
    {
        get => anchorMin;
        set => Set(ref anchorMin, value);
    }

    /// <summary>The upper right anchor as a share of the parent's rectangle.</summary>
    public Vector2 AnchorMax
    {
        get => anchorMax;
        set => Set(ref anchorMax, value);
    }

    /// <summary>The point of the own rectangle that is placed, turned and scaled about.</summary>
    public Vector2 Pivot
    {
        get => pivot;
        set => Set(ref pivot, value);
    }

    /// <summary>The place of the pivot, counted from the anchors ("at" in XML).</summary>
    public Vector2 Anchored
    {
        get => anchored;
        set => Set(ref anchored, value, sized: false);
    }

    /// <summary>The difference between the rectangle's size and the space between its anchors.</summary>
    public Vector2 SizeDelta
    {
        get => sizeDelta;
        set => Set(ref sizeDelta, value);
    }

    /// <summary>Scale about the pivot.</summary>
    public Vector2 Scale
    {
        get => scale;
        set => Set(ref scale, value, sized: false);
    }

    /// <summary>Angle in degrees, counter-clockwise.</summary>
    public float Rotation
    {
        get => rotation;
        set
        {
            if (rotation == value || IsDestroyed)
                return;
            rotation = value;
            MarkMoved();
        }
    }

    /// <summary>The rectangle's size in the node's own units.</summary>
    public Vector2 Size
    {
        get => anchorMin == anchorMax || Parent is null ? sizeDelta : (anchorMax - anchorMin) * Parent.Size + sizeDelta;
        set => SizeDelta = anchorMin == anchorMax || Parent is null ? value : value - (anchorMax - anchorMin) * Parent.Size;
    }

    /// <summary>The place of the pivot, counted from the parent's pivot.</summary>
    public Vector2 Position
    {
        get => anchored + AnchorPoint;
        set => Anchored = value - AnchorPoint;
    }

    /// <summary>The middle of its rectangle in canvas units, wherever the pivot lies.</summary>
    public Vector2 CanvasMiddle => Vector2.Transform(RectMin + Size / 2, ToCanvas);

    /// <summary>The node's place in canvas units, from the middle of the canvas.</summary>
    public Vector2 CanvasPosition
    {
        get => ToCanvas.Translation;
        set => Position = Parent is null ? value : Parent.FromCanvas(value);
    }

    /// <summary>How many canvas units are one unit of the world.</summary>
    public const float WorldUnit = 100;

    /// <summary>The node's place in world units.</summary>
    public Vector2 WorldPosition
    {
        get => CanvasPosition / WorldUnit;
        set => CanvasPosition = value * WorldUnit;
    }

    /// <summary>The angle at which the node is seen: the sum of all angles down to it.</summary>
    public float CanvasRotation => Parent is null ? rotation : Parent.CanvasRotation + rotation * Parent.Turn;

    /// <summary>The product of all scales down to this node.</summary>
    public Vector2 CanvasScale => Parent is null ? scale : Parent.CanvasScale * scale;

    // Below a mirrored node everything turns the other way.
    private int Turn
    {
        get
        {
            var seen = CanvasScale;
            return seen.X * seen.Y < 0 ? -1 : 1;
        }
    }

    /// <summary>The lower left corner of the rectangle in the node's own units.</summary>
    public Vector2 RectMin => -pivot * Size;

    /// <summary>The rectangle in the node's own units, y up: its "top" is the lower edge.</summary>
    internal SKRect Rect
    {
        get
        {
            var corner = RectMin;
            var size = Size;
            return SKRect.Create(corner.X, corner.Y, size.X, size.Y);
        }
    }

    /// <summary>Turns the node's own coordinates (from its pivot) into canvas units.</summary>
    public Matrix3x2 ToCanvas
    {
        get
        {
            if (!moved)
                return toCanvas;
            toCanvas = Local * (Parent?.ToCanvas ?? Matrix3x2.Identity);
            moved = false;
            return toCanvas;
        }
    }

    internal Matrix3x2 Local
    {
        get
        {
            var place = Position;
            if (rotation == 0)
                return new Matrix3x2(scale.X, 0, 0, scale.Y, place.X, place.Y);
            var (sin, cos) = MathF.SinCos(rotation * (MathF.PI / 180));
            return new Matrix3x2(cos * scale.X, sin * scale.X, -sin * scale.Y, cos * scale.Y, place.X, place.Y);
        }
    }

    /// <summary>Turns the node's own coordinates into those of a node above it.</summary>
    internal Matrix3x2 ToAbove(GameObject above)
    {
        var matrix = Matrix3x2.Identity;
        for (var node = this; node is not null && node != above; node = node.Parent)
            matrix *= node.Local;
        return matrix;
    }

    /// <summary>The point from which <see cref="Anchored"/> counts, from the parent's pivot.</summary>
    private Vector2 AnchorPoint
    {
        get
        {
            if (Parent is null)
                return Vector2.Zero;
            // Most nodes hang on their parent's pivot: for them its size need not be worked out.
            if (anchorMin == anchorMax && anchorMin == Parent.pivot)
                return Vector2.Zero;
            var share = anchorMin + (anchorMax - anchorMin) * pivot;
            return (share - Parent.pivot) * Parent.Size;
        }
    }

    /// <summary>Turns a point in canvas units into the node's own coordinates.</summary>
    public Vector2 FromCanvas(Vector2 point) =>
        Matrix3x2.Invert(ToCanvas, out var back) ? Vector2.Transform(point, back) : Vector2.Zero;

    /// <summary>True when the canvas point lies in the node's rectangle.</summary>
    public bool Contains(Vector2 canvasPoint)
    {
        if (!Matrix3x2.Invert(ToCanvas, out var back))
            return false;
        var at = Vector2.Transform(canvasPoint, back);
        var min = RectMin;
        var size = Size;
        return at.X >= min.X && at.Y >= min.Y && at.X <= min.X + size.X && at.Y <= min.Y + size.Y;
    }

    /// <summary>Anchors the node to all sides of its parent, with the given margin.</summary>
    public void Stretch(float margin = 0)
    {
        AnchorMin = Vector2.Zero;
        AnchorMax = Vector2.One;
        Anchored = Vector2.Zero;
        SizeDelta = new Vector2(-2 * margin);
    }

    private void Set(ref Vector2 field, Vector2 value, bool sized = true)
    {
        if (field == value || IsDestroyed)
            return;
        field = value;
        MarkMoved();
        if (sized)
            MarkLayout();
    }

    /// <summary>Forgets the kept matrices of the node and all below it. A moved node's children are always moved too.</summary>
    internal void MarkMoved()
    {
        Root.Changed();
        if (moved)
            return;
        moved = true;
        for (var i = 0; i < children.Count; i++)
            children[i].MarkMoved();
    }

    /// <summary>Asks the layouts on this node and above it to arrange their children again before the next picture.</summary>
    public void MarkLayout()
    {
        if (!IsTemplate)
            Layouts.Mark(this);
    }

    /// <summary>
    /// The matrix that scales the node's picture about the middle and raises it, in canvas units, without moving the node.
    /// </summary>
    internal Matrix3x2 PoseAboutMiddle(float scale, float rise) =>
        Matrix3x2.Invert(ToCanvas, out var toNode)
            ? toNode * Matrix3x2.CreateScale(scale, RectMin + Size / 2) * Matrix3x2.CreateTranslation(0, rise) * ToCanvas
            : Matrix3x2.Identity;
}
