using System.Globalization;
using Game.Cards.Rules;
using Game.Common;
using Game.Config.General;
using Game.Frame;
using Sdk.Plugins;

namespace Game.Store;

/// <summary>
/// The welcome pack. Each new version of the game offers it anew, and while it is not bought it also returns after some wins.
/// </summary>
public sealed class StoreStarterBundleModel()
    : BundleOffer<StoreStarterBundleModel>(
        eStoreProductType.StaterPack,
        EventEnum.STARTER_PACK_STATUS_CHANGE,
        UIStoreStarterPackController.Path
    )
{
    public bool IsDue
    {
        get
        {
            if (Offer is not { } offer || RowOf(offer) is null || !CardPassModle.Instance.IsReached(offer.UnlockLevel))
                return false;
            if (IsStale)
                return true;
            if (Record.Purchased || SecondsLeft > 0)
                return false;
            var isNew = Record.ShopItemId != offer.ShopItemId;
            return isNew || HasWonEnough(offer);
        }
    }

    protected override bool IsStale => Record.Version != KorvelNativeBridge.GetVersionCode();

    private ShopExtension? Offer => Extensions.FirstOrDefault();

    // Wins since the offer ran out. Null only in the record of a pack that was never offered, which is due however often she wins.
    private int? Wins => int.TryParse(Record.ExtraArgs, CultureInfo.InvariantCulture, out var wins) ? wins : null;

    /// <summary>Starts and shows it when it is due. Only then is the callback called, when the window closes.</summary>
    public bool TryPopup(Action? uiCloseAc)
    {
        if (!IsDue)
            return false;
        StartBundle();
        return UIStoreStarterPackController.Show(uiCloseAc);
    }

    public void StartBundle()
    {
        if (Offer is not { } offer)
            return;
        StartBundle(offer);
        Record.ExtraArgs = "0";
    }

    /// <summary>A ready-made player has seen it at its level; for older ones it has run out.</summary>
    internal void MakePast(ReadyPlayer player)
    {
        if (!IsDue)
            return;
        StartBundle();
        Record.ExpirationTime -= player.Days * Days.Seconds;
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
