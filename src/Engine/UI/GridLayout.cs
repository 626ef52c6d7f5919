namespace Engine.UI;

/// <summary>Arranges the active children in rows of equal cells, from the upper left.</summary>
public sealed class GridLayout : Component
{
    /// <summary>Size of a cell.</summary>
    public Vector2 Cell { get; set; } = new(100);

    /// <summary>Space between cells.</summary>
    public Vector2 Spacing { get; set; }

    /// <summary>Margins: left, top, right, bottom.</summary>
    public Vector4 Padding { get; set; }

    /// <summary>Cells in a row; 0 is as many as fit.</summary>
    public int Columns { get; set; }

    /// <summary>Where the cells stand when there is room left.</summary>
    public TextAlign Align { get; set; } = TextAlign.TopLeft;
}
