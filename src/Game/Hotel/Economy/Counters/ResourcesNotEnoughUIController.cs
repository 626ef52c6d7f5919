using Engine.UI;
using Game.Frame;
using Game.UI;
using static Protocol.BiEventQuillane.Types;

namespace Game.Hotel;

/// <summary>When hotel coins are missing for an upgrade, offers them for diamonds.</summary>
[WindowPath(Path)]
public sealed class ResourcesNotEnoughUIController : UIWindow
{
    public const string Path = "Osk3UI/NotEnoughUI/ResourcesNotEnoughUI";

    private const int TaughtWorld = 1;
    private const int TaughtLevel = 8;
    private const string Big = "Root/CoinsInfoGroup/BGGroup/Coin";
    private const string Need = "Root/CoinsInfoGroup/NeedCoins/Currency";

    private CoinExchange exchange;

    /// <summary>
    /// The price of the upgrade. The window only exchanges diamonds for the missing coins; it does not set aside the diamonds that
    /// the upgrade costs.
    /// </summary>
    public int Coin { get; private set; }

    public int Diamond { get; private set; }

    public static void OpenWindow(int needCoin, int needDiamond) =>
        UIManager.Instance.OpenWindow<ResourcesNotEnoughUIController>(UIWindowType.PopupTip)?.SetData(needCoin, needDiamond);

    public void SetData(int needCoin, int needDiamond)
    {
        Coin = needCoin;
        Diamond = needDiamond;
        exchange = CoinExchange.For(needCoin);
        if (HotelUtils.GetCurDailyBonusCoinSprite() is { } pile)
            GetItem<Image>(Big).Sprite = pile;
        if (HotelUtils.GetCurCoinSprite() is { } coin)
            GetItem<Image>(Need).Sprite = coin;
        GetItem<Label>(Need + "/NeedCoinsText").Text = $"{exchange.Missing}";
        GetItem<Label>("Root/CoinsInfoGroup/PurchaseCoins/Currency2/PurchaseCoinsText2").Text = $"{exchange.Diamonds}";
    }

    protected override void PrivateAwake()
    {
        BindClick("Root/BGGroup/CloseButton", () => Close(), "sfx_ui_Common_Cancel");
        BindClick("Root/PurchaseButton", OnPurchaseButtonClick);
        if (
            ClientMgr.Instance.CurWorldId == TaughtWorld
            && HotelUtils.GetLevelCntByLevelId(ClientMgr.Instance.CurLevelId) == TaughtLevel
        )
            HotelBI.Instance.SendGameEvent(GameEventType.GameEventFteUpgradeUseDiamond);
    }

    private void OnPurchaseButtonClick()
    {
        if (IsClosing)
            return;
        // Without enough diamonds the button leads to the shop that sells them.
        if (!exchange.CanPay)
        {
            HotelBI.Instance.SendGameEvent(GameEventType.GameEventShopOpen, "level");
            Close(HotelDiamondModel.Instance.Shop.Open);
            return;
        }
        if (exchange.Make())
            EffectManager.Instance.FlyCoin(GetItem(Big).CanvasPosition);
        Close();
    }
}
