namespace Game.Hotel;

/// <summary>Sends a taxi for each guest at the stand: the next when the last one pulls away.</summary>
public sealed class TaxiRank(HotelFloor floor)
{
    public List<Guest> WaitTaxiGuestList { get; } = [];

    /// <summary>True on a map with a taxi stand.</summary>
    public bool HasTaxi =>
        floor.Layout.HasKeyPoint(eScenePointType.TaxiMidPoint) && floor.Layout.HasKeyPoint(eScenePointType.GuestWaitTaxi);

    public void ClearWaitTaxiGuestList() => WaitTaxiGuestList.Clear();

    public void OnGuestArrivedTaxiStopPoint(Guest guest)
    {
        if (WaitTaxiGuestList.Contains(guest))
            return;
        WaitTaxiGuestList.Add(guest);
        if (WaitTaxiGuestList.Count == 1)
            ToServiceGuest(guest);
    }

    public void OnGuestExitTaxiStopPoint(Guest guest)
    {
        WaitTaxiGuestList.Remove(guest);
        if (WaitTaxiGuestList is [var next, ..])
            ToServiceGuest(next);
    }

    private void ToServiceGuest(Guest guest) => floor.Vehicles.Add(new HotelTaxi(floor, guest));
}
