namespace Game.Cards.Rules;

/// <summary>A card in play. It stays the same object from the deal to the end, wherever it lies.</summary>
public sealed class Card
{
    internal const int Undrawn = -1;

    /// <summary>The state of the card, which an undo restores.</summary>
    internal CardFields Now;

    /// <summary>The value it was dealt; it stays when an undo turns the card back.</summary>
    internal int Drawn = Undrawn;

    internal Card(int id, CardData data)
    {
        Id = id;
        Data = data;
    }

    /// <summary>Its number in <see cref="CardLevel.Cards"/>.</summary>
    public int Id { get; }

    /// <summary>Its entry in the layout: place, tilt, kind at the start. Never changes.</summary>
    public CardData Data { get; }

    public CardType Type
    {
        get => Now.Type;
        internal set => Now.Type = value;
    }

    /// <summary>The properties of the card's kind.</summary>
    public CardKind Kind => CardKind.Of(Now.Type);

    public CardPlace Place
    {
        get => Now.Place;
        internal set => Now.Place = value;
    }

    public bool FaceUp
    {
        get => Now.FaceUp;
        internal set => Now.FaceUp = value;
    }

    /// <summary>Value and suit, see <see cref="CardUtil"/>; -1 while it has none. Keys and locks have lower numbers of their own.</summary>
    public int Code
    {
        get => Now.Code;
        internal set => Now.Code = (short)value;
    }

    /// <summary>The colour that padlocks, same-colour and shovel cards ask for.</summary>
    public PadLockType Condition
    {
        get => Now.Condition;
        internal set => Now.Condition = value;
    }

    /// <summary>Ice layers, bomb or lightning countdown, cards an add-card gives, dollars of a dollar card.</summary>
    public int Count
    {
        get => Now.Count;
        internal set => Now.Count = (short)value;
    }

    /// <summary>A bomb or lightning that still counts.</summary>
    public bool Armed
    {
        get => Now.Armed;
        internal set => Now.Armed = value;
    }

    /// <summary>How many cards lie on it.</summary>
    public int Covers
    {
        get => Now.Covers;
        internal set => Now.Covers = (short)value;
    }

    /// <summary>Rope or padlock group.</summary>
    public int Group => Data.CardParam;
}
