namespace Game.Rooms;

// Nothing in the game itself calls these: they are for tables, scripts, partners and the developer menu.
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
