/*
 * Answers from the ride itself: the status follows IsMoving, and the current point stays the taxi
 * entrance wherever it drives.
 */
namespace Game.Hotel;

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
