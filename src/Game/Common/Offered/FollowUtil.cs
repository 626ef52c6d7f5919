using Engine;

namespace Game.Common;

/// <summary>Moves its node to the position of another one, whenever the two differ sideways.</summary>
public sealed class FollowUtil : Component
{
    // A shorter way counts as no move.
    private const float Still = 0.1f;

    /// <summary>The node that is followed.</summary>
    public GameObject? followTr { get; set; }

    protected override void Update(float dt)
    {
        if (followTr && Math.Abs(followTr.Position.X - Node.Position.X) >= Still)
            Node.Position = followTr.Position;
    }
}
