namespace Game.Cards.Rules;

/// <summary>The effects of every play, pair and turn: up and down cards step, bombs and lightning count down.</summary>
public sealed partial class CardLevel
{
    /// <summary>Whether each move brings a bomb or lightning nearer.</summary>
    public bool IsCountingDown =>
        cards.Exists(card =>
            card is { Place: CardPlace.Layout, FaceUp: true, Armed: true, Count: > 0, Kind.HasCountdown: true } && InArea(card)
        );

    /// <param name="within">Where cards change with this move.</param>
    /// <param name="hasStock">Whether lightning can take a card of the stock.</param>
    private void Tick(CardArea within, bool hasStock)
    {
        foreach (var card in LayoutCards)
        {
            if (!card.FaceUp || card.Place != CardPlace.Layout || !within.Holds(card))
                continue;
            if (card.Kind.Steps)
            {
                card.Code = NextCode(card);
                Tell(StepKind.CodeStepped, card, amount: card.Code);
            }
            else if (card is { Armed: true, Count: > 0, Kind.EachMove: CardMotion.Explodes })
                TickBomb(card);
            else if (card is { Armed: true, Kind.EachMove: CardMotion.Strikes })
                TickLightning(card, hasStock);
        }
    }

    /// <summary>The code an up or down card has after its next step.</summary>
    private static int NextCode(Card card)
    {
        var value = CardUtil.GetCardValue(card.Code);
        return CardUtil.GetCardIndex(
            card.Kind.EachMove == CardMotion.StepsUp ? CardUtil.GetCardValueAdd(value) : CardUtil.GetCardValueReduce(value),
            CardUtil.GetCardColor(card.Code)
        );
    }

    private void TickBomb(Card bomb)
    {
        bomb.Count--;
        Tell(StepKind.BombTicked, bomb, amount: bomb.Count);
        if (bomb.Count > 0)
            return;
        Tell(StepKind.BombExploded, bomb);
        State = LevelState.Exploded;
    }

    private void TickLightning(Card lightning, bool hasStock)
    {
        lightning.Count--;
        Tell(StepKind.LightningTicked, lightning, amount: lightning.Count);
        if (lightning.Count > 0)
            return;
        Card? struck = null;
        if (hasStock && stock.Count > 0)
        {
            struck = stock[^1];
            stock.RemoveAt(stock.Count - 1);
            struck.Place = CardPlace.Gone;
            Counters.LightningClearHandCardCount++;
        }
        lightning.Count = lightning.Data.CardParam;
        Tell(StepKind.LightningStruck, lightning, struck, lightning.Count);
    }

    /// <summary>Lets a level go on after an explosion: the bombs that went off are plain cards from now on.</summary>
    public ArraySegment<Step> Defuse()
    {
        if (State != LevelState.Exploded)
            return Nothing;
        var first = toldCount;
        State = LevelState.Playing;
        DisarmSpent(CardMotion.Explodes);
        return Finish(first);
    }

    private void DisarmSpent(CardMotion countdown)
    {
        foreach (var card in LayoutCards)
            if (card.Kind.EachMove == countdown && card is { FaceUp: true, Armed: true, Count: < 1 })
            {
                card.Armed = false;
                // An undo does not arm it again.
                foreach (var memory in undo.All)
                    memory.Of(card).Armed = false;
                Tell(StepKind.Defused, card);
            }
    }
}
