using Engine;
using Game.Rooms.Graphics;

namespace Game.Rooms.Model;

// Nothing in the game itself calls these: they are for tables, scripts, partners and the developer menu.
public sealed partial class RoomItem
{
    public Vector2 ScreenPos => RoomItemGraphic.ConvertOffsetToScreenPos(room.Camera, Offset);

    public Vector2 WorldPosition => Offset / GameObject.WorldUnit;
}
