using Engine.Input;

namespace Game.Hotel;

// Finds the facilities under a finger. Windows lie over the node that listens, so their buttons reach no facility.
public sealed partial class HotelMapBaseController
{
    /// <summary>A place of the map on the canvas.</summary>
    public Vector2 ToCanvas(Vector2 place) => Vector2.Transform(MapArt.Up(place), hotel.ToCanvas);

    /// <summary>The middle of a facility on the canvas; zero when the map lacks it.</summary>
    public Vector2 GetAreaWorldPosById(int areaId) =>
        View.ViewOf(Floor.GetComponentByAreaID(areaId)) is { } view ? ToCanvas(MapArt.MiddleOf(view.Place.Tap)) : Vector2.Zero;

    /// <summary>A tap at a point of the canvas. A lesson forces one through its mask. False when no facility got it.</summary>
    public bool CheckClickEvent(Vector2 clickPos, bool force = false) => Floor.Tap(AreasAt(clickPos), force);

    private void ListenToFingers()
    {
        var listener = GetItem("ResponseArea").Listen();
        listener.Lifts = false;
        listener.Invites = point => Floor is { IsPause: false, AllowClickDesk: true } && IsPlaying && AreasAt(point).Any();
        listener.On(PointerKind.Down, touch =>
        {
            // The second tap of a double tap on a window's button does not send a guest to the room behind it.
            if (IsPlaying && !touch.IsLeftOver)
                CheckClickEvent(touch.Position);
        });
        // Taps also go to the node behind, which tells partners of those that no window took.
        listener.On(PointerKind.Up, static touch => touch.PassOn()).On(PointerKind.Click, static touch => touch.PassOn());
        listener.On(PointerKind.Drag, Scroll);
    }

    // The facilities at a point, the nearest first. A tap on a waiting guest counts for the facility where it waits: on the
    // bubble and on a driver's head always, elsewhere on the guest where no facility is.
    private IEnumerable<int> AreasAt(Vector2 canvasPoint)
    {
        var place = MapArt.Up(hotel.FromCanvas(canvasPoint));
        var facilities = View.Facilities.Where(static view => view.Facility is not null);
        var hits = facilities.Where(IsHit).OrderBy(view => Vector2.Distance(MapArt.MiddleOf(view.Place.Tap), place));
        var areas = hits.Select(static view => view.Facility!.BaseAreaId);
        var waitsAt = View.WaitingAt(place, onlyInFront: hits.Any())?.WaitsAt;
        return waitsAt is null ? areas : areas.Prepend(waitsAt.BaseAreaId);

        bool IsHit(FacilityView view)
        {
            if (view.Place.Bubble is { } order && Vector2.Distance(order, place) < NeedsIndicator.Radius)
                return true;
            return MapArt.Holds(view.Place.Tap, place);
        }
    }
}
