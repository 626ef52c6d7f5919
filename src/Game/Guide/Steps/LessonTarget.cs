using Engine;
using Game.Config.General;

namespace Game.Guide;

/// <summary>
/// The target of one kind of step. <paramref name="Find"/> is called in every frame; null means that the target is not there now.
/// </summary>
public sealed record LessonTarget(GameGuideTypeEnum Type, Func<GuideConfig, GameObject?> Find)
{
    public LessonTarget(GameGuideTypeEnum type, Func<GameObject?> find)
        : this(type, _ => find()) { }

    /// <summary>Limits a kind that several features use to the rows of this one.</summary>
    public Func<GuideConfig, bool>? Only { get; init; }

    /// <summary>Brings the target onto the screen, just before the lesson opens over it.</summary>
    public Action<GuideConfig>? Open { get; init; }

    /// <summary>
    /// For a step that follows the player's moves: the key of the text to show now, or null for the row's text.
    /// </summary>
    public Func<string?>? Words { get; init; }

    /// <summary>
    /// For a step that lets the player try things first: called for each press beside the target, with its place on the canvas.
    /// The screen stays light.
    /// </summary>
    public Action<Vector2>? Beside { get; init; }

    /// <summary>For a card that the step plays: while the step disappears, her next tap reaches the game already.</summary>
    public bool IsMove { get; init; }

    /// <summary>Seconds until the target has stopped moving.</summary>
    public float Delay { get; init; }
}
