namespace Game.Guide;

/// <summary>The messages that a kind of step sends when the player has done it.</summary>
/// <param name="Done">The completion that it reports.</param>
/// <param name="Tells">Whether the feature is told, so that it does what the lesson has shown.</param>
/// <param name="Fte">Its number in the statistics of new players.</param>
public sealed record GuideStep(
    GameGuideTypeEnum Type,
    GameGuideCompleteConditionEnum? Done = null,
    bool Tells = false,
    int Fte = 0
)
{
    /// <summary>Limits this entry to one lesson of the kind.</summary>
    public QZ7GameGuideType? Id { get; init; }

    /// <summary>The kind that the feature is told instead.</summary>
    public GameGuideTypeEnum? TellsAs { get; init; }

    public int SecondFte { get; init; }

    /// <summary>The number of a step that is counted when it appears, not when it ends.</summary>
    public int ShownFte { get; init; }

    /// <summary>The lesson that follows at once.</summary>
    public QZ7GameGuideType? Next { get; init; }

    /// <summary>For the statistics when it appears.</summary>
    public LessonNews? Shown { get; init; }

    /// <summary>For the statistics when it ends.</summary>
    public LessonNews? Ended { get; init; }

    /// <summary>
    /// The step is about something that still moves. It takes no touch until the feature reports that it has stopped.
    /// </summary>
    public bool WaitsForNotice { get; init; }

    /// <summary>The player plays herself. The level sees when she has done it and ends the lesson, so nobody is told.</summary>
    public bool EndsByPlaying { get; init; }
}
