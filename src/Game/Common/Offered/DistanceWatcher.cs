using Engine;

namespace Game.Common;

/// <summary>Switches its node off when the reference node comes close to it, or no longer exists.</summary>
public sealed class DistanceWatcher : Component
{
    private const float NearSquared = 2;

    public GameObject? reference { get; set; }

    protected override void Update(float dt)
    {
        if (!reference || Vector2.DistanceSquared(Node.WorldPosition, reference.WorldPosition) < NearSquared)
            Node.Active = false;
    }
}
