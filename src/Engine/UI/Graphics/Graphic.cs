using Engine.Drawing;
using SkiaSharp;

namespace Engine.UI;

/// <summary>The base of all components that draw into their node's rectangle.</summary>
public abstract class Graphic : Component
{
    private Color color = Color.White;
    private int order;
    private SKRect changedPart;
    private float lastScale;

    /// <summary>Colour over the picture; white leaves it as it is.</summary>
    public Color Color
    {
        get => color;
        set => Set(ref color, value);
    }

    /// <summary>Alpha of <see cref="Color"/> as a share.</summary>
    public float Alpha
    {
        get => color.Alpha;
        set => Color = color.WithAlpha(value);
    }

    /// <summary>Added to the order of the nearest canvas above; 0 draws at the place in the tree.</summary>
    public int Order
    {
        get => order;
        set
        {
            if (order == value)
                return;
            order = value;
            Root.Changed();
        }
    }

    /// <summary>
    /// True when it moves again and again, with rests between. It never becomes part of the kept picture of what stands still.
    /// </summary>
    public bool Lively { get; set; }

    /// <summary>Catches pointer events even without a listener.</summary>
    public bool Touch { get; set; }

    /// <summary>Everything that it may draw on, in the node's own units, y up; as large as the node unless overridden.</summary>
    internal virtual SKRect Bounds => Node.Rect;

    /// <summary>Grows with every change of its look. Its place, alpha and order are compared in each picture anyway.</summary>
    internal int Look { get; private set; }

    /// <summary>The last picture that showed it, its place from back to front there, and its appearance.</summary>
    internal (long Picture, int Place, Appearance Appearance) Last;

    /// <summary>The last picture in which it looked different.</summary>
    internal long ChangedIn;

    /// <summary>Asks for a new picture in which this looks different.</summary>
    public void Redraw()
    {
        Look++;
        // The order of drawing stays as it is.
        Root.IsChanged = true;
    }

    /// <summary>Asks for a new picture in which only this part looks different, in the node's own units.</summary>
    internal void Redraw(SKRect part)
    {
        changedPart = changedPart.IsEmpty ? part : SKRect.Union(changedPart, part);
        Root.IsChanged = true;
    }

    /// <summary>All such parts since the last call.</summary>
    internal SKRect TakeChangedPart()
    {
        var part = changedPart;
        changedPart = SKRect.Empty;
        return part;
    }

    /// <summary>Pixels in one unit of the node as it stands now, for decoding a sprite ahead in the size that will be drawn.</summary>
    private protected float PixelScale
    {
        get
        {
            var camera = Camera.Of(Node);
            if (camera.DetailZoom > 0)
                return camera.DetailZoom * Screen.PixelsPerUnit;
            var scale = Node.CanvasScale * camera.Zoom * Screen.PixelsPerUnit;
            return MathF.Sqrt(Math.Abs(scale.X * scale.Y));
        }
    }

    /// <summary>Draws in the node's own units, origin at the pivot, y up.</summary>
    public abstract void Draw(Painter painter);

    /// <summary>Sets a property's field; a new value is drawn.</summary>
    private protected void Set<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return;
        field = value;
        Redraw();
    }

    /// <summary>
    /// True when the scale is that of the last picture. While it changes, the old pixels are good enough. If finer ones are to
    /// follow once it rests, ask for another picture.
    /// </summary>
    private protected bool NoteScale(float scale)
    {
        var keeps = Math.Abs(scale - lastScale) < 0.001f * scale;
        lastScale = scale;
        return keeps;
    }

    /// <summary>Brings sprites and texts to the graphics processor, before anything of the picture is drawn.</summary>
    internal virtual void Prepare(Painter painter) { }
}
