using System.Collections;
using Engine;
using Game.Frame;
using Game.UI;

namespace Game.Cards.Level;

// The deal: the layout comes in waves, the hand follows, then everything that lies free turns over.
public sealed partial class CardPassWindows
{
    private IEnumerator Begin()
    {
        isDealt = false;
        if (CommonCutSceneCtrl.Instance.IsInCutScene())
            yield return Wait.Seconds(LevelFeel.DealBehindCurtain);
        var steps = level.Deal(Host.Random.Next());
        DealCards();
        if (WaitingJackPot is not null)
            jackPot.Preload();
        yield return Wait.Seconds(LevelFeel.DealTurnAfter);
        if (WaitingJackPot is { } hidden)
            yield return ShowJackPotEntrance(hidden);
        Play("Solitaire_multiCardTurn", LevelFeel.RevealAfter);
        Follow(steps);
        yield return Wait.Seconds(Chain.IsEmpty ? LevelFeel.DealPause : 1);
        yield return Chain.RestartCheck();
        isDealt = true;
        report.Begin();
        CommonEvent.DispatchEvent(EventEnum.CardPass_OnCardPassFrontShowComplete);
        steps = level.Begin();
        TeachAtStart();
        Follow(steps);
        CommonEvent.DispatchEvent(EventEnum.CardPass_OnCardPassCheckChainComplete);
        hints.Restart();
    }

    private void DealCards()
    {
        table.Deal();
        Play("Solitaire_sceneCardSendPre");
        Play("Solitaire_onlySceneCardSend");
        Play("Solitaire_handCardSendPre", LevelFeel.DealHandAfter);
        Play("Solitaire_onlyHandCardSend", LevelFeel.DealHandAfter);
    }
}
