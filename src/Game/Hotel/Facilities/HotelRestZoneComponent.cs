/*
 * Holds one guest and lets an employee hand over the order at once, with no stock or slots of its
 * own; SetGuest fills the seat and Reset empties it.
 */
namespace Game.Hotel;

/// <summary>The sofa, on which one guest sits for the whole level and orders.</summary>
public sealed class HotelRestZoneComponent(HotelFloor floor, HotelComponentData data) : HotelBaseComponent(floor, data)
{
    public Guest? theGuest { get; set; }

    public override HotelItemData? CurNeedItem => theGuest?.NeedServiceItem;

    public override bool IsServedFromAside => true;

    public void SetGuest(Guest? guest) => theGuest = guest;

    public override void Reset()
    {
        base.Reset();
        theGuest = null;
    }

    /// <summary>
    /// Replaces the common checks, so neither running work nor slots are looked at here.
    /// </summary>
    public override eCanWorkReason WorkFor(Employee? worker) =>
        theGuest switch
        {
            null => eCanWorkReason.NoGuest,
            { Status: not GuestServiceState.CallRestZoneService } => eCanWorkReason.NoWork,
            { IsMoveing: true } => eCanWorkReason.GuestIsMoveing,
            _ => worker is null ? eCanWorkReason.NoWork : CheckGoods(worker),
        };

    /// <summary>
    /// HandOver sets the time to 0 before BeginWork reads it, so the next unpaused Tick ends the
    /// work.
    /// </summary>
    protected override void WorkStart(Employee? worker) => HandOver(theGuest, worker);
}
