namespace Game.Hotel;

// Nothing in the game itself calls these: they are for tables, scripts, partners and the developer menu.
public sealed partial class HotelMapTimeRewardModel
{
    /// <summary>Does nothing: the waits run to their ends.</summary>
    public void DebugClearCD() { }

    public HotelMapTimeReward? GetMapTimeRewardByMapID(int mapId) => timers.Find(timer => timer.MapID == mapId);
}
