namespace Game.Hotel;

/// <summary>A taxi for one ride: to the stand, where the guest gets in, and off the map.</summary>
public sealed partial class HotelTaxi : HotelVehicle
{
    private const float ArriveTime = 4;
    private const float LeaveTime = 4;
    private const float StopTime = 0.2f;

    // The carriage of the blossom festival takes its time.
    private const float CarriageLeaveTime = 7;
    private const float CarriageStopTime = 1;

    public HotelTaxi(HotelFloor floor, Guest guest)
        : base(floor)
    {
        TaxiGuest = guest;
        PutOn(eScenePointType.TaxiEnter);
        Drive(eScenePointType.TaxiMidPoint, ArriveTime, floor.IsSakura ? Evenly : Braking, OnArrivedMidPoint);
    }

    public override string Kind => "Taxi";

    public Guest TaxiGuest { get; }

    private void OnArrivedMidPoint()
    {
        if (TaxiGuest.Status != GuestServiceState.Exit)
        {
            TaxiGuest.StopAllAsynAction();
            TaxiGuest.Status = GuestServiceState.TakeTaxi;
            Board(TaxiGuest);
            TaxiGuest.Place(Position, Layer);
            TaxiGuest.Turn(IsFacingRight);
            // Only the open carriage of the blossom festival shows its passenger.
            if (Floor.IsSakura)
                TaxiGuest.ChangeAnimation("japan_sit");
            else
                TaxiGuest.Hide();
        }
        After(Floor.IsSakura ? CarriageStopTime : StopTime, Depart);
    }

    private void Depart()
    {
        Floor.Queues.RemoveGuestFromAllQueue(TaxiGuest);
        Floor.TaxiRank.OnGuestExitTaxiStopPoint(TaxiGuest);
        var seconds = Floor.IsSakura ? CarriageLeaveTime : LeaveTime;
        Drive(eScenePointType.TaxiExit, seconds, Floor.IsSakura ? Evenly : Starting, () =>
        {
            TaxiGuest.Exit();
            Reset();
        });
    }
}
