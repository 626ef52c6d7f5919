using Engine;
using Engine.Animation;
using Game.Cards.Rules;

namespace Game.Cards.Level;

// Ice cracks, keys turn, bombs tick, lightning strikes, shovels dig, the jackpot rolls.
internal sealed partial class StepShow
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
                table.Cue(step.Card!, Times.Cue + LevelFeel.TicksAfter);
                break;
            case StepKind.BombTicked:
                ShowTicked(step.Card!, Times.Cue + LevelFeel.TicksAfter);
                break;
            case StepKind.LightningTicked:
                ShowTicked(step.Card!, Times.Cue + Times.StormAfter);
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
                effects.Burst("Puff", table.PlaceOf(step.Card!), Times.Cue);
                break;
            // Dollars come to their counter from the card that pays them, or from the balloon's box.
            case StepKind.Dollars when step.Card is { } payer:
                counters.FlyDollars(table.PlaceOf(payer), step.Amount, Times.Cue, isDelay: false);
                break;
            case StepKind.Dollars:
                counters.FlyDollars(table.Balloon.Box.CanvasPosition, step.Amount, Times.Cue + LevelFeel.BoxOpens, isDelay: true);
                break;
            case StepKind.Cooking:
                counters.CountBags(step.Amount, Times.ComboPaidAt);
                break;
            case StepKind.BecameDollar:
                table.Cue(step.Card!, Times.Cue);
                break;
            case StepKind.JackPotPaid:
                ShowJackPot(step.Card!, step.Amount);
                break;
            case StepKind.PadLockOpened:
                ShowPadLockOpened(step.Card!, step.Other);
                break;
            case StepKind.GroupOpened:
                // The bars go with the last padlock, those of the vacuum when it has drawn everything in.
                var opens = level.State == LevelState.New ? Times.ClearAt : table.ViewOf(step.Card!).Cue;
                effects.Play("sfx_Level_Longlock_open", opens);
                effects.After(opens, table.ShowBars);
                Brighten(opens);
                break;
            case StepKind.Scrolled:
                Brighten(ScrollsAfter - step.Amount / LevelFeel.ScrollSpeed);
                break;
            // The gift balloon comes when a key or a shovel has done its work.
            case StepKind.BubbleRose:
                var rises = Math.Max(Times.Cue, Times.ClearAt);
                Times.BalloonIsUp = rises + LevelFeel.BalloonRises;
                table.Balloon.Rise(step.Amount, rises);
                break;
            case StepKind.BubbleBox:
                effects.Play("sfx_Level_balloon_open", Times.Cue + LevelFeel.BoxOpens);
                effects.Burst("Ring", table.Balloon.Box.CanvasPosition, Times.Cue + LevelFeel.BoxOpens);
                break;
            default:
                PresentBooster(step);
                break;
        }
    }

    private void ShowPadLockOpened(Card padLock, Card? by)
    {
        // One that a shovel or the vacuum takes away does not open.
        if (table.ViewOf(padLock).CueExit is not null)
            return;
        var at = table.PlaceOf(padLock);
        var opens = Times.Cue;
        effects.Play("sfx_Level_Longlock_unlock", Times.Cue);
        if (by is not null)
        {
            opens += LevelFeel.ToPadLock;
            FlyBy(by, at);
        }
        effects.Burst("Unlock", at, opens);
        table.Cue(padLock, opens, LevelFeel.Toss, (at + new Vector2(0, -150), 0.3f));
    }

    /// <summary>Cards that come within reach are bright from this moment on, as the bars have gone or the layout stands still.</summary>
    private void Brighten(float after)
    {
        foreach (var card in level.Cards)
            if (card.Place == CardPlace.Layout && table.ViewOf(card) is { Look.Dim: true, Cue: 0 })
                table.Cue(card, after);
    }

    /// <summary>The played card flies straight to a place first, and from there to the pile.</summary>
    private void FlyBy(Card played, Vector2 at)
    {
        var view = table.ViewOf(played);
        var leg = view.CueFlight! with { Seconds = LevelFeel.ToPadLock, Lift = 0 };
        view.CueFlight = leg with { Via = (at, leg with { Touch = "" }) };
    }

    private void ShowIceBroken(Card ice, Card used)
    {
        var at = table.PlaceOf(ice);
        Spend(used, Times.Cue, LevelFeel.Spent with { Via = (at, LevelFeel.Hit) });
        Times.Cue += LevelFeel.Hit.Seconds;
        table.Cue(ice, Times.Cue);
        effects.Burst("IceBreak", at, Times.Cue);
        effects.Play("Solitaire_thornsCard", Times.Cue);
        effects.Adorn(Times.Cue, () => table.ViewOf(ice).Refuse());
    }

    private void ShowKeyUsed(Card key, Card keyLock)
    {
        var at = table.PlaceOf(keyLock);
        // A lock that came free just now is seen before the next key opens it.
        table.ViewOf(keyLock).TurnNow();
        effects.Play("Solitaire_dogCardBone", Times.Cue);
        Spend(key, Times.Cue, LevelFeel.SpentSoon with { Via = (at, LevelFeel.Spent) });
        Times.Cue += LevelFeel.Spent.Seconds;
        Spend(keyLock, Times.Cue, LevelFeel.SpentSoon);
        effects.Burst("Unlock", at, Times.Cue);
        effects.Play("Solitaire_dogCardBark", Times.Cue);
        Times.Cue += LevelFeel.AfterKey;
        Times.LandsAfter = LevelFeel.SpentSoon.Seconds - LevelFeel.AfterKey;
        // Lightning does not wait for the key.
        Times.StormAfter = LevelFeel.TicksAfter - Times.Cue;
    }

    /// <summary>A card that is used up goes back to the dealer.</summary>
    private void Spend(Card card, float after, CardFlight how) => table.Cue(card, after, how, (Dealer, 1));

    private void ShowTicked(Card card, float after)
    {
        table.ViewOf(card).CatchUp();
        table.Cue(card, after);
        effects.Adorn(after, () => table.ViewOf(card).Pulse());
    }

    private void ShowExploded(Card bomb)
    {
        var explodes = Times.Cue + LevelFeel.TicksAfter;
        Times.Exploded = Math.Min(Times.Exploded, explodes + LevelFeel.ExplosionStays);
        effects.Burst("Explosion", table.PlaceOf(bomb), explodes, 1.6f);
        effects.Play("Solitaire_boom", explodes);
        effects.After(explodes, () =>
        {
            if (!table.Node.HasTweens())
                table.Node.Shake(16, 0.45f);
        });
    }

    /// <summary>A flash, the bolt, and the struck card burns up in the middle of the table, while the game goes on.</summary>
    private void ShowStruck(Card lightning, Card? struck)
    {
        var from = table.PlaceOf(lightning);
        var begins = Times.Cue + Times.StormAfter;
        var strikes = begins + LevelFeel.FlashFor;
        effects.Burst("Flash", from, begins);
        effects.Adorn(begins, () => table.ViewOf(lightning).RunOut());
        // It counts anew when the storm is over.
        table.Cue(lightning, begins + (struck is null ? LevelFeel.EmptyStormLasts : LevelFeel.StormLasts));
        if (struck is null)
            return;
        var to = table.PlaceOf(struck);
        var isWanted = effects.WhileItStands();
        effects.Play("sfx_Lighting_Destroy", strikes);
        effects.After(strikes, () => effects.Bolt(from, to, LevelFeel.BoltFor, isWanted));
        effects.Burst("Flash", to, strikes);
        effects.Burst("Smoke", to, strikes + LevelFeel.BoltFor);
        table.Cue(struck, strikes + LevelFeel.BoltFor, LevelFeel.Burn, (Vector2.Zero, 1.2f));
    }

    private void ShowAddCard(Card card)
    {
        var view = table.ViewOf(card);
        var at = view.Node.CanvasPosition;
        var look = view.Look;
        // It waits until nothing lies on it any more.
        var begins = Math.Max(ClearAfter(card), Times.BareAt.GetValueOrDefault(card.Id));
        // A full combo pays first.
        if (Times.ComboPaidAt >= 0 && level.State != LevelState.New)
            begins += Times.LandsAfter + Times.PrizesRest;
        effects.Burst("Ring", at, begins);
        Times.AddCue = begins + LevelFeel.AddedEach;
        for (var i = 1; i <= card.Count; i++)
        {
            var left = look with { Count = card.Count - i };
            effects.After(begins + LevelFeel.AddedEach * i, () =>
            {
                // An undo has brought it back with its full count.
                if (card.Place == CardPlace.Gone)
                    view.Show(left, 0);
            });
        }
        var leaves = Times.AddCue + LevelFeel.AddedEach * card.Count;
        Spend(card, leaves, LevelFeel.SpentSoon);
        Uncover(card, leaves + LevelFeel.AddedEach);
        Times.LastPrizes = LevelFeel.LastPrizes;
    }

    /// <summary>The cards below this one turn so many seconds after the action, however soon the others do.</summary>
    private void Uncover(Card card, float after)
    {
        foreach (var below in level.Pass.Layout.Under[card.Id])
            Times.BareAt[below] = after;
    }

    private void ShowShovel(Card shovel, Card used)
    {
        var at = table.PlaceOf(shovel);
        Spend(used, Times.Cue, LevelFeel.Spent with { Via = (at, LevelFeel.Hit) });
        Times.Cue += LevelFeel.Hit.Seconds;
        effects.Play("sfx_Level_Shovel_unlock", Times.Cue);
        effects.Burst("Ring", at, Times.Cue);
        Times.Cue += LevelFeel.ShovelBreaks;
        table.Cue(shovel, Times.Cue);
        Times.ClearAt = Times.Cue + LevelFeel.ShovelBreaks;
    }

    private void ShowDug(Card card, Card shovel)
    {
        var from = table.PlaceOf(shovel);
        var to = table.PlaceOf(card);
        var lands = Times.Cue + LevelFeel.ShovelFlies;
        var leaves = lands + LevelFeel.ShovelDigs;
        Times.ComboCue = Math.Max(Times.ComboCue, leaves);
        effects.Throw("icons/shovel", from, to, Times.Cue, LevelFeel.ShovelFlies, -540);
        effects.Play("sfx_Level_Shovel_flyboom", Times.Cue);
        effects.Adorn(lands, () => table.ViewOf(card).Refuse());
        effects.Burst("Puff", to, leaves);
        table.Cue(card, leaves, LevelFeel.Toss, (to + new Vector2(card.Id % 2 == 0 ? 130 : -130, -40), 0));
        Times.Cue += LevelFeel.ShovelEach;
        Times.ClearAt = Times.Cue + LevelFeel.ShovelsRest;
    }

    private void ShowJackPot(Card card, int coins)
    {
        var from = table.PlaceOf(card);
        // Shovels that have uncovered it finish their work first.
        Times.Cue = Math.Max(Times.Cue, Times.ClearAt);
        table.Cue(card, Times.Cue, LevelFeel.Vanish);
        effects.Adorn(Times.Cue, () => jackPot.Pay(from, table.LayoutScale, coins));
        Uncover(card, Times.Cue + LevelFeel.JackPotUncovers);
        busyUntil = Time.Now + Times.Cue + LevelFeel.JackPotLasts;
    }
}
