using System.Collections;
using Engine;
using Engine.Input;

namespace Game.UI;

/// <summary>
/// A press closes an open tip, even a press on the button that has opened it, unless it is left over from opening it. The click of
/// that press must not open the tip again.
/// </summary>
public static class TipPress
{
    private static GameObject? closed;

    /// <summary>Whether this click has just closed the node's tip. Nor does the next one of a double tap open it again.</summary>
    public static bool HasClosed(GameObject node)
    {
        if (closed != node)
            return false;
        Pointer.Guard();
        return true;
    }

    /// <summary>Whether a press, or a turn of the wheel, closes the node's open tip.</summary>
    internal static bool Closes(GameObject? node, PointerEvent press)
    {
        if (press.IsLeftOver)
            return false;
        closed = node;
        UIManager.Instance.StartRoutine(ForgetAfterClick());
        return true;
    }

    private static IEnumerator ForgetAfterClick()
    {
        yield return Wait.Until(static () => !Pointer.IsDown);
        closed = null;
    }
}
