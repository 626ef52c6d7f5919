using System.Collections;
using Engine;
using Engine.Animation;
using Engine.Input;
using Engine.UI;
using Game.Cards.Rules;
using Game.Guide;

namespace Game.Cards.Level;

// The jackpot: announced before the first card turns, hidden somewhere in the layout, paid as soon as nothing lies on it.
// While it shows, the table lies in the dark and takes no taps; a tap hurries the show.
public sealed partial class CardPassWindows
{
    private GameObject jackPotStage = null!;
    private GameObject jackPotEnterTips = null!;
    private GameObject jackPotTip = null!;
    private GameObject jackPotPin = null!;

    // Taps before this moment were meant for the cards.
    private double seenAt;

    private Card? WaitingJackPot =>
        level.Cards.FirstOrDefault(static card => card is { Type: CardType.JackPotCard, Place: CardPlace.Layout });

    private void AwakeJackPot()
    {
        jackPotStage = GetItem("SpecialCardEffectShow");
        (jackPotEnterTips, jackPotTip) = (GetItem("JackPotEnterTips", jackPotStage), GetItem("JockPotTip", jackPotStage));
        jackPotPin = GetItem("Table/Layout/JackPotPin");
        jackPotStage
            .Listen()
            .On(PointerKind.Down, _ =>
            {
                if (Time.Now >= seenAt)
                    Time.Scale = LevelFeel.Hurry;
            });
    }

    /// <summary>Loads its large pictures while the cards are dealt: they must not hold up its entrance.</summary>
    private void PrepareJackPot()
    {
        foreach (var image in jackPotStage.GetBelow<Image>())
            image.Preload();
    }

    private void OpenStage(GameObject show, float seenAfter)
    {
        seenAt = Time.Now + seenAfter;
        jackPotStage.KillTweens();
        jackPotStage.GetOrAdd<Group>().Alpha = 0;
        jackPotEnterTips.Active = jackPotTip.Active = false;
        jackPotStage.Active = show.Active = true;
        jackPotStage.FadeTo(1, 0.25f);
    }

    private void CloseStage() => jackPotStage.FadeTo(0, 0.25f).OnComplete(() => (jackPotStage.Active, Time.Scale) = (false, 1));

    /// <summary>The card shows itself, flies over its place and slips in below the others.</summary>
    private IEnumerator ShowJackPotEntrance(Card card)
    {
        var view = ViewOf(card);
        var middle = effectRoot.FromCanvas(jackPotEnterTips.CanvasPosition);
        jackPotEnterTips.Find<Label>("Text")!.Text = Say(
            "UI_level_jackpot_find",
            $"{CardUtil.GetJackPotCoinCount(Pass.JackPotRewardGold, entry.Bet):N0}"
        );
        OpenStage(jackPotEnterTips, 0.4f);
        Play("Solitair_CommonReward");
        view.Node.SetParent(effectRoot);
        view.Node.Active = true;
        view.Put(new CardPose(middle, -14, 0.2f));
        Start(view, new CardPose(middle, 0, LevelFeel.JackPotSize), LevelFeel.JackPotShows, 0);
        yield return Wait.Seconds(LevelFeel.JackPotStays);
        Time.Scale = 1;
        if (Guides.IsGuide && Guides.DoGuide(QZ7GameGuideType.JackPotCardShow))
            yield return Wait.Until(static () => !Guides.CheckGuideIsRunning());

        CloseStage();
        Play("sfx_Jackpot_flyin");
        var place = Vector2.Transform(PoseOf(card).At, cardList.ToCanvas);
        var over = new Vector2(place.X, Math.Max(place.Y, 0) + 150);
        Start(view, new CardPose(effectRoot.FromCanvas(over), 0, CardPassDefine.LayoutScale), LevelFeel.JackPotFlies, 0);
        yield return Wait.Seconds(LevelFeel.JackPotFlies.Seconds);
        view.Node.SetParent(cardList, keepPlace: true);
        Sort(view, card);
        Start(view, PoseOf(card), LevelFeel.JackPotSlips, 0);
        yield return Wait.Seconds(LevelFeel.JackPotSlips.Seconds * 0.7f);
        Burst("Ring", place);
        if (Guides.IsGuide)
            Guides.DoGuide(QZ7GameGuideType.JackPotCardReward, QZ7GameGuideType.JackPotCardShow);
    }

    /// <summary>A pin marks the buried jackpot, but never on the rank of an open card.</summary>
    private void ShowJackPotPin()
    {
        if (WaitingJackPot is not { } card)
        {
            jackPotPin.Active = false;
            return;
        }
        jackPotPin.Position = PoseOf(card).At + new Vector2(0, 24);
        var pin = jackPotPin.Find("Pin")!;
        var size = pin.Size * pin.CanvasScale;
        jackPotPin.Active = !IsOverCard(jackPotPin.CanvasPosition + new Vector2(0, size.Y / 2), size * 0.8f, static each =>
            each.FaceUp && each.Type != CardType.JackPotCard
        );
    }

    private void ShowJackPot(Card card, int coins)
    {
        var (from, start) = (PlaceOf(card), cue + LevelFeel.Lands);
        Cue(card, start, LevelFeel.Vanish);
        After(start, () => RollJackPot(from, coins));
        FlyCoins(jackPotTip.CanvasPosition, coins, start + LevelFeel.JackPotPays);
        busyUntil = Time.Now + start + LevelFeel.JackPotPays + 0.25f;
    }

    /// <summary>The tree's own clip turns the card into the banner and drops the sevens in; this keeps time with it.</summary>
    private void RollJackPot(Vector2 from, int coins)
    {
        OpenStage(jackPotTip, 1.9f);
        Play("sfx_Jackpot_flyout");
        jackPotTip.Find<Label>("Root/CoinGroup/Content")!.Text = $"+{coins:N0}";
        var card = jackPotTip.Find("Card")!;
        (card.CanvasPosition, card.Scale) = (from, layout.Scale);
        card.MoveTo(Vector2.Zero, 0.45f).SetEase(Ease.OutCubic);
        card.ScaleTo(LevelFeel.JackPotSize, 0.45f).SetEase(Ease.OutBack);
        for (var i = 0; i < 3; i++)
            Play(i < 2 ? "sfx_Slot_Roll_stop" : "sfx_Slot_Roll_allstop", 0.85f + 0.25f * i);
        for (var i = 0; i < 6; i++)
            Tweens.Delay(1.45f + 0.1f * i, () => jackPotTip.Find<Particles>("Gush")!.Emit(7), jackPotStage);
        Tweens.Delay(LevelFeel.JackPotPays, CloseStage, jackPotStage);
    }
}
