using System.Collections;
using Engine;
using Game.Cards.Rules;
using Game.Config;
using Game.Wallet;

namespace Game.Cards.Level;

// Boosters taken into the level act one after another between the deal and the first move.
public sealed partial class CardPassWindows
{
    /// <summary>The boosters that were taken along. Gifts may be added in the frame in which the level opens.</summary>
    public CardPassCheckChain Chain { get; private set; } = new();

    /// <summary>Uses up one of each booster that was taken along. Those that the player does not have are left out.</summary>
    private void TakeBoosters()
    {
        Chain = new();
        foreach (var booster in CardPassItemModle.BoostersInOrder(entry.Taken))
        {
            // Partners may name one twice: then two are used up, for one effect.
            var named = entry.Taken.Count(id => CardPassItemModle.ItemIdToItemType(id) == booster);
            if (CardPlayerModle.Instance.ReduceItemCount(booster, named, new(ItemChangeReason.LevelUse, $"{Pass.Id}")))
                Chain.AddData(UseBooster(booster));
        }
    }

    private IEnumerator UseBooster(CardItemType booster)
    {
        var steps = level.UseBooster(booster);
        // It is also shown when it finds nothing to do yet.
        var lasts = boosters.Begin(booster);
        if (lasts == 0)
            yield break;
        if (booster == CardItemType.CollectNormalCard)
            After(LevelFeel.HandShakesAfter, ShakeWhatStays);
        // The bars of the padlocks are still going.
        else if (booster == CardItemType.ClearAllSpecialCard && Pass.Layout.Groups.Length > 0)
            lasts += LevelFeel.BarsGo;
        // The stars double when the coins have landed.
        else if (booster == CardItemType.CurrencyDouble)
            yield return Wait.Seconds(lasts);
        Follow(steps);
        if (booster == CardItemType.CurrencyDouble)
            yield break;
        if (steps.Count > 0)
            lasts = Math.Max(lasts, EndOf(booster));
        // A combo that the hand has filled just now is still being paid.
        if (booster == CardItemType.CollectNormalCard && times.ComboPaidAt + LevelFeel.ComboPays > lasts)
            lasts += LevelFeel.LastPrizes;
        yield return Wait.Seconds(lasts);
    }

    /// <summary>Seconds until the last card of a booster has been dealt with.</summary>
    private float EndOf(CardItemType booster) =>
        booster switch
        {
            CardItemType.CollectNormalCard => times.HandFullAt,
            CardItemType.AllCardToBlack => times.Cue + LevelFeel.SpadesStay,
            _ => times.ClearAt,
        };

    private void PresentBooster(in Step step)
    {
        switch (step.Kind)
        {
            case StepKind.Swept:
                var at = PlaceOf(step.Card!);
                // The coins of the card come when the hand takes it.
                times.Cue = Math.Max(times.Cue, BoosterShow.HandTakes(at));
                var taken = BoosterShow.WithHand(at, times.Cue);
                Cue(step.Card!, times.Cue, taken, (BoosterShow.HandEnds, 1));
                times.HandFullAt = times.Cue + taken.Via!.Value.How.Seconds;
                Burst("Unlock", at, times.Cue);
                break;
            case StepKind.Vacuumed:
                ShowVacuumed(step.Card!);
                break;
            case StepKind.Cleaned:
                var from = PlaceOf(step.Card!);
                Cue(step.Card!, LevelFeel.VacuumDrawsAfter);
                effects.Throw(
                    "icons/" + ViewOf(step.Card!).Look.Kind.Mark,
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
                Burst("Ring", PlaceOf(step.Card), struck);
                Cue(step.Card, struck + LevelFeel.SpadeTurns);
                // Play waits for the cards, not for the padlocks.
                if (step.Card.Place != CardPlace.Fence)
                    times.Cue = struck + LevelFeel.SpadeEach;
                break;
            case StepKind.BecameGold:
                // The cards change from left to right.
                var place = PlaceOf(step.Card!);
                var turns = 0.8f * (place.X / Screen.Canvas.X + 0.5f);
                Cue(step.Card!, turns);
                Burst("Ring", place, turns);
                break;
        }
    }

    /// <summary>Keys, locks and padlocks fly into the vacuum; one that lies face down turns up first.</summary>
    private void ShowVacuumed(Card card)
    {
        var view = ViewOf(card);
        var leaves = LevelFeel.VacuumDrawsAfter;
        if (!view.Look.FaceUp)
        {
            view.Show(view.Look with { FaceUp = true }, leaves);
            leaves += LevelFeel.VacuumTurns;
        }
        var flight = BoosterShow.ToVacuum(PlaceOf(card));
        Cue(card, leaves, flight, (BoosterShow.Mouth, 0));
        times.ClearAt = Math.Max(times.ClearAt, leaves + flight.Whole);
    }

    /// <summary>Open cards within reach that the hand cannot take shake.</summary>
    private void ShakeWhatStays()
    {
        foreach (var card in level.Cards)
            if (
                card is { Place: CardPlace.Layout, Kind.Use: CardUse.Paired or CardUse.AtOnce }
                && ViewOf(card).Look.FaceUp
                && level.InArea(card)
            )
                ViewOf(card).Refuse();
    }
}
