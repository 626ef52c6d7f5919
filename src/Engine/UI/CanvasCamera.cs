namespace Engine.UI;

/// <summary>Which camera shows a canvas.</summary>
public enum CanvasCamera
{
    /// <summary>The interface camera, which stands still.</summary>
    Interface,

    /// <summary>The room camera, which moves and zooms.</summary>
    Room,
}
