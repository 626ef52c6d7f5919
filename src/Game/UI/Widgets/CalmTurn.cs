using Engine;

namespace Game.UI;

/// <summary>Turns large rays slowly clockwise, in the same frames in which the calm figures move.</summary>
public sealed class CalmTurn : Component
{
    /// <summary>How long one turn takes.</summary>
    public float Seconds { get; set; } = 40;

    protected override void Update(float dt) => Node.Rotation = (float)(CalmFigure.Beat / Seconds % 1 * -360);
}
