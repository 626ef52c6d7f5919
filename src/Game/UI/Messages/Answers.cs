using Engine;
using Engine.UI;

namespace Game.UI;

/// <summary>
/// Colours the two answers of a question. The one that goes on with the game is green and on the right; the one that leaves is
/// blue.
/// </summary>
internal static class Answers
{
    public static void Paint(GameObject ok, GameObject cancel, bool okLeaves)
    {
        Paint(ok, !okLeaves);
        Paint(cancel, okLeaves);
        (okLeaves ? cancel : ok).SetLast();
    }

    /// <summary>The best offer is green, other buttons are blue.</summary>
    public static void Paint(GameObject button, bool isBest) => Paint(button, isBest ? "button-green" : "button-blue");

    /// <summary>A button that does nothing yet is grey.</summary>
    public static void ShowReady(GameObject button, bool isReady) => Paint(button, isReady ? "button-green" : "button-grey");

    private static void Paint(GameObject button, string colour)
    {
        button.Get<Image>()!.Show("ui/" + colour);
        foreach (var label in button.GetBelow<Label>())
            label.Style = colour;
    }
}
