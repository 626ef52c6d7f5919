using Engine;
using Engine.Animation;
using Game.Frame;

namespace Game.UI;

public sealed partial class EffectManager
{
    /// <summary>Does nothing: each effect removes itself, and none may end before its callback.</summary>
    public void ClearAll() { }

    /// <summary>Hides everything that flies or bursts. Callbacks for landings are still called.</summary>
    public void HideAll()
    {
        foreach (var effect in UIRoot.Instance.EffectRoot.Children)
            effect.Active = false;
    }

    /// <summary>Calls back after this many seconds of the game.</summary>
    public void SetEndCallback(float time, Action? action)
    {
        if (action is not null)
            Tweens.Delay(time, action);
    }

    public static Vector2 Bezier(float t, Vector2 a, Vector2 b, Vector2 c) => Curve.Bend(a, b, c, Math.Clamp(t, 0, 1));

    /// <summary>Flies a picture.</summary>
    public void FlySprite(Flight data) => Fly(data);

    /// <summary>The same: all that flies is taken from the pool.</summary>
    public void FlySpriteCache(Flight data) => Fly(data);

    /// <summary>
    /// Flies copies of a node to a place, from around the start and one shortly after the other, and calls back after the last.
    /// </summary>
    /// <param name="playFeedback">Whether the landing is seen.</param>
    public void FlyObjects(
        GameObject target,
        Vector2 srcPos,
        Vector2 destPos,
        float time,
        int effectNum,
        float delay,
        Action? action = null,
        GameObject? endTrans = null,
        bool playFeedback = true
    ) =>
        Fly(
            CopyOf(target, srcPos, destPos, time, null) with
            {
                Count = effectNum,
                Scatter = 50,
                Between = 0.03f,
                Delay = delay,
                Pulses = endTrans,
                IsGreeted = playFeedback,
                Done = action,
            }
        );

    /// <summary>One diamond, whatever the number.</summary>
    public void FlyDiamonds(
        Vector2 srcPos,
        Vector2? destPos,
        float time,
        int diamondNum,
        Action? action = null,
        GameObject? endTrans = null
    ) => FlyDiamond(srcPos, destPos, time, action, endTrans);

    /// <summary>A coin of the hotel by the name of its tree, over all windows or in one.</summary>
    public void FlyCoinCache(
        string effPath,
        Vector2 srcPos,
        Vector2? destPos,
        float time,
        Action? action = null,
        GameObject? endTrans = null,
        GameObject? rootTrans = null
    )
    {
        var counter = destPos is null ? CounterOf(ResourceId.Coin) : null;
        Fly(
            Simple("", srcPos, destPos ?? counter?.CanvasPosition ?? default, time, action) with
            {
                Tree = effPath,
                Target = counter,
                Pulses = endTrans,
                Window = rootTrans,
                StartSound = "sfx_ui_Common_Coins",
                LandSound = "sfx_ui_Common_Coins_down",
            }
        );
    }

    /// <summary>Shows an effect in the middle of a node and then calls back.</summary>
    /// <param name="isDestory">Whether it goes by then; else the caller gives it back to the pool.</param>
    public static GameObject? PlayEffectCache(
        string effectName,
        GameObject effectParent,
        float duration,
        bool isDestory,
        Action? action = null
    )
    {
        var effect = Pool.Take(Folder + effectName, effectParent);
        if (effect is not null)
            effect.Position = default;
        Tweens
            .Delay(duration, () =>
            {
                action.Run();
                if (isDestory && effect)
                    Pool.Give(effect);
            })
            .SetReal();
        return effect;
    }

    /// <summary>A copy of the star turns once on its way to a node, and lands in so many times its size.</summary>
    public void FlyStar(
        GameObject starObj,
        Vector2 srcPos,
        GameObject destPos,
        float time,
        Action? action = null,
        float scale = 1
    ) => Fly(Following(srcPos, destPos, time, action, scale) with { Model = starObj });
}
