namespace Game.Rooms.Graphics;

/// <summary>The layers of a room's picture: its shell, and what stands in it.</summary>
public enum RoomResLayer
{
    Room = 0,
    Item = 1,
}
