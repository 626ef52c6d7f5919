namespace Engine.UI;

/// <summary>Cuts pictures and pointers of everything below at the node's rectangle.</summary>
public sealed class RectMask : Component
{
    /// <summary>Width of a soft edge.</summary>
    public float Soft { get; set; }
}
