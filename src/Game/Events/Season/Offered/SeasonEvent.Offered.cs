namespace Game.Events.Season;

// Nothing in the game itself calls these: they are for tables, scripts, partners and the developer menu.
public sealed partial class SeasonEvent
{
    public ulong GetStartTime() => StartTime;

    public ulong GetEndTime() => EndTime;

    public void CloseAllWindowsOpenMap() => OpenSeasonMapWindow(isCloseAllPopWindow: true);

    /// <summary>The season itself goes on.</summary>
    public void Destory() => ExitSeasonMap();
}
