namespace Game.Hotel;

/// <summary>Something that carries people. Its riders go where it goes; a view puts them on its seats.</summary>
public abstract class HotelVehicle(HotelFloor floor)
{
    private (Vector2 From, Vector2 To, float Seconds, Func<float, float> Ease, Action Arrived)? trip;
    private (float Seconds, Action Then, Func<bool> Until)? stop;

    // Seconds since the last trip or stop began.
    private float elapsed;

    /// <summary>Its kind in the map's layout.</summary>
    public abstract string Kind { get; }

    public Vector2 Position { get; protected set; }

    public float Layer { get; protected set; }

    public bool IsFacingRight { get; protected set; } = true;

    public virtual bool IsMoving => trip is not null;

    public List<Character> Riders { get; } = [];

    protected HotelFloor Floor { get; } = floor;

    /// <summary>Whether the vehicle turns towards its way.</summary>
    protected virtual bool Turns => true;

    /// <summary>
    /// Asked for each guest who comes on foot. True when it brings the guest in, and then calls <paramref name="arrived"/>.
    /// </summary>
    public virtual bool TryBringIn(Guest guest, Action arrived) => false;

    /// <summary>
    /// Asked for each guest who has reached the exit. True when it takes the guest away, and then calls <see cref="Guest.Exit"/>.
    /// </summary>
    public virtual bool TryTakeAway(Guest guest) => false;

    /// <summary>Called after the level, when the guests have gone. A vehicle that came for one ride is removed.</summary>
    public virtual void Reset()
    {
        trip = null;
        Floor.Clock.CancelAll(this);
        while (Riders is [.., var rider])
            Alight(rider);
        Floor.Vehicles.Remove(this);
    }

    public virtual void Tick(float dt)
    {
        elapsed += dt;
        if (stop is { } halt && elapsed >= halt.Seconds && halt.Until())
        {
            stop = null;
            halt.Then();
        }
        if (trip is not { } way)
            return;
        var isThere = elapsed >= way.Seconds;
        Position = isThere ? way.To : Vector2.Lerp(way.From, way.To, way.Ease(elapsed / way.Seconds));
        foreach (var rider in Riders)
            rider.Place(PlaceOf(rider), Layer);
        if (!isThere)
            return;
        trip = null;
        way.Arrived();
    }

    /// <summary>The number of a rider's seat.</summary>
    public virtual int SeatOf(Character rider) => Math.Max(Riders.IndexOf(rider), 0);

    public void Alight(Character rider)
    {
        if (Riders.Remove(rider))
            rider.Ride = null;
    }

    protected static float Evenly(float part) => part;

    protected static float Starting(float part) => part * part * part;

    protected static float Braking(float part) => 1 - Starting(1 - part);

    protected virtual Vector2 PlaceOf(Character rider) => Position;

    protected void Board(Character rider)
    {
        // Whoever boards again still has one place.
        rider.Ride?.Alight(rider);
        Riders.Add(rider);
        rider.Ride = this;
    }

    protected void PutOn(eScenePointType keyPoint)
    {
        if (Floor.Layout.GetKeyPointNode(keyPoint) is { } node)
        {
            Position = node.Position;
            Layer = node.orderInLayer;
        }
    }

    protected void Drive(eScenePointType keyPoint, float seconds, Func<float, float> ease, Action arrived)
    {
        var to = Floor.Layout.GetKeyPointPos(keyPoint);
        if (Turns && to.X != Position.X)
            IsFacingRight = to.X > Position.X;
        stop = null;
        trip = (Position, to, seconds, ease, arrived);
        elapsed = 0;
    }

    /// <summary>
    /// A stop of at least this many seconds, and until the condition holds. Unlike a call of the floor's clock it outlasts the
    /// level.
    /// </summary>
    protected void Stand(float seconds, Action then, Func<bool>? until = null)
    {
        stop = (seconds, then, until ?? (static () => true));
        elapsed = 0;
    }

    protected void After(float seconds, Action action) => Floor.Clock.After(seconds, action, this);
}
