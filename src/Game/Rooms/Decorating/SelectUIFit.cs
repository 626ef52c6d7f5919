using Game.Rooms.Model;

namespace Game.Rooms.Decorating;

/// <summary>
/// Finds a place at the edge of the screen for the panel of designs, where it does not hide the piece. Coordinates are from the
/// middle of the canvas.
/// </summary>
public static class SelectUIFit
{
    // The button that closes the panel stands out at its side.
    private static readonly Vector2 Margin = new(24, 8);
    private const float Beside = 500;

    // The corner at the upper left, with the counters of coins and stars, stays free.
    private const float CountersEnd = 476;
    private const float CountersHeight = 70;

    // The panel may cover this share of a piece's box, which is mostly shadow and margins. Of a wall or a floor it may cover
    // more.
    private const float Fringe = 0.02f;
    private const float WallFringe = 0.1f;

    // The panel gets smaller beside a large piece.
    private static readonly float[] Scales = [0.92f, 0.8f, 0.7f];

    /// <summary>The box about all designs of a place, once the camera has come to rest.</summary>
    public static (Vector2 Low, Vector2 High) BoxOf(RoomNode node)
    {
        var (low, high) = node.Box;
        return ((low - Room.CenterPosition) * Room.GoalZoom, (high - Room.CenterPosition) * Room.GoalZoom);
    }

    /// <summary>
    /// The panel's middle and scale, for a piece that fills the box from <paramref name="low"/> to <paramref name="high"/>.
    /// </summary>
    public static (Vector2 Middle, float Scale) Place(Vector2 canvas, Vector2 panel, Vector2 low, Vector2 high)
    {
        var size = high - low;
        var spare = size.X * size.Y * (size.X < canvas.X * 0.8f ? Fringe : WallFringe);
        var choices =
            from scale in Scales
            from middle in Places(canvas, panel * scale, (low.X + high.X) / 2)
            select (Middle: middle, Scale: scale);
        // Of the places that hide equally little, the first.
        return choices.MinBy(each => Math.Max(SharedArea(each.Middle, panel * each.Scale, low, high), spare));
    }

    /// <summary>The area that a panel at this place shares with the box from <paramref name="low"/> to <paramref name="high"/>.</summary>
    public static float SharedArea(Vector2 place, Vector2 panel, Vector2 low, Vector2 high)
    {
        var shared = Vector2.Max(Vector2.Min(high, place + panel / 2) - Vector2.Max(low, place - panel / 2), Vector2.Zero);
        return shared.X * shared.Y;
    }

    // In order of preference: the bottom of the screen before its top, the middle before the side away from the piece.
    private static Vector2[] Places(Vector2 canvas, Vector2 panel, float pieceX)
    {
        var room = Vector2.Max((canvas - panel) / 2 - Margin, Vector2.Zero);
        var away = pieceX < 0 ? 1 : -1;
        var beside = Math.Clamp(pieceX + away * Beside, -room.X, room.X);
        var far = away * room.X;
        return
        [
            new(0, -room.Y),
            new(beside, -room.Y),
            new(far, -room.Y),
            Top(0),
            Top(beside),
            Top(far),
            Top(Math.Min(room.X, CountersEnd + panel.X / 2 - canvas.X / 2)),
        ];

        Vector2 Top(float x)
        {
            // From the left edge of the screen; the unit to spare is for rounding.
            var left = x - panel.X / 2 + canvas.X / 2;
            return new(x, left < CountersEnd - 1 ? room.Y - CountersHeight : room.Y);
        }
    }
}
