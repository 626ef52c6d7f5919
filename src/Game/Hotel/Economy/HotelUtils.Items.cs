using Game.Config;
using Game.Frame;
using Game.Wallet;

namespace Game.Hotel;

public static partial class HotelUtils
{
    /// <summary>
    /// Called when a reward that was granted in silence has landed: its counter may show it now. False for a kind without a
    /// counter. Code that shows rewards calls <see cref="Wallet.Gifts.Landed"/> instead, which is for all kinds.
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
