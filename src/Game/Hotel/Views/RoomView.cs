using Engine;
using Engine.UI;

namespace Game.Hotel;

/// <summary>A guest room: its door, its rubbish, the suds of cleaning, and whether the chosen guest may come.</summary>
public sealed class RoomView : FacilityView
{
    private const float DoorSeconds = 0.18f, SudsPerSecond = 16;

    private Image door = null!, rubbish = null!;
    private GameObject rest = null!, yes = null!, no = null!;
    private Particles suds = null!;
    private float shut;

    protected override float Swell => 0.025f;

    public override void On(Happening happening)
    {
        base.On(happening);
        if (happening.Kind == HappeningKind.Cleaned) Glitter();
    }

    protected override void Build()
    {
        var middle = MapArt.MiddleOf(Place.Tap);
        door = Part("closed");
        rubbish = MapArt.Picture("RoomTrash", Body, Folder + "room-rubbish");
        rubbish.Node.Active = false;
        (rest, yes, no) = (Mark("Rest", middle + new Vector2(52, -30)), Mark("RoomYes", middle), Mark("RoomNo", middle + new Vector2(-70, -56)));
        suds = MapArt.Make("HotelEffects/vfx_clean", Marks, middle + new Vector2(0, 24)).Find<Particles>("Bubbles")!;
        suds.Node.Parent!.SetFirst();
    }

    protected override void Show(float dt)
    {
        var room = (RoomComponent)Facility!;
        shut = Math.Clamp(shut + (room.IsDoorClosed ? Time.Delta : -Time.Delta) / DoorSeconds, 0, 1);
        (door.Alpha, door.Node.Active) = (shut, shut > 0);

        var isCleaned = room is { Status: eRoomStatus.Dirty, IsWorking: true };
        (rubbish.Node.Active, rubbish.Alpha) = (room.Status == eRoomStatus.Dirty, isCleaned ? 1 - room.Progress * room.Progress : 1);
        suds.Rate = isCleaned && dt > 0 ? SudsPerSecond : 0;
        (rest.Active, yes.Active, no.Active) = (room is { IsResting: true, IsDoorClosed: true }, room.CanUse == true, room.CanUse == false);
    }
}
