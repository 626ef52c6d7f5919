/*
 * Turns nodes drawn by different cameras into boxes in one shared space, where touches and other
 * boxes can be compared with them; each operation returns a new value.
 */
using Engine;

namespace Game.Guide;

/// <summary>An upright rectangle on the interface's canvas: a lesson's target, or one of its pieces.</summary>
public readonly record struct GuideBox(Vector2 Min, Vector2 Max)
{
    public Vector2 Middle => (Min + Max) / 2;

    public Vector2 Size => Max - Min;

    /// <summary>The place where the player sees the node, whichever camera shows it.</summary>
    public static GuideBox Of(GameObject node)
    {
        var camera = Camera.Of(node);
        var toCanvas = node.ToCanvas;
        var min = node.RectMin;
        var size = node.Size;
        // All four corners are joined, because a turned node's extremes may lie at any of them.
        return Corner(min)
            .With(Corner(min + size))
            .With(Corner(min + size with { X = 0 }))
            .With(Corner(min + size with { Y = 0 }));

        GuideBox Corner(Vector2 local)
        {
            var at = Camera.Interface.ScreenToCanvas(camera.CanvasToScreen(Vector2.Transform(local, toCanvas)));
            return new(at, at);
        }
    }

    public static GuideBox About(Vector2 middle, Vector2 size) => new(middle - size / 2, middle + size / 2);

    public GuideBox With(GuideBox other) => new(Vector2.Min(Min, other.Min), Vector2.Max(Max, other.Max));

    public GuideBox Moved(Vector2 by) => new(Min + by, Max + by);

    /// <summary>
    /// Clamping leaves only a place inside unchanged, so the borders count as inside.
    /// </summary>
    public bool Holds(Vector2 place) => Vector2.Clamp(place, Min, Max) == place;

    public float Overlap(GuideBox other)
    {
        // Without the floor at zero, boxes apart on both axes, say by 2 and 3, would seem to share
        // 6.
        var shared = Vector2.Max(Vector2.Min(Max, other.Max) - Vector2.Max(Min, other.Min), Vector2.Zero);
        return shared.X * shared.Y;
    }
}
