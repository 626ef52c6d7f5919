namespace Game.Hotel;

/// <summary>What a step of a lesson does as it begins.</summary>
public enum HotelGGStepActionTypeEnum
{
    None,
    PauseGame,
    ResumeGame,
    WaitForSeconds,
    PauseTime,
    ResumeTime,
    PickTwoItems,
    RoomDirty,
    CallRoomService,
    FreeItem,
    GuestLeaveRoom,
    ShowRepeatLike,
    HideRepeatLike,
    DropItem,
}
