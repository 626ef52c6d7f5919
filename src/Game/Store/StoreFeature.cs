/*
 * Hooks the store into the game's launch, start, home screen and developer menu. At launch it
 * installs a StandInStore in the SDK; the start step then readies StoreModel, gives the card game
 * and the hotel their ways into the shop, asks the server for its sales and prepares the store
 * window's pool. Further hooks look for open payments before home and show what is due there. The
 * samples and commands work on that same StandInStore and StoreModel, so what they change is what
 * real visits to the shop meet.
 */
using Engine;
using Engine.Animation;
using Engine.UI;
using Game.Ads;
using Game.Cards.Level;
using Game.Frame;
using Game.Guide;
using Game.Homecoming;
using Game.Hotel;
using Game.UI;
using Game.Wallet;
using Protocol;
using Sdk.Core;
using Sdk.Plugins;
using static Game.Frame.DebugCfg;

namespace Game.Store;

/// <summary>Purchases for money, in a store that charges none.</summary>
public sealed class StoreFeature : Feature
{
    internal const string Tab = "Store";

    /// <summary>
    /// The cast holds only because Plug puts a StandInStore there at launch; with another kind of
    /// store it would throw.
    /// </summary>
    private static StandInStore Store => (StandInStore)SDK.GetInstance().Store;

    private static StoreModel Model => StoreModel.Instance;

    public override void Plug(Sockets game)
    {
        // The store gets two functions: Describe supplies a product's name and price, and
        // TestPurchaseController.Open puts the purchase to the user.
        game.AtLaunch(static () => SDK.GetInstance().Store = new StandInStore(Describe, TestPurchaseController.Open));
        game.AtStart("store", static () =>
        {
            Model.Init();
            // The conditions are functions, so whether a video is ready or a sale is on is found
            // out when the card game asks, not fixed at start.
            CardPlayerModle.Instance.Shop = new(
                CardPassCtrl.OpenShop,
                static () => AdLogicManager.Instance.ShouldShowRV(RewardedVideoPositionEnum.ShopBuyRewardVideo),
                static () => DiscountModel.IsOn
            )
            {
                OpenWildCards = CardShopModel.Instance.OpenShop,
                Buy = static row => Model.Purchase(row),
            };
            // The hotel sees diamonds on offer only if the group's rows include at least one of
            // that type.
            HotelDiamondModel.Instance.Shop = new(
                DiamondStoreWindow.Open,
                static () => ShopRows.OfGroup.Exists(static row => row.Type == eStoreProductType.Diamond),
                static () => Model.GetDiscountOne() is not null
            );
            Model.RequestActivityInfosFromServer();
            UIStoreController.InitPool();
        });
        // A payment may have been left open because the feature that grants it had not started yet.
        game.BeforeHome(static () => SDK.GetInstance().iapManager.CheckPendingPurchase());
        game.Sells(StoreModel.OwnGrants);
        game.AtHome("CheckOwedCopies", static () => Model.CheckOwedCopies());
        // IsDue is tested first, so OpenAfterWinnings is not called at all while no notice is due.
        game.AtHome("CheckShowDiscount", static () =>
            DiscountModel.I.IsDue && WorldCheckModel.Instance.OpenAfterWinnings(DiscountModel.I.TryShow)
        );
        // Home waits as long as a store window is shown and goes on when Shown is null again.
        game.HoldHomeWhile(static () => UIStoreController.Shown is not null);
        game.Lessons(UIStoreController.Lesson);
        game.Readout("Owned products", static () => SDK.GetInstance().iapManager.GetOwnedProductsFormatString());
        Samples(game);
        game.Commands(Tab, Commands);
    }

    private static void Samples(Sockets game)
    {
        game.Sample(TestPurchaseController.Path, static () => Ask("coins_3"));
        game.Sample(TestPurchaseController.Path + " bundle", static () => Ask("com.ambergrove.pennmark.bundle4"));
        game.Sample(UINameConst.ShopUI, CardPassCtrl.OpenShop);
        game.Sample(UINameConst.ShopUI + " sales", static () =>
        {
            // The sales have to begin before the shop opens, so that its cards find them when they
            // are first drawn.
            BeginSales();
            CardPassCtrl.OpenShop();
        });
        game.Sample(UINameConst.ShopUI + " all", static () =>
        {
            CardPassCtrl.OpenShop();
            // Nothing is refreshed if the shop did not open, since Shown is null then.
            UIStoreController.Shown?.RefreshALL();
        });
        game.Sample(DiamondStoreWindow.Path, DiamondStoreWindow.Open);
        game.Sample(CardShopModel.Path, static () => CardShopModel.Instance.OpenShop());
        game.Sample(UIDiscountController.Path, static () =>
        {
            BeginSales();
            UIDiscountController.Show();
        });

        // Opens the purchase dialog on a product made up on the spot. The answer is thrown away,
        // so no goods are granted whichever button is pressed.
        static void Ask(string id) =>
            TestPurchaseController.Open(new Product(new(id, EProductType.CONSUMABLE), Describe(id)), static _ => { });
    }

    private static IEnumerable<DebugCfg> Commands() =>
        [
            Closes("Buy a row\nshop row", static (row, _) => Model.Purchase(Number(row, 1))),
            new("Let purchases work", static (_, _) =>
            {
                // Both have to be set back: declining sets Failure and refusing receipts sets
                // Outcome, so resetting one alone would leave the other command's effect in place.
                Store.Failure = null;
                Store.Outcome = StandInReceipt.Outcome.Paid;
            }),
            new("Let the store decline", static (_, _) => Store.Failure = PurchaseFailureReason.PaymentDeclined),
            new("Let the server refuse receipts", static (_, _) => Store.Outcome = StandInReceipt.Outcome.Cancelled),
            Closes("Finish open purchases", static (_, _) => Model.CheckVerifyUnfulfilledPayments()),
            new("Begin two sales", static (_, _) => BeginSales()),
            new("Log second prices", static (_, _) => Log.Info(Model.DEBUG_PrintDiscount())),
            new("Log free copies", static (_, _) => Log.Info(Model.DEBUG_PrintBuyGetFree())),
            new("Log all sales", static (_, _) => Log.Info(Model.DEBUG_PrintALL())),
            new("Forget purchases in sales", static (_, _) => Model.DEBUG_Reset()),
            new("Show the sale notice's state", static (_, _) => CommonUtils.Tell(DiscountModel.I.DEBUG_Info())),
            new("Show the gift's state", static (_, _) => CommonUtils.Tell(Model.DEBUG_PrintFree())),
            new("Reset the store's gift", static (_, _) => Model.DEBUG_ClearFree()),
            Closes("Open the card game's store", static (_, _) => UIManager.Instance.OpenWindow(UIStoreWindow.Path)),
            Closes("Hide the card game's store\nseconds (2)", static (seconds, _) => HideCardStore(Number(seconds, 2))),
            Closes("Open the wild-card shop", static (_, _) => CardShopModel.Instance.OpenShop()),
        ];

    private static void HideCardStore(int seconds)
    {
        // Without an open store there is nothing to hide, so the command ends here, before a delay
        // is started.
        var store = UIStoreWindow.Opened ?? throw new FormatException("Open it first.");
        store.HideAnim();
        // The window stays open while hidden; only this delayed call makes it visible again.
        Tweens.Delay(seconds, store.ShowAnim, store.Node);
    }

    // Starts two sales for almost a day, whatever the server's calendar says.
    private static void BeginSales()
    {
        // One less than now, so the sales have begun already when they are parsed. The number also
        // serves as the id of both sales, so a call at a later moment makes sales with new ids.
        var start = (ulong)Utils.GetTimeStamp() - 1;
        // In milliseconds this is 86,000 seconds, or about 23 hours and 53 minutes.
        var end = (ulong)Utils.GetTimeStamp() + 86_000_000;
        Model.ParseActivityServerData(
            new()
            {
                ShopSaleConfigs =
                {
                    new ShopSaleConfig
                    {
                        // The two sales go to different items, 3 and 2, so neither has to share a
                        // card with the other.
                        ShopItemId = 3,
                        ShopSaleInsId = $"{start}",
                        ShopSaleType = "SECOND_DISCOUNT",
                        ShopSaleData1 = 1,
                        ShopSaleData2 = 30,
                        ShopSaleData3 = 18,
                        StartTime = start,
                        EndTime = end,
                    },
                    new ShopSaleConfig
                    {
                        ShopItemId = 2,
                        ShopSaleInsId = $"{start}",
                        ShopSaleType = "BUY_GET_FREE",
                        ShopSaleData1 = 2,
                        ShopSaleData2 = 1,
                        StartTime = start,
                        EndTime = end,
                    },
                },
            }
        );
    }

    /// <summary>
    /// Gives null for an unknown product and for a row whose price is zero or less. The texts are
    /// translated at each call, so they follow the language in use at that time.
    /// </summary>
    private static ProductMetadata? Describe(string productId) =>
        StoreModel.RowOf(productId) is { Price: > 0 } row
            ? StandInStore.InDollars(Label.Translate(row.Name), Label.Translate(row.Description), (decimal)row.Price)
            : null;
}
