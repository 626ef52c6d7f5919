using Game.Config.Rooms;

namespace Game.Rooms;

public sealed partial class LevelResVisiter
{
    public bool IsRoomExist(int roomId) =>
        DataVisiter.Instance.GetRoomCfg(roomId) is { RoomRes_id: not DataUtils.ComingSoonId } && IsRoomResReady(roomId);

    /// <summary>True for a room that cannot be entered for lack of files. In spite of its name it shows nothing.</summary>
    public bool TryShowHomeLackRes(int roomId) => !IsRoomExist(roomId);
}
