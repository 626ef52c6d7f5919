using Engine;

namespace Game.Common;

/// <summary>Takes the place of another node within its parent, once that one has moved sideways.</summary>
public sealed class FollowUtil : Component
{
    // Less than this is no move.
    private const float Still = 0.1f;

    /// <summary>Whose place is taken.</summary>
    public GameObject? followTr { get; set; }

    protected override void Update(float dt)
    {
        if (followTr && Math.Abs(followTr.Position.X - Node.Position.X) >= Still)
            Node.Position = followTr.Position;
    }
}
