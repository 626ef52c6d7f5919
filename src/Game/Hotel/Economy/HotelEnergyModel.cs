using Game.Config.Hotel;
using Game.Frame;
using Game.UI;
using Sdk.Core;
using Sdk.Storage;
using static Protocol.BiEventQuillane.Types;

namespace Game.Hotel;

/// <summary>
/// The energy that hotel levels cost. It refills by the device's clock, and can be unlimited for a while. Times are milliseconds.
/// </summary>
public sealed partial class HotelEnergyModel : Manager<HotelEnergyModel>
{
    /// <summary>The item that the purchase window sells when the energy is gone.</summary>
    public const int RefillItemId = 110;

    /// <summary>What the counter leaves out yet, as a negative number: a gain may be shown later.</summary>
    public int DisplayEnergyOffset { get; set; }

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
        OnSet(num - old);
        Announce(num);
        return true;
    }

    /// <summary>
    /// Gives back what a level has cost: after a win, or by and by. While energy is unlimited nothing was spent, so nothing comes
    /// back.
    /// </summary>
    public void Restore(int num, HotelChangeReason? args = null)
    {
        if (!IsEnergyUnlimited())
            AddReward(num, args);
    }

    /// <summary>
    /// Adds energy, also above the cap and while it is unlimited. The counter shows it <paramref name="delayDisplay"/> seconds
    /// later.
    /// </summary>
    public bool AddReward(int addNum, HotelChangeReason? args, float delayDisplay = 0)
    {
        if (addNum < 1)
            return false;
        OnGain(addNum, delayDisplay);
        SetEnergy(int.CreateSaturating((long)EnergyNumber() + addNum));
        HotelBI.Instance.SendItemChangeEvent(nameof(Item.Energy), addNum, EnergyNumber(), args);
        return true;
    }

    /// <summary>Takes all or nothing; unlimited energy pays for anything.</summary>
    public bool CostEnergy(int costNum, HotelChangeReason? args)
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
    public void AddUnlimitedTime(long milliseconds, HotelChangeReason? args)
    {
        Saved.UnlimitEnergyEndUTCTimeInSeconds =
            (Math.Max(Saved.UnlimitEnergyEndUTCTimeInSeconds * 1000, Now) + milliseconds) / 1000;
        OnUnlimitedGain(milliseconds);
        HotelBI.Instance.SendItemChangeEvent(nameof(Item.EnergyInfinite), milliseconds, EnergyUnlimitedLeftTime(), args);
    }

    /// <summary>Replaces the unlimited time that is left.</summary>
    public void SetEnergyUnlimitedTimeDirectly(long timeMillSecond)
    {
        if (timeMillSecond >= 0)
            Saved.UnlimitEnergyEndUTCTimeInSeconds = (Now + timeMillSecond) / 1000;
    }

    public void StorageAutoAddEnergyTime(long timeStamp) => Saved.LastAddEnergyTime = timeStamp;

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
                OnUnlimitedEnd();
            Announce(0);
        }
        OnFrame(dt);
    }

    private void AutoAddEnergy()
    {
        var now = Now;
        var since = Saved.LastAddEnergyTime;
        // It first runs when full energy is spent, or when a save is begun: see HotelWallets.
        if (since <= 0)
            return;
        // One that lies ahead, since the device's was set back, would refill nothing for long.
        if (since > now)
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
        Restore((int)Math.Min(gain, missing), new(ItemChangeReason.TimeEnergy));
    }

    /// <summary>Does nothing: no window sells energy to those who still have some.</summary>
    public void ShowRefillEnergyUI() { }

    // The counters read the energy themselves. The detail is for scripts: the new energy, 1 when a gain is shown, else 0.
    private void Announce(int detail) =>
        EventDispatcher.Queue(EventEnum.CHANGE_ENERGY, IsEnergyUnlimited(), DisplayEnergyNumber(), detail);

    // Further messages, and gains that are shown later: see the shelf Offered.
    partial void OnSet(int change);

    partial void OnGain(int num, float delayDisplay);

    partial void OnUnlimitedGain(long milliseconds);

    partial void OnUnlimitedEnd();

    partial void OnFrame(float dt);
}
