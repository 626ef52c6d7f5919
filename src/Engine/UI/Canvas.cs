namespace Engine.UI;

/// <summary>Sorts what is below it: camera first, then layer, then order, then place in the tree.</summary>
public sealed class Canvas : Component
{
    private CanvasCamera camera;
    private SortingLayer layer;
    private int order;

    /// <summary>The camera that shows this canvas.</summary>
    public CanvasCamera Camera
    {
        get => camera;
        set
        {
            camera = value;
            Root.Changed();
        }
    }

    public SortingLayer Layer
    {
        get => layer;
        set
        {
            layer = value;
            Root.Changed();
        }
    }

    /// <summary>Does not depend on the canvases above.</summary>
    public int Order
    {
        get => order;
        set
        {
            order = value;
            Root.Changed();
        }
    }
}
