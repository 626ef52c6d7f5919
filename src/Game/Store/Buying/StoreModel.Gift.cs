using Engine;
using Game.Common;
using Game.Config.Hotel;
using Game.Frame;
using Game.Hotel;
using Game.UI;
using Game.Wallet;
using Protocol;
using Sdk.Assets;
using Sdk.Core;
using Sdk.Network;
using Sdk.Storage;

namespace Game.Store;

// One small gift a day, by the server's clock.
public sealed partial class StoreModel
{
    private const int GreenBox = 0;

    public List<ShopDailyGiftConfig> LstFree => HotelConfigManager.Instance.ShopDailyGiftConfigs;

    /// <summary>When the last gift was taken, in seconds since 1970.</summary>
    public long GotShopFreeTime
    {
        get => (long)Saved.GotShopFreeTime;
        set => Saved.GotShopFreeTime = (ulong)value;
    }

    /// <summary>Which gift of the table comes next; after the last one it is the first again.</summary>
    public int CurIdx
    {
        // The table may have become shorter.
        get => Saved.CurFreeShopIdx < LstFree.Count ? Saved.CurFreeShopIdx : 0;
        set => Saved.CurFreeShopIdx = value < LstFree.Count ? value : 0;
    }

    public ShopDailyGiftConfig? CfgFree => LstFree.ElementAtOrDefault(CurIdx);

    /// <summary>Seconds until the next gift.</summary>
    public long FreeTimeRemain => Days.Left;

    /// <summary>By the player's own clock; the claim then goes by the server's.</summary>
    public bool CanClaimFree() => !Days.IsToday(GotShopFreeTime) && CfgFree is not null;

    public void Claim()
    {
        if (!APIManager.Instance.HasNetwork || VersionManager.Instance.OfflineMode)
        {
            CommonUtils.Tell("UI_no_internet_tips");
            return;
        }
        APIManager.Instance.Send<CHeartBeat, SHeartBeat>(
            new(),
            reply => ClaimAt((long)reply.Timestamp / 1000),
            static (code, text, _) => Log.Warning($"heart beat errno = {code} errmsg = {text}")
        );
    }

    public string DEBUG_PrintFree() => $"Gift {CurIdx}, can be claimed: {CanClaimFree()}";

    public void DEBUG_ClearFree()
    {
        CurIdx = 0;
        GotShopFreeTime = 0;
    }

    private void ClaimAt(long serverSeconds)
    {
        if (CfgFree is not { } gift || Days.NumberOf(GotShopFreeTime) == Days.NumberOf(serverSeconds))
        {
            Log.Warning("The store has no gift, or not another one today");
            return;
        }
        var items = gift.ItemID.Zip(gift.ItemNum).ToList();
        StorageManager.Instance.InOneWrite(() =>
        {
            HotelItemModel.Instance.AddEach(items, new(BiEventQuillane.Types.ItemChangeReason.ShopFreegift));
            GotShopFreeTime = serverSeconds;
            CurIdx++;
        });
        // The store makes way for the box, and then comes back.
        var store = UIStoreController.Shown;
        store?.CloseWindowWithinUIMgr(destroy: false);
        GiftBagOpenController.Show(Gifts.Sum(items), GreenBox, store ? ReopenStore : null);
        EventDispatcher.Queue(EventEnum.HOTEL_SHOP_FREEITEM_CLAIM);

        static void ReopenStore() => UIManager.Instance.OpenWindow(UINameConst.ShopUI, UIWindowType.PopupTip);
    }
}
