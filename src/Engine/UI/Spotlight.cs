using Engine.Drawing;

namespace Engine.UI;

/// <summary>A dark cover with soft holes, round or rectangular.</summary>
public sealed class Spotlight : Graphic
{
    /// <summary>The holes, in the node's units.</summary>
    public List<SpotlightHole> Holes { get; } = [];

    /// <summary>Pointers pass through the holes.</summary>
    public bool OpenHoles { get; set; } = true;

    /// <inheritdoc/>
    public override void Draw(Painter painter) { }
}
