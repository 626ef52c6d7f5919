namespace Game.Hotel;

// Nothing in the game itself calls these: they are for tables, scripts, partners and the developer menu.
public sealed partial class HotelTaxi
{
    public enum TaxiStatus
    {
        Moving,
        Stop,
    }

    /// <summary>The waypoint where its ride began.</summary>
    public int CurrentPoint => Floor.Layout.GetKeyPoint(eScenePointType.TaxiEnter);

    public TaxiStatus Status => IsMoving ? TaxiStatus.Moving : TaxiStatus.Stop;
}
