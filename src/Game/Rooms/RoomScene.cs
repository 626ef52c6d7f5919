namespace Game.Rooms;

/// <summary>Moments in a room at which the story may have a scene; the numbers are those of its table.</summary>
public enum RoomScene
{
    OnRoomComplete = 2,
    OnRoomUnlockEnter = 3,
    OnRoomNodeUnlock = 5,
    OnCleanOver = 6,
}
