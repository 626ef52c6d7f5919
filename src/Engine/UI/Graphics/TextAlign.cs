namespace Engine.UI;

/// <summary>Place of a text in its rectangle.</summary>
public enum TextAlign
{
    /// <summary>Middle of the rectangle.</summary>
    Center,

    /// <summary>Left edge, middle height.</summary>
    Left,

    /// <summary>Right edge, middle height.</summary>
    Right,

    /// <summary>Top edge, centred.</summary>
    Top,

    /// <summary>Foot, centred.</summary>
    Bottom,

    /// <summary>Upper left corner.</summary>
    TopLeft,

    /// <summary>Upper right corner.</summary>
    TopRight,

    /// <summary>Lower left corner.</summary>
    BottomLeft,

    /// <summary>Lower right corner.</summary>
    BottomRight,
}
