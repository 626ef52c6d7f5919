using Engine;
using Engine.Input;

namespace Game.Hotel;

// From a finger to the facilities under it. Windows lie over the node that listens, so their buttons reach no facility.
public sealed partial class HotelMapBaseController
{
    // Taps on somebody's order count for the facility that they wait at.
    private const float BubbleRadius = 44;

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
        (listener.Lifts, listener.Invites) = (false, point => Floor is { IsPause: false, AllowClickDesk: true } && IsPlaying && AreasAt(point).Any());
        listener.On(PointerKind.Down, touch =>
        {
            if (IsPlaying) CheckClickEvent(touch.Position);
        });
        listener.On(PointerKind.Click, static touch => touch.PassOn());
        listener.On(PointerKind.Drag, Scroll);
    }

    // Nearest first.
    private IEnumerable<int> AreasAt(Vector2 canvasPoint)
    {
        var place = MapArt.Up(hotel.FromCanvas(canvasPoint));
        return View.Facilities
            .Where(view => view.Facility is not null && (MapArt.Holds(view.Place.Tap, place) || view.Place.Bubble is { } bubble && Vector2.Distance(bubble, place) < BubbleRadius))
            .OrderBy(view => Vector2.Distance(MapArt.MiddleOf(view.Place.Tap), place))
            .Select(static view => view.Facility!.BaseAreaId);
    }
}
