using Engine.UI;

namespace Engine.Input;

/// <summary>
/// Taps in one place with short pauses: they are meant for what the first of them met, whatever comes up there or is uncovered.
/// What costs something waits until she pauses, all else only until she can have seen it.
/// </summary>
internal static class Tapping
{
    private const float Pause = 1.2f;

    // Canvas units by which a finger misses the place that it taps again.
    private const float Fingertip = 48;

    private static Vector2 place;
    private static double last = double.MinValue;
    private static double since;
    private static GameObject? target;
    private static Group? screen;

    /// <summary>Called at each press, before a node hears of it.</summary>
    public static void Note(Vector2 pixel, double press)
    {
        if (!GoesOn(pixel, press))
        {
            place = pixel;
            Meet(Pointer.NodeAt(pixel), press);
        }
        last = press;
    }

    /// <summary>Called when a press has counted: the next ones are meant for this.</summary>
    public static void Meet(GameObject? node, double press)
    {
        since = press;
        target = node;
        screen = ScreenOf(node);
    }

    /// <summary>
    /// Whether a press there was meant for something else than this button. It counts all the same when the button costs nothing
    /// and came up where the other thing has gone, as the next reward does.
    /// </summary>
    public static bool Misses(Button button, Vector2 pixel, double press)
    {
        if (!GoesOn(pixel, press) || target == button.Node)
            return false;
        if (button.Spends || button.WaitsForPause)
            return true;
        var isUncovered = ScreenOf(button.Node) is { } behind && behind != screen;
        return press - since < Pause && (isUncovered || !button.Collects && IsCovered(pixel));
    }

    public static void Reset()
    {
        last = double.MinValue;
        target = null;
        screen = null;
    }

    private static bool GoesOn(Vector2 pixel, double press) =>
        press - last < Pause && Vector2.Distance(pixel, place) < Fingertip * Screen.PixelsPerUnit;

    // The target is still there, under what has come up.
    private static bool IsCovered(Vector2 pixel) =>
        target && Pointer.NodesAt(pixel).Exists(static node => node == target || node.IsBelow(target!));

    private static Group? ScreenOf(GameObject? node)
    {
        for (; node; node = node.Parent)
            if (node.Get<Group>() is { IsScreen: true } found)
                return found;
        return null;
    }
}
