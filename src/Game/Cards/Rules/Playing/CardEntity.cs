using System.Runtime.InteropServices;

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

    /// <summary>The steps of the action, which an undo reports backwards. Their end is null while the action goes on.</summary>
    public int FirstStep;
    public int? EndStep;

    /// <summary>A card as it was: for what an undo is not to take back.</summary>
    public ref CardFields Of(Card card) => ref CollectionsMarshal.AsSpan(Cards)[card.Id];
}
