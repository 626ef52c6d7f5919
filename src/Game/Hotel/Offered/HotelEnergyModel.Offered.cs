using Engine;
using Game.Frame;
using static Protocol.BiEventQuillane.Types;

namespace Game.Hotel;

// Nothing in the game itself calls these: they are for tables, scripts, partners and the developer menu.
public sealed partial class HotelEnergyModel
{
    // Seconds until a gain is told as shown; null when none is on its way.
    private float? untilShown;
    private float? untilUnlimitedShown;

    private long unlimitedNotYetShown;

    /// <summary>Against its name: true when the energy is full or unlimited, so that no more is needed.</summary>
    public bool IsEnergyNotFull() => IsEnergyFull() || IsEnergyUnlimited();

    public long DisplayEnergyUnlimitedLeftTime() => Math.Max(EnergyUnlimitedLeftTime() - unlimitedNotYetShown, 0);

    /// <summary>
    /// Without a reason it is what a won level gives back: see <see cref="Restore"/>. The counter shows it <paramref
    /// name="delayDisplay"/> seconds later.
    /// </summary>
    public bool AddEnergy(int addNum, HotelChangeReason? args, float delayDisplay = 0)
    {
        var comesBack = args is null || args.reason == ItemChangeReason.TimeEnergy;
        if (comesBack && IsEnergyUnlimited())
            return addNum > 0;
        if (delayDisplay > 0 && addNum > 0)
            notYetShown = addNum;
        if (!AddReward(addNum, args))
            return false;
        untilShown = Math.Max(delayDisplay, 0);
        return true;
    }

    /// <summary>Against its name it adds to the time that is left, and counts as shown after the delay.</summary>
    public void SetEnergyUnlimitedTime(long timeMillSecond, HotelChangeReason? args, float delayDisplay = 0)
    {
        AddUnlimitedTime(timeMillSecond, args);
        untilUnlimitedShown = Math.Max(delayDisplay, 0);
    }

    /// <summary>The counter shows all energy from now on.</summary>
    public void ClearDisplayEnergyOffset(bool disEvent = true)
    {
        untilShown = null;
        notYetShown = 0;
        if (disEvent)
            Announce(1);
    }

    public void ClearDisplayEnergyUnlimitedOffset(bool disEvent = true)
    {
        untilUnlimitedShown = null;
        unlimitedNotYetShown = 0;
        if (disEvent)
            Announce(1);
    }

    public bool IsTimeToAutoAddEnergy() => Saved.LastAddEnergyTime > 0 && LeftAutoAddEnergyTime() == 0;

    public void SetEnergyFull()
    {
        if (!IsEnergyFull())
            SetEnergy(MaxEnergy());
    }

    /// <summary>Only notes that more was asked for: no window sells energy to those who still have some.</summary>
    public void ShowRefillEnergyUI()
    {
        if (!IsEnergyNotFull())
            Log.Info("A refill of energy was asked for");
    }

    /// <summary>Fills up for diamonds, when there is a use for it.</summary>
    public bool BuyEnergyWithDiamond()
    {
        var price = Settings.EnergyGemPrice;
        if (IsEnergyFull() || IsEnergyUnlimited())
            return false;
        if (price > 0 && !HotelDiamondModel.Instance.CostDiamond(price, new(ItemChangeReason.BuyEnergy)))
            return false;
        return AddEnergy(MaxEnergy() - EnergyNumber(), new(ItemChangeReason.BuyEnergy));
    }

    // The messages that only scripts and partners hear. A gain is told when it is shown: without a delay in the next frame.
    partial void OnSet(int change)
    {
        if (untilShown is null)
            EventDispatcher.Queue(new EnergyChangedEvent(IsEnergyUnlimited(), DisplayEnergyNumber(), change));
    }

    partial void OnGain() => untilShown = 0;

    partial void OnUnlimitedGain(long milliseconds)
    {
        unlimitedNotYetShown = milliseconds;
        untilUnlimitedShown = 0;
    }

    partial void OnUnlimitedEnd() => EventDispatcher.Queue(new EnergyChangedEvent(false, DisplayEnergyNumber(), 0));

    partial void OnFrame(float dt)
    {
        untilShown -= dt;
        if (untilShown <= 0)
            ClearDisplayEnergyOffset();
        untilUnlimitedShown -= dt;
        if (untilUnlimitedShown <= 0)
            ClearDisplayEnergyUnlimitedOffset();
    }
}
