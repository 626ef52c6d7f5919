using System.Collections;
using Engine;
using Game.Frame;

namespace Game.Cards.Level;

// The deal: the layout comes card by card, the hand follows, then all uncovered cards turn over. A tap makes it faster.
public sealed partial class CardPassWindows
{
    private IEnumerator Begin()
    {
        var steps = level.Deal(Host.Random.Next());
        if (level is { Open: null, Stock.Count: > 0 })
            Log.Warning("The top card of the hand is not one that turns at the start.");
        counters.ShowStarsToWin();
        var hand = DealCards();
        if (WaitingJackPot is not null)
            jackPot.Preload();
        // The hand still comes while the layout turns, or the jackpot is shown.
        var openTurns = hand + LevelFeel.DealEach * (level.Stock.Count + 1) + LevelFeel.DealHandRests;
        Play("Solitaire_cardFlip", openTurns);
        var due = Time.Now + openTurns;
        yield return Wait.Seconds(hand + LevelFeel.DealTurnAfter);
        if (WaitingJackPot is { } hidden)
        {
            After(Left(), () => table.Turn(level.Open));
            yield return ShowJackPotEntrance(hidden);
        }
        Play("Solitaire_multiCardTurn");
        if (level.Open is { } open)
            Cue(open, Left());
        Follow(steps);
        yield return Wait.Seconds(
            Math.Max(Left() + LevelFeel.Turn.Seconds, revealed * LevelFeel.RevealEach + LevelFeel.DealPause)
        );
        // The first card is played when she can see what is tied. Taps on cards meanwhile are kept.
        if (table.TieRopes())
        {
            areRopesComing = true;
            yield return Wait.Seconds(RopeBridge.FadeSeconds);
            areRopesComing = false;
        }
        yield return Chain.RestartCheck(this);
        LevelEffects.EndHurry();
        report.Begin();
        EventDispatcher.Announce(EventEnum.CardPass_OnCardPassFrontShowComplete);
        steps = level.Begin();
        lessons.TeachAtStart();
        EventDispatcher.Announce(EventEnum.CardPass_OnCardPassCheckChainComplete);
        Follow(steps);
        hints.Restart();
        foreach (var card in early)
            Follow(level.Tap(card));
        early.Clear();

        float Left() => (float)Math.Max(due - Time.Now, 0);
    }

    private float DealCards()
    {
        var hand = table.Deal();
        Play("Solitaire_sceneCardSendPre");
        Play("Solitaire_onlySceneCardSend");
        Play("Solitaire_handCardSendPre", hand);
        Play("Solitaire_onlyHandCardSend", hand);
        return hand;
    }
}
