/*
 * Shows one item by its id and hands over a piece of it on confirmation. OnOpenWindow must first
 * read the id into buyItemId, on which the texts, the item's kind and the purchase depend. The
 * click stores the item at once, starts its flight and closes the window; the counters hear of the
 * gain from the flight's callback.
 */
using System.Globalization;
using Engine.UI;
using Game.Common;
using Game.Config;
using Game.Frame;
using Game.Homecoming;
using Game.UI;
using static Protocol.BiEventQuillane.Types;

namespace Game.Hotel;

/// <summary>Sells one piece of a hotel item that has run out, for nothing. Its argument is the item's id.</summary>
[WindowPath(UINameConst.PurchaseItemUI)]
public sealed class PurchaseItemController : UIWindow
{
    private const int Count = 1;

    private int buyItemId;

    public eBoosterType BuyItemType => HotelItemModel.Instance.GetItemTypeById(buyItemId);

    protected override void PrivateAwake()
    {
        BindClick("Root/ButtonGroup/ConfirmButton", OnPurchaseClick);
        BindClick("Root/BGGroup/CloseButton", () => Close(), "sfx_ui_Common_Cancel");
    }

    protected override void OnOpenWindow(object[] objs)
    {
        HotelUtils.SetUIBgTheme(GetItem("Root/BGGroup"), ClientMgr.Instance.CurActivityMapType);
        // The id may come as a number or as a text.
        var hasId = Read(objs, out object asked) && int.TryParse($"{asked}", CultureInfo.InvariantCulture, out buyItemId);
        // Without a readable id, or with one that has no configuration, there is nothing to sell,
        // so the window closes itself before any label is filled.
        if (!hasId || HotelItemModel.Instance.GetItemConfigByID(buyItemId) is not { } item)
        {
            CloseAfterThisFrame();
            return;
        }
        GetItem<Label>("Root/Ribbon/Title").Key = item.ItemName;
        GetItem<Image>("Root/Lantern").Show(item.ItemIcon);
        GetItem<Label>("Root/Lantern/Count").Text = $"X{Count}";
        GetItem<Label>("Root/DescText").Key = item.ItemDesc;
    }

    private void OnPurchaseClick()
    {
        // A further click while the window is closing would otherwise add another piece.
        if (IsClosing)
            return;
        var id = buyItemId;
        // Being in a level is tested first, so energy obtained there is recorded as
        // BuyInLevelBoost, not BuyEnergy.
        var reason =
            Whereabouts.Instance.IsInTheGame ? ItemChangeReason.BuyInLevelBoost
            : BuyItemType == eBoosterType.Energy ? ItemChangeReason.BuyEnergy
            : ItemChangeReason.BuyBoost;
        // The piece is added before the flight, with disEvent false; CHANGE_ITEM is queued only in
        // the callback below.
        HotelItemModel.Instance.AddItem(id, Count, new(reason) { data1 = $"{ClientMgr.Instance.CurLevelId}" }, disEvent: false);
        EffectManager.Instance.FlyRewards(id, Count, GetItem("Root/Lantern").CanvasPosition, () =>
        {
            // The number is read when the callback runs, so it includes whatever else has changed
            // since the click.
            EventDispatcher.Queue(EventEnum.CHANGE_ITEM, id, HotelItemModel.Instance.ItemNumber(id), 0);
            // Energy is an item, and has a counter of its own.
            if (BuyItemType == eBoosterType.Energy)
                Wallet.Gifts.Landed(id);
        });
        AudioManager.Instance.PlaySound("sfx_ui_Common_Cancel");
        Close();
    }
}
