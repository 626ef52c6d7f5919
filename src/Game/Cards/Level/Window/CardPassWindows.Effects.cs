using Engine;
using Engine.Animation;
using Engine.UI;
using Game.UI;

namespace Game.Cards.Level;

// Light, dust and splinters: short trees from the pool, over the cards.
public sealed partial class CardPassWindows
{
    private const string Effects = "UI/CardPassUI/CardPassEffects/";

    private GameObject effectRoot = null!;

    /// <summary>Shows an effect for a while at a place on the canvas.</summary>
    private void Burst(string name, Vector2 at, float after = 0, float lasts = 1.4f)
    {
        if (after > 0)
        {
            After(after, () => Burst(name, at, 0, lasts));
            return;
        }
        if (Pool.Take(Effects + name, effectRoot) is not { } effect)
            return;
        effect.CanvasPosition = at;
        // Not tied to this window: the pool gets it back whatever closes the level.
        Tweens.Delay(lasts, () => Pool.Give(effect));
    }

    /// <summary>Lets a picture fly from one place to another, turning, and calls back when it is there.</summary>
    private void Throw(
        string sprite,
        Vector2 from,
        Vector2 to,
        float after,
        float seconds,
        float spin,
        Action? landed = null,
        float size = 84
    )
    {
        if (Pool.Take(Effects + "Thing", effectRoot) is not { } thing)
            return;
        thing.Get<Image>()!.Show(sprite);
        thing.Size = new Vector2(size);
        thing.Scale = Vector2.Zero;
        thing.CanvasPosition = from;
        var top = (from + to) / 2 + new Vector2(0, 130);
        Tweens
            .Number(0, 1, seconds, share =>
            {
                thing.CanvasPosition = Curve.Bend(from, top, to, share);
                thing.Rotation = spin * share;
                thing.Scale = new Vector2(Math.Min(1, share * 6));
            })
            .SetEase(Ease.InOutSine)
            .SetDelay(after)
            .OnComplete(() =>
            {
                thing.Rotation = 0;
                Pool.Give(thing);
                if (mIsOpen)
                    landed?.Invoke();
            });
    }

    /// <summary>The coins that are told next fly from a place to the level's counter.</summary>
    private void FlyCoins(Vector2 from, int coins, float after)
    {
        var counter = GetItem("SafeArea/TempBoxContent/GoldGroup/Icon");
        doCoinsFly = true;
        coinsOnWay += coins;
        After(after, () => EffectManager.Instance.Fly(
                new Flight("icons/coin", from, counter.CanvasPosition)
                {
                    Target = counter,
                    Count = EffectManager.GetFlyGoldCount(coins),
                    Scatter = 34,
                    Size = new Vector2(54),
                    StartSound = "sfx_ui_Common_Coins",
                    LandSound = "sfx_ui_Common_Coins_down",
                    Done = () =>
                    {
                        coinsOnWay -= coins;
                        if (mIsOpen)
                            CountLevelGold();
                    },
                }
            ));
    }

    /// <summary>The whole table trembles.</summary>
    private void Quake(float strength, float after) => After(after, () =>
        {
            if (!table.HasTweens())
                table.Shake(strength, 0.45f);
        });

    /// <summary>Changes the light on the scenery, not on the cards; unlike a shade it costs nothing to draw.</summary>
    private void Tint(Color color)
    {
        background.KillTweens();
        background.Get<Image>()!.ColorTo(color, 0.25f);
    }
}
