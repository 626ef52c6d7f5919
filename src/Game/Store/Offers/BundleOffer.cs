using Game.Common;
using Game.Config.General;
using Game.Frame;
using Game.UI;
using Sdk.Core;
using Sdk.Plugins;
using Sdk.Storage;

namespace Game.Store;

/// <summary>
/// A bundle that is offered for the time given in the sheet shopextension. Each product type has one record in the save.
/// </summary>
/// <param name="changed">The message by which partners know its changes.</param>
public abstract class BundleOffer<T>(
    eStoreProductType type,
    string window = UIStoreStarterPackController.Path,
    string? changed = null
) : Manager<T>, ITimedOffer
    where T : BundleOffer<T>, new()
{
    private readonly EventListeners events = new();

    public bool Available => !Record.Purchased && SecondsLeft > 0 && Row is not null;

    public long SecondsLeft => Started is null ? 0 : Math.Max(GetExpirationTime() - Now, 0);

    public Shop? Row => RowOf(Started);

    public virtual PackLook? Look => null;

    /// <summary>Whether it is to be offered when she comes home.</summary>
    public virtual bool IsDue => false;

    protected static long Now => Utils.GetTimeStampSeconds();

    // Read each time, because another save may be loaded.
    protected StorageBundle Record => Records.GetOrAdd((int)type, static _ => Fresh());

    /// <summary>The first of its rows.</summary>
    protected ShopExtension? Offer => Extensions.FirstOrDefault();

    protected List<ShopExtension> Extensions => ShopConfigModel.Instance.GetExtensionConfigByType((int)type);

    /// <summary>Whether the record of an old offer can be reset.</summary>
    protected abstract bool IsStale { get; }

    private static StorageDictionary<int, StorageBundle> Records => StorageManager.Instance.GetStorage<StorageHotel>().Bundles;

    private ShopExtension? Started => Extensions.Find(row => row.ShopItemId == Record.ShopItemId);

    public void Init() => CheckOrResetStorage();

    public void CheckOrResetStorage()
    {
        if (!Records.ContainsKey((int)type) || IsStale)
            ResetStorage();
        // A clock set back lengthens no offer.
        else if (Started is { } offer && SecondsLeft > offer.ValidTime)
            Record.ExpirationTime = Now + offer.ValidTime;
    }

    public void ResetStorage()
    {
        Records[(int)type] = Fresh();
        TellChange();
    }

    /// <summary>In seconds, by the player's own clock.</summary>
    public long GetExpirationTime() => Record.ExpirationTime;

    public void StartBundle(ShopExtension offer)
    {
        CheckOrResetStorage();
        Record.ShopItemId = offer.ShopItemId;
        Record.Purchased = false;
        Record.ExpirationTime = Now + offer.ValidTime;
        TellChange();
    }

    public virtual void StartBundle()
    {
        if (Offer is { } offer)
            StartBundle(offer);
    }

    /// <summary>Starts and shows it when it is due. Only then is the callback called, when the window closes.</summary>
    public bool TryPopup(Action? uiCloseAc)
    {
        if (!IsDue)
            return false;
        StartBundle();
        return Show(_ => uiCloseAc?.Invoke());
    }

    /// <summary>False, and no callback, when it does not run. The callback hears whether it was bought.</summary>
    public bool Show(Action<bool>? closed = null) => OfferWindow.Open(window, this, closed);

    public void OnPurchaseSucc(int shopItemId)
    {
        Record.ShopItemId = shopItemId;
        Record.Purchased = true;
        TellChange();
        UIManager.Instance.GetOpenedWindowByPath<OfferWindow>(window)?.OnPurchased();
    }

    /// <summary>A ready-made player has seen it at its level; for older ones it has run out.</summary>
    internal void MakePast(ReadyPlayer player)
    {
        if (!IsDue)
            return;
        StartBundle();
        Record.ExpirationTime -= player.Days * Days.Seconds;
    }

    protected static Shop? RowOf(ShopExtension? offer) =>
        offer is null ? null : StoreModel.Instance.GetShopConfigById(offer.ShopItemId);

    protected virtual void OnCardPassQuit(bool won) { }

    protected override void Awake() => events.Add<bool>(EventEnum.OnCardPassQuit, OnCardPassQuit);

    protected override void OnDestroy()
    {
        events.RemoveAll();
        base.OnDestroy();
    }

    private void TellChange() => EventDispatcher.Queue(EventEnum.OffersChanged, changed);

    private static StorageBundle Fresh() => new() { Version = KorvelNativeBridge.GetVersionCode() };
}
