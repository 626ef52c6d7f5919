using Engine;
using Engine.Animation;
using Engine.UI;

namespace Game.Hotel;

/// <summary>A guest room: its door, its rubbish, the suds of cleaning, and whether the chosen guest may come.</summary>
public sealed class RoomView : FacilityView
{
    private const float DoorSeconds = 0.22f;
    private const float SudsPerSecond = 16;
    private const int SudsOfBooster = 24;
    private const float StarSeconds = 3;
    private const float PaleArrow = 0.4f;

    private Image door = null!;
    private Image otherWing = null!;
    private Image rubbish = null!;
    private GameObject rest = null!;
    private GameObject yes = null!;
    private Group arrow = null!;
    private Group pointer = null!;
    private GameObject no = null!;
    private Particles suds = null!;
    private GameObject? stars;
    private float shut;
    private eRoomStatus shownStatus;

    /// <summary>Shows suds also while nobody cleans, until the room's state changes.</summary>
    public bool HasSuds { get; set; }

    protected override float Swell => 0.025f;

    public void ShowStars() => stars = Glitter(StarSeconds);

    public void HideStars()
    {
        if (stars)
            stars.Destroy();
    }

    public override void On(Happening happening)
    {
        // A booster tells Finished first: suds now, no stars yet. Its Cleaned follows and brings them later.
        if (happening.Kind == HappeningKind.Finished)
            suds.Emit(SudsOfBooster);
        else
            base.On(happening);
        if (happening.Kind != HappeningKind.Cleaned)
            return;
        NoteStatus((RoomComponent)Facility!);
        if (happening.Delay > 0)
            Tweens.Delay(happening.Delay, ShowStars, Node).SetReal();
        else
            ShowStars();
    }

    protected override void Build()
    {
        var middle = MapArt.MiddleOf(Place.Tap);
        door = Part("closed");
        otherWing = GameObject.Instantiate(door.Node, Body).Get<Image>()!;
        door.Mode = ImageMode.Filled;
        door.From = FillFrom.Left;
        otherWing.Mode = ImageMode.Filled;
        otherWing.From = FillFrom.Right;
        rubbish = MapArt.Picture("RoomTrash", Body, Folder + "room-rubbish");
        rubbish.Node.Active = false;
        rest = Mark("Rest", middle + new Vector2(52, -30));
        yes = Mark("RoomYes", middle);
        arrow = yes.Get<Group>()!;
        pointer = Marks.Find<Group>("Pointer")!;
        no = Mark("RoomNo", middle + new Vector2(-88, -74));
        suds = MapArt.Make("HotelEffects/vfx_clean", Marks, middle + new Vector2(0, 24)).Find<Particles>("Bubbles")!;
        suds.Node.Parent!.SetFirst();
    }

    protected override void Show(float dt)
    {
        var room = (RoomComponent)Facility!;
        NoteStatus(room);
        shut = MapArt.Fade(shut, room.IsDoorClosed, Time.Delta, DoorSeconds);
        // The two wings are one picture, shown from both sides.
        door.Node.Active = shut > 0;
        otherWing.Node.Active = shut is > 0 and < 1;
        door.Fill = shut < 1 ? shut / 2 : 1;
        otherWing.Fill = shut / 2;
        if (otherWing.Sprite != door.Sprite)
            MapArt.Hang(otherWing, door.Sprite!.Name);

        var isCleaned = room is { Status: eRoomStatus.Dirty, IsWorking: true };
        rubbish.Node.Active = room.Status == eRoomStatus.Dirty;
        rubbish.Alpha = isCleaned ? 1 - room.Progress * room.Progress : 1;
        suds.Rate = (isCleaned || HasSuds) && dt > 0 ? SudsPerSecond : 0;
        rest.Active = room is { IsResting: true, IsDoorClosed: true };
        // Nobody is to be sent here any more, so nothing may point here.
        if (yes.Active && room.CanUse is null)
            EndHint();
        yes.Active = room.CanUse == true;
        arrow.Alpha = room.IsAskedFor ? 1 : PaleArrow;
        pointer.Alpha = arrow.Alpha;
        no.Active = room.CanUse == false;
    }

    // Suds and stars end with the state in which they appeared: a room that is booked at once does not glitter on.
    private void NoteStatus(RoomComponent room)
    {
        if (shownStatus == room.Status)
            return;
        shownStatus = room.Status;
        HasSuds = false;
        HideStars();
    }
}
