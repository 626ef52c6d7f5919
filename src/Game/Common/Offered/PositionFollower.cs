using Engine;

namespace Game.Common;

/// <summary>Keeps its node where another one is.</summary>
public sealed class PositionFollower : Component
{
    public GameObject? reference { get; set; }

    protected override void Update(float dt)
    {
        if (reference)
            Node.WorldPosition = reference.WorldPosition;
    }
}
