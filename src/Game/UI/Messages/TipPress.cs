using Engine;
using Engine.Input;

namespace Game.UI;

/// <summary>
/// A press closes an open tip, even a press on the button that has opened it, but not while she is still tapping that. The click
/// of that press must not open the tip again.
/// </summary>
public static class TipPress
{
    private static (GameObject? Node, int Press) met;

    /// <summary>Whether the node's tip was open when this click began.</summary>
    public static bool WasOpen(GameObject node) => met == (node, Pointer.Presses);

    /// <summary>Whether a press, or a turn of the wheel, closes the node's open tip.</summary>
    internal static bool Closes(GameObject? node, PointerEvent press)
    {
        met = (node, Pointer.Presses);
        return press is not { Kind: PointerKind.Down, GoesOn: true };
    }
}
