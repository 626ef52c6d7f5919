namespace Engine.UI;

/// <summary>How a picture fills its rectangle.</summary>
public enum ImageMode
{
    /// <summary>Sliced when the sprite has insets, else simple.</summary>
    Auto,

    /// <summary>Stretched.</summary>
    Simple,

    /// <summary>Corners keep their size.</summary>
    Sliced,

    /// <summary>Only a share is shown.</summary>
    Filled,

    /// <summary>Repeated.</summary>
    Tiled,
}
