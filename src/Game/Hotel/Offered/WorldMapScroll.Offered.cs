using Engine;
using Engine.UI;

namespace Game.Hotel;

public sealed partial class WorldMapScroll
{
    /// <summary>
    /// Where the content brings the target to the start of the view: sideways, or with <paramref name="direction"/> upwards.
    /// </summary>
    public static Vector2 GetTargetAnchorPos(
        GameObject contentPanel,
        ScrollView scrollRect,
        GameObject target,
        float offset,
        bool direction
    )
    {
        // What was just added to the content has no place yet.
        Layouts.Rebuild(scrollRect.Node);
        var way = scrollRect.Node.FromCanvas(contentPanel.CanvasPosition) - scrollRect.Node.FromCanvas(target.CanvasPosition);
        return direction
            ? contentPanel.Anchored with
            {
                Y = way.Y - offset - target.Size.Y * (1 - target.Pivot.Y),
            }
            : contentPanel.Anchored with
            {
                X = way.X + offset + target.Size.X * target.Pivot.X,
            };
    }

    /// <summary>Always at the usual speed, and reported: the arguments change nothing.</summary>
    public void GotoLastPage(float smooting = -1, bool invokePageChanged = true) => GotoPage(pages.Count - 1, -1, true);
}
