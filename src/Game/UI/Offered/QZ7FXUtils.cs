using Engine;
using Engine.Animation;
using Sdk.Core;

namespace Game.UI;

/// <summary>Flies copies of things across the screen.</summary>
public sealed class QZ7FXUtils : Singletion<QZ7FXUtils>
{
    /// <summary>Copies of a node swing to the end point in a second. They stay there, and are the caller's to remove.</summary>
    /// <param name="endFx">Not used.</param>
    public List<GameObject> FlyToTarget(
        GameObject template,
        GameObject startPoint,
        GameObject endPoint,
        int num,
        GameObject? endFx = null
    )
    {
        var from = startPoint.WorldPosition;
        var to = endPoint.WorldPosition;
        var copies = new List<GameObject>();
        for (var i = 0; i < num; i++)
        {
            var copy = GameObject.Instantiate(template, UIRoot.Instance.EffectRoot);
            copy.Active = true;
            copy.WorldPosition = from;
            Tweens.Number(0, 1, 1, share => copy.WorldPosition = CommonUtils.Parabola(from, to, -1, share), copy);
            copies.Add(copy);
        }
        return copies;
    }
}
