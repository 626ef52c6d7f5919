using Engine;
using Game.Config.General;
using Game.Frame;
using Game.UI;
using Game.Wallet;
using Sdk.Core;
using static Protocol.BiEventPennmark.Types;

namespace Game.Store;

/// <summary>Sells wild cards for money to a player who has neither one nor enough coins.</summary>
public sealed class CardShopModel : Singletion<CardShopModel>
{
    public const int WildCard = 50003;
    public const string Path = "CardPassUI/Prefabs/CardShop";

    public static WildShop? OfferOf(Shop row) =>
        QZ7CfgGameConfigManager.Instance.WildShopList.Find(offer => offer.ShopId == row.Id);

    /// <summary>Puts the wild cards into the wallet. The shop closes, and the level shows them.</summary>
    public void OnPurchased(Shop row)
    {
        if (OfferOf(row) is { } offer)
            Gifts.Grant(WildCard, offer.RewardCount, row.Reason);
        else
            Log.Error($"The shop of wild cards does not sell row {row.Id}, so nothing was granted");
        EventDispatcher.Queue(EventEnum.OnWildShopPurchased);
    }

    public void OpenShop()
    {
        UIManager.Instance.OpenWindow(Path, UIWindowType.PopupTip);
        SolitaireBIManager.Instance.SendGameEvent(nameof(GameEventType.GameEventPopShow), "", ("pop_name", "wild_shop_pop"));
    }
}
