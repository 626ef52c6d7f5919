using Engine;
using Game.Cards.Rules;
using Game.Config;

namespace Game.Cards.Level;

// What the boosters do to the cards before the first move, in time with their pictures.
internal sealed partial class StepShow
{
    private readonly BoosterShow boosters = new(window, effects);

    /// <summary>Begins the show of a booster. It lasts at least this many seconds.</summary>
    public float Begin(CardItemType booster)
    {
        var lasts = boosters.Begin(booster);
        if (booster == CardItemType.CollectNormalCard)
            effects.After(LevelFeel.HandShakesAfter, ShakeWhatStays);
        // The bars of the padlocks are still going.
        var hasBars = booster == CardItemType.ClearAllSpecialCard && level.Pass.Layout.Groups.Length > 0;
        return hasBars ? lasts + LevelFeel.BarsGo : lasts;
    }

    /// <summary>Seconds until the last card of a booster has been dealt with, and its show is over.</summary>
    public float EndOf(CardItemType booster, float lasts)
    {
        var end = Math.Max(
            lasts,
            booster switch
            {
                CardItemType.CollectNormalCard => Times.HandFullAt,
                CardItemType.AllCardToBlack => Times.Cue + LevelFeel.SpadesStay,
                _ => Times.ClearAt,
            }
        );
        // A combo that the hand has filled just now is still being paid.
        return Times.ComboPaidAt + LevelFeel.ComboPays > end ? end + LevelFeel.LastPrizes : end;
    }

    private void PresentBooster(in Step step)
    {
        switch (step.Kind)
        {
            case StepKind.Swept:
                var at = table.PlaceOf(step.Card!);
                // The coins of the card come when the hand takes it.
                Times.Cue = Math.Max(Times.Cue, BoosterShow.HandTakes(at));
                var taken = BoosterShow.WithHand(at, Times.Cue);
                table.Cue(step.Card!, Times.Cue, taken, (BoosterShow.HandEnds, 1));
                Times.HandFullAt = Times.Cue + taken.Via!.Value.How.Seconds;
                effects.Burst("Unlock", at, Times.Cue);
                break;
            case StepKind.Vacuumed:
                ShowVacuumed(step.Card!);
                break;
            case StepKind.Cleaned:
                var from = table.PlaceOf(step.Card!);
                table.Cue(step.Card!, LevelFeel.VacuumDrawsAfter);
                effects.Throw(
                    "icons/" + table.ViewOf(step.Card!).Look.Kind.Mark,
                    from,
                    BoosterShow.Mouth,
                    LevelFeel.VacuumDrawsAfter,
                    BoosterShow.ToVacuum(from).Whole,
                    200,
                    size: 64
                );
                break;
            case StepKind.Blackened:
                var struck = boosters.NextSpade(step.Card!.Place == CardPlace.Fence, level.IsOnScreen(step.Card));
                effects.Burst("Ring", table.PlaceOf(step.Card), struck);
                table.Cue(step.Card, struck + LevelFeel.SpadeTurns);
                // Play waits for the cards, not for the padlocks.
                if (step.Card.Place != CardPlace.Fence)
                    Times.Cue = struck + LevelFeel.SpadeEach;
                break;
            case StepKind.BecameGold:
                // The cards change from left to right.
                var place = table.PlaceOf(step.Card!);
                var turns = 0.8f * (place.X / Screen.Canvas.X + 0.5f);
                table.Cue(step.Card!, turns);
                effects.Burst("Ring", place, turns);
                break;
        }
    }

    /// <summary>Keys, locks and padlocks fly into the vacuum; one that lies face down turns up first.</summary>
    private void ShowVacuumed(Card card)
    {
        var view = table.ViewOf(card);
        var leaves = LevelFeel.VacuumDrawsAfter;
        if (!view.Look.FaceUp)
        {
            view.Show(view.Look with { FaceUp = true }, leaves);
            leaves += LevelFeel.VacuumTurns;
        }
        var flight = BoosterShow.ToVacuum(table.PlaceOf(card));
        table.Cue(card, leaves, flight, (BoosterShow.Mouth, 0));
        Times.ClearAt = Math.Max(Times.ClearAt, leaves + flight.Whole);
    }

    /// <summary>Open cards within reach that the hand cannot take shake.</summary>
    private void ShakeWhatStays()
    {
        foreach (var card in level.Cards)
            if (
                card is { Place: CardPlace.Layout, Kind.Use: CardUse.Paired or CardUse.AtOnce }
                && table.ViewOf(card).Look.FaceUp
                && level.InArea(card)
            )
                table.ViewOf(card).Refuse();
    }
}
