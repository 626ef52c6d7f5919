using Engine;
using Game.Rooms.Model;

namespace Game.Rooms.Graphics;

/// <summary>Sits on top of a room's picture: fits it to the window, and runs its animations while it exists.</summary>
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
