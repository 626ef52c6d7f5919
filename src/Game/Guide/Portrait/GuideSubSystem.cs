using Engine;
using Game.Frame;

namespace Game.Guide;

/// <summary>Knows where the things are that lessons point at. Features register theirs.</summary>
public sealed class GuideSubSystem : GlobalSystem<GuideSubSystem>
{
    private readonly Dictionary<(GuideTargetType, string), GameObject> targets = [];

    /// <summary>A later one of the same type and parameter replaces the earlier.</summary>
    public void RegisterTarget(GuideTargetType targetType, GameObject target, string? targetParam = "") =>
        targets[(targetType, targetParam ?? "")] = target;

    /// <summary>Null when there is none, or it has gone.</summary>
    public GameObject? GetTarget(GuideTargetType targetType, string? param = "") =>
        targets.GetValueOrDefault((targetType, param ?? "")) is var target && target ? target : null;
}
