/*
 * Turns the steps of special cards into a timed show of flights, bursts, sounds and changed faces.
 * PresentSpecial picks the handler for a step and leaves kinds it does not know to PresentBooster.
 * The handlers play nothing at once but schedule it in seconds, counted from the shared times.Cue.
 * Some push that cue forward, so steps must be presented in the order in which the rules report
 * them. Other fields of times, such as ClearAt, StormAfter and BareAt, carry moments from one
 * handler to a later one.
 */
using Game.Cards.Rules;
using Game.Guide;

namespace Game.Cards.Level;

// Ice cracks, keys turn, bombs tick, lightning strikes, shovels dig, the jackpot rolls.
public sealed partial class CardPassWindows
{
    private void PresentSpecial(in Step step)
    {
        switch (step.Kind)
        {
            case StepKind.IceBroken:
                ShowIceBroken(step.Card!, step.Other!);
                break;
            case StepKind.KeyUsed:
                ShowKeyUsed(step.Card!, step.Other!);
                break;
            case StepKind.CodeStepped:
                Cue(step.Card!, times.Cue + LevelFeel.TicksAfter);
                break;
            case StepKind.BombTicked:
                ShowTicked(step.Card!, times.Cue + LevelFeel.TicksAfter);
                break;
            // Uses StormAfter instead of TicksAfter, because a key used in the same action moves
            // the cue but must not hold up lightning.
            case StepKind.LightningTicked:
                ShowTicked(step.Card!, times.Cue + times.StormAfter);
                break;
            case StepKind.BombExploded:
                ShowExploded(step.Card!);
                break;
            case StepKind.LightningStruck:
                ShowStruck(step.Card!, step.Other);
                break;
            case StepKind.AddCardUsed:
                ShowAddCard(step.Card!);
                break;
            case StepKind.ShovelUsed:
                ShowShovel(step.Card!, step.Other!);
                break;
            case StepKind.Dug:
                ShowDug(step.Card!, step.Other!);
                break;
            case StepKind.BecamePlain or StepKind.Defused:
                Burst("Puff", PlaceOf(step.Card!), times.Cue);
                break;
            case StepKind.Dollars:
                ShowDollars(step.Card, step.Amount);
                break;
            case StepKind.Cooking:
                After(times.Cue, counters.ShowGoods);
                break;
            case StepKind.BecameDollar:
                Cue(step.Card!, times.Cue);
                break;
            case StepKind.JackPotPaid:
                ShowJackPot(step.Card!, step.Amount);
                break;
            case StepKind.PadLockOpened:
                ShowPadLockOpened(step.Card!, step.Other);
                break;
            case StepKind.GroupOpened:
                ShowGroupOpened();
                break;
            // The amount divided by the speed gives seconds, and the minus sign makes a negative
            // amount lengthen the wait: -300 at a speed of 600 would add 0.5 seconds.
            case StepKind.Scrolled:
                Brighten(ScrollsAfter - step.Amount / LevelFeel.ScrollSpeed);
                break;
            case StepKind.BubbleRose:
                ShowBubbleRose(step.Amount);
                break;
            // Waits for BoxOpens just as ShowDollars does for a step without a card, so the
            // dollars set out as the box opens.
            case StepKind.BubbleBox:
                Play("sfx_Level_balloon_open", times.Cue + LevelFeel.BoxOpens);
                Burst("Ring", table.Balloon.Box.CanvasPosition, times.Cue + LevelFeel.BoxOpens);
                break;
            default:
                PresentBooster(step);
                break;
        }
    }

    private Vector2 PlaceOf(Card card) => table.PlaceOf(card);

    /// <summary>Dollars come to their counter from the card that pays them, or from the balloon's box.</summary>
    private void ShowDollars(Card? card, int count)
    {
        if (card is null)
            counters.FlyDollars(table.Balloon.Box.CanvasPosition, count, times.Cue + LevelFeel.BoxOpens, isDelay: true);
        else
            counters.FlyDollars(PlaceOf(card), count, times.Cue, isDelay: false);
    }

    private void ShowPadLockOpened(Card padLock, Card? by)
    {
        // One that a shovel or the vacuum takes away does not open.
        if (ViewOf(padLock).CueExit is not null)
            return;
        var at = PlaceOf(padLock);
        var opens = times.Cue;
        Play("sfx_Level_Longlock_unlock", times.Cue);
        if (by is not null)
        {
            // With a card that opens it, the lock waits until that card has flown there. Without
            // one it opens at the cue itself.
            opens += LevelFeel.ToPadLock;
            FlyBy(by, at);
        }
        Burst("Unlock", at, opens);
        Cue(padLock, opens, LevelFeel.Toss, (at + new Vector2(0, -150), 0.3f));
    }

    private void ShowGroupOpened()
    {
        // Whichever ends later decides: the flight to the padlock or the work of a shovel. With a
        // cue of 0, a flight of 0.4 and ClearAt at 1.2, the bars go at 1.2. The cards brighten at
        // the same moment, so they do not light up behind closed bars.
        var opens = Math.Max(times.Cue + LevelFeel.ToPadLock, times.ClearAt);
        Play("sfx_Level_Longlock_open", opens);
        After(opens, table.ShowBars);
        Brighten(opens);
    }

    /// <summary>The gift balloon comes when a key or a shovel has done its work.</summary>
    private void ShowBubbleRose(int x)
    {
        // ClearAt may lie behind the cue or ahead of it, so the later of the two is taken.
        var rises = Math.Max(times.Cue, times.ClearAt);
        var isUp = rises + LevelFeel.BalloonRises;
        table.Balloon.Rise(x, rises);
        After(isUp, report.TellBalloon);
        lessons.TeachWhenFree(static () => Guides.DoGuide(QZ7GameGuideType.FlyBallonBoxShow), isUp);
    }

    /// <summary>Cards that come within reach are bright from this moment on, as the bars have gone or the layout stands still.</summary>
    private void Brighten(float after)
    {
        // A card that already has a cue is passed over, as a new one would replace the moment
        // another step gave it.
        foreach (var card in level.Cards)
            if (card.Place == CardPlace.Layout && ViewOf(card) is { Look.Dim: true, Cue: 0 })
                Cue(card, after);
    }

    /// <summary>The played card flies straight to a place first, and from there to the pile.</summary>
    private void FlyBy(Card played, Vector2 at)
    {
        var view = ViewOf(played);
        // The played card must have its flight before this is called, since both legs are copied
        // from it. The Via leg goes to the given place first. Its Touch is emptied, so that only
        // the landing on the pile keeps it.
        var leg = view.CueFlight! with { Seconds = LevelFeel.ToPadLock, Lift = 0 };
        view.CueFlight = leg with { Via = (at, leg with { Touch = "" }) };
    }

    private void ShowIceBroken(Card ice, Card used)
    {
        var at = PlaceOf(ice);
        Spend(used, times.Cue, LevelFeel.Spent with { Via = (at, LevelFeel.Hit) });
        // Moves the cue to the moment of the hit, so the ice breaks when the card reaches it and
        // later steps follow the break.
        times.Cue += LevelFeel.Hit.Seconds;
        Cue(ice, times.Cue);
        Burst("IceBreak", at, times.Cue);
        Play("Solitaire_thornsCard", times.Cue);
        effects.Adorn(times.Cue, () => ViewOf(ice).Refuse());
    }

    private void ShowKeyUsed(Card key, Card keyLock)
    {
        var at = PlaceOf(keyLock);
        // A lock that came free just now is seen before the next key opens it.
        ViewOf(keyLock).TurnNow();
        Play("Solitaire_dogCardBone", times.Cue);
        Spend(key, times.Cue, LevelFeel.SpentSoon with { Via = (at, LevelFeel.Spent) });
        times.Cue += LevelFeel.Spent.Seconds;
        Spend(keyLock, times.Cue, LevelFeel.SpentSoon);
        Burst("Unlock", at, times.Cue);
        Play("Solitaire_dogCardBark", times.Cue);
        times.Cue += LevelFeel.AfterKey;
        // The lock is still on its way when the cue has moved on by AfterKey, and this is the rest
        // of its flight: 0.5 seconds less 0.2 leaves 0.3. ShowAddCard adds it to its wait.
        times.LandsAfter = LevelFeel.SpentSoon.Seconds - LevelFeel.AfterKey;
        // Lightning does not wait for the key.
        times.StormAfter = LevelFeel.TicksAfter - times.Cue;
    }

    /// <summary>A card that is used up goes back to the dealer.</summary>
    private void Spend(Card card, float after, CardFlight how) => Cue(card, after, how, (Dealer, 1));

    private void ShowTicked(Card card, float after)
    {
        Cue(card, after);
        effects.Adorn(after, () => ViewOf(card).Pulse());
    }

    private void ShowExploded(Card bomb)
    {
        var explodes = times.Cue + LevelFeel.TicksAfter;
        Burst("Explosion", PlaceOf(bomb), explodes, 1.6f);
        Play("Solitaire_boom", explodes);
        Quake(16, explodes);
        // After takes an action without arguments, so this name means the overload without a card,
        // not this method again.
        After(explodes + LevelFeel.ExplosionStays, ShowExploded);
    }

    /// <summary>A flash, the bolt, and the struck card burns up in the middle of the table, while the game goes on.</summary>
    private void ShowStruck(Card lightning, Card? struck)
    {
        var from = PlaceOf(lightning);
        // After a key has moved the cue to 0.9, with TicksAfter at 0.4, StormAfter is -0.5 and the
        // storm begins at 0.4. The cue is not advanced here, so the steps that follow do not wait
        // for the storm.
        var begins = times.Cue + times.StormAfter;
        var strikes = begins + LevelFeel.FlashFor;
        Burst("Flash", from, begins);
        // It counts anew when the storm is over.
        Cue(lightning, begins + (struck is null ? LevelFeel.EmptyStormLasts : LevelFeel.StormLasts));
        if (struck is null)
            return;
        var to = PlaceOf(struck);
        // Asked for now and not inside the delayed call, so that it belongs to the moment of this
        // step.
        var isWanted = effects.WhileItStands();
        Play("sfx_Lighting_Destroy", strikes);
        After(strikes, () => effects.Bolt(from, to, LevelFeel.BoltFor, isWanted));
        Burst("Flash", to, strikes);
        Burst("Smoke", to, strikes + LevelFeel.BoltFor);
        Cue(struck, strikes + LevelFeel.BoltFor, LevelFeel.Burn, (Vector2.Zero, 1.2f));
    }

    private void ShowAddCard(Card card)
    {
        var view = ViewOf(card);
        var at = view.Node.CanvasPosition;
        var look = view.Look;
        // A card that another one covered waits until Uncover says it lies bare. Without an entry
        // the default of 0 leaves the cue to decide.
        var begins = Math.Max(times.Cue, times.BareAt.GetValueOrDefault(card.Id));
        // A full combo pays first.
        if (times.ComboPaidAt >= 0 && level.State != LevelState.New)
            begins += times.LandsAfter + times.PrizesRest;
        Burst("Ring", at, begins);
        times.AddCue = begins + LevelFeel.AddedEach;
        // With a count of 3, a start at 1.0 and 0.2 for each, the card shows 2 at 1.2, 1 at 1.4
        // and 0 at 1.6. It leaves at 1.8, and the cards below turn at 2.0.
        for (var i = 1; i <= card.Count; i++)
        {
            // Declared inside the loop, so every delayed action keeps its own number.
            var left = look with { Count = card.Count - i };
            After(begins + LevelFeel.AddedEach * i, () =>
            {
                // An undo has brought it back with its full count.
                if (card.Place == CardPlace.Gone)
                    view.Show(left, 0);
            });
        }
        var leaves = times.AddCue + LevelFeel.AddedEach * card.Count;
        Spend(card, leaves, LevelFeel.SpentSoon);
        Uncover(card, leaves + LevelFeel.AddedEach);
        times.LastPrizes = LevelFeel.LastPrizes;
    }

    /// <summary>The cards below this one turn so many seconds after the action, however soon the others do.</summary>
    private void Uncover(Card card, float after)
    {
        // Replaces an earlier entry, so the last card taken off decides. ShowAddCard reads it when
        // the card below adds cards too.
        foreach (var below in Pass.Layout.Under[card.Id])
            times.BareAt[below] = after;
    }

    private void ShowShovel(Card shovel, Card used)
    {
        var at = PlaceOf(shovel);
        Spend(used, times.Cue, LevelFeel.Spent with { Via = (at, LevelFeel.Hit) });
        times.Cue += LevelFeel.Hit.Seconds;
        Play("sfx_Level_Shovel_unlock", times.Cue);
        Burst("Ring", at, times.Cue);
        times.Cue += LevelFeel.ShovelBreaks;
        Cue(shovel, times.Cue);
        // Stands if no card is dug up. Otherwise ShowDug moves it on with every card.
        times.ClearAt = times.Cue + LevelFeel.ShovelBreaks;
    }

    private void ShowDug(Card card, Card shovel)
    {
        var from = PlaceOf(shovel);
        var to = PlaceOf(card);
        var lands = times.Cue + LevelFeel.ShovelFlies;
        var leaves = lands + LevelFeel.ShovelDigs;
        // Only ever moves later, so the combo waits for the last dug card to leave.
        times.ComboCue = Math.Max(times.ComboCue, leaves);
        effects.Throw("icons/shovel", from, to, times.Cue, LevelFeel.ShovelFlies, -540);
        Play("sfx_Level_Shovel_flyboom", times.Cue);
        effects.Adorn(lands, () => ViewOf(card).Refuse());
        Burst("Puff", to, leaves);
        // Even ids are tossed to the right and odd ones to the left.
        Cue(card, leaves, LevelFeel.Toss, (to + new Vector2(card.Id % 2 == 0 ? 130 : -130, -40), 0));
        // The next shovel starts this much later, whether or not this one has landed, so throws
        // can overlap.
        times.Cue += LevelFeel.ShovelEach;
        times.ClearAt = times.Cue + LevelFeel.ShovelsRest;
    }
}
