using Engine;
using Game.Config.General;

namespace Game.Guide;

/// <summary>
/// What the steps of one kind point at. <paramref name="Find"/> is asked in every frame; null means that it is not there now.
/// </summary>
public sealed record LessonTarget(GameGuideTypeEnum Type, Func<GuideConfig, GameObject?> Find)
{
    public LessonTarget(GameGuideTypeEnum type, Func<GameObject?> find)
        : this(type, _ => find()) { }

    /// <summary>For a kind that several features share: the rows that are this one's.</summary>
    public Func<GuideConfig, bool>? Only { get; init; }

    /// <summary>Brings the target onto the screen, just before the lesson opens over it.</summary>
    public Action<GuideConfig>? Open { get; init; }

    /// <summary>For a step that follows her play: the key of what he says now, or null for the row's words.</summary>
    public Func<string?>? Words { get; init; }

    /// <summary>
    /// For a step that lets her try things first: hears of each press beside the target, with its place on the canvas. The screen
    /// stays light.
    /// </summary>
    public Action<Vector2>? Beside { get; init; }

    /// <summary>Seconds that the target needs to come to rest.</summary>
    public float Delay { get; init; }
}
