using Engine.UI;

namespace Engine.Animation;

/// <summary>Makes tweens and drives them. Each ends with its node.</summary>
public static partial class Tweens
{
    private static readonly List<Tween> Running = [];

    /// <summary>How many are running.</summary>
    public static int Count => Running.Count;

    /// <summary>An empty sequence, ended with the node when one is given.</summary>
    public static Sequence Sequence(GameObject? target = null)
    {
        var sequence = new Sequence();
        sequence.SetTarget(target);
        Add(sequence);
        return sequence;
    }

    /// <summary>Calls back after a time.</summary>
    public static Tween Delay(float seconds, Action action, GameObject? target = null) =>
        Number(0, 1, seconds, static _ => { }, target).OnComplete(action);

    /// <summary>Runs a number from one value to another.</summary>
    public static Tween Number(float from, float to, float seconds, Action<float> write, GameObject? target = null) =>
        Make(target, seconds, () => from, write, _ => to, Between);

    /// <summary>Moves any value of your own.</summary>
    public static Tween Make<T>(
        GameObject? target,
        float seconds,
        Func<T> read,
        Action<T> write,
        Func<T, T> end,
        Func<T, T, float, T> between
    )
    {
        var tween = new ValueTween<T>(read, write, end, between) { Target = target, Duration = Math.Max(0, seconds) };
        Add(tween);
        return tween;
    }

    /// <summary>Moves to a place counted from the parent's pivot.</summary>
    public static Tween MoveTo(this GameObject node, Vector2 to, float seconds) =>
        Vector(node, seconds, () => node.Position, at => node.Position = at, to);

    /// <summary>Moves to a place counted from the anchors.</summary>
    public static Tween AnchoredTo(this GameObject node, Vector2 to, float seconds) =>
        Vector(node, seconds, () => node.Anchored, at => node.Anchored = at, to);

    /// <summary>Moves to a place on the canvas.</summary>
    public static Tween CanvasTo(this GameObject node, Vector2 to, float seconds) =>
        Vector(node, seconds, () => node.CanvasPosition, at => node.CanvasPosition = at, to);

    /// <summary>Moves to a place in the world.</summary>
    public static Tween WorldTo(this GameObject node, Vector2 to, float seconds) =>
        Vector(node, seconds, () => node.WorldPosition, at => node.WorldPosition = at, to);

    /// <summary>Moves sideways only.</summary>
    public static Tween MoveXTo(this GameObject node, float x, float seconds) =>
        Number(node, seconds, () => node.Position.X, at => node.Position = node.Position with { X = at }, x);

    /// <summary>Moves up or down only.</summary>
    public static Tween MoveYTo(this GameObject node, float y, float seconds) =>
        Number(node, seconds, () => node.Position.Y, at => node.Position = node.Position with { Y = at }, y);

    /// <summary>Moves by an offset from wherever the node is when the motion begins.</summary>
    public static Tween MoveBy(this GameObject node, Vector2 by, float seconds) =>
        Make(node, seconds, () => node.Position, at => node.Position = at, from => from + by, Between);

    /// <summary>Grows or shrinks evenly.</summary>
    public static Tween ScaleTo(this GameObject node, float to, float seconds) => node.ScaleTo(new Vector2(to), seconds);

    /// <summary>Grows or shrinks.</summary>
    public static Tween ScaleTo(this GameObject node, Vector2 to, float seconds) =>
        Vector(node, seconds, () => node.Scale, at => node.Scale = at, to);

    /// <summary>Turns to an angle in degrees; more than 360 makes whole turns.</summary>
    public static Tween RotateTo(this GameObject node, float to, float seconds) =>
        Number(node, seconds, () => node.Rotation, at => node.Rotation = at, to);

    /// <summary>Changes the rectangle.</summary>
    public static Tween SizeTo(this GameObject node, Vector2 to, float seconds) =>
        Vector(node, seconds, () => node.Size, at => node.Size = at, to);

    /// <summary>Fades a node with everything below it.</summary>
    public static Tween FadeTo(this GameObject node, float alpha, float seconds)
    {
        var group = node.GetOrAdd<Group>();
        return Number(node, seconds, () => group.Alpha, now => group.Alpha = now, alpha);
    }

    /// <summary>Changes the colour of a picture or text.</summary>
    public static Tween ColorTo(this Graphic graphic, Color to, float seconds) =>
        Make(graphic.Node, seconds, () => graphic.Color, now => graphic.Color = now, _ => to, Color.Lerp);

    /// <summary>Shakes the node about its place and brings it back.</summary>
    public static Tween Shake(this GameObject node, float strength, float seconds, int shakes = 10, bool fades = true)
    {
        var home = Vector2.Zero;
        var turn = Host.Random.NextSingle() * MathF.Tau;
        return Number(0, 1, seconds, Show, node).OnStart(() => home = node.Position).SetEase(Ease.Linear);

        void Show(float at)
        {
            var left = fades ? 1 - at : 1;
            // Each shake goes another way.
            var angle = turn + at * shakes * 2.4f;
            var swing = MathF.Sin(at * shakes * MathF.PI) * strength * left;
            node.Position = at >= 1 ? home : home + new Vector2(MathF.Cos(angle), MathF.Sin(angle)) * swing;
        }
    }

    /// <summary>Scales the node up by a share and lets it swing back.</summary>
    public static Tween PunchScale(this GameObject node, float by, float seconds, int swings = 3)
    {
        var home = Vector2.One;
        return Number(0, 1, seconds, Show, node).OnStart(() => home = node.Scale).SetEase(Ease.Linear);

        void Show(float at) => node.Scale = at >= 1 ? home : home * (1 + by * MathF.Sin(at * swings * MathF.PI) * (1 - at));
    }

    /// <summary>
    /// Kills all tweens of a node, or lets them jump to their end; with <paramref name="below"/> also those of all nodes below
    /// it.
    /// </summary>
    public static void KillTweens(this GameObject node, bool complete = false, bool below = false)
    {
        for (var i = Running.Count - 1; i >= 0 && i < Running.Count; i--)
            Running[i].EndFor(node, complete, below);
    }

    /// <summary>True while a tween moves the node.</summary>
    public static bool HasTweens(this GameObject node)
    {
        foreach (var tween in Running)
            if (tween.Moves(node))
                return true;
        return false;
    }

    internal static void Add(Tween tween) => Running.Add(tween);

    // A sequence moves its parts itself.
    internal static void RunAll() => Steps.Run(Running, static tween => !tween.IsInSequence && tween.Tick());

    internal static void Reset() => Running.Clear();

    private static Tween Vector(GameObject node, float seconds, Func<Vector2> read, Action<Vector2> write, Vector2 to) =>
        Make(node, seconds, read, write, _ => to, Between);

    private static Tween Number(GameObject node, float seconds, Func<float> read, Action<float> write, float to) =>
        Make(node, seconds, read, write, _ => to, Between);

    // Unlike Lerp, these never touch a value that is the same at both ends. A text is drawn on whole pixels, and would now and then
    // jump aside while it slides up.
    private static float Between(float from, float to, float share) => from + (to - from) * share;

    private static Vector2 Between(Vector2 from, Vector2 to, float share) => from + (to - from) * share;
}
