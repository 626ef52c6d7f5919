using Engine;
using Engine.Animation;
using Engine.UI;
using Game.Common;
using Sdk.Core;

namespace Game.UI;

/// <summary>Lets rewards fly to their counters and shows short effects over the windows.</summary>
public sealed partial class EffectManager : Manager<EffectManager>
{
    private const string Folder = "UI/HotelEffects/";
    private const string Burst = "vfx_Feedback_001";
    private const float Afterglow = 0.35f;
    private const float Sag = 100;

    private readonly List<Func<int, GameObject?>> counters = [];
    private double landsAt;
    private int coinsOnWay;

    /// <summary>True while something flies. What comes next waits for it, or the flight would cross another window.</summary>
    public bool IsFlying => Time.Now < landsAt;

    /// <summary>
    /// Announces a flight that begins in this many seconds, so that whatever waits for flights waits for it too.
    /// </summary>
    public void Expect(float seconds) => landsAt = Math.Max(landsAt, Time.Now + seconds);

    /// <summary>
    /// The card game's coins that the player owns but has not seen landing: those in a chest or on cards, and those on their way.
    /// The counters add them later.
    /// </summary>
    public int CoinsToLand =>
        coinsOnWay
        + UIManager.Instance.Stack.Sum(static window =>
            window switch
            {
                ClaimRewardWindow chest => chest.Coins,
                CommonRewardWindow cards => cards.Coins,
                _ => 0,
            }
        );

    /// <summary>No counter adds these coins, not even one that appears meanwhile, until the returned action is called.</summary>
    internal Action HoldBack(int coins)
    {
        coinsOnWay += coins;
        return () => coinsOnWay -= coins;
    }

    /// <summary>Adds a function that finds the counter of a resource. The ones added last are asked first.</summary>
    public void AddCounters(Func<int, GameObject?> counterOf) => counters.Add(counterOf);

    public void RemoveCounters(Func<int, GameObject?> counterOf) => counters.Remove(counterOf);

    /// <summary>Where a resource is counted on the screen now.</summary>
    public GameObject? CounterOf(int resourceId)
    {
        for (var i = counters.Count - 1; i >= 0; i--)
            if (counters[i](resourceId) is { ActiveInTree: true } counter)
                return counter;
        return null;
    }

    /// <summary>How many coins fly for an amount.</summary>
    public static int GetFlyGoldCount(int goldNum) =>
        goldNum switch
        {
            <= 1000 => 5,
            <= 5000 => 8,
            _ => 10,
        };

    public void Fly(Flight flight)
    {
        if (flight.Count < 1)
        {
            flight.Done?.Invoke();
            return;
        }
        Expect(flight.Delay + (flight.Count - 1) * flight.Between + flight.Seconds);
        Tweens.Delay(flight.Delay, () => AudioManager.Instance.PlaySound(flight.StartSound));
        for (var i = 0; i < flight.Count; i++)
            Launch(flight, i);
    }

    private static void Launch(Flight flight, int index)
    {
        var path = flight.Tree.Contains('/') ? flight.Tree : Folder + flight.Tree;
        if (Pool.Take(path, flight.Window ?? UIRoot.Instance.EffectRoot) is not { } body)
        {
            // The callback of the landing must come in any case.
            Land(flight, index, flight.To, isSeen: true);
            return;
        }
        if (body.TryFind("Icon")?.Get<Image>() is { } icon)
        {
            icon.Alpha = flight.Model ? 0 : 1;
            if (flight.Sprite.Length > 0)
                icon.Show(flight.Sprite);
        }
        var copy = flight.Model ? GameObject.Instantiate(flight.Model, body) : null;
        if (copy)
        {
            copy.Active = true;
            copy.Position = default;
        }
        var chance = Host.Random;
        var from = flight.From + new Vector2(chance.NextSingle() - 0.5f, chance.NextSingle() - 0.5f) * 2 * flight.Scatter;
        Vector2? pull = null;
        var target = flight.Target;
        body.Size = flight.Size;
        body.Scale = Vector2.One;
        body.Rotation = 0;
        body.CanvasPosition = from;
        // When the counter disappears, the flight goes on to another one, or else to its last place.
        var to = flight.To;
        Tweens
            .Number(0, 1, flight.Seconds, share =>
            {
                // In the frame in which a counter goes, its window still names it.
                if (target is { IsDestroyed: true })
                    target = null;
                else
                    target ??= flight.FindTarget?.Invoke();
                if (target)
                    to = target.CanvasPosition;
                pull ??= flight.Pull ?? BendOf(flight, from, to);
                body.CanvasPosition = Curve.Bend(from, pull.Value, to, share);
                body.Scale = new Vector2(1 + (flight.EndScale - 1) * share);
                body.Rotation = flight.Turn * share;
            })
            .SetEase(Ease.InOutSine)
            .SetDelay(flight.Delay + index * flight.Between)
            .OnComplete(() =>
            {
                Land(flight, index, to, body.Active && flight.IsGreeted);
                Leave(body, copy, flight.Stay);
            });
    }

    /// <summary>The point towards which the way is bent.</summary>
    private static Vector2 BendOf(Flight flight, Vector2 from, Vector2 to)
    {
        var chance = Host.Random;
        // By chance, so that each icon takes another way: shares of the whole way, across and upwards.
        var shares = new Vector2(float.Lerp(-0.4f, 0.4f, chance.NextSingle()), float.Lerp(0.2f, 0.9f, chance.NextSingle()));
        var pull = from + (to - from) * shares;
        if (flight.Path == FlyItemType.Parabola)
            pull = (from + to) / 2 - new Vector2(0, 2 * Sag);
        // An arc that starts near the window's edge must not lead out of sight.
        var side = Math.Max(0, Screen.Canvas.X / 2 - flight.Size.X);
        return pull with { X = Math.Clamp(pull.X, -side, side) };
    }

    private static void Land(Flight flight, int index, Vector2 at, bool isSeen)
    {
        if (index == 0 && isSeen)
        {
            AudioManager.Instance.PlaySound(flight.LandSound);
            PlayEffect(Burst, at, window: flight.Window);
        }
        var counter = flight.Pulses ?? flight.Target;
        if (counter && isSeen)
        {
            counter.KillTweens();
            counter.ScaleTo(Pulse(counter.Size), 0.2f).OnComplete(() => counter.ScaleTo(1, 0.15f));
        }
        // A caller that fails must not leave the icon on the screen.
        flight.Landed.Run(index);
        if (index == flight.Count - 1)
            flight.Done.Run();
    }

    // An icon grows by half; a larger button or bar by the same number of pixels.
    private static float Pulse(Vector2 size) => 1 + Math.Min(0.5f, 40 / Math.Max(1, Math.Max(size.X, size.Y)));

    // An icon that stays for a moment swells and shrinks away. Otherwise it disappears at once, and only its trail fades.
    private static void Leave(GameObject body, GameObject? copy, float stay)
    {
        var time = Math.Min(stay, 0.5f);
        if (time > 0)
            body.ScaleTo(1.4f * body.Scale.X, 0.4f * time).OnComplete(() => body.ScaleTo(0, 0.5f * time).OnComplete(Clear));
        else
            Clear();

        void Clear()
        {
            if (body.TryFind("Icon")?.Get<Image>() is { } landed)
                landed.Alpha = 0;
            copy?.Destroy();
            Tweens.Delay(Math.Max(Afterglow, stay - time), () => Pool.Give(body));
        }
    }

    /// <summary>Restarts an effect that is part of a window: its clip plays when the node is switched on.</summary>
    public static void Restart(GameObject effect)
    {
        effect.Active = false;
        effect.Active = true;
    }

    /// <summary>Shows a tree of <c>UI/HotelEffects</c> for a while, over all windows or in one, then calls back.</summary>
    public static GameObject? PlayEffect(
        string effectName,
        Vector2 at,
        float duration = 1.5f,
        Action? action = null,
        GameObject? window = null
    )
    {
        if (Pool.Take(Folder + effectName, window ?? UIRoot.Instance.EffectRoot) is not { } effect)
        {
            action?.Invoke();
            return null;
        }
        effect.CanvasPosition = at;
        Tweens
            .Delay(duration, () =>
            {
                Pool.Give(effect);
                action?.Invoke();
            })
            .SetReal();
        return effect;
    }
}
