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
                Cue(step.Card!, cue + 0.1f);
                break;
            case StepKind.BombTicked:
                ShowTicked(step.Card!, "Solitaire_Pop01");
                break;
            case StepKind.LightningTicked:
                ShowTicked(step.Card!, "");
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
                Burst("Puff", PlaceOf(step.Card!), cue);
                break;
            case StepKind.Dollars:
                if (step.Card is { } paying)
                    effects.Throw("cards/over-dollar", PlaceOf(paying), counters.Dollars.CanvasPosition, cue, 0.7f, 0, size: 110);
                After(cue + 0.7f, counters.ShowGoods);
                break;
            case StepKind.Cooking:
                After(cue + 0.4f, counters.ShowGoods);
                break;
            case StepKind.BecameDollar:
                Cue(step.Card!, cue);
                break;
            case StepKind.JackPotPaid:
                ShowJackPot(step.Card!, step.Amount);
                break;
            case StepKind.PadLockOpened:
                ShowPadLockOpened(step.Card!, step.Other);
                break;
            case StepKind.GroupOpened:
                Play("sfx_Level_Longlock_open", cue + 0.5f);
                break;
            case StepKind.BubbleRose:
                table.Balloon.Rise(step.Amount);
                lessons.TeachWhenFree(static () => Guides.DoGuide(QZ7GameGuideType.FlyBallonBoxShow), LevelFeel.BalloonRises);
                break;
            case StepKind.BubbleBox:
                Play("sfx_Level_balloon_open", cue + 0.25f);
                Burst("Ring", table.Balloon.Box.CanvasPosition, cue + 0.25f);
                break;
            default:
                PresentBooster(step);
                break;
        }
    }

    private Vector2 PlaceOf(Card card) => table.PlaceOf(card);

    private void ShowPadLockOpened(Card padLock, Card? by)
    {
        var at = PlaceOf(padLock);
        var opens = cue + (by is null ? 0 : 0.24f);
        if (by is not null)
            effects.Throw("effects/star-four", PlaceOf(by), at, cue, 0.24f, 360, size: 56);
        Play("sfx_Level_Longlock_unlock", opens);
        Burst("Unlock", at, opens);
        Cue(padLock, opens + 0.12f, LevelFeel.Toss, (at + new Vector2(0, -150), 0.3f));
    }

    private void ShowIceBroken(Card ice, Card used)
    {
        var at = PlaceOf(ice);
        Cue(used, cue, LevelFeel.Hit, (at, 0.8f));
        cue += LevelFeel.Hit.Seconds;
        Cue(ice, cue);
        Burst("IceBreak", at, cue);
        Play("Solitaire_thornsCard", cue);
        After(cue, () => ViewOf(ice).Refuse());
    }

    private void ShowKeyUsed(Card key, Card keyLock)
    {
        var at = PlaceOf(keyLock);
        Play("Solitaire_dogCardBone", cue);
        Cue(key, cue, LevelFeel.Play, (at, 0.7f));
        cue += LevelFeel.Play.Seconds;
        Cue(keyLock, cue, LevelFeel.Toss, (at + new Vector2(0, -80), 0));
        Burst("Unlock", at, cue);
        Play("Solitaire_dogCardBark", cue);
    }

    private void ShowTicked(Card card, string sound)
    {
        Cue(card, cue + 0.05f);
        if (sound.Length > 0)
            Play(sound, cue + 0.05f);
        After(cue + 0.05f, () => ViewOf(card).Pulse());
    }

    private void ShowExploded(Card bomb)
    {
        var at = PlaceOf(bomb);
        Burst("Explosion", at, cue + 0.35f, 1.6f);
        Play("Solitaire_boom", cue + 0.35f);
        Quake(16, cue + 0.35f);
        After(cue + LevelFeel.ExplosionStays, ShowExploded);
    }

    /// <summary>A flash, the bolt, and the struck card burns up in the middle of the table, while the game goes on.</summary>
    private void ShowStruck(Card lightning, Card? struck)
    {
        var from = PlaceOf(lightning);
        var strikes = cue + LevelFeel.FlashFor;
        Burst("Flash", from, cue);
        Cue(lightning, strikes + LevelFeel.BoltFor);
        if (struck is null)
            return;
        var to = PlaceOf(struck);
        Play("sfx_Lighting_Destroy", strikes);
        After(strikes, () => effects.Bolt(from, to, LevelFeel.BoltFor));
        Burst("Flash", to, strikes);
        Burst("Smoke", to, strikes + LevelFeel.BoltFor);
        Cue(struck, strikes + LevelFeel.BoltFor, LevelFeel.Burn, (Vector2.Zero, 1.2f));
    }

    private void ShowAddCard(Card card)
    {
        var view = ViewOf(card);
        Play("Solitaire_comboSuccess", cue);
        Burst("Ring", view.Node.CanvasPosition, cue);
        Cue(
            card,
            cue + 0.1f + LevelFeel.GiftEach * card.Count,
            LevelFeel.Toss,
            (view.Node.CanvasPosition + new Vector2(0, 60), 0)
        );
        cue += 0.1f;
    }

    private void ShowShovel(Card shovel, Card used)
    {
        var at = PlaceOf(shovel);
        Cue(used, cue, LevelFeel.Hit, (at, 0.8f));
        cue += LevelFeel.Hit.Seconds;
        Play("sfx_Level_Shovel_unlock", cue);
        Burst("Ring", at, cue);
        Cue(shovel, cue + 0.05f);
    }

    private void ShowDug(Card card, Card shovel)
    {
        var from = PlaceOf(shovel);
        var to = PlaceOf(card);
        const float Way = LevelFeel.ShovelFlies;
        effects.Throw("icons/shovel", from, to, cue, Way, -540);
        Play("sfx_Level_Shovel_flyboom", cue + Way);
        Burst("Puff", to, cue + Way);
        Cue(card, cue + Way, LevelFeel.Toss, (to + new Vector2(card.Id % 2 == 0 ? 130 : -130, -40), 0));
        clearAt = cue + Way;
        cue += LevelFeel.ShovelEach;
    }
}
