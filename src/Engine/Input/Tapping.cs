using Engine.UI;

namespace Engine.Input;

/// <summary>
/// Taps in one place with short pauses: they are meant for what the first of them met, whatever comes up there or is uncovered.
/// That takes a tap as soon as she can have seen it and has paused, and whoever insists gets through. What costs something takes
/// one only after a pause in which she can have read it, however long she insists.
/// </summary>
internal static class Tapping
{
    /// <summary>Seconds in view after which a button takes any tap: she has seen it for long, however fast she taps.</summary>
    public const float Insisting = 3;

    /// <summary>Seconds in which she reads what has come up and decides.</summary>
    public const float Reading = 0.95f;

    // Canvas units by which a finger misses the place that it taps again.
    private const float Fingertip = 48;

    private static Vector2 place = Press.Outside;

    // When the last press began or ended, and the one before it in this series.
    private static double last = double.MinValue;
    private static double before;

    // When a press last counted, for what, and on which screen.
    private static double since;
    private static GameObject? target;
    private static Group? screen;

    /// <summary>Called at each press, before a node hears of it.</summary>
    public static void Note(Vector2 pixel, double press)
    {
        var node = Pointer.NodeAt(pixel);
        var button = node?.Get<Button>();
        before = last;
        // While nothing has come up yet she only waits for it.
        if (!IsHere(pixel) || press - Math.Max(last, button?.SeenAt ?? 0) >= (button?.ReadingTime ?? Reading))
        {
            before = double.MinValue;
            place = pixel;
            Meet(node, press);
        }
        last = press;
    }

    /// <summary>Called when a finger leaves: a pause begins only then.</summary>
    public static void NoteEnd() => last = Time.Wall;

    /// <summary>Called when a press has counted: the next ones are meant for this.</summary>
    public static void Meet(GameObject? node, double press)
    {
        since = press;
        target = node;
        screen = ScreenOf(node);
    }

    /// <summary>Called when this does something else from now on: no press so far was meant for that.</summary>
    public static void Forget(GameObject node)
    {
        if (target == node)
            target = null;
    }

    /// <summary>Whether a press goes on quickly where another one has met something else than this node.</summary>
    public static bool IsLeftOver(GameObject? node, Vector2 pixel, double press) =>
        !IsTarget(node) && IsHere(pixel) && press - PressBefore(press) < Pointer.Pause;

    /// <summary>Whether a press there was meant for something else than this button.</summary>
    public static bool Misses(Button button, Vector2 pixel, double press)
    {
        if (target == button.Node || !IsHere(pixel))
            return false;
        var rest = press - Math.Max(PressBefore(press), button.SeenAt);
        if (button.Spends)
            return rest < button.ReadingTime;
        return rest < Button.GuardTime
            && press - Math.Max(since, button.SeenAt) < Insisting
            && (button.WaitsForPause || IsUncovered(button) || !button.Collects && IsCovered(pixel));
    }

    public static void Reset()
    {
        place = Press.Outside;
        last = double.MinValue;
        target = null;
        screen = null;
    }

    private static double PressBefore(double press) => press > last ? last : before;

    private static bool IsHere(Vector2 pixel) => Vector2.Distance(pixel, place) < Fingertip * Screen.PixelsPerUnit;

    // The target lay over it, on a window that has closed.
    private static bool IsUncovered(Button button) => ScreenOf(button.Node) is { } behind && behind != screen;

    // The target is still there, under what has come up.
    private static bool IsCovered(Vector2 pixel) => Pointer.NodesAt(pixel).Exists(IsTarget);

    private static bool IsTarget(GameObject? node) => target && node is not null && (node == target || node.IsBelow(target));

    private static Group? ScreenOf(GameObject? node)
    {
        for (; node; node = node.Parent)
            if (node.Get<Group>() is { IsScreen: true } found)
                return found;
        return null;
    }
}
