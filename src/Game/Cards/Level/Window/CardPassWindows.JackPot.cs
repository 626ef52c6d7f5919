using System.Collections;
using Engine;
using Game.Cards.Rules;
using Game.Config;
using Game.Guide;

namespace Game.Cards.Level;

// The jackpot card: it is shown before the first card turns, hides in the layout, and pays as soon as no card lies on it.
public sealed partial class CardPassWindows
{
    private Card? WaitingJackPot =>
        level.Cards.FirstOrDefault(static card => card is { Type: CardType.JackPotCard, Place: CardPlace.Layout });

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
        Play("sfx_Jackpot_flyin");
        var place = table.RestOf(card);
        var above = over.FromCanvas(new Vector2(place.X, Math.Max(place.Y, 0) + 150));
        table.Send(view, new CardPose(above, 0, CardPassDefine.LayoutScale), LevelFeel.JackPotFlies, 0);
        yield return Wait.Seconds(LevelFeel.JackPotFlies.Seconds);
        table.SlipIn(card, LevelFeel.JackPotSlips);
        Burst("Ring", place, LevelFeel.JackPotSlips.Seconds);
        yield return Wait.Seconds(LevelFeel.JackPotRests);
        lessons.TeachWhenFree(static () => Guides.DoGuide(QZ7GameGuideType.JackPotCardReward, QZ7GameGuideType.JackPotCardShow));
    }

    /// <summary>Puts the pin over the buried card, unless it would hide the rank of an open one.</summary>
    private void ShowJackPotPin() =>
        jackPot.Pin(WaitingJackPot is { } card ? table.PoseOf(card).At : null, (at, size) =>
            table.IsOverCard(at, size, static each => each.FaceUp && each.Type != CardType.JackPotCard)
        );

    private void ShowJackPot(Card card, int coins)
    {
        var from = PlaceOf(card);
        Cue(card, times.Cue, LevelFeel.Vanish);
        After(times.Cue, () => jackPot.Pay(from, table.LayoutScale, coins));
        Uncover(card, times.Cue + LevelFeel.JackPotUncovers);
        busyUntil = Time.Now + times.Cue + LevelFeel.JackPotLasts;
    }
}
