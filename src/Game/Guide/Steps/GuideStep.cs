namespace Game.Guide;

/// <summary>What is special about a kind of step, above all when the player has done it.</summary>
/// <param name="Done">What a lesson by trigger waits for; all others end without it.</param>
/// <param name="Fte">Its number in the statistics of new players.</param>
public sealed record GuideStep(GameGuideTypeEnum Type, GameGuideCompleteConditionEnum? Done = null, int Fte = 0)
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

    /// <summary>For the statistics when it ends, after the feature has gone on.</summary>
    public LessonNews? Ended { get; init; }

    /// <summary>The same before: the feature then pays a reward, which has statistics of its own.</summary>
    public LessonNews? Learned { get; init; }

    /// <summary>
    /// The step is about something that still moves. It takes no touch until the feature reports that it has stopped.
    /// </summary>
    public bool WaitsForNotice { get; init; }

    /// <summary>The player makes the move herself. The level notices it and ends the lesson, so no feature is told.</summary>
    public bool EndsByPlaying { get; init; }
}
