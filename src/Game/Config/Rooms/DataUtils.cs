using System.Globalization;

namespace Game.Config.Rooms;

/// <summary>Rules for the ids of places and designs.</summary>
public static partial class DataUtils
{
    /// <summary>The RoomRes_id of a room that is announced, but has no pictures yet.</summary>
    public const int ComingSoonId = 9999;

    /// <summary>The place that a design's id names before its "_"; 0 when it names none.</summary>
    public static long NodeOf(string itemId)
    {
        var end = itemId.IndexOf('_');
        var number = itemId.AsSpan(0, end < 0 ? itemId.Length : end);
        return long.TryParse(number, CultureInfo.InvariantCulture, out var node) ? node : 0;
    }
}
