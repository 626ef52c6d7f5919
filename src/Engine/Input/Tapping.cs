using Engine.UI;

namespace Engine.Input;

/// <summary>
/// Taps in one place with short pauses: they are meant for what the first of them met, whatever comes up there or is uncovered.
/// That takes a tap as soon as she can have seen it and has paused, and what costs something a little later. Whoever insists gets
/// through.
/// </summary>
internal static class Tapping
{
    /// <summary>Seconds in view after which a button takes any tap: she has seen it for long, however fast she taps.</summary>
    public const float Insisting = 3;

    private const float Pause = 1.2f;

    // Canvas units by which a finger misses the place that it taps again.
    private const float Fingertip = 48;

    private static Vector2 place;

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
        before = last;
        if (press - last >= Pause || !IsHere(pixel))
        {
            before = double.MinValue;
            place = pixel;
            Meet(Pointer.NodeAt(pixel), press);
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

    /// <summary>Whether a press goes on quickly where another one has met something else than this node.</summary>
    public static bool IsLeftOver(GameObject? node, Vector2 pixel, double press) =>
        !IsTarget(node) && PauseBefore(pixel, press) < Pointer.Pause;

    /// <summary>Whether a press there was meant for something else than this button.</summary>
    public static bool Misses(Button button, Vector2 pixel, double press)
    {
        var pause = PauseBefore(pixel, press);
        if (pause >= Pause || target == button.Node)
            return false;
        var inView = press - Math.Max(since, button.SeenAt);
        var isHasty = button.Spends ? inView < Pause || pause < Pointer.Pause : Math.Min(inView, pause) < Button.GuardTime;
        return isHasty
            && inView < Insisting
            && (button.Spends || button.WaitsForPause || IsUncovered(button) || !button.Collects && IsCovered(pixel));
    }

    public static void Reset()
    {
        last = double.MinValue;
        target = null;
        screen = null;
    }

    // Seconds between the press and the one before it in this place.
    private static double PauseBefore(Vector2 pixel, double press) =>
        IsHere(pixel) ? press - (press > last ? last : before) : double.PositiveInfinity;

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
