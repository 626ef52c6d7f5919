namespace Game.Cards.Rules;

/// <summary>The colour or value that a padlock, a same-colour card or a shovel card asks for.</summary>
public enum PadLockType
{
    Invalid = -1,
    Red = 0,
    Black = 1,
    Spades = 2,
    Hearts = 3,
    Plum = 4,
    Square = 5,
    RedValue = 6,
    BlackValue = 7,
    Value = 8,

    /// <summary>In a layout: a shovel card draws one of the four suits.</summary>
    RandomColor = 9,
}
