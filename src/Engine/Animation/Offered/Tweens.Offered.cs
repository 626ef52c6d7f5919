namespace Engine.Animation;

public static partial class Tweens
{
    /// <summary>Follows a smooth curve through canvas points, from where the node is.</summary>
    public static Tween PathTo(this GameObject node, IReadOnlyList<Vector2> points, float seconds)
    {
        Vector2[] all = [];
        return Number(0, 1, seconds, at => node.CanvasPosition = Curve.Through(all, at), node)
            .OnStart(() => all = [node.CanvasPosition, .. points]);
    }

    /// <summary>Stops all tweens of a node where they are. Each goes on when it is no longer <see cref="Tween.Paused"/>.</summary>
    public static void PauseTweens(this GameObject node)
    {
        foreach (var tween in Running)
            if (tween.Target == node)
                tween.Paused = true;
    }
}
