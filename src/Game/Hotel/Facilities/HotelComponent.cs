/*
 * Turns a workstation whose tool lists no output into a bin: its work empties a waiter's hands,
 * while other stations keep the common rules.
 */
namespace Game.Hotel;

/// <summary>A workstation. The one that makes nothing is the bin.</summary>
public sealed class HotelComponent(HotelFloor floor, HotelComponentData data) : HotelBaseComponent(floor, data)
{
    public bool IsBin => Data.toolCfg.Output.Count == 0;

    protected override eCanWorkReason CheckCanWork(Employee? worker)
    {
        // Null or an employee other than a Waiter counts as empty-handed.
        var hasGoods = worker is Waiter waiter && waiter.TakeGoodsCout() > 0;
        return IsBin && !hasGoods ? eCanWorkReason.NoWork : eCanWorkReason.OK;
    }

    protected override void WorkStart(Employee? worker)
    {
        if (IsBin)
            (worker as Waiter)?.EmptyHands();
        else
            base.WorkStart(worker);
    }
}
