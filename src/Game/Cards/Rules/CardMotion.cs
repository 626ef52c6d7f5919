namespace Game.Cards.Rules;

/// <summary>How an open card changes with every move.</summary>
public enum CardMotion
{
    Rests,

    /// <summary>Its value grows by one.</summary>
    StepsUp,
    StepsDown,

    /// <summary>The card counts down and ends the level.</summary>
    Explodes,

    /// <summary>The card counts down and takes a card of the stock, again and again.</summary>
    Strikes,
}
