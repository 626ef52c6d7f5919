namespace Game.Cards.Rules;

/// <summary>How a card leaves the table.</summary>
public enum CardUse
{
    /// <summary>The player taps it when it fits; it becomes the open card.</summary>
    Played,

    /// <summary>As <see cref="Played"/>, but the card is used up and digs up other cards.</summary>
    Digs,

    /// <summary>Played together with the card at the other end of its rope.</summary>
    Tied,

    /// <summary>A key leaves with a lock.</summary>
    Paired,

    /// <summary>The card is used by itself, as soon as no card lies on it; its face is always up.</summary>
    AtOnce,

    /// <summary>The card hangs beside the others until a fitting one is played.</summary>
    Hangs,

    /// <summary>The card is never part of a layout: the hand or the balloon brings it.</summary>
    Given,
}
