namespace Game.Hotel;

public sealed partial class HotelMapTimeRewardModel
{
    /// <summary>Does nothing: the waits run to their ends.</summary>
    public void DebugClearCD() { }

    public HotelMapTimeReward? GetMapTimeRewardByMapID(int mapId) => timers.Find(timer => timer.MapID == mapId);
}
