using System.Collections;
using Engine;
using Engine.Animation;
using Engine.UI;
using Game.Cards.Rules;
using Game.Common;
using Game.Guide;

namespace Game.Cards.Level;

// The jackpot: announced before the first card turns, hidden somewhere in the layout, paid as soon as nothing lies on it.
public sealed partial class CardPassWindows
{
    private static readonly Vector2 JackPotStage = new(0, 70);

    private Card? WaitingJackPot => level.Cards.FirstOrDefault(static card => card is { Type: CardType.JackPotCard, Place: CardPlace.Layout });

    /// <summary>Loads its large pictures while the cards are dealt: they must not hold up its entrance.</summary>
    private void PrepareJackPot() => Pool.Give(Pool.Take(Effects + "JackPotEnter", effectRoot));

    /// <summary>The card shows itself, flies over its place and slips in below the others.</summary>
    private IEnumerator ShowJackPotEntrance(Card card)
    {
        var view = ViewOf(card);
        var stage = Pool.Take(Effects + "JackPotEnter", effectRoot);
        if (stage) stage.CanvasPosition = JackPotStage;
        Play("Solitair_CommonReward");
        view.Node.SetParent(effectRoot);
        view.Node.Active = true;
        view.Put(new CardPose(effectRoot.FromCanvas(JackPotStage), -14, 0.2f));
        Start(view, new CardPose(effectRoot.FromCanvas(JackPotStage), 0, 1.55f), LevelFeel.JackPotShows, 0);
        yield return Wait.Seconds(LevelFeel.JackPotStays);
        if (Guides.IsGuide && Guides.DoGuide(QZ7GameGuideType.JackPotCardShow)) yield return Wait.Until(static () => !Guides.CheckGuideIsRunning());

        Play("sfx_Jackpot_flyin");
        var place = Vector2.Transform(PoseOf(card).At, cardList.ToCanvas);
        var over = new Vector2(place.X, Math.Max(place.Y, 0) + 150);
        Start(view, new CardPose(effectRoot.FromCanvas(over), 0, CardPassDefine.LayoutScale), LevelFeel.JackPotFlies, 0);
        yield return Wait.Seconds(LevelFeel.JackPotFlies.Seconds);
        view.Node.SetParent(cardList, keepPlace: true);
        Sort(view, card);
        Start(view, PoseOf(card), LevelFeel.JackPotSlips, 0);
        yield return Wait.Seconds(LevelFeel.JackPotSlips.Seconds * 0.7f);
        if (stage) Pool.Give(stage);
        Burst("Ring", place);
        if (Guides.IsGuide) Guides.DoGuide(QZ7GameGuideType.JackPotCardReward, QZ7GameGuideType.JackPotCardShow);
    }

    private void ShowJackPot(Card card, int coins)
    {
        Play("sfx_Jackpot_flyout", cue);
        var to = new Vector2(0, 200);
        Cue(card, cue, LevelFeel.Toss, (to, 0.2f));
        var start = cue + LevelFeel.Toss.Seconds;
        After(start, () => RollJackPot(coins));
        FlyCoins(to, coins, start + 1.5f);
        busyUntil = Time.Now + start + 2.4f;
    }

    /// <summary>Three sevens drop into the banner, then it shows what they pay.</summary>
    private void RollJackPot(int coins)
    {
        if (Pool.Take(Effects + "JackPot", effectRoot) is not { } banner) return;
        banner.CanvasPosition = new Vector2(0, 200);
        banner.Scale = new Vector2(0.2f);
        banner.ScaleTo(1, 0.3f).SetEase(Ease.OutBack);
        var prize = banner.Find<Label>("Prize")!;
        prize.Text = "";
        for (var i = 0; i < 3; i++)
        {
            var seven = banner.Find($"Seven{i + 1}")!;
            seven.Scale = new Vector2(1, 0);
            seven.ScaleTo(1, 0.26f).SetEase(Ease.OutBack).SetDelay(0.35f + i * 0.26f).OnStart(static () => AudioManager.Instance.PlaySound("sfx_Slot_Roll_stop"));
        }
        Tweens.Delay(1.2f, () =>
        {
            prize.Text = $"+{coins:N0}";
            prize.Node.Scale = new Vector2(0.4f);
            prize.Node.ScaleTo(1, 0.3f).SetEase(Ease.OutBack);
        }, banner);
        Tweens.Delay(2.6f, () => banner.ScaleTo(0, 0.2f).SetEase(Ease.InQuad).OnComplete(() => Pool.Give(banner)));
    }
}
