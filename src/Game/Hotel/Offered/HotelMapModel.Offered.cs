namespace Game.Hotel;

public sealed partial class HotelMapModel
{
    // Players who had passed this map before there were tickets still see its ticket.
    private const int TicketShowMap = 13;

    public int GetLatestLevelId()
    {
        OpenFirstMap();
        return LatestLevelId;
    }

    /// <summary>True once she has come as far as that level.</summary>
    public bool IsPassedLevel(int levelid) => GetLatestLevelId() >= levelid;

    /// <summary>Opens the next map for saves that went past a map's designed levels without its ticket.</summary>
    public void FixOldData()
    {
        foreach (var map in Maps.FindAll(static map => !map.IsPlayTicket))
        {
            if (Row(map.MapId) is not { OpenMap: not 0 } row || !row.IsAfterDesigned(map.LevelId))
                continue;
            UnlockMap(row.OpenMap);
            if (map.MapId == TicketShowMap)
                MarkShowTicket = true;
            else
                map.IsPlayTicket = true;
        }
    }

    public bool IsPlayTicket(int mapId) => Saved(mapId) is { IsPlayTicket: true };
}
