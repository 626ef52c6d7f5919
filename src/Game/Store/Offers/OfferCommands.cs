/*
 * Builds the developer menu's list of offer commands, and the methods that force an offer open.
 * The three Show methods skip the tests that the game makes at home, then hand the window's result
 * to Expect, which turns a refusal into a FormatException. OffersFeature registers the list and
 * uses the same methods for its samples. Other commands reset a model or write straight into the
 * saved StorageHotel.
 */
using Game.Frame;
using Game.Homecoming;
using Game.UI;
using Sdk.Core;
using Sdk.Storage;
using static Game.Frame.DebugCfg;

namespace Game.Store;

/// <summary>The developer menu's commands for offers.</summary>
internal static class OfferCommands
{
    private static StorageHotel Saved => StorageManager.Instance.GetStorage<StorageHotel>();

    public static IEnumerable<DebugCfg> All() =>
        [
            Closes("Show the fail pack", static (_, _) => ShowFailPack()),
            Closes("Reset the fail pack", static (_, _) => StoreCardPassFailBundleModel.Instance.ResetStorage()),
            Closes("Show the promotion", static (_, _) => ShowPromotion()),
            Closes("Show the promotion if due", static (_, _) => WorldCheckModel.Instance.RunStep("CheckSpecialPromotion")),
            Closes("Reset the promotion", static (_, _) => SpecialPromotionModel.Instance.ResetStorage()),
            Closes("Show a hotel offer\ntype: 1, 2 or 7", static (type, _) => ShowHotelOffer(Number(type, 1))),
            new("Reset the hotel's offers", static (_, _) => HotelSpecialOfferModel.Instance.ResetStorage()),
            Closes("Open the diamond shop", static (_, _) => DiamondStoreWindow.Open()),
            // Only this command still uses what earlier offers left in the save.
            new("Clear the guest bundle's items", static (_, _) =>
                Array.ForEach(["4", "5", "7"], static item => Saved.BoostsData[item] = 0)
            ),
            new("Forget energy bundles", static (_, _) =>
            {
                Saved.BuyEnergyBundleBuyCount = 0;
                Saved.BuyEnergyBundleBuyTime = 0;
            }),
            new("Old starter pack: begin", static (_, _) => SetOldPack(0, Utils.Now.Ticks)),
            new("Old starter pack: clear", static (_, _) => SetOldPack(0, 0)),
            new("Old starter pack: end unbought", static (_, _) => SetOldPack(1, 1)),
            new("Old starter pack: show id", static (_, _) => CommonUtils.Tell($"{Saved.StarterPackSelectId}")),
            new("Old starter pack: its id", static (_, _) => CommonUtils.Tell($"{Saved.StarterPackSelectId}")),
            new("Old starter pack: set id\nid", static (id, _) => Saved.StarterPackSelectId = Number(id, least: int.MinValue)),
        ];

    public static void ShowFailPack()
    {
        // The offer is for players who have bought something before.
        if (!ClientUserGroupModel.Instance.IsPlayerPay())
        {
            // The user type changes first and the store rows are set up again after it, before the
            // pack is looked up below.
            ClientUserGroupModel.Instance.Debug_SetUserType((int)CommercialUserType.FirstPayOverRanges);
            ShopRows.Init();
        }
        // Takes the first row as it is, without CanPopOne, so neither the unlock level nor the way
        // the level was lost counts. With no row nothing starts, and Show succeeds only if a pack
        // already runs.
        if (ShopConfigModel.Instance.GetExtensionConfigByType((int)eStoreProductType.FailPack) is [var first, ..])
            StoreCardPassFailBundleModel.Instance.StartBundle(first);
        Expect(UIStoreFailPackController.Show());
    }

    /// <summary>
    /// PopWindow does not ask CheckShouldPop, so level, day and wins do not matter. Within three
    /// days of a purchase the offer still rests: the window stays shut and Expect throws.
    /// </summary>
    public static void ShowPromotion() => Expect(SpecialPromotionModel.Instance.PopWindow());

    public static void ShowHotelOffer(int type)
    {
        var offer = HotelSpecialOfferModel.Instance.GetSpecialOfferByType(type)
            ?? throw new FormatException($"There is no offer of the type {type}.");
        offer.Begin();
        // Taken off the list of offers waiting to open, or the home step could show the same one
        // again.
        HotelSpecialOfferModel.Instance.WillOpenList.Remove(type);
        Expect(offer.ShowUI());
    }

    /// <summary>Refuses the command when the window has not opened.</summary>
    public static void Expect(bool isOpen)
    {
        if (!isOpen)
            throw new FormatException("This offer can't run now.");
    }

    private static void SetOldPack(int id, long beginTicks)
    {
        // Starts the record over: the buy count and the last pop go to 0 whatever is passed. The
        // begin time is in ticks, so 1 lies far in the past.
        Saved.StarterPackSelectId = id;
        Saved.StarterPackBeginTime = beginTicks;
        Saved.StarterPackBuyCount = 0;
        Saved.StarterPackLastPopTime = 0;
    }
}
