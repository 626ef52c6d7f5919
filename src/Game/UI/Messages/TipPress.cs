using Engine;
using Engine.Input;

namespace Game.UI;

/// <summary>
/// A press closes an open tip, even a press on the button that has opened it. The click of that press must not open the tip
/// again.
/// </summary>
public static class TipPress
{
    private static (GameObject? Node, int Press) closed;

    /// <summary>Whether this click has just closed the node's tip.</summary>
    public static bool HasClosed(GameObject node) => closed == (node, Pointer.Presses);

    internal static void NoteClosed(GameObject? node) => closed = (node, Pointer.Presses);
}
