namespace Game.Hotel;

/// <summary>The cable car: it passes on its round and takes away all who wait at the exit.</summary>
public sealed class HotelCableCar : HotelVehicle
{
    private const float MoveDuration = 5;
    private const float StopDuration = 3;

    private readonly List<Guest> boarding = [];

    public HotelCableCar(HotelFloor floor)
        : base(floor) => CableCarStart();

    public override string Kind => "CableCar";

    public bool CanGetOnNow { get; private set; }

    protected override bool Turns => false;

    public override bool TryTakeAway(Guest guest)
    {
        guest.Status = GuestServiceState.WaitCableCar;
        guest.ReviseOrientation();
        if (CanGetOnNow)
            SetGuest(guest);
        return true;
    }

    /// <summary>Forgets its passengers, and continues its round.</summary>
    public override void Reset() => boarding.Clear();

    private void CableCarStart()
    {
        PutOn(eScenePointType.CableEnter);
        Drive(eScenePointType.CableStop, MoveDuration, Braking, () =>
        {
            CanGetOnNow = true;
            Floor.AllGuestsInMap.FindAll(static guest => guest.Status == GuestServiceState.WaitCableCar).ForEach(SetGuest);
            Stand(StopDuration, Depart, until: () => !boarding.Exists(static guest => guest.IsMoveing));
        });
    }

    // The guest walks to the door, and the car waits for that.
    private void SetGuest(Guest guest)
    {
        boarding.Add(guest);
        guest.GoTo(eScenePointType.CableStop, Sit, ignoreQueue: true);

        void Sit()
        {
            guest.Status = GuestServiceState.TakeCableCar;
            Board(guest);
            guest.Turn(Floor.Dice.Below(2) == 0);
            guest.ChangeAnimation("idle");
        }
    }

    private void Depart()
    {
        CanGetOnNow = false;
        boarding.Clear();
        Drive(eScenePointType.CableExit, MoveDuration, Starting, () =>
        {
            while (Riders is [.., Guest last])
                last.Exit();
            CableCarStart();
        });
    }
}
