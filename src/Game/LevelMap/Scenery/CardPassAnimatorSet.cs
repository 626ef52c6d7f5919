using Engine;
using Engine.Animation;

namespace Game.LevelMap;

/// <summary>
/// On a layer of the map: only the children in sight are switched on, so that the others neither move nor are drawn.
/// </summary>
public sealed class CardPassAnimatorSet : Component
{
    private readonly Dictionary<GameObject, double> forcedUntil = [];
    private (float Left, float Right) sight;

    /// <summary>Children that stay off also in sight.</summary>
    public HashSet<GameObject> Masked { get; } = [];

    /// <summary>
    /// Keeps children on for this many seconds, also out of sight, so that a motion that has begun plays to its end.
    /// </summary>
    public void ForceAnimation(IEnumerable<GameObject> children, float seconds)
    {
        foreach (var child in children)
            forcedUntil[child] = Time.Now + seconds;
        Show(sight);
        Tweens.Delay(seconds + 0.1f, () => Show(sight), Node);
    }

    public void Show((float Left, float Right) sight)
    {
        this.sight = sight;
        foreach (var child in Node.Children)
        {
            var left = child.Position.X + child.RectMin.X * child.Scale.X;
            var isSeen = left < sight.Right && left + child.Size.X * child.Scale.X > sight.Left;
            child.Active = !Masked.Contains(child) && (isSeen || Time.Now < forcedUntil.GetValueOrDefault(child));
        }
    }
}
