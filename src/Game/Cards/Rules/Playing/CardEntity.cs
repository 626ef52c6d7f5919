namespace Game.Cards.Rules;

/// <summary>The whole level as it was before an action.</summary>
internal sealed class CardEntity
{
    public readonly List<CardFields> Cards = [];
    public readonly List<Card> Stock = [];
    public readonly List<Card> Pile = [];
    public readonly List<CardColor> Suits = [];
    public readonly CardPassTempData Counters = new();
    public CardProgress Progress;

    /// <summary>The steps of the action, which an undo reports backwards.</summary>
    public int FirstStep;
    public int EndStep;
}
