using System.Collections;
using Engine;

namespace Game.Common;

/// <summary>Motions as routines, which end with the component that starts them.</summary>
public static class CommonCoroutine
{
    /// <summary>Moves the node at an even pace, from its place at the first step.</summary>
    public static IEnumerator MoveToForSec(GameObject trans, Vector2 worldPosition, float sec)
    {
        var start = trans.WorldPosition;
        for (var share = 0f; share < 1; )
        {
            share = sec > 0 ? Math.Min(1, share + Time.Delta / sec) : 1;
            trans.WorldPosition = Vector2.Lerp(start, worldPosition, share);
            yield return null;
        }
    }
}
