namespace Engine.UI;

/// <summary>What a place in a rectangle means for each axis.</summary>
internal static class TextAlignExtensions
{
    /// <summary>Share of the free room that lies left of the content (axis 0), or above it (1).</summary>
    public static float Lead(this TextAlign align, int axis) =>
        axis == 0
            ? align switch
            {
                TextAlign.Left or TextAlign.TopLeft or TextAlign.BottomLeft => 0,
                TextAlign.Right or TextAlign.TopRight or TextAlign.BottomRight => 1,
                _ => 0.5f,
            }
            : align switch
            {
                TextAlign.Top or TextAlign.TopLeft or TextAlign.TopRight => 0,
                TextAlign.Bottom or TextAlign.BottomLeft or TextAlign.BottomRight => 1,
                _ => 0.5f,
            };
}
