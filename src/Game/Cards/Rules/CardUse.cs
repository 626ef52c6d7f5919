namespace Game.Cards.Rules;

/// <summary>How a card leaves the table.</summary>
public enum CardUse
{
    /// <summary>The player taps it when it fits; it becomes the open card.</summary>
    Played,

    /// <summary>As <see cref="Played"/>, but it is spent and digs up other cards.</summary>
    Digs,

    /// <summary>Played together with the card at the other end of its rope.</summary>
    Tied,

    /// <summary>A key leaves with a lock.</summary>
    Paired,

    /// <summary>By itself, as soon as nothing lies on it; its picture is always up.</summary>
    AtOnce,

    /// <summary>It hangs beside the cards until a fitting one is played.</summary>
    Hangs,

    /// <summary>It never lies in a layout: the hand or the balloon brings it.</summary>
    Given,
}
