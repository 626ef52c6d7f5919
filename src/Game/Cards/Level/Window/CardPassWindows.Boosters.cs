using System.Collections;
using Engine;
using Engine.Animation;
using Game.Cards.Rules;
using Game.Common;
using Game.Config;
using Game.Wallet;

namespace Game.Cards.Level;

// Boosters taken into the level act one after another between the deal and the first move.
public sealed partial class CardPassWindows
{
    private GameObject cleanHand = null!;
    private GameObject vacuuming = null!;

    private void AwakeBoosters()
    {
        cleanHand = GetItem("InitCleanNormallCardPanel/CleanHand");
        vacuuming = GetItem("InitCleanNormallCardPanel/VacuumingPanel");
    }

    /// <summary>Uses up one of each booster that was taken along; only what the player had acts.</summary>
    private void TakeBoosters()
    {
        var held = new List<int>();
        foreach (var id in entry.Taken)
            if (
                CardPlayerModle.Instance.ReduceItemCount(
                    CardPassItemModle.ItemIdToItemType(id),
                    1,
                    Why(ItemChangeReason.LevelUse)
                )
            )
                held.Add(id);
        Chain = new();
        foreach (var booster in CardPassItemModle.BoostersInOrder(held))
            Chain.AddData(UseBooster(booster));
    }

    private IEnumerator UseBooster(CardItemType booster)
    {
        var steps = level.UseBooster(booster);
        if (steps.Count == 0)
            yield break;
        var lasts = booster switch
        {
            CardItemType.CollectNormalCard => Sweep(),
            CardItemType.ClearAllSpecialCard => Vacuum(),
            CardItemType.CurrencyDouble => Double(),
            _ => Blacken(),
        };
        Follow(steps);
        yield return Wait.Seconds(Math.Max(lasts, cue + 0.5f));
    }

    private void PresentBooster(in Step step)
    {
        switch (step.Kind)
        {
            case StepKind.Swept:
                CueByPlace(step.Card!, 0.25f, LevelFeel.Toss, (PlaceOf(step.Card!) + new Vector2(260, 60), 0));
                Burst("Unlock", PlaceOf(step.Card!), ViewOf(step.Card!).Cue);
                // What the card earns comes when the wand has touched it.
                cue = Math.Max(cue, ViewOf(step.Card!).Cue);
                break;
            case StepKind.Vacuumed:
                CueByPlace(step.Card!, 0.5f, LevelFeel.Toss, (VacuumMouth, 0));
                break;
            case StepKind.Cleaned:
                CueByPlace(step.Card!, 0.5f, null, null);
                effects.Throw(
                    "icons/" + ViewOf(step.Card!).Look.Kind.Mark,
                    PlaceOf(step.Card!),
                    VacuumMouth,
                    ViewOf(step.Card!).Cue,
                    0.5f,
                    200,
                    size: 64
                );
                break;
            case StepKind.Blackened or StepKind.BecameGold:
                CueByPlace(step.Card!, 0.3f, null, null);
                Burst("Ring", PlaceOf(step.Card!), ViewOf(step.Card!).Cue);
                break;
        }
    }

    private static readonly Vector2 VacuumMouth = new(330, -120);

    // What passes over the table reaches the cards from left to right.
    private void CueByPlace(Card card, float after, CardFlight? how, (Vector2, float)? exit) =>
        Cue(card, after + TimeToReach(card), how, exit);

    private float TimeToReach(Card card) => 0.9f * (PlaceOf(card).X / Engine.Screen.Canvas.X + 0.5f);

    private float Sweep()
    {
        AudioManager.Instance.PlaySound("sfx_BeginPro_Movecard");
        var edge = Engine.Screen.Canvas.X / 2 + 260;
        cleanHand.Active = true;
        Tweens
            .Number(
                -1,
                1,
                1.5f,
                along => cleanHand.Position = new Vector2(edge * along, 50 + 90 * MathF.Sin(along * 7)),
                cleanHand
            )
            .SetEase(Ease.Linear)
            .OnComplete(() => cleanHand.Active = false);
        // Open cards that the wand cannot take tremble as it passes.
        foreach (var card in level.Cards)
            if (card is { Place: CardPlace.Layout, Kind.Use: CardUse.Paired } && ViewOf(card).Look.FaceUp)
                After(0.25f + TimeToReach(card), () => ViewOf(card).Refuse());
        return 2.1f;
    }

    private float Vacuum()
    {
        AudioManager.Instance.PlaySound("sfx_BeginPro_Vacuuming");
        vacuuming.Active = true;
        vacuuming.Position = new Vector2(900, -170);
        vacuuming.MoveXTo(470, 0.4f).SetEase(Ease.OutBack);
        Tweens.Delay(
            2,
            () => vacuuming.MoveXTo(950, 0.35f).SetEase(Ease.InQuad).OnComplete(() => vacuuming.Active = false),
            vacuuming
        );
        return 2.4f;
    }

    private float Double()
    {
        AudioManager.Instance.PlaySound("sfx_BeginPro_Double");
        var counter = GetItem("SafeArea/TempBoxContent/DoubleEffect");
        effects.Throw(
            "icons/double-coins",
            new Vector2(0, -40),
            counter.CanvasPosition,
            0.1f,
            0.8f,
            0,
            () =>
            {
                counter.Active = true;
                counter.Scale = new Vector2(1.8f);
                counter.ScaleTo(1, 0.35f).SetEase(Ease.OutBack);
                Burst("Ring", counter.CanvasPosition);
            },
            170
        );
        return 1.3f;
    }

    private float Blacken()
    {
        AudioManager.Instance.PlaySound("sfx_BeginPro_Allspades");
        effects.Throw("icons/all-spades", new Vector2(-820, 30), new Vector2(820, 30), 0, 1.5f, 0, size: 170);
        for (var i = 1; i <= 4; i++)
            Play($"sfx_BeginPro_Allspades_Boom{i}", 0.25f * i);
        return 1.9f;
    }
}
