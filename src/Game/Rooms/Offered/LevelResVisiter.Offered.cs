using Game.Config.Rooms;

namespace Game.Rooms;

// Nothing in the game itself calls these: they are for tables, scripts, partners and the developer menu.
public sealed partial class LevelResVisiter
{
    public bool IsRoomExist(int roomId) =>
        DataVisiter.Instance.GetRoomCfg(roomId) is { RoomRes_id: not DataUtils.ComingSoonId } && IsRoomResReady(roomId);

    /// <summary>True for a room that cannot be entered for lack of files. In spite of its name it shows nothing.</summary>
    public bool TryShowHomeLackRes(int roomId) => !IsRoomExist(roomId);
}
