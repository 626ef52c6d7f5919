using Engine;
using Engine.Animation;
using Engine.UI;
using Game.Cards.Rules;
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

    // The hand takes a card when it is so far past it.
    private const float TakesBehind = 400 * CardPassDefine.LayoutScale;

    // Canvas units a second at which a card flies into the hand, and the speeds of what the vacuum draws in.
    private const float IntoHand = 600;
    private static readonly float[] IntoVacuum = [600, 900, 1200];

    // So close to the vacuum everything shrinks, and flies twice as fast.
    private const float Near = 150;

    private readonly GameObject hand = window.Find("InitCleanNormallCardPanel/CleanHand")!;
    private readonly GameObject vacuum = window.Find("InitCleanNormallCardPanel/VacuumingPanel")!;
    private readonly GameObject doubled = window.Find("SafeArea/TempBoxContent/DoubleEffect")!;
    private int booms;
    private int blackCards;
    private int blackPadLocks;

    /// <summary>Where the hand leaves the table, far enough to the right to have taken every card.</summary>
    public static Vector2 HandEnds => new(Screen.Canvas.X / 2 + TakesBehind, 50);

    private static Vector2 HandRests => new(90 - Screen.Canvas.X / 2, 50);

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

    /// <summary>The time at which the hand takes a card from its place.</summary>
    public static float HandTakes(Vector2 at) =>
        LevelFeel.HandSweepsAfter + LevelFeel.HandSweeps * (at.X + TakesBehind - HandRests.X) / (HandEnds.X - HandRests.X);

    /// <summary>The flight of a card that the hand takes: first into the hand, then away with it.</summary>
    public static CardFlight WithHand(Vector2 at, float taken)
    {
        var meets = taken + Vector2.Distance(at, HandAt(taken)) / IntoHand;
        var rest = Math.Max(LevelFeel.HandSweepsAfter + LevelFeel.HandSweeps - meets, 0.01f);
        return new(rest) { IsThrown = true, Via = (HandAt(meets), new(meets - taken) { IsThrown = true, Turns = 1 }) };
    }

    /// <summary>The flight of something that the vacuum draws in from a place.</summary>
    public static CardFlight ToVacuum(Vector2 from)
    {
        var speed = IntoVacuum[Host.Random.Next(IntoVacuum.Length)];
        var way = Vector2.Distance(from, Mouth);
        var end = new CardFlight(Math.Min(way, Near) / speed / 2) { IsThrown = true };
        return way <= Near
            ? end
            : end with
            {
                Via = (Vector2.Lerp(Mouth, from, Near / way), end with { Seconds = (way - Near) / speed }),
            };
    }

    /// <summary>
    /// The time at which the next card is struck to become a spade: they change one by one, each with a sound, and the padlocks
    /// meanwhile. What lies off the screen changes silently with the next.
    /// </summary>
    public float NextSpade(bool isPadLock, bool isOnScreen)
    {
        ref var before = ref isPadLock ? ref blackPadLocks : ref blackCards;
        var turns = LevelFeel.SpadesAfter + LevelFeel.SpadeEach * before;
        if (!isOnScreen)
            return turns;
        effects.Play($"sfx_BeginPro_Allspades_Boom{1 + booms % Booms}", turns);
        booms++;
        before++;
        return turns;
    }

    private static Vector2 HandAt(float time) =>
        Vector2.Lerp(HandRests, HandEnds, Math.Clamp((time - LevelFeel.HandSweepsAfter) / LevelFeel.HandSweeps, 0, 1));

    /// <summary>The hand drops in at the left, rests for a moment, and sweeps.</summary>
    private float Sweep()
    {
        effects.Play("sfx_BeginPro_Movecard");
        hand.KillTweens();
        hand.Active = true;
        hand.Position = HandRests with { Y = 520 };
        hand.MoveTo(HandRests, LevelFeel.HandComes).SetEase(Ease.OutBack);
        hand.MoveTo(HandEnds, LevelFeel.HandSweeps)
            .SetEase(Ease.Linear)
            .SetDelay(LevelFeel.HandSweepsAfter)
            .OnComplete(() =>
            {
                hand.Active = false;
                effects.Burst("Clean", new Vector2(0, CardPassDefine.LayoutCenterY));
            });
        return LevelFeel.HandSweepsAfter + LevelFeel.HandSweeps;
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
        booms = blackCards = blackPadLocks = 0;
        effects.Play("sfx_BeginPro_Allspades");
        if (LevelEffects.Take("Thing", effects.Root) is { } spades)
        {
            spades.Get<Image>()!.Show("icons/all-spades");
            spades.Size = new Vector2(190);
            spades.Scale = Vector2.One;
            spades.CanvasPosition = new Vector2(0, 480);
            spades.CanvasTo(new Vector2(0, 40), LevelFeel.SpadesLand).SetEase(Ease.OutBack);
            spades.PunchScale(0.25f, 0.5f, 2).SetDelay(LevelFeel.SpadesLand + 0.6f);
            spades.ScaleTo(0, 0.3f).SetEase(Ease.InBack).SetDelay(LevelFeel.SpadesGo).OnComplete(() => Pool.Give(spades));
        }
        return LevelFeel.SpadesAfter + LevelFeel.SpadesStay;
    }
}
