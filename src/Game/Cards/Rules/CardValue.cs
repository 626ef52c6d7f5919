namespace Game.Cards.Rules;

/// <summary>The value by which a card is matched.</summary>
public enum CardValue
{
    /// <summary>The card has no value: no other fits it, and it fits none.</summary>
    Nothing,

    /// <summary>Its value and suit.</summary>
    Own,

    /// <summary>Two values, one below the other; the card is larger.</summary>
    Two,

    /// <summary>The colour it asks for.</summary>
    Colour,

    /// <summary>The card fits every other.</summary>
    Anything,
}
