using System.Collections;
using Engine;
using Game.Cards.Rules;
using Game.Config;
using Game.Frame;
using Game.Guide;
using Game.UI;
using Game.Wallet;

namespace Game.Cards.Level;

// The deal: the layout comes card by card, the hand follows, then all uncovered cards turn over. The boosters that she has taken
// along act one after another, and the first move is hers. A tap makes it faster.
public sealed partial class CardPassWindows
{
    /// <summary>The boosters that were taken along. Gifts may be added in the frame in which the level opens.</summary>
    public CardPassCheckChain Chain { get; private set; } = new();

    private IEnumerator Begin()
    {
        // The jackpot has a lesson of its own, before play begins.
        Guides.BeginVisit();
        var steps = level.Deal(Host.Random.Next());
        if (level is { Open: null, Stock.Count: > 0 })
            Log.Warning("The top card of the hand is not one that turns at the start.");
        counters.ShowStarsToWin();
        var hand = table.Deal();
        effects.Play("Solitaire_sceneCardSendPre");
        effects.Play("Solitaire_onlySceneCardSend");
        if (level.JackPot is not null)
            jackPot.Preload();
        // The hand still comes while the layout turns, or the jackpot is shown.
        var openTurns = hand + LevelFeel.DealEach * (level.Stock.Count + 1) + LevelFeel.DealHandRests;
        StartRoutine(CommonUtils.DelayWork(openTurns, () => effects.Play("Solitaire_cardFlip")));
        var due = Time.Now + openTurns;
        yield return Wait.Seconds(hand);
        effects.Play("Solitaire_handCardSendPre");
        effects.Play("Solitaire_onlyHandCardSend");
        yield return Wait.Seconds(LevelFeel.DealTurnAfter);
        if (level.JackPot is { } hidden)
        {
            After(Left(), () => table.Turn(level.Open));
            yield return ShowJackPotEntrance(hidden);
        }
        // The cards of a long layout lie open from the start.
        if (!Pass.Layout.IsLong)
            effects.Play("Solitaire_multiCardTurn");
        if (level.Open is { } open)
            table.Cue(open, Left());
        Follow(steps);
        yield return Wait.Seconds(
            Math.Max(Left() + LevelFeel.Turn.Seconds, show.Times.Revealed * LevelFeel.RevealEach + LevelFeel.DealPause)
        );
        // The first card is played when she can see what is tied. Taps on cards meanwhile are kept.
        List<Card> kept = [];
        if (table.TieRopes())
        {
            early = kept;
            yield return Wait.Seconds(RopeBridge.FadeSeconds);
            early = null;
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
        foreach (var card in kept)
            Follow(level.Tap(card));

        float Left() => (float)Math.Max(due - Time.Now, 0);
    }

    /// <summary>The card appears, flies over its place and slips in below the others.</summary>
    private IEnumerator ShowJackPotEntrance(Card card)
    {
        var view = ViewOf(card);
        var over = effects.Root;
        var middle = over.FromCanvas(jackPot.Middle);
        jackPot.Announce(
            LocalizationManager.Say("UI_level_jackpot_find", CardUtil.GetJackPotCoinCount(Pass.JackPotRewardGold, entry.Bet))
        );
        view.Node.SetParent(over);
        view.Node.Active = true;
        view.Put(new CardPose(middle, -14, 0.2f));
        table.Send(view, new CardPose(middle, 0, LevelFeel.JackPotSize), LevelFeel.JackPotShows, 0);
        yield return Wait.Seconds(LevelFeel.JackPotStays);
        LevelEffects.EndHurry();
        if (Guides.IsGuide && Guides.CheckDoGuide(QZ7GameGuideType.JackPotCardShow))
        {
            yield return Wait.Until(() => LiesOpen);
            Guides.DoGuide(QZ7GameGuideType.JackPotCardShow);
            yield return Wait.Until(static () => !Guides.CheckGuideIsRunning());
        }
        jackPot.Close();
        effects.Play("sfx_Jackpot_flyin");
        var place = table.RestOf(card);
        var above = over.FromCanvas(new Vector2(place.X, Math.Max(place.Y, 0) + 150));
        table.Send(view, new CardPose(above, 0, CardPassDefine.LayoutScale), LevelFeel.JackPotFlies, 0);
        yield return Wait.Seconds(LevelFeel.JackPotFlies.Seconds);
        table.SlipIn(card, LevelFeel.JackPotSlips);
        effects.Burst("Ring", place, LevelFeel.JackPotSlips.Seconds);
        yield return Wait.Seconds(LevelFeel.JackPotRests);
        lessons.TeachWhenFree(static () => Guides.DoGuide(QZ7GameGuideType.JackPotCardReward, QZ7GameGuideType.JackPotCardShow));
    }

    /// <summary>Uses up one of each booster that was taken along. Those that the player does not have are left out.</summary>
    private void TakeBoosters()
    {
        Chain = new();
        foreach (var booster in CardPassItemModle.BoostersInOrder(entry.Taken))
        {
            // Partners may name one twice: then two are used up, if she has them, for one effect.
            var isUsed = false;
            foreach (var id in entry.Taken)
                if (CardPassItemModle.ItemIdToItemType(id) == booster)
                    isUsed |= CardPlayerModle.Instance.ReduceItemCount(booster, 1, new(ItemChangeReason.LevelUse, $"{Pass.Id}"));
            if (isUsed)
                Chain.AddData(UseBooster(booster));
        }
    }

    private IEnumerator UseBooster(CardItemType booster)
    {
        // The pause menu holds it, and the question about leaving names what is at stake.
        yield return Wait.Until(() => LiesOpen);
        var steps = level.UseBooster(booster);
        // It is also shown when it finds nothing to do yet.
        var lasts = show.Begin(booster);
        if (lasts == 0)
            yield break;
        // The stars double when the coins have landed.
        var isDoubled = booster == CardItemType.CurrencyDouble;
        if (isDoubled)
            yield return Wait.Seconds(lasts);
        Follow(steps);
        if (!isDoubled)
            yield return Wait.Seconds(steps.Count > 0 ? show.EndOf(booster, lasts) : lasts);
    }
}
