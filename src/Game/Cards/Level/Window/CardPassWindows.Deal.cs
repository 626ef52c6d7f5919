using System.Collections;
using Engine;
using Game.Cards.Rules;
using Game.Frame;
using Game.UI;

namespace Game.Cards.Level;

// The deal: the layout comes in waves, the hand follows, then everything that lies free turns over.
public sealed partial class CardPassWindows
{
    // Cards come from below the screen's middle and land a quarter turned back.
    private static readonly Vector2 DealFrom = new(0, -520);

    private IEnumerator Begin()
    {
        isDealt = false;
        if (CommonCutSceneCtrl.Instance.IsInCutScene())
            yield return Wait.Seconds(LevelFeel.DealBehindCurtain);
        var steps = level.Deal(Host.Random.Next());
        OpenAreas();
        Deal();
        OpenRopes();
        if (WaitingJackPot is not null)
            PrepareJackPot();
        yield return Wait.Seconds(LevelFeel.DealTurnAfter);
        if (WaitingJackPot is { } jackPot)
            yield return ShowJackPotEntrance(jackPot);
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
        RestartIdle();
    }

    /// <summary>Lets all cards fly in face down, though the rules have turned some already.</summary>
    private void Deal()
    {
        var cards = level.Cards;
        var (left, width) = Spread(cards);
        var inHand = 0;
        for (var i = 0; i < cards.Count; i++)
        {
            var card = cards[i];
            if (i == views.Count)
                AddView(card);
            var view = views[i];
            if (card.Place is CardPlace.None or CardPlace.Gone)
            {
                TakeView(view, card);
                continue;
            }
            var isOpen = card.Place == CardPlace.Pile;
            var place = isOpen ? CardPlace.Stock : card.Place;
            var holder = isOpen ? cardHandList : HolderOf(card);
            var pose = isOpen ? new CardPose(Vector2.Zero) : PoseOf(card);
            view.Node.SetParent(holder);
            view.Node.Active = true;
            view.Take(
                card,
                new CardPose(holder.FromCanvas(DealFrom), 90 - i * 7 % 40, pose.Scale),
                CardLook.Of(level, card) with
                {
                    FaceUp = card.Place == CardPlace.Fence,
                    Code = -1,
                }
            );
            view.Place = place;
            if (card.Type == CardType.JackPotCard)
            {
                view.Node.Active = false;
                continue;
            }
            var wave =
                place == CardPlace.Stock
                    ? LevelFeel.DealHandAfter + LevelFeel.DealHandEach * inHand++
                    : LevelFeel.DealWaves * (0.8f * (card.Data.LocalPos.X - left) / width + 0.2f * i / cards.Count);
            Start(view, pose, LevelFeel.Deal, wave);
        }
        Play("Solitaire_sceneCardSendPre");
        Play("Solitaire_onlySceneCardSend");
        Play("Solitaire_handCardSendPre", LevelFeel.DealHandAfter);
        Play("Solitaire_onlyHandCardSend", LevelFeel.DealHandAfter);
    }

    private static (float Left, float Width) Spread(IReadOnlyList<Card> cards)
    {
        var (left, right) = (0f, 1f);
        foreach (var card in cards)
            if (card.Place == CardPlace.Layout)
                (left, right) = (Math.Min(left, card.Data.LocalPos.X), Math.Max(right, card.Data.LocalPos.X));
        return (left, right - left);
    }
}
