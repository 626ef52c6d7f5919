/*
 * Gives callers the employee, the first errand in the queue and a test for idleness. The check
 * methods for the kinds of facility all return what IsWorthGoing says and differ in name only, so
 * a rule for one kind needs more than a change there.
 */
namespace Game.Hotel;

public sealed partial class WorkContainer
{
    public Employee WorkEmployee => employee;

    /// <summary>Takes the first errand out of the queue; null when there is none.</summary>
    public Work? WorkDequeue()
    {
        var first = works.FirstOrDefault();
        // The errand is read first and then matched by equality; with an empty queue there is
        // nothing to match.
        Drop(work => work == first);
        return first;
    }

    // Whether it is worth going to a facility of this kind.
    public bool RoomWorkCheck(HotelBaseComponent facility) => IsWorthGoing(facility);

    public bool ToolWorkCheck(HotelBaseComponent facility) => IsWorthGoing(facility);

    public bool GuestServeicWorkCheck(HotelBaseComponent facility) => IsWorthGoing(facility);

    public bool RestZoneWorkCheck(HotelBaseComponent facility) => IsWorthGoing(facility);

    public bool FountainWorkCheck(HotelBaseComponent facility) => IsWorthGoing(facility);

    public bool StageWorkCheck(HotelBaseComponent facility) => IsWorthGoing(facility);

    public bool SlotWorkCheck(HotelBaseComponent facility) => IsWorthGoing(facility);

    public bool LoverWorkCheck(HotelBaseComponent facility) => IsWorthGoing(facility);

    public bool MusicianWorkCheck(HotelBaseComponent facility) => IsWorthGoing(facility);

    public bool HotSpringWorkCheck(HotelBaseComponent facility) => IsWorthGoing(facility);

    public bool VendingMachineWorkCheck(HotelBaseComponent facility) => IsWorthGoing(facility);

    public bool SupplyMachineWorkCheck(HotelBaseComponent facility) => IsWorthGoing(facility);

    /// <summary>
    /// Both parts are needed, since the current errand may still be under way when the queue is
    /// empty. A current errand that is not being done does not count as busy.
    /// </summary>
    public bool IsIdle => works.Count == 0 && CurWork is not { IsDoing: true };
}
