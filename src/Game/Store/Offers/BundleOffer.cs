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
public abstract class BundleOffer<T>(eStoreProductType type, string changed, string window) : Manager<T>, ITimedOffer
    where T : BundleOffer<T>, new()
{
    private readonly EventListeners events = new();

    public bool Available => !Record.Purchased && SecondsLeft > 0 && Row is not null;

    /// <summary>Corrects the saved end first, see <see cref="GetExpirationTime"/>.</summary>
    public long SecondsLeft => Started is null ? 0 : Math.Max(GetExpirationTime() - Now, 0);

    public Shop? Row => RowOf(Started);

    protected static long Now => Utils.GetTimeStampSeconds();

    // Read each time, because another save may be loaded.
    protected StorageBundle Record => Records.GetOrAdd((int)type, static _ => Fresh());

    protected List<ShopExtension> Extensions => ShopConfigModel.Instance.GetExtensionConfigByType((int)type);

    /// <summary>Whether the record of an old offer can be reset.</summary>
    protected abstract bool IsStale { get; }

    private static StorageDictionary<int, StorageBundle> Records => StorageManager.Instance.GetStorage<StorageHotel>().Bundles;

    private ShopExtension? Started => Extensions.Find(row => row.ShopItemId == Record.ShopItemId);

    public void Init() => CheckOrResetStorage();

    public void CheckOrResetStorage()
    {
        if (IsStale)
            ResetStorage();
    }

    public void ResetStorage()
    {
        Records[(int)type] = Fresh();
        EventDispatcher.Queue(changed);
    }

    /// <summary>
    /// In seconds. If the clock was set back, this also shortens the saved time: the offer never lasts longer than its whole time.
    /// </summary>
    public long GetExpirationTime()
    {
        if (Started is { } offer)
            Record.ExpirationTime = Math.Min(Record.ExpirationTime, Now + offer.ValidTime);
        return Record.ExpirationTime;
    }

    public void StartBundle(ShopExtension offer)
    {
        CheckOrResetStorage();
        Record.ShopItemId = offer.ShopItemId;
        Record.Purchased = false;
        Record.ExpirationTime = Now + offer.ValidTime;
        EventDispatcher.Queue(changed);
    }

    public void OnPurchaseSucc(int shopItemId)
    {
        Record.ShopItemId = shopItemId;
        Record.Purchased = true;
        EventDispatcher.Queue(changed);
        UIManager.Instance.GetOpenedWindowByPath<OfferWindow>(window)?.OnPurchased();
    }

    protected static Shop? RowOf(ShopExtension? offer) =>
        offer is null ? null : StoreModel.Instance.GetShopConfigById(offer.ShopItemId);

    protected abstract void OnCardPassQuit(bool won);

    protected override void Awake() => events.Add<bool>(EventEnum.OnCardPassQuit, OnCardPassQuit);

    protected override void OnDestroy()
    {
        events.RemoveAll();
        base.OnDestroy();
    }

    private static StorageBundle Fresh() => new() { Version = KorvelNativeBridge.GetVersionCode() };
}
