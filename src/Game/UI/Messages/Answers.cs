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
    public static void Paint(GameObject button, bool isBest)
    {
        var colour = isBest ? "button-green" : "button-blue";
        button.Get<Image>()!.Show("ui/" + colour);
        foreach (var label in button.GetBelow<Label>())
            label.Style = colour;
    }
}
