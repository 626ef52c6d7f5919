using Engine.UI;

namespace Engine;

/// <summary>The window's picture and the canvas that fits into it.</summary>
public static class Screen
{
    /// <summary>The canvas that is always visible: 1334 x 750 units. Other shapes make it wider or higher.</summary>
    public static readonly Vector2 BaseCanvas = new(1334, 750);

    private static Vector2 fitted = BaseCanvas;

    /// <summary>The window's drawing area in pixels.</summary>
    public static Vector2 Size { get; private set; } = BaseCanvas;

    /// <summary>The canvas's size in units.</summary>
    public static Vector2 Canvas { get; private set; } = BaseCanvas;

    /// <summary>Pixels in one canvas unit.</summary>
    public static float PixelsPerUnit { get; private set; } = 1;

    /// <summary>True in a window without a graphics card, where every picture takes much of the processor's time.</summary>
    public static bool IsDrawnInSoftware { get; internal set; }

    /// <summary>Sets the size of the drawing area; the root's rectangle and all anchors follow.</summary>
    public static void Resize(int width, int height)
    {
        if (width <= 0 || height <= 0)
            return;
        Size = new Vector2(width, height);
        PixelsPerUnit = Math.Min(width / fitted.X, height / fitted.Y);
        Canvas = Size / PixelsPerUnit;
        Apply();
    }

    /// <summary>Keeps another canvas than <see cref="BaseCanvas"/> visible.</summary>
    public static void Fit(Vector2 canvas)
    {
        if (fitted == canvas)
            return;
        fitted = canvas;
        Resize((int)Size.X, (int)Size.Y);
    }

    internal static void Apply()
    {
        Root.Node.Size = Canvas;
        Root.Node.MarkMoved();
        Layouts.MarkAll();
    }
}
