namespace Game.Guide;

/// <summary>What a kind of step tells the game when the player has done it.</summary>
/// <param name="Done">The completion that it announces.</param>
/// <param name="Tells">Whether the feature hears of it, to do what was shown.</param>
/// <param name="Fte">Its number in the statistics of new players.</param>
public sealed record GuideStep(
    GameGuideTypeEnum Type,
    GameGuideCompleteConditionEnum? Done = null,
    bool Tells = false,
    int Fte = 0
)
{
    /// <summary>For one lesson of the kind only.</summary>
    public QZ7GameGuideType? Id { get; init; }

    /// <summary>The feature hears of it as of this kind.</summary>
    public GameGuideTypeEnum? TellsAs { get; init; }

    public int SecondFte { get; init; }

    /// <summary>The lesson that follows at once.</summary>
    public QZ7GameGuideType? Next { get; init; }

    /// <summary>For the statistics when it appears: "guide step", and perhaps "key value".</summary>
    public string? Shown { get; init; }

    /// <summary>The same when it ends.</summary>
    public string? Ended { get; init; }

    /// <summary>It speaks about something that moves, and takes no touch until the feature says that it is at rest.</summary>
    public bool WaitsForNotice { get; init; }

    /// <summary>The player really plays, and the level says when she has learned it.</summary>
    public bool EndsByPlaying { get; init; }
}
