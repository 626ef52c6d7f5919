using Game.Config.Hotel;
using Game.Frame;
using Game.UI;
using Sdk.Core;
using Sdk.Storage;
using static Game.Hotel.HotelBI;
using static Protocol.BiEventQuillane.Types;

namespace Game.Hotel;

/// <summary>
/// The energy that hotel levels cost. It refills by the device's clock, and can be unlimited for a while. Times are milliseconds.
/// </summary>
public sealed partial class HotelEnergyModel : Manager<HotelEnergyModel>
{
    /// <summary>The item that the purchase window sells when the energy is gone.</summary>
    public const int RefillItemId = 110;

    private const float NoDelay = -1;

    // A reward is saved at once, but the counter leaves it out until it has flown there.
    private int DisplayEnergyOffset;
    private long DisplayEnergyUnlimitedOffset;
    private float DisplayEnergyTime = NoDelay;
    private float DisplayEnergyUnlimitedTime = NoDelay;

    /// <summary>Whether energy was unlimited when that was last announced.</summary>
    public bool IsEnergyUnlimitedState { get; private set; }

    /// <summary>Raises the cap for this run.</summary>
    public int ExtraMaxEnergy
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            Announce(0);
        }
    }

    private static StorageHotel Saved => StorageManager.Instance.GetStorage<StorageHotel>();

    private static HotelGlobalConfig Settings => HotelConfigManager.Instance.HotelGlobalConfig;

    private static long Now => Utils.GetTimeStamp();

    private static long Step => Settings.EnergyRefillTime * 1000L;

    public int EnergyNumber() => Saved.EnergyData.GetValue();

    public int DisplayEnergyNumber() => Math.Max(EnergyNumber() + DisplayEnergyOffset, 0);

    public int MaxEnergyConfig() => Settings.MaxUserEnergy;

    public int MaxEnergy() => Math.Max(1, MaxEnergyConfig() + ExtraMaxEnergy);

    public bool IsEnergyFull() => EnergyNumber() >= MaxEnergy();

    public bool IsEnergyEmpty() => EnergyNumber() <= 0 && !IsEnergyUnlimited();

    public bool IsEnergyUnlimited() => EnergyUnlimitedLeftTime() > 0;

    public long EnergyUnlimitedLeftTime() => Math.Max(Saved.UnlimitEnergyEndUTCTimeInSeconds * 1000 - Now, 0);

    public long LeftAutoAddEnergyTime() => Math.Max(Saved.LastAddEnergyTime + Step - Now, 0);

    public long MilisecondsBeforeEnergyFull() =>
        IsEnergyFull() ? 0 : LeftAutoAddEnergyTime() + (MaxEnergy() - EnergyNumber() - 1) * Step;

    public bool SetEnergy(int num)
    {
        if (num < 0)
            return false;
        var old = EnergyNumber();
        var wasFull = IsEnergyFull();
        Saved.EnergyData.SetValue(num);
        if (wasFull && !IsEnergyFull())
            StorageAutoAddEnergyTime(Now);
        // For scripts, which expect it of each change but a gain. The game's own counters hear only what Announce tells.
        if (DisplayEnergyTime < 0)
            EventDispatcher.Queue(new EnergyChangedEvent(IsEnergyUnlimited(), DisplayEnergyNumber(), num - old));
        Announce(num);
        return true;
    }

    /// <summary>
    /// Adds energy, also above the cap. While energy is unlimited, refills are dropped, and so is a gain without a reason: that
    /// is the point which a won level gives back, and such a level cost nothing.
    /// </summary>
    public bool AddEnergy(int addNum, ItemChangeReasonArgs? args, float delayDisplay = 0)
    {
        var isDropped = args is null || args.reason == ItemChangeReason.TimeEnergy;
        if (isDropped && IsEnergyUnlimited())
            return addNum > 0;
        return AddReward(addNum, args, delayDisplay);
    }

    /// <summary>Adds energy that is kept even while it is unlimited.</summary>
    public bool AddReward(int addNum, ItemChangeReasonArgs? args, float delayDisplay = 0)
    {
        if (addNum < 1)
            return false;
        if (delayDisplay > 0)
            DisplayEnergyOffset = -addNum;
        DisplayEnergyTime = Math.Max(delayDisplay, 0);
        SetEnergy(int.CreateSaturating((long)EnergyNumber() + addNum));
        HotelBI.Instance.SendItemChangeEvent(nameof(Item.Energy), addNum, EnergyNumber(), args);
        return true;
    }

    /// <summary>Takes all or nothing; unlimited energy pays for anything.</summary>
    public bool CostEnergy(int costNum, ItemChangeReasonArgs? args)
    {
        if (costNum < 1)
            return false;
        if (IsEnergyUnlimited())
            return true;
        if (!SetEnergy(EnergyNumber() - costNum))
            return false;
        HotelBI.Instance.SendItemChangeEvent(nameof(Item.Energy), -costNum, EnergyNumber(), args);
        return true;
    }

    /// <summary>Adds to the unlimited time that is left; a negative time shortens it.</summary>
    public void SetEnergyUnlimitedTime(long timeMillSecond, ItemChangeReasonArgs? args, float delayDisplay = 0)
    {
        Saved.UnlimitEnergyEndUTCTimeInSeconds =
            (Math.Max(Saved.UnlimitEnergyEndUTCTimeInSeconds * 1000, Now) + timeMillSecond) / 1000;
        DisplayEnergyUnlimitedTime = Math.Max(delayDisplay, 0);
        DisplayEnergyUnlimitedOffset = -timeMillSecond;
        HotelBI.Instance.SendItemChangeEvent(nameof(Item.EnergyInfinite), timeMillSecond, EnergyUnlimitedLeftTime(), args);
    }

    /// <summary>Replaces the unlimited time that is left.</summary>
    public void SetEnergyUnlimitedTimeDirectly(long timeMillSecond)
    {
        if (timeMillSecond >= 0)
            Saved.UnlimitEnergyEndUTCTimeInSeconds = (Now + timeMillSecond) / 1000;
    }

    public void StorageAutoAddEnergyTime(long timeStamp) => Saved.LastAddEnergyTime = timeStamp;

    public void ClearDisplayEnergyOffset(bool disEvent = true)
    {
        DisplayEnergyOffset = 0;
        DisplayEnergyTime = NoDelay;
        if (disEvent)
            Announce(1);
    }

    public void ClearDisplayEnergyUnlimitedOffset(bool disEvent = true)
    {
        DisplayEnergyUnlimitedOffset = 0;
        DisplayEnergyUnlimitedTime = NoDelay;
        if (disEvent)
            Announce(1);
    }

    /// <summary>Offers energy to a player who has none; false when she has some.</summary>
    public bool ShowEnergyEmptyUI()
    {
        if (!IsEnergyEmpty())
            return false;
        UIManager.Instance.OpenWindow(UINameConst.PurchaseItemUI, UIWindowType.PopupTip, RefillItemId);
        return true;
    }

    protected override void Update(float dt)
    {
        // The tables have not been read yet.
        if (Step <= 0)
            return;
        if (!IsEnergyFull())
            AutoAddEnergy();
        if (IsEnergyUnlimited() != IsEnergyUnlimitedState)
        {
            IsEnergyUnlimitedState = !IsEnergyUnlimitedState;
            if (!IsEnergyUnlimitedState)
                EventDispatcher.Queue(new EnergyChangedEvent(false, DisplayEnergyNumber(), 0));
            Announce(0);
        }
        if (DisplayEnergyTime >= 0)
        {
            DisplayEnergyTime -= dt;
            if (DisplayEnergyTime <= 0)
                ClearDisplayEnergyOffset();
        }
        if (DisplayEnergyUnlimitedTime >= 0)
        {
            DisplayEnergyUnlimitedTime -= dt;
            if (DisplayEnergyUnlimitedTime <= 0)
                ClearDisplayEnergyUnlimitedOffset();
        }
    }

    private void AutoAddEnergy()
    {
        var now = Now;
        var since = Saved.LastAddEnergyTime;
        // A clock that never ran, or that lies ahead since the device's was set back, would refill nothing.
        if (since <= 0 || since > now)
        {
            since = now;
            StorageAutoAddEnergyTime(now);
        }
        var steps = (now - since) / Step;
        if (steps < 1)
            return;
        var gain = steps * Settings.EnergyRefillAmount;
        var missing = MaxEnergy() - EnergyNumber();
        // The time already waited for the next step still counts.
        StorageAutoAddEnergyTime(gain < missing ? since + steps * Step : now);
        AddEnergy((int)Math.Min(gain, missing), new(ItemChangeReason.TimeEnergy));
    }

    // The counters read the energy themselves. The detail is for scripts: the new energy, 1 when a reward has landed, else 0.
    private void Announce(int detail) =>
        EventDispatcher.Queue(EventEnum.CHANGE_ENERGY, IsEnergyUnlimited(), DisplayEnergyNumber(), detail);
}
