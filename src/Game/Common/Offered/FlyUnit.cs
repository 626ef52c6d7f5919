using System.Collections;
using Engine;
using Engine.Animation;

namespace Game.Common;

/// <summary>Moves one node on a bent path, in world units. If the node is destroyed, the callback does not come.</summary>
public static class FlyUnit
{
    /// <summary>Flies to a node that may move. If that is destroyed, the flight ends in the middle of the world.</summary>
    public static void Start(
        Vector2 srcPos,
        GameObject targetTransform,
        Vector2 controlPos,
        GameObject transform,
        float totalTime,
        float delay,
        Action? callback
    ) =>
        TimeTaskManager.Instance.StartRoutine(
            Fly(
                srcPos,
                () => targetTransform ? targetTransform.WorldPosition : default,
                controlPos,
                transform,
                totalTime,
                delay,
                callback
            )
        );

    public static void Start(
        Vector2 srcPos,
        Vector2 targetPos,
        Vector2 controlPos,
        GameObject transform,
        float totalTime,
        float delay,
        Action? callback
    ) => TimeTaskManager.Instance.StartRoutine(Fly(srcPos, () => targetPos, controlPos, transform, totalTime, delay, callback));

    /// <summary>A place on the path from a to c that b pulls to its side; t runs from 0 to 1.</summary>
    public static Vector2 bezier(float t, Vector2 a, Vector2 b, Vector2 c) => Curve.Bend(a, b, c, Math.Clamp(t, 0, 1));

    // No tween, because whoever ends the node's tweens on the way would also end the flight, and its callback would never come.
    private static IEnumerator Fly(
        Vector2 from,
        Func<Vector2> to,
        Vector2 pull,
        GameObject node,
        float seconds,
        float delay,
        Action? callback
    )
    {
        if (delay > 0)
            yield return Wait.Seconds(delay);
        for (var time = 0f; node && time < seconds; )
        {
            time += Time.Delta;
            node.WorldPosition = bezier(time / seconds, from, pull, to());
            yield return Wait.EndOfFrame;
        }
        if (!node)
            yield break;
        // What else moved it on the way stops with the flight.
        node.PauseTweens();
        callback?.Invoke();
    }
}
