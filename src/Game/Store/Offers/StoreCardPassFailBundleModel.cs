using Game.Cards.Rules;
using Game.Config.General;
using Game.Frame;

namespace Game.Store;

/// <summary>
/// The pack for a player who is about to give up a level. While one runs it is not offered again; after a purchase, the next lost
/// level may bring another.
/// </summary>
public sealed class StoreCardPassFailBundleModel()
    : BundleOffer<StoreCardPassFailBundleModel>(
        eStoreProductType.FailPack,
        UIStoreFailPackController.Path,
        EventEnum.FAIL_PACK_STATUS_CHANGE
    )
{
    private bool hasLostLevel;

    // Whether the player could still play on in the level that she gives up.
    private bool quitTypeCanBuy;

    protected override bool IsStale => Record.Purchased;

    /// <summary>
    /// The first extra number of a row says whether it is for a player who could still play on (1) or could not (0).
    /// </summary>
    public bool CanPopOne(ShopExtension offer)
    {
        var situation = quitTypeCanBuy ? 1 : 0;
        var fits = offer.ExtraArgs.Count == 0 || offer.ExtraArgs[0] == situation;
        return fits && CardPassModle.Instance.IsReached(offer.UnlockLevel);
    }

    /// <summary>
    /// Offers the pack at home, once for each lost level. The game itself offers it in the level, with <see cref="TryPopInGame"/>.
    /// </summary>
    public bool TryPopup(Action<bool>? uiCloseAc)
    {
        if (!hasLostLevel)
            return false;
        hasLostLevel = false;
        return StartAndShow(uiCloseAc);
    }

    /// <summary>
    /// Starts and shows the first pack that fits. Only then is the callback called, with whether the player bought it.
    /// </summary>
    public bool TryPopInGame(bool haveOrCanBuy, Action<bool>? uiCloseAc)
    {
        quitTypeCanBuy = haveOrCanBuy;
        return StartAndShow(uiCloseAc);
    }

    internal bool TryStart()
    {
        CheckOrResetStorage();
        if (SecondsLeft > 0)
            return false;
        var first = Extensions.Find(offer => CanPopOne(offer) && RowOf(offer) is not null);
        if (first is null)
            return false;
        StartBundle(first);
        return true;
    }

    private bool StartAndShow(Action<bool>? uiCloseAc) => TryStart() && Show(uiCloseAc);

    protected override void OnCardPassQuit(bool won)
    {
        hasLostLevel = !won;
        quitTypeCanBuy = false;
    }
}
