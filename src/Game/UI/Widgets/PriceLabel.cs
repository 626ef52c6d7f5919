using Engine;
using Engine.Drawing;
using Engine.UI;

namespace Game.UI;

/// <summary>Gives a price a thick red edge while the player cannot pay it, which can be read on orange and on blue.</summary>
public sealed class PriceLabel : Component
{
    private string? plain;

    public static void Show(Label label, string price, bool canPay)
    {
        label.Text = price;
        Mark(label, canPay);
    }

    public static void Mark(Label label, bool canPay)
    {
        var mark = label.Node.GetOrAdd<PriceLabel>();
        mark.plain ??= label.Style;
        // A price keeps its size when it changes its style.
        if (label.FontSize == 0)
            label.FontSize = TextStyle.Get(mark.plain).Size;
        label.Style = canPay ? mark.plain : "too-dear";
    }
}
