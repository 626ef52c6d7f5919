using Engine;
using Engine.UI;

namespace Game.UI;

/// <summary>The two answers of a question: green, on the right, goes on with the game; the way out is blue.</summary>
internal static class Answers
{
    public static void Paint(GameObject ok, GameObject cancel, bool okLeaves)
    {
        foreach (var (button, colour) in new[] { (ok, okLeaves ? "blue" : "green"), (cancel, okLeaves ? "green" : "blue") })
        {
            button.Get<Image>()!.Show($"ui/button-{colour}");
            foreach (var label in button.GetBelow<Label>())
                label.Style = $"button-{colour}";
        }
        (okLeaves ? cancel : ok).SetLast();
    }
}
