using Game.Rooms.Model;

namespace Game.Rooms.Decorating;

/// <summary>The hotel's reputation, which furniture raises.</summary>
public interface IReputation
{
    bool IsUnlockReputation { get; }

    /// <summary>The reputation of the current map.</summary>
    Reputation.Standing Now { get; }

    /// <summary>True when the design is worth more than what its place has earned so far.</summary>
    bool ShouldAddItemExp(RoomItem item);

    void OnUnlockRoomItem(RoomItem item);

    /// <summary>Experience for something else than furniture; each code counts once.</summary>
    void SetOtherReputationExp(int mapId, int roomId, string code, int exp);

    /// <summary>Shows the gain, and pays a level that was reached.</summary>
    void RefreshReputationUIAndReward(int mapId, Action? onEnd);
}
