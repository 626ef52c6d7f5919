using Engine;
using Engine.UI;

namespace Game.Hotel;

/// <summary>
/// A person on the screen: it stands where the rules say, in the right layer and at the height of the seat, and plays their
/// clips.
/// </summary>
public abstract class PersonView
{
    /// <summary>The distance from the feet up to the middle of a bubble.</summary>
    protected const float BubbleHeight = 178;

    private const float FadeSeconds = 0.25f;
    private const float RiseSpeed = 90;
    private const float BoardingSeconds = 0.2f;
    private const float NearSeat = 40;

    private readonly Group group;
    private (int Count, string Clip) played;
    private Vector2 stood;
    private float lift;
    private float aboard;

    protected PersonView(Character person, string name, string skin, FloorView floor)
    {
        Person = person;
        Floor = floor;
        stood = person.Position;
        Node = MapArt.Add(name, floor.GuestRoot, person.Position);
        group = Node.Add<Group>();
        group.Alpha = 0;
        Figure = SpineController.Make(Node, skin);
    }

    public Character Person { get; }

    public GameObject Node { get; }

    /// <summary>Where the feet are seen, on the map.</summary>
    public Vector2 Feet { get; private set; }

    /// <summary>True when the person has left the level and only fades away.</summary>
    public bool IsGone { get; set; }

    public bool IsInSight => group.Alpha > 0;

    protected FloorView Floor { get; }

    protected SpineController Figure { get; }

    /// <summary>How far over the ground they hover.</summary>
    protected virtual float Hover => 0;

    public virtual void Update(float dt)
    {
        var ride = Floor.ViewOf(Person.Ride);
        var isShown = !IsGone && (Person.IsShown || ride is { Shape.Seats.Count: > 0 });
        group.Alpha = Math.Min(MapArt.Fade(group.Alpha, isShown, Time.Delta, FadeSeconds), ride?.Alpha ?? 1);
        Node.Active = IsInSight;
        if (IsGone)
            return;
        Animate();
        Stand(ride, dt);
    }

    public virtual void Destroy() => Node.Destroy();

    /// <summary>The rig's clip for what the rules name; a kind of person may have its own way.</summary>
    protected virtual string ClipOf(string clip) => clip;

    private void Animate()
    {
        var now = (Person.AnimationCount, ClipOf(SpineController.ClipFor(Person.CAnimationName)));
        if (now != played && IsInSight)
        {
            played = now;
            if (Figure.Clip != played.Clip)
                Play(played.Clip);
        }
        Figure.SetTimeScale(Person.AnimationSpeed);
        if (Floor.IsFrozen || Person.IsHeld)
            Figure.Pause();
        else
            Figure.Resume();
        Figure.FlipX(!Person.IsFacingRight);
    }

    // All clips of the figure loop, and the rules say when a gesture ends.
    private void Play(string clip)
    {
        var isKnown = Figure.PlayLoop(clip, changesSeat: Person.CAnimationName is "sitdown" or "standup");
        if (!isKnown)
            Log.Warning($"Nobody knows how to do '{Person.CAnimationName}'");
    }

    private void Stand(VehicleView? ride, float dt)
    {
        var rise = Hover + (Figure.Clip is "sit" or "sit-signal" or "sit-happy" or "eat" ? SeatLift() : 0);
        lift += Math.Clamp(rise - lift, -RiseSpeed * dt, RiseSpeed * dt);
        if (ride is null)
        {
            stood = Person.Position with { Y = Person.Position.Y - lift };
            aboard = 0;
        }
        // A person who appears in the vehicle sits there at once.
        else
            aboard = group.Alpha < 1 ? 1 : Math.Min(aboard + dt / BoardingSeconds, 1);

        Feet = ride is null ? stood : Vector2.Lerp(stood, ride.SeatOf(Person), aboard);
        Node.Position = MapArt.Up(Feet);
        Node.Scale = new Vector2(Floor.RoleScale * float.Lerp(1, ride?.Shape.RiderScale ?? 1, aboard));
        MapArt.SetLayer(Node, ride?.Layer ?? (int)MathF.Round(Person.Layer));
    }

    private float SeatLift()
    {
        foreach (var facility in Person.Floor.Layout.Facilities)
        {
            if (facility.SeatLift <= 0)
                continue;
            var seat = facility.Guest ?? facility.Place;
            if (MapArt.Holds(facility.Tap, Person.Position) || Vector2.Distance(seat, Person.Position) < NearSeat)
                return facility.SeatLift;
        }
        return 0;
    }
}
