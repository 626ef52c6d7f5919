namespace Game.Cards.Rules;

/// <summary>
/// The helps that can be bought or won during a level. The caller pays for them: ask, take the payment, then act.
/// </summary>
public sealed partial class CardLevel
{
    /// <summary>The price in coins; a held item of the kind pays as well.</summary>
    public int Price(CardAid aid) =>
        CardUtil.GetBuyGoldCost(CardAids.Of(aid).Cost(pass), Counters.Bought[(int)aid], setup.Bet, Settings.BuyItemPro);

    /// <summary>Why the aid would do nothing now; <see cref="AidRefusal.None"/>: it works.</summary>
    public AidRefusal WhyNot(CardAid aid) => IsRunning ? CardAids.Of(aid).WhyNot(this) : AidRefusal.NotPlaying;

    /// <summary>
    /// Uses an aid. Ask <see cref="WhyNot"/> first, then take the payment. The next one of the kind costs more, unless an item paid
    /// for this one.
    /// </summary>
    public ArraySegment<Step> Use(CardAid aid, bool withItem = false)
    {
        if (WhyNot(aid) != AidRefusal.None)
            return Nothing;
        if (!withItem)
        {
            Counters.CardPassUseGold += Price(aid);
            Counters.Bought[(int)aid]++;
        }
        Counters.Used[(int)aid]++;
        return CardAids.Of(aid).Act(this);
    }

    public ArraySegment<Step> Undo(bool withItem = false) => Use(CardAid.Undo, withItem);

    public ArraySegment<Step> UseWild(bool withItem = false) => Use(CardAid.WildCard, withItem);

    /// <summary>Five more cards for an empty stock. Cannot be undone.</summary>
    public ArraySegment<Step> AddFiveCards(bool withItem = false) => Use(CardAid.FiveCards, withItem);

    /// <summary>Puts a wild card onto the pile.</summary>
    internal ArraySegment<Step> PlaceWild()
    {
        var first = toldCount;
        Remember();
        var card = Create(NewWild);
        card.Now = new CardFields
        {
            Type = CardType.WildCard,
            Place = CardPlace.Pile,
            Code = Card.Undrawn,
            FaceUp = true,
        };
        Tell(StepKind.WildPlaced, card, Open);
        pile.Add(card);
        return Finish(first);
    }

    /// <summary>More cards on top of the stock, as videos and balloons give them. Cannot be undone.</summary>
    public ArraySegment<Step> AddCards(int count)
    {
        if (!IsRunning)
            return Nothing;
        var first = toldCount;
        var below = stock.Count;
        for (var i = 0; i < count; i++)
            AddToStock(CardType.Normal, stock.Count, null);
        KeepInStock(below);
        return Finish(first);
    }

    /// <summary>Shows what still lay face down, for a level that is over.</summary>
    public void TurnAllUp()
    {
        foreach (var card in LayoutCards)
            if (card.Place == CardPlace.Layout && card.Kind.IsPlayable && CanTurn(card))
                TurnUp(card, assisted: false);
    }

    /// <summary>Ends the level as lost.</summary>
    public ArraySegment<Step> GiveUp()
    {
        if (State is LevelState.Won or LevelState.Lost)
            return Nothing;
        var first = toldCount;
        State = LevelState.Lost;
        Tell(StepKind.GivenUp);
        return Since(first);
    }
}
