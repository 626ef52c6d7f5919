using Engine;
using Engine.Animation;
using Game.Common;

namespace Game.UI;

public static partial class CommonUtils
{
    /// <summary>Marks the parts of a thing that swell when it is tapped.</summary>
    public const string DoScaleTag = "DoScale";

    /// <summary>
    /// Makes a node, or those of its tagged parts that are shown, swell for a moment. Quick taps do not add up.
    /// </summary>
    public static void DoScale(GameObject node, bool checkTag = false)
    {
        if (!checkTag)
        {
            node.GetOrAdd<Swell>().Begin();
            return;
        }
        List<GameObject> parts = [node];
        node.VisitChildren(parts.Add);
        foreach (var part in parts)
            if (part is { Tag: DoScaleTag, ActiveInTree: true })
                part.GetOrAdd<Swell>().Begin();
    }

    private sealed class Swell : Component
    {
        private const float By = 1.1f;
        private const float Seconds = 0.08f;

        private Tween? running;
        private Vector2 rest;

        public void Begin()
        {
            if (running is null)
                rest = Node.Scale;
            running?.Kill();
            Node.Scale = rest;
            running = Tweens
                .Sequence(Node)
                .Append(Node.ScaleTo(rest * By, Seconds))
                .Append(Node.ScaleTo(rest, Seconds))
                .OnComplete(() => running = null);
        }
    }
}
