using Engine.UI;

namespace Engine.Input;

/// <summary>
/// Tells what a press was meant for. Quick taps in one place are meant for what the first of them met, whatever comes up there or
/// is uncovered: that takes a tap as soon as it cannot be the second of a double tap, and what costs something after a pause, or
/// once she can have seen it and goes on slowly.
/// </summary>
internal static class Tapping
{
    // Seconds without a press after which the next one is meant for what lies there now.
    private const float Pause = 0.9f;

    // Seconds after which slower taps are meant for it, too: she has seen by then what lies there.
    private const float Insisting = 1.5f;

    // Canvas units by which a finger misses the place that it taps again: loosely, and when she means a button and retries.
    private const float Fingertip = 100;
    private const float Spot = 50;

    // The latest press, and the latest one before this series, which was somewhere else or long ago.
    private static Vector2 place = Press.Outside;
    private static double last = double.MinValue;
    private static double previous = double.MinValue;
    private static double before = double.MinValue;

    // What this series is meant for, and when a press last met it.
    private static GameObject? target;
    private static double met = double.MinValue;

    // What it was meant for, if that does something else now.
    private static GameObject? changed;

    /// <summary>Called at each press, before a node hears of it.</summary>
    public static void Note(Vector2 pixel, double press)
    {
        var node = Pointer.NodeAt(pixel);
        if (!GoesOn(node, pixel, press))
        {
            before = last;
            target = node;
            changed = null;
        }
        if (IsTarget(node))
            met = press;
        place = pixel;
        previous = last;
        last = press;
    }

    /// <summary>
    /// Called when this does something else from now on: no press so far was meant for that, nor will one be before a pause.
    /// </summary>
    public static void Forget(GameObject node)
    {
        if (target != node)
            return;
        target = null;
        changed = node;
    }

    /// <summary>Whether a press goes on quickly where another one has met something else than this node.</summary>
    public static bool IsLeftOver(GameObject? node, Vector2 pixel, double press) => !IsTarget(node) && GoesOn(node, pixel, press);

    /// <summary>Whether a press there was meant for something else than this button, or came before she can have read it.</summary>
    public static bool Misses(Button button, Vector2 pixel, double press)
    {
        var goesOn = GoesOn(button.Node, pixel, press);
        if (!goesOn || IsTarget(button.Node))
            return button.Spends && press - Math.Max(goesOn ? before : last, button.SeenAt) < Math.Min(button.ReadingTime, Pause);
        var seenFor = press - Math.Max(met, button.SeenAt);
        if (!button.Spends)
            return seenFor < Button.GuardTime;
        return button.Node == changed || seenFor < Math.Max(button.ReadingTime, Insisting) || press - previous < Button.GuardTime;
    }

    public static void Reset()
    {
        place = Press.Outside;
        last = previous = before = met = double.MinValue;
        target = changed = null;
    }

    // Where the first thing still is, the finger has moved to its neighbour and begins anew.
    private static bool GoesOn(GameObject? node, Vector2 pixel, double press)
    {
        var way = Vector2.Distance(pixel, place) / Screen.PixelsPerUnit;
        return press - last < Pause && (IsTarget(node) ? way < Spot : way < Fingertip && !IsTarget(Pointer.NodeAt(place)));
    }

    private static bool IsTarget(GameObject? node) => target && node is not null && (node == target || node.IsBelow(target));
}
