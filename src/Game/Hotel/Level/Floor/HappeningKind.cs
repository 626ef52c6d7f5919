namespace Game.Hotel;

/// <summary>The kinds of <see cref="Happening"/>, each with the members that it fills.</summary>
public enum HappeningKind
{
    /// <summary>The guest paid Amount coins. Other gifts of the guest follow in the same frame.</summary>
    Paid,
    Liked,
    Smiled,

    /// <summary>The guest got the kind of room that they asked for.</summary>
    Matched,

    /// <summary>The guest had a rush order, and got it.</summary>
    Rushed,

    /// <summary>The guest gave an event's token: an egg, or else a blossom.</summary>
    GaveEgg,
    GaveBlossom,

    /// <summary>The guest adds Amount to the love meter.</summary>
    Loved,

    /// <summary>The love meter passed the award with the index Amount.</summary>
    LoveAward,

    /// <summary>The guest ran out of patience.</summary>
    Missed,

    /// <summary>Where was tapped.</summary>
    Tapped,

    /// <summary>Where got another errand of Who.</summary>
    Queued,

    /// <summary>Where is the thing to tap next.</summary>
    Hint,

    /// <summary>The room Where is clean again.</summary>
    Cleaned,

    /// <summary>A booster finished the work at Where.</summary>
    Finished,

    /// <summary>A booster gave all guests their patience back.</summary>
    Soothed,

    /// <summary>The sound Name.</summary>
    Sound,

    /// <summary>The voice of the avatar Name: happy when Amount is 1, else a sigh.</summary>
    Voice,

    /// <summary>The sound of staff at work at Where begins (Amount 1) or ends.</summary>
    WorkNoise,

    /// <summary>A short vibration, stronger when Amount is 1.</summary>
    Haptic,
}
