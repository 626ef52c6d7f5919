namespace Game.Cards.Rules;

/// <summary>Win, loss, and the promise that a level never locks up.</summary>
public sealed partial class CardLevel
{
    /// <summary>Does everything that follows an action: turned cards, balloon, scroll.</summary>
    private void Settle(bool turns)
    {
        var before = now.LayoutLeft;
        Reveal(turns);
        // Only a card that leaves makes room for the balloon.
        if (turns || now.LayoutLeft < before)
            RaiseBubble();
        if (now.LayoutLeft == 0)
            return;
        Scroll();
        FreeStuckCards();
    }

    /// <summary>The one end check, after every action.</summary>
    private ArraySegment<Step> Finish(int first)
    {
        if (IsRunning)
        {
            if (now.LayoutLeft == 0)
                Win();
            else
            {
                State = LevelState.Playing;
                if (stock.Count == 0 && !CanPlayAny())
                {
                    State = LevelState.OutOfCards;
                    Tell(StepKind.OutOfCards);
                }
            }
        }
        undo.Peek()?.EndStep ??= toldCount;
        return Since(first);
    }

    /// <summary>Wins the level as it stands, for trying out what follows.</summary>
    public ArraySegment<Step> WinAtOnce()
    {
        if (!IsRunning)
            return Nothing;
        var first = toldCount;
        foreach (var card in LayoutCards)
            if (card.Place is CardPlace.Layout or CardPlace.Fence)
                Leave(card, CardPlace.Gone);
        return Finish(first);
    }

    private void Win()
    {
        State = LevelState.Won;
        Tell(StepKind.LayoutCleared);
        if (setup.PaysCoins)
            PayWin();
        Tell(StepKind.Won, amount: Stars);
    }

    private void PayWin()
    {
        for (var i = 0; i < stock.Count; i++)
        {
            var card = stock[^(i + 1)];
            AddCoins(CoinSource.LeftOver, card, CardUtil.GetSurplusHandGoldByCardType(pass.EnterGold, card.Type, setup.Bet));
            AddScore(card, CardUtil.GetSurplusHandScore(Counters.RecordSceneCardCount, i));
        }
        AddCoins(CoinSource.Reward, null, pass.PassRewardBaseGold * setup.Bet);
    }
}
