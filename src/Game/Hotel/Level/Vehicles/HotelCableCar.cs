namespace Game.Hotel;

/// <summary>The cable car: it passes on its round and takes away all who wait at the exit.</summary>
public sealed class HotelCableCar : HotelVehicle
{
    private const float MoveDuration = 5;
    private const float StopDuration = 3;

    private readonly List<int> seatList;
    private readonly Dictionary<Character, int> seats = [];
    private bool isComing;

    public HotelCableCar(HotelFloor floor)
        : base(floor)
    {
        var shape = floor.Layout.Vehicles.Find(vehicle => vehicle.Kind == Kind);
        seatList = [.. Enumerable.Range(0, Math.Max(shape?.Seats.Count ?? 0, 1))];
        CableCarStart();
    }

    public override string Kind => "CableCar";

    public bool CanGetOnNow { get; private set; }

    protected override bool Turns => false;

    /// <summary>Begins the round anew, with the way to the stop.</summary>
    public void CableCarStart()
    {
        CanGetOnNow = false;
        isComing = true;
        PutOn(eScenePointType.CableEnter);
        Drive(eScenePointType.CableStop, MoveDuration, Braking, () =>
        {
            CanGetOnNow = true;
            isComing = false;
            seats.Clear();
            Floor.AllGuestsInMap.FindAll(static guest => guest.Status == GuestServiceState.WaitCableCar).ForEach(SetGuest);
            Stand(StopDuration, Depart);
        });
    }

    public override bool TryTakeAway(Guest guest)
    {
        guest.Status = GuestServiceState.WaitCableCar;
        guest.ReviseOrientation();
        if (CanGetOnNow)
            SetGuest(guest);
        return true;
    }

    public override int SeatOf(Character rider) => seats.GetValueOrDefault(rider);

    /// <summary>Does nothing: its riders leave with the other guests, and the car continues its round.</summary>
    public override void Reset() { }

    public override void Tick(float dt)
    {
        base.Tick(dt);
        // One rider leaves in each frame, while the car is on its way again.
        if (isComing && Riders is [.., Guest last])
            last.Exit();
    }

    private void SetGuest(Guest guest)
    {
        Floor.Queues.RemoveGuestFromAllQueue(guest);
        guest.Status = GuestServiceState.TakeCableCar;
        guest.StopAllAsynAction();
        seats[guest] = FindASeat();
        Board(guest);
        guest.Place(PlaceOf(guest), Layer);
        guest.Turn(Floor.Dice.Below(2) == 0);
    }

    // When all seats are taken, guests share one.
    private int FindASeat()
    {
        var free = seatList.FindAll(seat => !Riders.Exists(rider => SeatOf(rider) == seat));
        return Floor.Dice.Pick(free.Count > 0 ? free : seatList);
    }

    private void Depart()
    {
        CanGetOnNow = false;
        Drive(eScenePointType.CableExit, MoveDuration, Starting, CableCarStart);
    }
}
