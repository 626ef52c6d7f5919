/*
 * Keeps text colours as shared read-only values: one warning colour on its own, the others in
 * pairs of a text and its shadow.
 */
using Engine;

namespace Game.UI;

/// <summary>Colours that code gives to texts.</summary>
public static class EColor
{
    /// <summary>A price that the player cannot pay.</summary>
    public static readonly Color NOT_HAS_COINS = new(198, 59, 53);

    /// <summary>
    /// White letters on a dark brown shadow; the open pair is the reverse, brown on light yellow,
    /// so change both halves together.
    /// </summary>
    public static readonly Color TABVIEW_CLOSE_TEXT = Color.White;
    public static readonly Color TABVIEW_CLOSE_SHADOW = new(123, 72, 39);
    public static readonly Color TABVIEW_OPEN_TEXT = new(166, 80, 26);
    public static readonly Color TABVIEW_OPEN_SHADOW = new(255, 191, 40);
    public static readonly Color BUTTON_GREEN_TEXT = new(40, 68, 22);
    public static readonly Color BUTTON_GREEN_SHADOW = new(151, 212, 74);
    public static readonly Color BUTTON_GRAY_TEXT = new(38, 59, 83);
    public static readonly Color BUTTON_GRAY_SHADOW = new(162, 183, 207);
}
