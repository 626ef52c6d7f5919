/*
 * Links itself to the room whose BaseAreaId equals its DependOnArea, and offers work only while
 * its status is Help. Starting that work hands over the order, and finishing it sets Used.
 */
namespace Game.Hotel;

/// <summary>Belongs to one room, whose guest spends the stay in it and is served there.</summary>
public sealed partial class HotSpringComponent(HotelFloor floor, HotelComponentData data) : HotelBaseComponent(floor, data)
{
    public RoomComponent? TheRoom { get; set; }

    public Guest? TheGuest { get; set; }

    public eHotSpringStatus Status { get; set; }

    public override HotelItemData? CurNeedItem => TheGuest?.NeedServiceItem;

    /// <summary>
    /// Null empties the spring. Either way the status returns to Free, so a call from the previous
    /// bather cannot carry over.
    /// </summary>
    public void SetGuest(Guest? guest)
    {
        TheGuest = guest;
        Status = eHotSpringStatus.Free;
    }

    /// <summary>The bather has an order, or has it no longer.</summary>
    public void SetCalling(bool calling) => Status = calling ? eHotSpringStatus.Help : eHotSpringStatus.Used;

    public override void OnMapComponentsInited()
    {
        TheRoom = Floor.GetAllRooms().FirstOrDefault(room => room.BaseAreaId == DependOnArea);
        TheRoom?.SetHotSpring(this);
    }

    /// <summary>
    /// Goods are checked last, once there is a call, a guest and a worker.
    /// </summary>
    protected override eCanWorkReason CheckCanWork(Employee? worker) =>
        Status != eHotSpringStatus.Help || TheGuest is null || worker is null ? eCanWorkReason.NoWork : CheckGoods(worker);

    protected override void WorkStart(Employee? worker)
    {
        if (Status == eHotSpringStatus.Help)
            HandOver(TheGuest, worker);
    }

    protected override void WorkDone()
    {
        base.WorkDone();
        Status = eHotSpringStatus.Used;
    }
}
