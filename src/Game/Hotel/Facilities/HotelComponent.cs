namespace Game.Hotel;

/// <summary>A workstation. The one that makes nothing is the bin.</summary>
public sealed class HotelComponent(HotelFloor floor, HotelComponentData data) : HotelBaseComponent(floor, data)
{
    public bool IsBin => Data.toolCfg.Output.Count == 0;

    protected override eCanWorkReason CheckCanWork(Employee? worker) =>
        IsBin && (worker as Waiter)?.TakeGoodsCout() is null or 0 ? eCanWorkReason.NoWork : eCanWorkReason.OK;

    protected override void WorkStart(Employee? worker)
    {
        if (IsBin)
            (worker as Waiter)?.EmptyHands();
        else
            base.WorkStart(worker);
    }
}
