namespace Engine.UI;

/// <summary>Makes the rectangle as large as its text or its arranged children.</summary>
public sealed class SizeFitter : LayoutPart
{
    /// <summary>Fits the width.</summary>
    public bool Width
    {
        get;
        set => Set(ref field, value);
    }

    /// <summary>Fits the height.</summary>
    public bool Height
    {
        get;
        set => Set(ref field, value);
    } = true;

    /// <summary>Largest width; 0 is any. A longer text is broken into lines.</summary>
    public float Most
    {
        get;
        set => Set(ref field, value);
    }

    internal bool Fits(int axis) => Enabled && (axis == 0 ? Width : Height);

    internal void Fit(int axis)
    {
        if (!Fits(axis))
            return;
        var size = Node.Size;
        var length = size[axis];
        if (Node.Get<Layout>() is { } layout)
            length = layout.Needed(axis);
        else if (Node.Get<Label>() is { } label)
        {
            var widest = Most > 0 ? Most : float.PositiveInfinity;
            length = MathF.Ceiling(label.Measure(axis == 0 ? widest : size.X)[axis]);
        }
        else if (Node.Get<Image>()?.Sprite is { } sprite)
            length = sprite.Size[axis];
        if (axis == 0 && Most > 0)
            length = Math.Min(length, Most);
        if (Math.Abs(size[axis] - length) < 0.001f)
            return;
        size[axis] = length;
        Node.Size = size;
    }
}
