using static Protocol.BiEventQuillane.Types;

namespace Game.Hotel;

// Nothing in the game itself calls these: they are for tables, scripts, partners and the developer menu.
public sealed partial class HotelEnergyModel
{
    /// <summary>Against its name: true when the energy is full or unlimited, so that no more is needed.</summary>
    public bool IsEnergyNotFull() => IsEnergyFull() || IsEnergyUnlimited();

    public long DisplayEnergyUnlimitedLeftTime() => Math.Max(EnergyUnlimitedLeftTime() - unlimitedFlight.LeftOut, 0);

    /// <summary>Without a reason it is what a won level gives back: see <see cref="Restore"/>.</summary>
    public bool AddEnergy(int addNum, HotelBI.ItemChangeReasonArgs? args, float delayDisplay = 0)
    {
        var comesBack = args is null || args.reason == ItemChangeReason.TimeEnergy;
        if (comesBack && IsEnergyUnlimited())
            return addNum > 0;
        return AddReward(addNum, args, delayDisplay);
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
}
