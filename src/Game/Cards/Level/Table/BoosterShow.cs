using Engine;
using Engine.Animation;
using Engine.UI;
using Game.Config;

namespace Game.Cards.Level;

/// <summary>
/// The pictures of the boosters while they pass over the table, and the times at which each of them reaches a card.
/// </summary>
internal sealed class BoosterShow(GameObject window, LevelEffects effects)
{
    /// <summary>Where the vacuum draws everything in.</summary>
    public static readonly Vector2 Mouth = new(330, -120);

    private const int Booms = 4;

    private readonly GameObject wand = window.Find("InitCleanNormallCardPanel/CleanHand")!;
    private readonly GameObject vacuum = window.Find("InitCleanNormallCardPanel/VacuumingPanel")!;
    private readonly GameObject doubled = window.Find("SafeArea/TempBoxContent/DoubleEffect")!;
    private int blackened;

    // The wand comes in from the left and goes out at the right.
    private static float Edge => Screen.Canvas.X / 2 + 260;
    private static float RestX => 90 - Screen.Canvas.X / 2;

    /// <summary>Begins a show that lasts at least this many seconds.</summary>
    public float Begin(CardItemType booster) =>
        booster switch
        {
            CardItemType.CollectNormalCard => Sweep(),
            CardItemType.ClearAllSpecialCard => Vacuum(),
            CardItemType.CurrencyDouble => Double(),
            CardItemType.AllCardToBlack => Blacken(),
            _ => 0,
        };

    /// <summary>The time at which the wand is over a place.</summary>
    public static float WandReaches(Vector2 at) => LevelFeel.WandSweepsAfter + LevelFeel.WandSweeps * (at.X / Edge + 1) / 2;

    /// <summary>The time at which the vacuum draws something off its place: the nearest first.</summary>
    public static float VacuumReaches(Vector2 at) =>
        LevelFeel.VacuumDrawsAfter + LevelFeel.VacuumDraws * Vector2.Distance(at, Mouth) / Screen.Canvas.X;

    /// <summary>The time at which the next card becomes a spade: they change one by one, each with a sound.</summary>
    public float NextSpade()
    {
        var turns = LevelFeel.SpadesAfter + LevelFeel.SpadeEach * blackened;
        effects.Play($"sfx_BeginPro_Allspades_Boom{1 + blackened % Booms}", turns);
        blackened++;
        return turns;
    }

    private float Sweep()
    {
        effects.Play("sfx_BeginPro_Movecard");
        wand.KillTweens();
        wand.Active = true;
        wand.Position = new Vector2(RestX, 520);
        // The wand drops in at the left, rests for a moment, and sweeps.
        wand.MoveTo(new Vector2(RestX, 50), LevelFeel.WandComes).SetEase(Ease.OutBack);
        Tweens
            .Number(
                -1,
                1,
                LevelFeel.WandSweeps,
                along => wand.Position = new Vector2(Math.Max(Edge * along, RestX), 50 + 90 * MathF.Sin((along + 1) * 7)),
                wand
            )
            .SetEase(Ease.Linear)
            .SetDelay(LevelFeel.WandSweepsAfter)
            .OnComplete(() => wand.Active = false);
        return LevelFeel.WandSweepsAfter + LevelFeel.WandSweeps;
    }

    private float Vacuum()
    {
        effects.Play("sfx_BeginPro_Vacuuming");
        vacuum.KillTweens();
        vacuum.Active = true;
        vacuum.Position = new Vector2(900, -170);
        vacuum.MoveXTo(470, 0.4f).SetEase(Ease.OutBack);
        Tweens.Delay(
            LevelFeel.VacuumLasts - 0.35f,
            () => vacuum.MoveXTo(950, 0.35f).SetEase(Ease.InQuad).OnComplete(() => vacuum.Active = false),
            vacuum
        );
        return LevelFeel.VacuumLasts;
    }

    private float Double()
    {
        effects.Play("sfx_BeginPro_Double");
        if (LevelEffects.Take("Thing", effects.Root) is { } coins)
        {
            coins.Get<Image>()!.Show("icons/double-coins");
            coins.Size = new Vector2(170);
            coins.Scale = Vector2.Zero;
            coins.CanvasPosition = new Vector2(0, -90);
            coins.ScaleTo(1, 0.35f).SetEase(Ease.OutBack);
            coins.MoveTo(coins.Position + new Vector2(0, 180), LevelFeel.DoubleRises).SetEase(Ease.OutCubic);
            coins.CanvasTo(doubled.CanvasPosition, LevelFeel.DoubleFlies).SetEase(Ease.InOutSine).SetDelay(LevelFeel.DoubleRises);
            coins.ScaleTo(0.5f, LevelFeel.DoubleFlies).SetDelay(LevelFeel.DoubleRises).OnComplete(() => Pool.Give(coins));
        }
        effects.After(LevelFeel.DoubleRises + LevelFeel.DoubleFlies, () =>
        {
            doubled.Active = true;
            doubled.Scale = new Vector2(1.8f);
            doubled.ScaleTo(1, 0.35f).SetEase(Ease.OutBack);
            effects.Burst("Ring", doubled.CanvasPosition);
        });
        return LevelFeel.DoubleRises + LevelFeel.DoubleFlies;
    }

    private float Blacken()
    {
        blackened = 0;
        effects.Play("sfx_BeginPro_Allspades");
        if (LevelEffects.Take("Thing", effects.Root) is { } spades)
        {
            spades.Get<Image>()!.Show("icons/all-spades");
            spades.Size = new Vector2(190);
            spades.Scale = Vector2.One;
            spades.CanvasPosition = new Vector2(0, 480);
            spades.CanvasTo(new Vector2(0, 40), LevelFeel.SpadesLand).SetEase(Ease.OutBack);
            spades.PunchScale(0.25f, 0.5f, 2).SetDelay(LevelFeel.SpadesLand + 0.6f);
            spades.ScaleTo(0, 0.3f).SetEase(Ease.InBack).SetDelay(LevelFeel.SpadesAfter).OnComplete(() => Pool.Give(spades));
        }
        return LevelFeel.SpadesAfter + LevelFeel.SpadesStay;
    }
}
