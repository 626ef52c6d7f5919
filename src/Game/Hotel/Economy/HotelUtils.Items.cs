using Game.Config;
using Game.Frame;

namespace Game.Hotel;

public static partial class HotelUtils
{
    /// <summary>
    /// A reward that was given in silence has landed: its counter may show it now. False, and nothing told, for a kind without one.
    /// Who shows a reward calls <see cref="Wallet.Gifts.Landed"/>, which is for all kinds.
    /// </summary>
    public static bool SendItemChangeEventOnFlyEnd(int rewardId)
    {
        switch (HotelItemModel.Instance.GetItemTypeById(rewardId))
        {
            case eBoosterType.Star:
                EventDispatcher.Queue(EventEnum.STAR_CHANGED, StarModel.Instance.StarNumber, 0);
                break;
            case eBoosterType.Diamond:
                EventDispatcher.Queue(EventEnum.CHANGE_DIAMOND, HotelDiamondModel.Instance.DiamondNumber(), 0);
                break;
            case eBoosterType.Coin or eBoosterType.AutoConvertCoin:
                EventDispatcher.Queue(EventEnum.CHANGE_GOLD, HotelCoinModel.Instance.CoinNumber(), 0);
                break;
            case eBoosterType.Energy or eBoosterType.EnergyInfinite:
                var energy = HotelEnergyModel.Instance;
                EventDispatcher.Queue(EventEnum.CHANGE_ENERGY, energy.IsEnergyUnlimited(), energy.DisplayEnergyNumber(), 0);
                break;
            case var kind when BoosterItems.IsBooster(kind):
                EventDispatcher.Queue(EventEnum.CHANGE_ITEM, rewardId, HotelItemModel.Instance.ItemNumber(rewardId), 0);
                break;
            default:
                return false;
        }
        return true;
    }
}
