namespace Game.Cards.Level;

/// <summary>
/// When the steps of one action are shown, in seconds after the action. Each step that is presented sets the times of those behind it.
/// </summary>
internal sealed class StepTimes
{
    /// <summary>The next step.</summary>
    public float Cue { get; set; }

    /// <summary>The next card that a full combo gives: it does not hold up what the play leads to.</summary>
    public float PrizeCue { get; set; }

    /// <summary>The next card that an add-card gives.</summary>
    public float AddCue { get; set; }

    /// <summary>The next card that counts for the combo.</summary>
    public float ComboCue { get; set; }

    /// <summary>The payment of the last full combo.</summary>
    public float ComboPaidAt { get; set; } = float.NegativeInfinity;

    /// <summary>The last card of a booster's hand is in it.</summary>
    public float HandFullAt { get; set; }

    /// <summary>Until then a removed card is still in sight; the cards below it turn afterwards.</summary>
    public float ClearAt { get; set; }

    /// <summary>When the cards turn that lay below an add-card or the jackpot, by their ids.</summary>
    public Dictionary<int, float> BareAt { get; } = [];

    /// <summary>Cards that the deal has turned up, one after the other.</summary>
    public int Revealed { get; set; }

    /// <summary>The gift balloon stands beside the cards.</summary>
    public float BalloonIsUp { get; set; }

    /// <summary>The first bomb has gone off, and the player has seen it.</summary>
    public float Exploded { get; set; } = float.PositiveInfinity;

    /// <summary>Seconds from the last step until the card of the play has landed.</summary>
    public float LandsAfter { get; set; }

    /// <summary>Seconds from then until the cards of its full combo have been shown.</summary>
    public float PrizesRest { get; set; }

    /// <summary>Seconds after the last card in which its prizes come, before the win is counted.</summary>
    public float LastPrizes { get; set; }

    /// <summary>Seconds from the next step until lightning counts down.</summary>
    public float StormAfter { get; set; } = LevelFeel.TicksAfter;
}
