using Game.Frame;
using static Protocol.BiEventQuillane.Types;

namespace Game.Hotel;

public sealed partial class HotelEnergyModel
{
    private const float Never = -1;

    /// <summary>Seconds until a gain is told as shown; below 0 when none is on its way.</summary>
    public float DisplayEnergyTime { get; set; } = Never;

    /// <summary>As <see cref="DisplayEnergyOffset"/> for unlimited energy, in milliseconds.</summary>
    public long DisplayEnergyUnlimitedOffset { get; set; }

    public float DisplayEnergyUnlimitedTime { get; set; } = Never;

    /// <summary>Against its name: true when the energy is full or unlimited, so that no more is needed.</summary>
    public bool IsEnergyNotFull() => IsEnergyFull() || IsEnergyUnlimited();

    public long DisplayEnergyUnlimitedLeftTime() => Math.Max(EnergyUnlimitedLeftTime() + DisplayEnergyUnlimitedOffset, 0);

    /// <summary>
    /// Without a reason it is what a won level gives back: see <see cref="Restore"/>. Else as <see cref="AddReward"/>.
    /// </summary>
    public bool AddEnergy(int addNum, HotelChangeReason? args, float delayDisplay = 0)
    {
        var comesBack = args is null || args.reason == ItemChangeReason.TimeEnergy;
        if (comesBack && IsEnergyUnlimited())
            return addNum > 0;
        return AddReward(addNum, args, delayDisplay);
    }

    /// <summary>Against its name it adds to the time that is left, and counts as shown after the delay.</summary>
    public void SetEnergyUnlimitedTime(long timeMillSecond, HotelChangeReason? args, float delayDisplay = 0)
    {
        AddUnlimitedTime(timeMillSecond, args);
        DisplayEnergyUnlimitedTime = Math.Max(delayDisplay, 0);
    }

    /// <summary>The counter shows all energy from now on.</summary>
    public void ClearDisplayEnergyOffset(bool disEvent = true)
    {
        DisplayEnergyTime = Never;
        DisplayEnergyOffset = 0;
        if (disEvent)
            Announce(1);
    }

    public void ClearDisplayEnergyUnlimitedOffset(bool disEvent = true)
    {
        DisplayEnergyUnlimitedTime = Never;
        DisplayEnergyUnlimitedOffset = 0;
        if (disEvent)
            Announce(1);
    }

    public bool IsTimeToAutoAddEnergy() => Saved.LastAddEnergyTime > 0 && LeftAutoAddEnergyTime() == 0;

    public void SetEnergyFull()
    {
        if (!IsEnergyFull())
            SetEnergy(MaxEnergy());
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

    // The game calls these hooks, for messages that only scripts and partners hear. A gain is told when it is shown: without a
    // delay in the next frame.
    partial void OnSet(int change)
    {
        if (DisplayEnergyTime < 0)
            EventDispatcher.Queue(new EnergyChangedEvent(IsEnergyUnlimited(), DisplayEnergyNumber(), change));
    }

    partial void OnGain(int num, float delayDisplay)
    {
        // Without a delay, an earlier gain is still left out until the next frame.
        if (delayDisplay != 0)
            DisplayEnergyOffset = delayDisplay > 0 ? -num : 0;
        DisplayEnergyTime = delayDisplay;
    }

    partial void OnUnlimitedGain(long milliseconds)
    {
        DisplayEnergyUnlimitedOffset = -milliseconds;
        DisplayEnergyUnlimitedTime = 0;
    }

    partial void OnUnlimitedEnd() => EventDispatcher.Queue(new EnergyChangedEvent(false, DisplayEnergyNumber(), 0));

    partial void OnFrame(float dt)
    {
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
}
