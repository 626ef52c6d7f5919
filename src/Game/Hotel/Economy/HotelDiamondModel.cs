using Game.Frame;
using Sdk.Core;
using Sdk.Storage;
using static Protocol.BiEventQuillane.Types;

namespace Game.Hotel;

/// <summary>The player's diamonds: one balance for all worlds.</summary>
public sealed partial class HotelDiamondModel : Singletion<HotelDiamondModel>
{
    public DiamondShop Shop { get; set; } = new(static () => { }, static () => false, static () => false);

    private static StorageDiamond Saved => StorageManager.Instance.GetStorage<StorageHotel>().DiamondData;

    public int DiamondNumber() => Saved.GetValue();

    /// <summary>Sets the number without an event.</summary>
    public void SetDiamondNumber(int num) => Saved.SetValue(num);

    /// <summary>
    /// A sum too large for the counter stops at its largest value. Gains are not told to the statistics, so
    /// <paramref name="args"/> changes nothing.
    /// </summary>
    public bool AddDiamond(int addNum, HotelChangeReason? args = null, bool disEvent = true)
    {
        if (addNum < 1)
            return false;
        SetDiamondNumber(int.CreateSaturating((long)DiamondNumber() + addNum));
        if (disEvent)
            OnDiamondIncreased(DiamondNumber(), addNum);
        return true;
    }

    /// <summary>Takes all or nothing.</summary>
    public bool CostDiamond(int costNum, HotelChangeReason? args, bool disEvent = true)
    {
        if (costNum < 1 || DiamondNumber() < costNum)
            return false;
        SetDiamondNumber(DiamondNumber() - costNum);
        if (disEvent)
            OnDiamondDecreased(DiamondNumber(), costNum);
        EventDispatcher.Queue(EventEnum.CostDiamond, costNum);
        HotelBI.Instance.SendItemChangeEvent(nameof(Item.Diamond), -costNum, DiamondNumber(), args);
        return true;
    }

    /// <summary>For developers: gives, or takes when the number is negative.</summary>
    public bool ChanageDiamond(int num) => num < 0 ? CostDiamond(-num, new()) : AddDiamond(num, new());

    public void OnDiamondIncreased(int curNum, int addNum) => EventDispatcher.Queue(EventEnum.CHANGE_DIAMOND, curNum, addNum);

    public void OnDiamondDecreased(int curNum, int costNum) => EventDispatcher.Queue(EventEnum.CHANGE_DIAMOND, curNum, -costNum);
}
