/*
 * Each frame moves one share, open, towards 1 while the lift's door is open and back to 0
 * otherwise, and both door pictures take their place and width from it. Until Build has filled the
 * array, the loop has nothing to draw.
 */
using Engine;

namespace Game.Hotel;

/// <summary>The lift, whose two doors fold away to the sides.</summary>
public sealed class ElevatorView : VehicleView
{
    private const float DoorSeconds = 0.2f;
    private const float DoorWidth = 64;
    private const float Folded = 0.12f;

    private GameObject[] doors = [];
    private float open;

    public override void Update(float dt)
    {
        base.Update(dt);
        open = MapArt.Fade(open, ((HotelElevator)Vehicle).IsDoorOpen, dt, DoorSeconds);
        var width = float.Lerp(1, Folded, open);
        for (var i = 0; i < doors.Length; i++)
        {
            // The second door is the first one's mirror image.
            var side = i == 0 ? 1 : -1;
            // Half open, the width is 0.56, so the doors shift 28.16 to either side as they
            // narrow.
            doors[i].Position = new Vector2(side * DoorWidth * (1 - width), 0);
            doors[i].Scale = new Vector2(side * width, 1);
        }
    }

    protected override void Build()
    {
        base.Build();
        doors = [Door(), Door()];

        GameObject Door()
        {
            var door = MapArt.Picture("Door", Front, Folder + Shape.Door).Node;
            door.SetFirst();
            return door;
        }
    }
}
