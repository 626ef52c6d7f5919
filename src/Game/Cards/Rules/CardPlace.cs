namespace Game.Cards.Rules;

/// <summary>Where a card is now.</summary>
public enum CardPlace
{
    /// <summary>Not in the game: not given yet, or taken back by an undo.</summary>
    None,
    Layout,

    /// <summary>A padlock hanging at the edge of its part of the layout.</summary>
    Fence,

    /// <summary>Face down in the hand, the last one is drawn next.</summary>
    Stock,

    /// <summary>Played or drawn; the last one is the open card.</summary>
    Pile,

    /// <summary>In one of the balloon's three bubbles.</summary>
    Bubble,

    /// <summary>Used up: paired key and lock, opened padlock, dug up, struck by lightning.</summary>
    Gone,
}
