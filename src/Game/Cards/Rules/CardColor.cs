namespace Game.Cards.Rules;

/// <summary>The suit of a card code.</summary>
public enum CardColor
{
    Invalid = -1,
    Square = 0,
    Plum = 1,
    Hearts = 2,
    Spades = 3,

    /// <summary>The two jokers, which have no other suit. No level deals them.</summary>
    SmallKing = 52,
    BagKing = 56,
}
