using System.Collections;
using Engine;
using Engine.Animation;

namespace Game.Common;

// Lets copies of any node fly on a bent path, one landing after another. Places are in world units. Rewards on their
// way to the currency bar are EffectManager's.
public static partial class TransformFly
{
    private const float BetweenLandings = 0.15f;

    /// <summary>Flies copies after a node that may move. The callback gets each copy's number when it lands.</summary>
    public static float FlyToTargetTransform(
        GameObject source,
        GameObject target,
        GameObject flyPrefab,
        GameObject? attachEffect,
        GameObject parent,
        FlyData data,
        Action<int>? callback
    ) => FlyToTargetTransform(source.WorldPosition, target, flyPrefab, attachEffect, parent, data, callback);

    /// <summary>
    /// Flies from a place instead. With a delay of 0 or more, the callback comes that much after the landing. Returns the seconds
    /// after which all have landed.
    /// </summary>
    public static float FlyToTargetTransform(
        Vector2 srcPos,
        GameObject targetTransform,
        GameObject flyPrefab,
        GameObject? attachEffect,
        GameObject parent,
        FlyData data,
        Action<int>? callback,
        float delayCallback = -1
    )
    {
        for (var i = 0; i < data.objCount; i++)
            Launch(
                i,
                srcPos,
                targetTransform.WorldPosition,
                targetTransform,
                flyPrefab,
                attachEffect,
                parent,
                data,
                callback,
                delayCallback
            );
        return data.duration + data.objCount * BetweenLandings;
    }

    /// <summary>Flies copies to a place. The tip, a part of the template, shows only on the copy that lands first.</summary>
    public static float FlyToTargetPos(
        Vector2 srcPos,
        Vector2 targetPos,
        GameObject flyPrefab,
        GameObject? attachEffect,
        GameObject parent,
        FlyData data,
        Action<int>? callback,
        float delayCallback = -1,
        GameObject? firstSpecialTip = null
    )
    {
        firstSpecialTip?.Active = false;
        // Backwards, so that the first to land is drawn over the others.
        for (var i = data.objCount - 1; i >= 0; i--)
        {
            if (i == 0)
                firstSpecialTip?.Active = true;
            Launch(i, srcPos, targetPos, null, flyPrefab, attachEffect, parent, data, callback, delayCallback);
        }
        return data.duration + data.objCount * BetweenLandings;
    }

    private static void Launch(
        int index,
        Vector2 from,
        Vector2 to,
        GameObject? target,
        GameObject flyPrefab,
        GameObject? attachEffect,
        GameObject parent,
        FlyData data,
        Action<int>? callback,
        float delayCallback
    )
    {
        var copy = GameObject.Instantiate(flyPrefab, parent);
        copy.Rotation = 0;
        copy.WorldPosition = from;
        copy.Active = true;
        if (attachEffect is not null)
            GameObject.Instantiate(attachEffect, copy).Position = default;

        var pull = getControlType(from, to, data.controlType);
        var seconds = data.duration + index * BetweenLandings;
        if (data.scaleAnimate)
            copy.ScaleTo(data.scaleTo, seconds);
        if (target is null)
            FlyUnit.Start(from, to, pull, copy, seconds, 0, Land);
        else
            FlyUnit.Start(from, target, pull, copy, seconds, 0, Land);

        void Land()
        {
            copy.Destroy();
            // Not on the window that has launched it: that may be closed by now.
            TimeTaskManager.Instance.StartRoutine(DelayCall(delayCallback, callback, index));
        }
    }

    /// <summary>A routine that calls after so many seconds: below 0 in its first step, and with 0 in the next frame.</summary>
    public static IEnumerator DelayCall<T>(float delay, Action<T>? action, T param1)
    {
        if (delay >= 0)
            yield return delay > 0 ? Wait.Seconds(delay) : null;
        action?.Invoke(param1);
    }

    /// <summary>How copies fly.</summary>
    /// <param name="duration">Seconds until the first one lands.</param>
    /// <param name="scaleTo">Its size when it lands, if the size changes on the way.</param>
    public record struct FlyData(int objCount, float duration, bool scaleAnimate, float scaleTo, ControlType controlType)
    {
        public static readonly FlyData DefaultData = new(3, 0.5f, false, 1, ControlType.Left);
    }
}
