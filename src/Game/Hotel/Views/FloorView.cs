/*
 * Keeps the screen in step with the floor's model. The constructor makes the facilities' views and
 * the first staff, then listens to the floor; after that, Update compares the floor's lists of
 * vehicles and guests with the views, adds what is missing and drops what has left. Happenings are
 * passed on through the ViewOf lookups, which give null where there is no view. Staff are not part
 * of that comparison and change only through ReSetEmployees and DestroyEmployees.
 */
using Engine;
using Engine.Animation;
using Engine.UI;

namespace Game.Hotel;

/// <summary>Keeps one view for each facility, person and vehicle of a floor, and hands them what happens.</summary>
public sealed class FloorView
{
    private const float MusicSeconds = 5;
    private const float NotesPerSecond = 9;
    private const float LastNoteSeconds = 1.4f;

    private readonly HotelFloor floor;
    private readonly List<PersonView> people = [];
    private readonly List<VehicleView> vehicles = [];

    public FloorView(HotelFloor floor, GameObject hotel)
    {
        this.floor = floor;
        GuestRoot = hotel.Find("Npc")!;
        MapUILayer = hotel.Find("UILayer")!;
        Facilities = floor.Layout.Facilities.ConvertAll(place =>
            FacilityView.Make(place, floor, hotel.Find("Facilities")!, MapUILayer)
        );
        ReSetEmployees();
        // Comes last, because On looks through Facilities and people.
        floor.Happened += On;
    }

    public List<FacilityView> Facilities { get; }

    /// <summary>Parent of people and vehicles.</summary>
    public GameObject GuestRoot { get; }

    /// <summary>Parent of all that lies over the map: marks, bubbles and pop-ups.</summary>
    public GameObject MapUILayer { get; }

    /// <summary>
    /// A scale of zero or less counts as not set: 0 gives 1, 0.8 stays 0.8.
    /// </summary>
    public float RoleScale => floor.Tables.Map.RoleScale > 0 ? floor.Tables.Map.RoleScale : 1;

    public bool IsFrozen => floor.IsPause;

    public PersonView? ViewOf(Character? person)
    {
        foreach (var view in people)
            if (view.Person == person)
                return view;
        return null;
    }

    public VehicleView? ViewOf(HotelVehicle? vehicle)
    {
        foreach (var view in vehicles)
            if (view.Vehicle == vehicle)
                return view;
        return null;
    }

    /// <summary>
    /// The null check matters: a view without rules has a null Facility itself, so a happening
    /// without a place would otherwise reach the first such view.
    /// </summary>
    public FacilityView? ViewOf(HotelBaseComponent? facility) =>
        facility is null ? null : Facilities.Find(view => view.Facility == facility);

    /// <summary>The guest with an order whose figure, car or bubble is at this place of the map.</summary>
    public Guest? WaitingAt(Vector2 place, bool onlyInFront) =>
        people.OfType<GuestView>().FirstOrDefault(view => view.IsWaitingAt(place, onlyInFront))?.Person as Guest;

    /// <summary>Adds the missing figures of the staff.</summary>
    public void ReSetEmployees()
    {
        // Staff who have a view keep it, so this can be called again at any time.
        foreach (var employee in floor.Staff)
            if (ViewOf(employee) is null)
                people.Add(new StaffView(employee, this));
    }

    public void DestroyEmployees()
    {
        // The views are destroyed while the list still holds them. Update adds only guests, so
        // staff come back just through ReSetEmployees.
        foreach (var view in people.OfType<StaffView>())
            view.Destroy();
        people.RemoveAll(static view => view is StaffView);
    }

    public void Update(float dt)
    {
        // The views are still updated during a pause, with no time passing, so they can show what
        // changes in the model meanwhile.
        if (IsFrozen)
            dt = 0;
        foreach (var view in Facilities)
            view.Update(dt);
        UpdateVehicles(dt);
        UpdatePeople(dt);
    }

    private void UpdateVehicles(float dt)
    {
        foreach (var vehicle in floor.Vehicles)
        {
            if (ViewOf(vehicle) is not null)
                continue;
            var made = VehicleView.Make(vehicle, floor.Layout, GuestRoot);
            // A vehicle for which Make gives null is not remembered, so it is tried again at the
            // next update.
            if (made is not null)
                vehicles.Add(made);
        }
        // Runs backwards because it removes: taking out index 2 of 4 moves index 3 down to 2, and
        // that one has been seen already.
        for (var i = vehicles.Count - 1; i >= 0; i--)
        {
            if (floor.Vehicles.Contains(vehicles[i].Vehicle))
            {
                vehicles[i].Update(dt);
                continue;
            }
            vehicles[i].Node.Destroy();
            vehicles.RemoveAt(i);
        }
    }

    private void UpdatePeople(float dt)
    {
        foreach (var guest in floor.AllGuestsInMap)
            if (ViewOf(guest) is null)
                people.Add(new GuestView(guest, this));
        for (var i = people.Count - 1; i >= 0; i--)
        {
            var view = people[i];
            // Set before the view's own update, which depends on it. Staff never count as gone
            // here, as only a Guest is looked up in the floor's list.
            view.IsGone = view.Person is Guest guest && !floor.AllGuestsInMap.Contains(guest);
            view.Update(dt);
            // A guest who has left the list keeps the view until it is out of sight, so the figure
            // does not vanish in view of the player.
            if (!view.IsGone || view.IsInSight)
                continue;
            view.Destroy();
            people.RemoveAt(i);
        }
    }

    private void On(Happening happening)
    {
        ViewOf(happening.Where)?.On(happening);
        // A tap on a room that can be booked may mean that the player has skipped the check-in, so
        // the desk is considered as well as the room.
        if (happening is { Kind: HappeningKind.Tapped, Where: RoomComponent room } && room.CanBeBooked)
            PointAtDesk();
        if (happening.Kind == HappeningKind.Soothed)
            Soothe();
        (ViewOf(happening.Who) as GuestView)?.On(happening);
    }

    private void Soothe()
    {
        var music = MapArt
            .Make("HotelEffects/vfx_patience", MapUILayer, MapArt.MiddleOf(floor.Layout.PlayArea))
            .Get<Particles>()!;
        music.Node.SetFirst();
        music.Rate = NotesPerSecond;
        // The notes stop after 5 - 1.4 = 3.6 seconds, about 32 of them at 9 a second. The last
        // ones have the remaining 1.4 seconds before the node is destroyed with them.
        Tweens.Delay(MusicSeconds - LastNoteSeconds, () => music.Rate = 0, music.Node);
        Tweens.Delay(MusicSeconds, music.Node.Destroy, music.Node);
    }

    // A guest must check in before getting a room. While the receptionist sees to that, there is nothing to tap.
    private void PointAtDesk()
    {
        // With a guest selected the tap has a meaning of its own, and with an empty queue the desk
        // has nobody to check in.
        if (floor.SelectGuest is not null || floor.LevelCollection.CheckInQueueCount == 0)
            return;
        if (floor.LevelCollection.CheckInErrands == 0)
            floor.LevelCollection.CheckInDesk?.PlayHint();
    }
}
