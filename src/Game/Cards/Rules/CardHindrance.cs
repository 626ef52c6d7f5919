namespace Game.Cards.Rules;

/// <summary>Whether a kind stands in the player's way. Shovels take such cards first, and the vacuum clears them away.</summary>
public enum CardHindrance
{
    Harmless,

    /// <summary>The vacuum takes the obstacle off; a plain card stays.</summary>
    ComesOff,

    /// <summary>The vacuum takes the whole card away.</summary>
    Leaves,
}
