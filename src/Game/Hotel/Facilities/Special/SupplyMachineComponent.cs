/*
 * Finds its target through DependOnArea, offers work while that target reports a need for supply,
 * and passes the refill on when the work is done.
 */
namespace Game.Hotel;

/// <summary>A work here refills the facility that it belongs to.</summary>
public sealed class SupplyMachineComponent(HotelFloor floor, HotelComponentData data) : HotelBaseComponent(floor, data)
{
    public HotelBaseComponent? SupplyTarget { get; set; }

    public override void OnMapComponentsInited() => SupplyTarget = Floor.GetComponentByAreaID(DependOnArea);

    /// <summary>
    /// Without a target or a needed item, null is compared with the id, which gives false.
    /// </summary>
    public bool Supplies(int itemId) => SupplyTarget?.CurNeedItem?.Id == itemId;

    protected override eCanWorkReason CheckCanWork(Employee? worker) =>
        SupplyTarget?.IsNeedSupply() == true ? eCanWorkReason.OK : eCanWorkReason.NoWork;

    protected override void WorkDone()
    {
        base.WorkDone();
        SupplyTarget?.ReceivedSupply();
    }
}
