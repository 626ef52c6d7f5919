namespace Game.Hotel;

/// <summary>The actions at the beginning of a lesson's step.</summary>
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
