using System.Globalization;
using Game.Cards.Rules;
using Game.Config.General;
using Game.Frame;
using Sdk.Plugins;

namespace Game.Store;

/// <summary>
/// The welcome pack. Each new version of the game offers it anew, and while it is not bought it also returns after some wins.
/// </summary>
public sealed class StoreStarterBundleModel()
    : BundleOffer<StoreStarterBundleModel>(eStoreProductType.StaterPack, changed: EventEnum.STARTER_PACK_STATUS_CHANGE)
{
    public override PackLook Look => new("UI_shop_starter", "offers/starter", "offers/button-suitcase", "UI_offer_tag_welcome");

    public override bool IsDue
    {
        get
        {
            if (Offer is not { } offer || RowOf(offer) is null || !CardPassModle.Instance.IsReached(offer.UnlockLevel))
                return false;
            if (IsStale)
                return true;
            if (Record.Purchased)
                return false;
            var isNew = Record.ShopItemId != offer.ShopItemId;
            return isNew || (SecondsLeft == 0 && HasWonEnough(offer));
        }
    }

    protected override bool IsStale => Record.Version != KorvelNativeBridge.GetVersionCode();

    // Wins since the offer ran out. Null only in the record of a pack that was never offered, which is due however often she wins.
    private int? Wins => int.TryParse(Record.ExtraArgs, CultureInfo.InvariantCulture, out var wins) ? wins : null;

    public override void StartBundle()
    {
        base.StartBundle();
        if (Offer is not null)
            Record.ExtraArgs = "0";
    }

    protected override void OnCardPassQuit(bool won)
    {
        if (!won)
            return;
        CheckOrResetStorage();
        if (!Record.Purchased && SecondsLeft == 0)
            Record.ExtraArgs = ((Wins ?? 0) + 1).ToString(CultureInfo.InvariantCulture);
    }

    // Without a number of wins in its row, the pack never returns. A count that cannot be read does not keep it from her.
    private bool HasWonEnough(ShopExtension offer) => offer.ExtraArgs is [var needed, ..] && (Wins ?? needed) >= needed;
}
