using Engine.UI;

namespace Engine.Input;

/// <summary>
/// Tells what a press was meant for. Quick taps in one place are meant for what the first of them met, whatever comes up there or
/// is uncovered: that takes a tap as soon as it cannot be the second of a double tap, and what costs something after a pause, or
/// once she must have seen it and still goes on.
/// </summary>
internal static class Tapping
{
    /// <summary>Presses that follow each other in fewer seconds are a drumroll. Who drums reads no price.</summary>
    public const float Drumroll = 0.28f;

    // Seconds without a press after which the next one is meant for what lies there now.
    private const float Pause = 0.9f;

    // Quick taps are meant for it, too, once it has been in view for so many seconds without a drumroll …
    private const float Seen = 0.8f;

    // … and for so many none has met what lay there before.
    private const float Insisting = 1.2f;

    // Canvas units by which a finger misses the place that it taps again: loosely, and when she means a button and retries.
    private const float Fingertip = 100;
    private const float Spot = 50;

    // Two thumbs may drum in two places.
    private static readonly Series[] Both = [new(), new()];

    // The latest press anywhere, and the latest of a drumroll, with one thumb or two.
    private static double last = double.MinValue;
    private static double lastDrummed = double.MinValue;

    /// <summary>Quick taps in one place.</summary>
    private sealed class Series
    {
        public Vector2 Place = Press.Outside;
        public double Last = double.MinValue;

        // The latest press before it, which was somewhere else or long ago.
        public double Before = double.MinValue;

        // What it is meant for.
        public GameObject? Target;

        // What its latest press has met, and the last press on something else that lay there before.
        public GameObject? Latest;
        public double MetOther = double.MinValue;

        public bool IsMeantFor(GameObject? node) => Target && node is not null && (node == Target || node.IsBelow(Target));

        // The latter for a press that meets this node. Where the latest still is, the finger has only slipped over a rim.
        public double MetOtherThan(GameObject? node) => node != Latest && Pointer.NodeAt(Place) != Latest ? Last : MetOther;

        // Where the first thing still is, the finger has moved to its neighbour and begins anew.
        public bool GoesOn(GameObject? node, Vector2 pixel, double press)
        {
            var way = Vector2.Distance(pixel, Place) / Screen.PixelsPerUnit;
            return press - Last < Pause
                && (IsMeantFor(node) ? way < Spot : way < Fingertip && !IsMeantFor(Pointer.NodeAt(Place)));
        }
    }

    /// <summary>Called at each press, before a node hears of it.</summary>
    public static void Note(Vector2 pixel, double press)
    {
        var node = Pointer.NodeAt(pixel);
        var series = At(node, pixel, press);
        if (series is null)
        {
            series = Both[0].Last < Both[1].Last ? Both[0] : Both[1];
            series.Before = last;
            series.Target = node;
            series.MetOther = double.MinValue;
        }
        else
            series.MetOther = series.MetOtherThan(node);
        if (press - last < Drumroll)
            lastDrummed = press;
        series.Latest = node;
        series.Place = pixel;
        series.Last = press;
        last = press;
    }

    /// <summary>Called when this comes back or does something else from now on: no press so far was meant for that.</summary>
    public static void Forget(GameObject node)
    {
        foreach (var series in Both)
            if (series.Target == node || series.Latest == node)
                series.Target = null;
    }

    /// <summary>The next quick taps in the place of this press are left over from it, whatever they meet.</summary>
    public static void End(GameObject? node, Vector2 pixel, double press)
    {
        if (At(node, pixel, press) is { } series)
        {
            series.Target = null;
            series.MetOther = press;
        }
    }

    /// <summary>Whether a press goes on quickly where another one has met something else than this node.</summary>
    public static bool IsLeftOver(GameObject? node, Vector2 pixel, double press, float seconds = Insisting) =>
        At(node, pixel, press) is { } series
        && !series.IsMeantFor(node)
        && series.MetOther > double.MinValue
        && (press - series.MetOther < seconds || press - lastDrummed < Drumroll);

    /// <summary>
    /// Whether a press there was meant for something else than this button, or came before she can have read it; or would be, when
    /// it has not happened yet.
    /// </summary>
    public static bool Misses(Button button, Vector2 pixel, double press, bool hasHappened = true)
    {
        var series = At(button.Node, pixel, press);
        if (series is null || series.IsMeantFor(button.Node))
        {
            var before = Elsewhere(series, button.Node);
            // What takes so long to read is not read by who drums on it.
            if (series is not null && button.ReadingTime >= Seen)
                before = Math.Max(before, lastDrummed);
            return button.Spends && press - Math.Max(before, button.SeenAt) < Math.Min(button.ReadingTime, Pause);
        }
        var metOther = hasHappened ? series.MetOther : series.MetOtherThan(Pointer.NodeAt(pixel));
        return button.Spends
            ? press - metOther < Insisting || press - Math.Max(lastDrummed, button.SeenAt) < Seen
            : press - Math.Max(metOther, button.SeenAt) < Button.GuardTime;
    }

    public static void Reset()
    {
        last = double.MinValue;
        lastDrummed = double.MinValue;
        Both[0] = new Series();
        Both[1] = new Series();
    }

    /// <summary>The latest press before this series, or of the other thumb on something else.</summary>
    private static double Elsewhere(Series? series, GameObject node)
    {
        if (series is null)
            return last;
        var other = series == Both[0] ? Both[1] : Both[0];
        var isOnIt = other.Latest is { } met && (met == node || met.IsBelow(node));
        return isOnIt ? series.Before : Math.Max(series.Before, other.Last);
    }

    /// <summary>The series that a press there goes on with.</summary>
    private static Series? At(GameObject? node, Vector2 pixel, double press)
    {
        foreach (var series in Both)
            if (series.GoesOn(node, pixel, press))
                return series;
        return null;
    }
}
