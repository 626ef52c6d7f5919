using Engine;
using Engine.UI;

namespace Game.UI;

/// <summary>The two answers of a question: green, on the right, goes on with the game; the way out is blue.</summary>
internal static class Answers
{
    public static void Paint(GameObject ok, GameObject cancel, bool okLeaves)
    {
        Paint(ok, !okLeaves);
        Paint(cancel, okLeaves);
        (okLeaves ? cancel : ok).SetLast();
    }

    /// <summary>The best way on is green, the others are blue.</summary>
    public static void Paint(GameObject button, bool isBest) => Paint(button, isBest ? "button-green" : "button-blue");

    /// <summary>A button that leads nowhere yet is grey.</summary>
    public static void ShowReady(GameObject button, bool isReady) => Paint(button, isReady ? "button-green" : "button-grey");

    private static void Paint(GameObject button, string colour)
    {
        button.Get<Image>()!.Show("ui/" + colour);
        foreach (var label in button.GetBelow<Label>())
            label.Style = colour;
    }
}
