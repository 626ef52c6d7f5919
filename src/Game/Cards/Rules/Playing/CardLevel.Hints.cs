namespace Game.Cards.Rules;

/// <summary>Finds the cards for hints.</summary>
public sealed partial class CardLevel
{
    /// <summary>
    /// Cards for the idle hint: all plain cards that fit; nothing when only special ones fit; else the top stock card.
    /// </summary>
    public List<Card> Hints()
    {
        var plain = new List<Card>();
        var any = false;
        foreach (var card in LayoutCards)
            if (Fits(card))
            {
                any = true;
                if (card.Type == CardType.Normal)
                    plain.Add(card);
            }
        if (!any && stock.Count > 0)
            plain.Add(stock[^1]);
        return plain;
    }

    private bool Fits(Card card) =>
        Open is { } open && card.Place == CardPlace.Layout && InReach(card) && CardUtil.IsSolitaireCheck(card, open);

    private void TellMissed()
    {
        if (!setup.IsWatched)
            return;
        foreach (var card in LayoutCards)
            if (!card.Kind.Steps && Fits(card))
                Tell(StepKind.Missed, card);
    }
}
