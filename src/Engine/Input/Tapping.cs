using Engine.UI;

namespace Engine.Input;

/// <summary>
/// Tells the taps that are left over: until she pauses, taps in one place are meant for what the first of them has met, and not for
/// what came up there since or was uncovered.
/// </summary>
internal static class Tapping
{
    // Taps that follow each other in fewer seconds are a double tap or a drumroll.
    private const float Pause = 0.37f;

    // Many people tap three times where one would do: that takes them no longer.
    private const float ThreeTaps = 0.55f;

    // Canvas units by which a finger that stays in its place misses it.
    private const float Fingertip = 60;

    // Where she has tapped since her last pause: what her taps there are meant for, and when one has met that last.
    private static readonly List<(Vector2 Place, GameObject? Meant, double MetAt)> Spots = [];
    private static double latest = double.MinValue;
    private static Vector2 latestPlace;

    /// <summary>Whether a press there is left over from what lay there before.</summary>
    public static bool IsLeftOver(Vector2 pixel, double press)
    {
        if (press - latest >= Pause)
            return false;
        var node = NodeAt(pixel);
        var spot = Find(pixel, node);
        var button = node?.Get<Button>();
        // A button that spends takes the first tap or none, and all of it is one place.
        if (button is { Spends: true })
            return spot >= 0 || HasTappedOn(node!);
        // What costs nothing takes them again: a button neither the second nor the third of three, a game against the clock sooner.
        var wait =
            button is not null ? ThreeTaps
            : node?.Get<PointerListener>() is { IsFree: true } ? Button.GuardTime
            : float.PositiveInfinity;
        return spot >= 0 && Spots[spot].Meant != node && press - Spots[spot].MetAt < wait;
    }

    /// <summary>Whether a press there follows the last one in the same place, without a pause.</summary>
    public static bool GoesOn(Vector2 pixel, double press) =>
        press - latest < Pause && Vector2.Distance(pixel, latestPlace) < Fingertip * Screen.PixelsPerUnit;

    /// <summary>Called at each press, before a node hears of it. Tells whether it is left over.</summary>
    public static bool Note(Vector2 pixel, double press)
    {
        var isLeftOver = IsLeftOver(pixel, press);
        latestPlace = pixel;
        if (press - latest >= Pause)
            Spots.Clear();
        latest = press;
        var node = NodeAt(pixel);
        var spot = Find(pixel, node);
        // The place follows a finger that wanders.
        if (spot >= 0)
            Spots[spot] = isLeftOver ? Spots[spot] with { Place = pixel } : (pixel, node, press);
        // What takes no taps, or she cannot have seen yet, she has not tapped.
        else if (node?.Get<Button>()?.TakesTaps(press) != false && !IsFrozen(pixel))
            Spots.Add((pixel, node, press));
        return isLeftOver;
    }

    /// <summary>Called when this does something else from now on: no tap so far was meant for that.</summary>
    public static void Forget(GameObject? node)
    {
        for (var i = 0; i < Spots.Count; i++)
            if (Spots[i].Meant == node)
                Spots[i] = Spots[i] with { Meant = null };
    }

    public static void Reset() => latest = double.MinValue;

    // What a tap there is for. Some things take it as soon as it begins.
    private static GameObject? NodeAt(Vector2 pixel) => Pointer.NodeAt(pixel) ?? Pointer.NodeAt(pixel, PointerKind.Down);

    private static bool IsFrozen(Vector2 pixel) => HitTest.First(pixel).Node is { } front && Pointer.IsFrozen(front);

    private static bool HasTappedOn(GameObject node)
    {
        foreach (var (place, _, _) in Spots)
            if (NodeAt(place) == node)
                return true;
        return false;
    }

    // Where the first thing still lies, the finger has moved to its neighbour.
    private static int Find(Vector2 pixel, GameObject? node)
    {
        for (var i = 0; i < Spots.Count; i++)
        {
            var (place, meant, _) = Spots[i];
            var isThere = Vector2.Distance(pixel, place) < Fingertip * Screen.PixelsPerUnit;
            if (isThere && (meant == node || NodeAt(place) != meant))
                return i;
        }
        return -1;
    }
}
