namespace Game.Cards.Rules;

/// <summary>
/// The helps that can be bought or won during a level. The caller pays for them: ask, take the payment, then act.
/// </summary>
public sealed partial class CardLevel
{
    /// <summary>The price in coins; a held item of the kind pays as well.</summary>
    public int Price(CardAid aid)
    {
        var (cost, bought) = aid switch
        {
            CardAid.Undo => (pass.CancelCost, Counters.ReturnOptionCount),
            CardAid.WildCard => (pass.WildCardCost, Counters.BuyWildCardCount),
            CardAid.FiveCards => (pass.AddCardCost, Counters.BuyCardCount),
        };
        return CardUtil.GetBuyGoldCost(cost, bought, setup.Bet, Settings.BuyItemPro);
    }

    /// <summary>Why the aid would do nothing now; <see cref="AidRefusal.None"/>: it works.</summary>
    public AidRefusal WhyNot(CardAid aid) =>
        !IsRunning ? AidRefusal.NotPlaying
        : aid == CardAid.Undo && UndoCount == 0 ? AidRefusal.NothingToUndo
        : aid == CardAid.FiveCards && stock.Count > 0 ? AidRefusal.StockNotEmpty
        : aid == CardAid.WildCard && Open?.Kind.Value == CardValue.Anything ? AidRefusal.AlreadyWild
        : AidRefusal.None;

    /// <summary>Puts a wild card onto the pile.</summary>
    public ArraySegment<Step> UseWild(bool withItem = false)
    {
        if (WhyNot(CardAid.WildCard) != AidRefusal.None)
            return Nothing;
        var first = toldCount;
        CountPurchase(CardAid.WildCard, withItem);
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

    /// <summary>Five more cards for an empty stock. Cannot be undone.</summary>
    public ArraySegment<Step> AddFiveCards(bool withItem = false)
    {
        if (WhyNot(CardAid.FiveCards) != AidRefusal.None)
            return Nothing;
        CountPurchase(CardAid.FiveCards, withItem);
        return AddCards(CardPassDefine.AddFive);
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

    // The caller has paid already. The next one of the kind costs more, unless an item paid for this one.
    private void CountPurchase(CardAid aid, bool withItem)
    {
        var price = Price(aid);
        var bought = withItem ? 0 : 1;
        if (!withItem)
            Counters.CardPassUseGold += price;
        switch (aid)
        {
            case CardAid.Undo:
                Counters.ReturnOptionCount += bought;
                Counters.BiReturnOptionCount++;
                break;
            case CardAid.WildCard:
                Counters.BuyWildCardCount += bought;
                Counters.BiBuyWildCardCount++;
                break;
            case CardAid.FiveCards:
                Counters.BuyCardCount += bought;
                Counters.BiBuyCardCount++;
                break;
        }
    }
}
