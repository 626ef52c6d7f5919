namespace Game.Cards.Rules;

/// <summary>The values of a card that change during play, and that an undo restores.</summary>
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
