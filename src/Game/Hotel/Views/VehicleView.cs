using Engine;
using Engine.UI;

namespace Game.Hotel;

/// <summary>
/// A vehicle: its back, its front and its turning wheels, with room for riders between. A kind with doors or cables derives from
/// it.
/// </summary>
public class VehicleView
{
    private const float WheelRadius = 22;

    // From the map's edge to where vehicles come from and go to. A wide window shows it.
    private const float EdgeToEnd = 110;

    private static readonly Dictionary<string, Func<VehicleView>> Kinds = new()
    {
        ["Elevator"] = static () => new ElevatorView(),
        ["Taxi"] = static () => new TaxiView(),
    };

    private readonly List<GameObject> wheels = [];
    private Group group = null!;
    private float mapWidth;
    private float rolled;

    public HotelVehicle Vehicle { get; private set; } = null!;

    public MapVehicle Shape { get; private set; } = null!;

    public GameObject Node { get; private set; } = null!;

    /// <summary>Also its riders': they fade in and out beyond the map's edge.</summary>
    public float Alpha => group.Alpha;

    /// <summary>The riders' layer.</summary>
    public int Layer => Shape.Layer ?? (int)Vehicle.Layer;

    /// <summary>Drawn over the riders.</summary>
    protected GameObject Front { get; private set; } = null!;

    protected string Folder { get; private set; } = "";

    /// <summary>How far its springs are pressed together, as a part of its height.</summary>
    protected virtual float Pressed => 0;

    // The body rocks on its springs.
    private float Bump => wheels.Count > 0 ? 1.2f * MathF.Sin(rolled / 14) : 0;

    public static VehicleView? Make(HotelVehicle vehicle, MapLayout layout, GameObject parent)
    {
        // Several cars share a map, and the name of each begins its picture's.
        var look = (vehicle as HotelCar)?.AvatarName ?? "";
        var found = layout.Vehicles.Find(shape =>
            shape.Kind == vehicle.Kind && shape.Back.StartsWith(look, StringComparison.Ordinal)
        );
        if (found is null)
            return null;
        var view = Kinds.GetValueOrDefault(vehicle.Kind)?.Invoke() ?? new VehicleView();
        view.Vehicle = vehicle;
        view.Shape = found;
        view.Folder = $"hotel/map-{layout.Id}/";
        view.Node = MapArt.Add(vehicle.Kind, parent, vehicle.Position);
        view.group = view.Node.Add<Group>();
        view.mapWidth = layout.Size.X;
        view.Build();
        return view;
    }

    /// <summary>Where a rider's feet are on the map.</summary>
    public virtual Vector2 SeatOf(Character rider)
    {
        if (Shape.Seats.Count == 0)
            return rider.Position;
        var seat = Shape.Seats[Vehicle.SeatOf(rider) % Shape.Seats.Count];
        return Vehicle.Position + new Vector2(Vehicle.IsFacingRight ? seat.X : -seat.X, seat.Y + Bump);
    }

    public virtual void Update(float dt)
    {
        var place = MapArt.Up(Vehicle.Position);
        rolled += Math.Abs(place.X - Node.Position.X);
        Node.Position = place with { Y = place.Y - Bump };
        Node.Scale = new Vector2(Vehicle.IsFacingRight ? 1 : -1, 1 - Pressed);
        var beyond = Math.Max(-Vehicle.Position.X, Vehicle.Position.X - mapWidth);
        group.Alpha = Math.Clamp(1 - beyond / EdgeToEnd, 0, 1);
        MapArt.SetLayer(Node, Layer - 1);
        MapArt.SetLayer(Front, Layer + 1);
        foreach (var wheel in wheels)
            wheel.Rotation = -float.RadiansToDegrees(rolled / WheelRadius);
    }

    protected virtual void Build()
    {
        MapArt.Picture("Back", Node, Folder + Shape.Back);
        Front = MapArt.Add("Front", Node);
        MapArt.Picture("Picture", Front, Folder + Shape.Front);
        wheels.AddRange(Shape.Wheels.Select(place => MapArt.Picture("Wheel", Front, Folder + Shape.Wheel, place).Node));
    }
}
