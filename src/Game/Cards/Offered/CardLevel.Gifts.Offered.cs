namespace Game.Cards.Rules;

// Gifts between the deal and the first move, which no booster of the item table gives yet.
public sealed partial class CardLevel
{
    /// <summary>More cards below the stock.</summary>
    public ArraySegment<Step> GiveHandCards(int count) =>
        Give(() =>
        {
            for (var i = 0; i < count; i++)
                AddToStock(CardType.Normal, 0, null);
        });

    /// <summary>Coins for the level's counter.</summary>
    public ArraySegment<Step> GiveCoins(int coins) => Give(() => AddCoins(CoinSource.Cards, null, coins));

    /// <summary>
    /// Every plain card of the layout becomes a coin card that pays this share, in ten-thousandths, of the level's reward.
    /// </summary>
    public ArraySegment<Step> GiveGoldCards(int share) =>
        Give(() =>
        {
            giftedGoldShare = share;
            foreach (var card in LayoutCards)
                if (card is { Type: CardType.Normal, Place: CardPlace.Layout })
                {
                    card.Type = CardType.AddGold;
                    Tell(StepKind.BecameGold, card);
                }
        });

    private ArraySegment<Step> Give(Action gift)
    {
        if (State != LevelState.New)
            return Nothing;
        var first = toldCount;
        gift();
        return Since(first);
    }
}
