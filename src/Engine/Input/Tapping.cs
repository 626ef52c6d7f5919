using Engine.UI;

namespace Engine.Input;

/// <summary>
/// Tells the taps that are left over. A tap is meant for what she has tapped in that place before. Where something else has come up
/// since, it takes her taps once it has lain under her finger for a while; if they matter, she must have paused there as well.
/// </summary>
internal static class Tapping
{
    // Seconds since she has tapped something else there: a slow double tap, or three quick ones, take no longer.
    private const float Settled = 0.6f;

    // Taps that follow each other in fewer seconds are one drumroll.
    private const float Pause = 0.37f;

    // Nobody sees something new and taps it in fewer seconds.
    private const float Reaction = 0.3f;

    // Canvas units by which a finger that stays in its place misses it.
    private const float Fingertip = 60;

    // Where she has tapped, the latest last.
    private static readonly List<Spot> Spots = [];
    private static double latest = double.MinValue;

    /// <summary>Whether a press there is left over from what lay there before.</summary>
    public static bool IsLeftOver(Vector2 pixel, double press)
    {
        var node = NodeAt(pixel);
        if (IsUnseen(node, press))
            return true;
        var spot = Find(pixel, node);
        if (spot < 0 || (Spots[spot].Meant == node && !Spots[spot].IsOver))
            return false;
        return press - Spots[spot].At < Settled || (IsCareful(node) && press - Spots[spot].Latest < Pause);
    }

    /// <summary>Called at each press, before a node hears of it. Tells whether it is left over.</summary>
    public static bool Note(Vector2 pixel, double press)
    {
        var isLeftOver = IsLeftOver(pixel, press);
        var hasPaused = press - latest >= Pause;
        latest = press;
        if (hasPaused)
            Spots.RemoveAll(static spot => latest - spot.At >= Settled);
        var node = NodeAt(pixel);
        var spot = Find(pixel, node);
        if (spot >= 0)
            Spots[spot] = Spots[spot] with { Latest = press };
        // What takes no taps now, or she cannot have seen yet, she has not tapped.
        if (IsFrozen(pixel) || node?.Get<Button>() is { Interactable: false } || IsUnseen(node, press))
            return isLeftOver;
        // The place follows a finger that wanders.
        var noted =
            spot >= 0 && isLeftOver ? Spots[spot] with { Place = pixel } : new Spot(pixel, node, press, press, TakesOne(node));
        if (spot >= 0)
            Spots.RemoveAt(spot);
        Spots.Add(noted);
        return isLeftOver;
    }

    /// <summary>
    /// The node, or without one what was tapped last, does something else from now on: no tap so far was meant for that.
    /// </summary>
    public static void Forget(GameObject? node = null)
    {
        for (var i = 0; i < Spots.Count; i++)
            if (node is null ? Spots[i].At == latest : Spots[i].Meant == node)
                Spots[i] = Spots[i] with { IsOver = true };
    }

    public static void Reset()
    {
        Spots.Clear();
        latest = double.MinValue;
    }

    // What a tap there is for. Some things take it as soon as it begins.
    private static GameObject? NodeAt(Vector2 pixel)
    {
        var node = Pointer.NodeAt(pixel) ?? Pointer.NodeAt(pixel, PointerKind.Down);
        return node?.Get<PointerListener>()?.PartOf ?? node;
    }

    private static bool IsFrozen(Vector2 pixel) => HitTest.First(pixel).Node is { } front && Pointer.IsFrozen(front);

    // What costs something is not tapped by whom it has surprised.
    private static bool IsUnseen(GameObject? node, double press) =>
        IsCareful(node) && press - node!.Get<PointerListener>()!.SeenAt < Reaction;

    private static bool IsCareful(GameObject? node) => node?.Get<PointerListener>() is { Careful: true };

    // The next tap would pay once more, or switch back: something else, for which this one was not meant.
    private static bool TakesOne(GameObject? node) =>
        node?.Get<Button>() is { Careful: true } || node?.Get<Toggle>() is { Careful: true };

    private static int Find(Vector2 pixel, GameObject? node)
    {
        for (var i = Spots.Count - 1; i >= 0; i--)
        {
            var spot = Spots[i];
            var now = NodeAt(spot.Place);
            // All of a careful button is one place. Where the first thing still lies, the finger has moved to its neighbour.
            var isThere =
                Vector2.Distance(pixel, spot.Place) < Fingertip * Screen.PixelsPerUnit || (now == node && TakesOne(node));
            if (isThere && (spot.Meant == node || now != spot.Meant))
                return i;
        }
        return -1;
    }

    /// <param name="Place">Where the finger is.</param>
    /// <param name="Meant">What she tapped there.</param>
    /// <param name="At">When a tap has last met that.</param>
    /// <param name="Latest">When the latest tap came there, whatever it has met.</param>
    /// <param name="IsOver">It does something else by now.</param>
    private readonly record struct Spot(Vector2 Place, GameObject? Meant, double At, double Latest, bool IsOver);
}
