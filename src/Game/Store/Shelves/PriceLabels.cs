using Engine.UI;

namespace Game.Store;

/// <summary>The price on a button, which moves down and shrinks when an old one is struck out above it.</summary>
internal static class PriceLabels
{
    private const float Alone = 3;
    private const float Below = -7;
    private const float Smaller = 0.9f;

    public static void Write(Label now, string price, Label before, string oldPrice)
    {
        now.Text = price;
        before.Text = oldPrice;
        before.Node.Active = oldPrice.Length > 0;
        now.Node.Anchored = new Vector2(0, before.Node.Active ? Below : Alone);
        now.Node.Scale = new Vector2(before.Node.Active ? Smaller : 1);
    }
}
