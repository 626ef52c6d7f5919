/*
 * Builds one offer for each OfferType in the sheet and holds them until Dispose; before Init,
 * lookups by type find nothing. An offer that begins adds its type to WillOpenList through
 * SetPopOffer. PopUI takes types from the front until a window opens, and closing that window runs
 * the home step again. A purchase goes from shop row to tier to offer in Grant, and Tick ends
 * offers whose time has run out.
 */
using Engine;
using Game.Config.Hotel;
using Game.Frame;
using Game.Homecoming;
using Sdk.Core;
using Sdk.Storage;
using static Protocol.BiEventQuillane.Types;

namespace Game.Store;

/// <summary>
/// The offers of the hotel game, one for each type in the sheet specialofferconfig. Only hotel levels open them.
/// </summary>
public sealed partial class HotelSpecialOfferModel : Manager<HotelSpecialOfferModel>, IDisposable
{
    /// <summary>The offer types with a manner of their own.</summary>
    public const int StarterPack = 1;
    public const int OnlyOnce = 7;

    internal const string HomeStep = "CheckSpecialPack";

    private readonly List<BaseHotelSpecialOffer> offers = [];

    /// <summary>The types whose windows wait for the player at home.</summary>
    public List<int> WillOpenList { get; } = [];

    public IEnumerable<BaseHotelSpecialOffer> Running => offers.Where(static offer => offer.Available);

    private static List<HotelSpecialOfferConfig> Rows => HotelConfigManager.Instance.HotelSpecialOfferConfigs;

    public HotelSpecialOfferConfig? GetConfigByShopID(int shopId) => Rows.Find(row => row.ShopItemId == shopId);

    public void Init()
    {
        // A second call would otherwise make each offer listen twice. Dispose empties the list, so
        // Init can build again.
        if (offers.Count > 0)
            return;
        // A purchase is traced by its shop row alone, and GetConfigByShopID returns the first
        // match, so a shared row could grant the wrong tier.
        if (Rows.DistinctBy(static row => row.ShopItemId).Count() < Rows.Count)
        {
            Log.Error("Two of the hotel's offers sell the same row of the shop, so none is made");
            return;
        }
        // Rows of the types 1, 1 and 7 give two offers, the first with two tiers.
        foreach (var tiers in Rows.GroupBy(static row => row.OfferType))
            offers.Add(MakeOffer(tiers.Key, [.. tiers]));
        offers.ForEach(static offer => offer.Init());
    }

    public void Dispose()
    {
        offers.ForEach(static offer => offer.Dispose());
        offers.Clear();
        WillOpenList.Clear();
    }

    public BaseHotelSpecialOffer? GetSpecialOfferByType(int offerType) => offers.Find(offer => offer.OfferType == offerType);

    public void SetPopOffer(int offerType)
    {
        // A type waits only once, however often its offer begins before the player comes home.
        if (!WillOpenList.Contains(offerType))
            WillOpenList.Add(offerType);
    }

    /// <summary>
    /// Opens the first waiting offer that still runs; when it closes, the next one follows. False when there is none.
    /// </summary>
    public bool PopUI()
    {
        while (WillOpenList is [var type, ..])
        {
            // Taken out before the attempt, so an offer that cannot open is not tried again and
            // the loop comes to an end.
            WillOpenList.RemoveAt(0);
            if (GetSpecialOfferByType(type) is not { } offer)
                continue;
            // The statistics also hear of one whose time has run out meanwhile.
            SetAutoPop(type, true);
            ReportPop(type, isAuto: true);
            if (offer.ShowUI(static () => WorldCheckModel.Instance.RunStep(HomeStep)))
                return true;
            // No window opened, so none will clear the flag on closing.
            SetAutoPop(type, false);
        }
        return false;
    }

    public void Tick(float dt) => offers.ForEach(static offer => offer.Update());

    internal static void ReportPop(int offerType, bool isAuto) =>
        HotelBI.Instance.SendGameEvent(
            offerType == StarterPack ? GameEventType.GameEventStarterPackPop : GameEventType.GameEventWinnerPackPop,
            isAuto: isAuto
        );

    /// <summary>
    /// The sheet may hold the row although no offer was made from it, as when Init stopped at a
    /// double row.
    /// </summary>
    internal bool Sells(int shopId) => GetConfigByShopID(shopId) is { } tier && GetSpecialOfferByType(tier.OfferType) is not null;

    internal void Grant(int shopId)
    {
        if (GetConfigByShopID(shopId) is { } tier)
            GetSpecialOfferByType(tier.OfferType)?.PurchasedSuccessfully(tier);
    }

    /// <summary>
    /// The next access to an offer's record makes a new one, at its lowest tier and not begun.
    /// </summary>
    internal void ResetStorage() => StorageManager.Instance.GetStorage<StorageHotel>().SpecialOffers.Clear();

    protected override void Update(float dt) => Tick(dt);

    private static void SetAutoPop(int type, bool isAuto)
    {
        // The type 7 window inherits from HotelSpecialOfferController, so it reads the same flag
        // as the common ones.
        if (type == StarterPack)
            HotelStarterPackController.IsAutoPop = isAuto;
        else
            HotelSpecialOfferController.IsAutoPop = isAuto;
    }

    private static BaseHotelSpecialOffer MakeOffer(int type, List<HotelSpecialOfferConfig> tiers) =>
        type switch
        {
            StarterPack => new HotelStarterPack(tiers),
            OnlyOnce => new HotelSpecialOffer7(tiers),
            _ => new HotelSpecialOffer(type, tiers),
        };
}
