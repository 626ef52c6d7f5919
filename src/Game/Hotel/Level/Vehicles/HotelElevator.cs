/*
 * Runs a lift as a loop of callbacks that Tick drives through the base vehicle's trips and stops:
 * up, door open, riders out, guests for the way down in, door shut, down, riders out. Below, it
 * rests until Tick finds someone in either waiting list, which sends it up again. TryBringIn and
 * TryTakeAway only queue a guest; once taken from a queue, the guest has an entry in rides, with a
 * place and an arrival action, until the lift next unloads.
 */
using static Game.Hotel.eScenePointType;

namespace Game.Hotel;

/// <summary>
/// The lift: brings walking guests up and takes them down. It waits below, and is faster when guests had to wait for it.
/// </summary>
public sealed class HotelElevator : HotelVehicle
{
    private const float TripTime = 1;
    private const float ShortestTrip = 0.2f;
    private const float HurryFactor = 4;
    private const float DoorTime = 0.2f;
    private const float EmptyStop = 0.5f;
    private const float BoardingStop = 1.2f;
    private const float BellGap = 5;

    private readonly List<int> insidePoints;
    private readonly List<(Guest Guest, Action Arrived)> waitingUp = [];
    private readonly List<Guest> waitingDown = [];
    /// <summary>
    /// An entry has to exist before its guest boards, because PlaceOf and GuestOutOfElevator look
    /// it up without a check.
    /// </summary>
    private readonly Dictionary<Guest, (int Point, Action Arrived)> rides = [];

    // Seconds since the last guest came to the lift below.
    private float upGuestWaitTime;
    /// <summary>
    /// Lies one gap back, so that an arrival at clock time 0 may ring: 0 - (-5) reaches 5.
    /// </summary>
    private double rangAt = -BellGap;

    public HotelElevator(HotelFloor floor)
        : base(floor)
    {
        // Falls back to the upper stop when the map has none of the inside points, so that the
        // pick has a choice.
        insidePoints =
        [
            .. new[] { ElvatorInside1, ElvatorInside2, ElvatorInside3, ElvatorInside4, ElvatorInside5 }
                .Where(floor.Layout.HasKeyPoint)
                .DefaultIfEmpty(ElvatorUpPoint)
                .Select(floor.Layout.GetKeyPoint),
        ];
        ElevatorStart();
    }

    public override string Kind => "Elevator";

    public eElevatorStatus Status { get; private set; }

    public bool IsDoorOpen { get; private set; }

    /// <summary>Begins anew, with an empty trip up and down.</summary>
    public void ElevatorStart()
    {
        IsDoorOpen = false;
        PutOn(ElvatorDownPoint);
        GoUp(TripTime);
    }

    public override bool TryBringIn(Guest guest, Action arrived)
    {
        guest.Hide();
        waitingUp.Add((guest, arrived));
        upGuestWaitTime = 0;
        return true;
    }

    public override bool TryTakeAway(Guest guest)
    {
        waitingDown.Add(guest);
        return true;
    }

    public bool Brings(Guest guest) => guest.Ride == this || waitingUp.Exists(waiting => waiting.Guest == guest);

    /// <summary>Forgets all guests, and keeps running.</summary>
    public override void Reset()
    {
        // The base version is not called, since it would end the trip and remove the lift from the
        // floor.
        waitingUp.Clear();
        waitingDown.Clear();
        rides.Clear();
    }

    public override void Tick(float dt)
    {
        base.Tick(dt);
        // It also goes up empty, to fetch those who want down.
        if (Status == eElevatorStatus.StopInLower && waitingUp.Count + waitingDown.Count > 0)
            UpGuestsEnterElevator();
        if (waitingUp.Count > 0)
            upGuestWaitTime += dt;
    }

    // The layout has the places inside for the lift above.
    protected override Vector2 PlaceOf(Character rider) =>
        Position + Floor.Layout.GetPointPosById(rides[(Guest)rider].Point) - Floor.Layout.GetKeyPointPos(ElvatorUpPoint);

    private static bool IsHere(Guest guest) => guest.Status != GuestServiceState.Exit;

    private void UpGuestsEnterElevator()
    {
        foreach (var (guest, arrived) in waitingUp.Where(static waiting => IsHere(waiting.Guest)))
        {
            rides[guest] = (Floor.Layout.GetKeyPoint(ElvatorUpPoint), arrived);
            Board(guest);
            guest.Place(PlaceOf(guest), Layer);
            guest.Turn(needTurnRight: true);
            guest.Show();
        }
        waitingUp.Clear();
        // The wait of the last guest is taken off the trip: 0.3 seconds leave 0.7, and from 0.8 on
        // it stays at 0.2.
        GoUp(Math.Max(TripTime - upGuestWaitTime, ShortestTrip));
        upGuestWaitTime = 0;
    }

    private void GoUp(float seconds)
    {
        Status = eElevatorStatus.Moving;
        Drive(ElvatorUpPoint, seconds, Evenly, () =>
        {
            Status = eElevatorStatus.StopInUpper;
            IsDoorOpen = true;
            if (Riders.Count > 0 && Floor.Clock.Now - rangAt >= BellGap)
            {
                rangAt = Floor.Clock.Now;
                Floor.PlaySound("sfx_Level_Elevator");
            }
            Stand(DoorTime, DownGuestsEnterElevator);
        });
    }

    private void DownGuestsEnterElevator()
    {
        GuestOutOfElevator();
        foreach (var guest in waitingDown.Where(IsHere))
        {
            rides[guest] = (Floor.Dice.Pick(insidePoints), guest.Exit);
            guest.GoTo(rides[guest].Point, () => Board(guest));
        }
        // The list is counted before it is cleared; whoever asks later stays queued for the next
        // trip up.
        Stand(waitingDown.Count > 0 ? BoardingStop : EmptyStop, GoToDownPoint, until: HaveAllGotIn);
        waitingDown.Clear();

        // Checked again in each tick once the time is up. A guest whose status turns to Exit on
        // the way no longer holds the lift, and with no rides it is true at once.
        bool HaveAllGotIn() => rides.Keys.All(guest => guest.Ride == this || !IsHere(guest));
    }

    private void GoToDownPoint()
    {
        IsDoorOpen = false;
        Stand(DoorTime, GoDown);
    }

    private void GoDown()
    {
        Status = eElevatorStatus.Moving;
        // Chosen once, at departure: 0.25 seconds if someone waits below, otherwise 1.
        var seconds = waitingUp.Count > 0 ? TripTime / HurryFactor : TripTime;
        Drive(ElvatorDownPoint, seconds, Evenly, () =>
        {
            Status = eElevatorStatus.StopInLower;
            GuestOutOfElevator();
        });
    }

    private void GuestOutOfElevator()
    {
        // Loops over a copy, because Alight removes from Riders.
        foreach (var guest in Riders.Cast<Guest>().ToArray())
        {
            Alight(guest);
            // Relies on Status being set before the call; only above do riders get a new point.
            if (Status == eElevatorStatus.StopInUpper)
                guest.SetPoint(rides[guest].Point);
            rides[guest].Arrived();
        }
        rides.Clear();
    }
}
