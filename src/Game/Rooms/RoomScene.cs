namespace Game.Rooms;

/// <summary>The moments of the story's <c>DialogueTriggerType</c> that happen in a room, with the same numbers.</summary>
public enum RoomScene
{
    OnRoomComplete = 2,
    OnRoomUnlockEnter = 3,
    OnRoomNodeUnlock = 5,
    OnCleanOver = 6,
}
