/*
 * Walks the current draw order from its last item to its first, so the front-most comes first.
 * Each item must catch pointers, contain the point, pass the groups and masks of its branches, and
 * not be open there. First stops at one hit; All collects the rest through the same walk.
 */
using Engine.Drawing;
using Engine.UI;

namespace Engine.Input;

/// <summary>Finds what lies under a pixel, by the order of drawing.</summary>
internal static class HitTest
{
    /// <summary>The front-most node that catches pointers there; an empty hit when there is none.</summary>
    public static PointerHit First(Vector2 pixel) => Walk(pixel, null);

    /// <summary>Collects all nodes that catch pointers there, front to back.</summary>
    public static void All(Vector2 pixel, List<PointerHit> into)
    {
        into.Clear();
        Walk(pixel, into);
    }

    private static PointerHit Walk(Vector2 pixel, List<PointerHit>? all)
    {
        var items = DrawOrder.Current.Items;
        for (var i = items.Length - 1; i >= 0; i--)
        {
            ref readonly var item = ref items[i];
            // Either a listening listener or a touchable graphic is enough.
            if (item.Listener is not { IsListening: true } && item.Graphic is not { Touch: true })
                continue;
            var camera = item.Branch.Camera;
            // Converted per item, since branches can have different cameras.
            var point = camera.ScreenToCanvas(pixel);
            if (!item.Node.Contains(point) || !Reaches(item.Branch, point))
                continue;
            // An open hole skips only the cover, so items behind it can still be hit.
            if (item.Graphic is Spotlight { OpenHoles: true } cover && InHole(cover, point))
                continue;
            var hit = new PointerHit(item.Node, camera);
            if (all is null)
                return hit;
            all.Add(hit);
        }
        // Also returned after filling a list; All ignores it.
        return default;
    }

    private static bool Reaches(DrawBranch branch, Vector2 point)
    {
        for (var above = branch; above is not null; above = above.Above)
        {
            // A branch without a group or mask blocks nothing.
            if (above.Group is { BlocksPointers: false })
                return false;
            if (above.Mask is { } mask && !mask.Node.Contains(point))
                return false;
        }
        return true;
    }

    private static bool InHole(Spotlight cover, Vector2 point)
    {
        var place = cover.Node.FromCanvas(point);
        foreach (var hole in cover.Holes)
        {
            // Offset in half sizes: 10 units off the centre of a 40-wide hole gives 0.5.
            var share = (place - hole.Center) / (hole.Size / 2);
            // A share of (0.8, 0.8) is outside a round hole (1.28) but inside a rectangular one,
            // whose edge counts too.
            var isInside = hole.Round ? share.LengthSquared() < 1 : Math.Abs(share.X) <= 1 && Math.Abs(share.Y) <= 1;
            if (isInside)
                return true;
        }
        return false;
    }
}
