using Engine;
using Engine.Input;

namespace Game.UI;

/// <summary>
/// A press closes an open tip, also one on what had opened it. The click that ends such a press is not to open it again.
/// </summary>
public static class TipPress
{
    private static (GameObject? Node, int Press) closed;

    /// <summary>Whether the press of this very click has closed the node's tip.</summary>
    public static bool HasClosed(GameObject node) => closed == (node, Pointer.Presses);

    internal static void Closes(GameObject? node) => closed = (node, Pointer.Presses);
}
