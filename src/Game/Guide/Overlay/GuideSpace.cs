using Engine;

namespace Game.Guide;

/// <summary>
/// Where a step's words may lie: on the screen, and clear of its target, its finger and each other. There they stay until the target
/// moves.
/// </summary>
public sealed class GuideSpace
{
    private const float Gap = 14;
    private const float Edge = 8;

    // Words are not moved when their target moves less than this.
    private const float Restless = 16;

    private readonly List<GuideBox> taken = [];
    private Vector2 lastTarget;
    private Vector2 lastCanvas;

    /// <summary>
    /// False while neither the target nor the screen's edge has moved: the words stay. Else all space is free, and they are to be
    /// placed anew.
    /// </summary>
    public bool TryClear(Vector2 target)
    {
        if (lastCanvas == Screen.Canvas && Vector2.Distance(lastTarget, target) <= Restless)
            return false;
        lastCanvas = Screen.Canvas;
        lastTarget = target;
        taken.Clear();
        return true;
    }

    /// <summary>Keeps the words that are placed from now on off this.</summary>
    public void Take(GuideBox box) => taken.Add(box);

    /// <summary>Moves words to the nearest free place, or else to where they cover as little as can be.</summary>
    public void Place(GameObject words, GuideBox box)
    {
        var way = WayToFreePlace(box);
        words.Position += way;
        Take(box.Moved(way));
    }

    private Vector2 WayToFreePlace(GuideBox box)
    {
        var half = Screen.Canvas / 2 - new Vector2(Edge);
        List<Vector2> ways = [Vector2.Zero];
        foreach (var other in taken)
        {
            var up = other.Max - box.Min + new Vector2(Gap);
            var down = other.Min - box.Max - new Vector2(Gap);
            var level = other.Middle.Y - box.Middle.Y;
            ways.AddRange([new(0, up.Y), new(0, down.Y), new(up.X, level), new(down.X, level)]);
        }
        var onScreen = ways.Select(way => Vector2.Min(Vector2.Max(way, -half - box.Min), half - box.Max));
        return onScreen.MinBy(way => (Covered(way), way.LengthSquared()));

        float Covered(Vector2 way) => MathF.Round(taken.Sum(box.Moved(way).Overlap));
    }
}
