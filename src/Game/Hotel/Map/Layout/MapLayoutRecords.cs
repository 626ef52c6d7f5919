namespace Game.Hotel;

/// <summary>
/// A picture in the map's coordinates. Between the two heights of <paramref name="Clear"/> it is empty, and costs no drawing.
/// </summary>
public sealed record MapScenery(string File, int Layer, Vector2? Clear);

public sealed record MapWaypoint(int Id, float X, float Y, int Layer, int[] Links);

/// <summary>A further picture of a facility; without a place of its own it lies on the facility's.</summary>
public sealed record MapPart(string Part, int Layer, Vector2? Place);

/// <summary>A facility as it is drawn and walked to.</summary>
public sealed class MapFacility
{
    public string Name { get; set; } = "";
    public eHotelComponentType Kind { get; set; }

    /// <summary>Its pictures are this with -1, -2, -3 and -locked.</summary>
    public string Stem { get; set; } = "";
    public Vector2 Place { get; set; }
    public int Layer { get; set; }
    public List<MapPart> Parts { get; set; } = [];

    /// <summary>Left, top, width and height.</summary>
    public float[] Tap { get; set; } = [];
    public int Waypoint { get; set; }

    /// <summary>Where a bather sits or the musician stands; 0 elsewhere.</summary>
    public int GuestWaypoint { get; set; }
    public string Worker { get; set; } = "";

    /// <summary>Where staff, a guest and a performer stand while it is used.</summary>
    public Vector2 Staff { get; set; }
    public Vector2? Guest { get; set; }
    public Vector2? Performer { get; set; }

    /// <summary>How far its seat is above the one that the figures are drawn for.</summary>
    public float SeatLift { get; set; }

    /// <summary>The middles of its work timer, of its first guest's order and of the badge for queued errands.</summary>
    public Vector2 Timer { get; set; }
    public Vector2? Bubble { get; set; }
    public Vector2 Step { get; set; }
    public List<Vector2> Products { get; set; } = [];

    /// <summary>Names in <c>hotel/icons</c>.</summary>
    public string? Makes { get; set; }
    public string? Icon { get; set; }
    public List<string> Icons { get; set; } = [];
    public List<string> Sells { get; set; } = [];

    /// <summary>Names of other facilities: a spring's room, and what a store refills.</summary>
    public string? Room { get; set; }
    public string? Supplies { get; set; }
}

/// <summary>A vehicle's pictures, which face right, with its wheels and seats counted from its own place.</summary>
public sealed class MapVehicle
{
    public string Kind { get; set; } = "";
    public string Back { get; set; } = "";
    public string Front { get; set; } = "";
    public string? Door { get; set; }
    public string? Wheel { get; set; }
    public List<Vector2> Wheels { get; set; } = [];
    public List<Vector2> Seats { get; set; } = [];
    public float RiderScale { get; set; } = 1;

    /// <summary>Without one it takes its waypoints'.</summary>
    public int? Layer { get; set; }
}
