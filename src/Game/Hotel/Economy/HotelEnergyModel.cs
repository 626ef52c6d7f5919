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

    private readonly Flight energyFlight = new();
    private readonly Flight unlimitedFlight = new();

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

    public int DisplayEnergyNumber() => Math.Max(EnergyNumber() - (int)energyFlight.LeftOut, 0);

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
        if (!energyFlight.IsUnderWay)
            EventDispatcher.Queue(new EnergyChangedEvent(IsEnergyUnlimited(), DisplayEnergyNumber(), num - old));
        Announce(num);
        return true;
    }

    /// <summary>
    /// Gives back what a level has cost: after a win, or by and by. While energy is unlimited nothing was spent, so nothing comes
    /// back.
    /// </summary>
    public void Restore(int num, ItemChangeReasonArgs? args = null)
    {
        if (!IsEnergyUnlimited())
            AddReward(num, args);
    }

    /// <summary>
    /// Adds energy, also above the cap and while it is unlimited. The counter on the screen can show it <paramref
    /// name="delayDisplay"/> seconds later, which the game itself does not need.
    /// </summary>
    public bool AddReward(int addNum, ItemChangeReasonArgs? args, float delayDisplay = 0)
    {
        if (addNum < 1)
            return false;
        if (delayDisplay > 0)
            energyFlight.LeftOut = addNum;
        // Also without a delay: while a flight is under way, SetEnergy does not tell the scripts.
        energyFlight.Begin(delayDisplay);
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
        unlimitedFlight.LeftOut = timeMillSecond;
        unlimitedFlight.Begin(delayDisplay);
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
        energyFlight.End();
        if (disEvent)
            Announce(1);
    }

    public void ClearDisplayEnergyUnlimitedOffset(bool disEvent = true)
    {
        unlimitedFlight.End();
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
        if (energyFlight.HasLanded(dt))
            ClearDisplayEnergyOffset();
        if (unlimitedFlight.HasLanded(dt))
            ClearDisplayEnergyUnlimitedOffset();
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
        Restore((int)Math.Min(gain, missing), new(ItemChangeReason.TimeEnergy));
    }

    // The counters read the energy themselves. The detail is for scripts: the new energy, 1 when a reward has landed, else 0.
    private void Announce(int detail) =>
        EventDispatcher.Queue(EventEnum.CHANGE_ENERGY, IsEnergyUnlimited(), DisplayEnergyNumber(), detail);

    // A reward on its way to the counter. It is saved already, but the counter leaves it out until it has landed.
    private sealed class Flight
    {
        private float? seconds;

        public long LeftOut { get; set; }

        public bool IsUnderWay => seconds is not null;

        public void Begin(float duration) => seconds = Math.Max(duration, 0);

        public void End()
        {
            seconds = null;
            LeftOut = 0;
        }

        public bool HasLanded(float dt)
        {
            seconds -= dt;
            return seconds <= 0;
        }
    }
}
