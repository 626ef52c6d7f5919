using Engine;
using Engine.UI;

namespace Game.Common;

/// <summary>Makes its node catch touches without drawing anything.</summary>
public sealed class RvEmptyRaycast : Component
{
    protected override void Awake() => Node.GetOrAdd<HitArea>();
}
