namespace Game.Rooms;

// Nothing in the game itself calls these: they are for tables, scripts, partners and the developer menu.
public sealed partial class PostCardRoomModel
{
    public bool IsInited => PostCardRoomId != -1;
}
