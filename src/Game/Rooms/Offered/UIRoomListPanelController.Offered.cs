namespace Game.Rooms;

public sealed partial class UIRoomListPanelController
{
    /// <summary>Fetches a room ahead of time, for as long as the list is open.</summary>
    public void PreDowloadRoom(int roomId)
    {
        var model = Node.GetOrAdd<ActivityRoomModel>();
        model.Init(roomId);
        model.TryDownloadRoomRes();
    }
}
