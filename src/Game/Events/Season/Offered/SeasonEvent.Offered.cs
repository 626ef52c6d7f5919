/*
 * Passes simple requests for the season's times, its map and leaving it on to the event's own
 * members.
 */
namespace Game.Events.Season;

public sealed partial class SeasonEvent
{
    public ulong GetStartTime() => StartTime;

    public ulong GetEndTime() => EndTime;

    public void CloseAllWindowsOpenMap() => OpenSeasonMapWindow(isCloseAllPopWindow: true);

    /// <summary>The season itself goes on.</summary>
    public void Destory() => ExitSeasonMap();
}
