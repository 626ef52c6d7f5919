namespace Game.Cards.Rules;

/// <summary>Everything about a card that play changes and an undo gives back.</summary>
internal struct CardFields
{
    public CardType Type;
    public CardPlace Place;
    public PadLockType Condition;
    public short Code;
    public short Count;
    public short Covers;
    public bool FaceUp;
    public bool Armed;
}
