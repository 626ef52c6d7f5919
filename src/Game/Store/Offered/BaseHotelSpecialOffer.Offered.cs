using Game.Frame;
using Game.Hotel;
using Game.Wallet;

namespace Game.Store;

public abstract partial class BaseHotelSpecialOffer
{
    public int Type => OfferType;

    public bool IsBuyALL => !IsWorking && Record.Level > tiers.Count;

    /// <summary>Does nothing: the current tier is looked up whenever it is needed.</summary>
    public void InitConfig() { }

    public void OnLevelPass(BaseEvent message) => OnLevelPass(ClientMgr.Instance.CurLevelId);

    public void OnLevelFaild(BaseEvent message) => OnLevelFaild();

    /// <summary>Grants the current tier and flies its goods to their counters. The id of the payment is not needed.</summary>
    public void PurchasedSuccessfully(string transactionId)
    {
        if (Cfg is not { } tier)
            return;
        PurchasedSuccessfully(tier);
        Gifts.Fly(StoreModel.Instance.GetShopConfigById(tier.ShopItemId)?.Goods ?? [], from: default);
    }

    public string GetCurrentPrice() => Row?.PriceText ?? "";
}
