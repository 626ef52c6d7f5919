/*
 * Draws the current tier of a hotel offer and hands the buy click to that offer. RefreshShow keeps
 * the tier it has drawn, and ConfirmClose compares it with the offer's current tier to tell a
 * refusal from a purchase. Subclasses supply the events to report and the flag for a window that
 * opened by itself, which is read at the buy click and cleared on closing.
 */
using Engine.UI;
using Game.Common;
using Game.Config.General;
using Game.Config.Hotel;
using Game.Frame;
using Game.Hotel;
using Game.UI;
using Sdk.Core;
using static Protocol.BiEventQuillane.Types;

namespace Game.Store;

/// <summary>The common part of the windows with the hotel's offers: a happy figure, and up to five goods.</summary>
public abstract class HotelOfferWindow : OfferWindow
{
    private static readonly string[] Slots = ["reward1", "goods/reward2", "goods/reward3", "goods/reward4", "goods/reward5"];

    private HotelSpecialOfferConfig tier = null!;

    protected override string Body => "SpecialOffer";

    protected override (string Close, string Buy, string Price, string OldPrice, string Timer) Parts =>
        ("close", "Button", "Button/Text", "OldPrice", "Text");

    protected override string ClickSound => "";

    protected abstract (GameEventType Purchase, GameEventType Close) Told { get; }

    /// <summary>The window has opened by itself.</summary>
    protected abstract bool IsAuto { get; set; }

    protected BaseHotelSpecialOffer SpecialOffer => (BaseHotelSpecialOffer)Offer;

    protected override void PrivateAwake()
    {
        base.PrivateAwake();
        var stage = Part("CharacterMask/Character");
        stage.Add<BundleSpineController>().Init(stage.GetBelow<Engine.Animation.Character>().FirstOrDefault());
    }

    // Partners give only the offer's type.
    protected override void OnOpenWindow(object[] objs)
    {
        // A lone type number is replaced by its offer and a callback that does nothing. A type
        // without an offer is passed on as it came.
        if (objs is [int type] && HotelSpecialOfferModel.Instance.GetSpecialOfferByType(type) is { } offer)
            objs = [offer, static (bool _) => { }];
        base.OnOpenWindow(objs);
    }

    protected override void RefreshShow(Shop row)
    {
        // The offer finds its Row through Cfg, so where it has a row it also has a tier.
        tier = SpecialOffer.Cfg!;
        var goods = row.Goods;
        Write("Frame/Ribbon/Title", Label.Translate(tier.Title));
        Write("Desc", Label.Translate(tier.Desc));
        if (tier.Discount.Length > 0)
            Write("discount/Text", tier.Discount);
        foreach (var (i, slot) in Slots.Select(Part).Index())
        {
            // With three goods the first three slots are filled and the last two hidden; a sixth
            // good would have no slot.
            slot.Active = i < goods.Count;
            if (slot.Active)
                CommonUtils.ShowReward(slot, "Image", "Text", goods[i].Item.Id, goods[i].Count);
        }
    }

    protected override void OnPurchaseClick(Shop row)
    {
        HotelBI.Instance.SendGameEvent(Told.Purchase);
        GameBIManager.Instance.SendOneTimeBI(
            GameEventType.GameEventFirstRecharge,
            $"{ClientMgr.Instance.MaxLevel}",
            isAuto: IsAuto
        );
        // Checked after both reports, so a click without a network is counted too.
        if (DeviceHelper.GetNetworkStatus() != NetworkStatus.NoNetwork)
            SpecialOffer.Purchase();
        else
            CommonUtils.TellOffline();
    }

    protected override void OnCloseClick() => ConfirmClose();

    protected override void OnOver() => ConfirmClose();

    protected override void OnCloseWindow(bool destroy)
    {
        base.OnCloseWindow(destroy);
        // The flag is static and outlives the window, so without this a later opening by hand
        // would be reported as automatic.
        IsAuto = false;
    }

    protected void ConfirmClose()
    {
        // After a purchase the next tier is the current one, and closing is no refusal.
        if (mIsOpen && !IsClosing && SpecialOffer.Cfg == tier)
        {
            HotelBI.Instance.SendGameEvent(Told.Close);
            AudioManager.Instance.PlaySound("sfx_ui_Common_Cancel");
        }
        Close();
    }
}
