namespace Game.Cards.Rules;

/// <summary>The numbers of a level that an undo gives back.</summary>
internal struct CardProgress
{
    /// <summary>Cards still in the layout; 0 wins.</summary>
    public int LayoutLeft;
    public int Played;

    /// <summary>Stock cards turned since the last play, and in all.</summary>
    public int TurnsInRow;
    public int Turns;
    public int ComboIndex;
    public int ComboCount;
    public int Scroll;
    public int EndX;
    public bool BubbleRisen;
    public bool BoxPaid;
}
