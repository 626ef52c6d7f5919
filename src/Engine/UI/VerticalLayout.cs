namespace Engine.UI;

/// <summary>Arranges the active children in a column.</summary>
public sealed class VerticalLayout : Component
{
    /// <summary>Margins: left, top, right, bottom.</summary>
    public Vector4 Padding { get; set; }

    /// <summary>Space between two children.</summary>
    public float Spacing { get; set; }

    /// <summary>Where the children stand when there is room left.</summary>
    public TextAlign Align { get; set; } = TextAlign.Center;

    /// <summary>Stretches the children over the free room.</summary>
    public bool Expand { get; set; }
}
