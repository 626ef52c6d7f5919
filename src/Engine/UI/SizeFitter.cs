namespace Engine.UI;

/// <summary>Makes the rectangle as large as its text or its arranged children.</summary>
public sealed class SizeFitter : Component
{
    /// <summary>Fits the width.</summary>
    public bool Width { get; set; }

    /// <summary>Fits the height.</summary>
    public bool Height { get; set; } = true;
}
