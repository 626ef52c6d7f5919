using Engine;
using Game.Rooms.Model;

namespace Game.Rooms.Graphics;

/// <summary>
/// Sits on top of a room's picture: keeps it fitted to the window, and runs its shows for as long as it is there.
/// </summary>
public sealed class RoomStage : Component
{
    private Vector2 fitted = Screen.Size;

    public Room? Room { get; set; }

    protected override void Update(float dt)
    {
        if (fitted == Screen.Size)
            return;
        fitted = Screen.Size;
        Room?.InitCamera();
    }
}
