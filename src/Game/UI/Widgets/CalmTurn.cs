using Engine;

namespace Game.UI;

/// <summary>Turns large rays slowly clockwise, on the beat of the calm figures.</summary>
public sealed class CalmTurn : Component
{
    /// <summary>How long one turn takes.</summary>
    public float Seconds { get; set; } = 40;

    protected override void Update(float dt) => Node.Rotation = (float)(CalmFigure.Beat / Seconds % 1 * -360);
}
