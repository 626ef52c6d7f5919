namespace Game.Cards.Rules;

/// <summary>Why an aid would do nothing now. Ask before taking the payment.</summary>
public enum AidRefusal
{
    None,

    /// <summary>The level has not begun, has ended or waits for the answer to a bomb.</summary>
    NotPlaying,

    NothingToUndo,
    StockNotEmpty,
}
