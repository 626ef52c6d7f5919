using Game.Rooms.Model;

namespace Game.Rooms.Decorating;

/// <summary>Finds the panel of designs a place at the edge of the screen where it does not hide the piece. Counts from the canvas's middle.</summary>
public static class SelectUIFit
{
    // The counters stay in sight above the panel.
    private const float Margin = 8, TopMargin = 78;

    private const float Beside = 500;

    /// <summary>The box about all designs of a place, once the camera has come to rest.</summary>
    public static (Vector2 Low, Vector2 High) BoxOf(RoomNode node)
    {
        var (low, high) = (node.Offset, node.Offset);
        foreach (var (middle, size) in node.ItemListWithOutOld.Select(static item => item.Bounds))
            (low, high) = (Vector2.Min(low, middle - size / 2), Vector2.Max(high, middle + size / 2));
        return ((low - Room.CenterPosition) * Room.GoalZoom, (high - Room.CenterPosition) * Room.GoalZoom);
    }

    /// <summary>The middle of the panel, for a piece that fills the box from <paramref name="low"/> to <paramref name="high"/>.</summary>
    public static Vector2 Place(Vector2 canvas, Vector2 panel, Vector2 low, Vector2 high)
    {
        var room = Vector2.Max((canvas - panel) / 2 - new Vector2(Margin), Vector2.Zero);
        var piece = (low + high) / 2;
        var beside = Math.Clamp(piece.X + (piece.X < 0 ? Beside : -Beside), -room.X, room.X);
        var far = piece.X < 0 ? room.X : -room.X;
        var top = room.Y + Margin - TopMargin;
        // Of those that hide as little, the first.
        Vector2[] places = [new(0, -room.Y), new(beside, -room.Y), new(far, -room.Y), new(0, top), new(beside, top), new(far, top)];
        return places.MinBy(place => MathF.Round(Hidden(place, panel, low, high)));
    }

    /// <summary>The area of the box that a panel at this place covers.</summary>
    public static float Hidden(Vector2 place, Vector2 panel, Vector2 low, Vector2 high)
    {
        var shared = Vector2.Max(Vector2.Min(high, place + panel / 2) - Vector2.Max(low, place - panel / 2), Vector2.Zero);
        return shared.X * shared.Y;
    }
}
