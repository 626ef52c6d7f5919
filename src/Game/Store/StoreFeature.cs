using Engine.UI;
using Game.Frame;
using Protocol;
using Sdk.Plugins;

namespace Game.Store;

/// <summary>Purchases for money, in a store that charges none.</summary>
public sealed class StoreFeature : Feature
{
    internal const string Tab = "Store";

    private static StandInStore Store => (StandInStore)SDK.GetInstance().Store;

    public override void Plug(Sockets game)
    {
        game.AtLaunch(static () => SDK.GetInstance().Store = new StandInStore(Describe, TestPurchaseController.Open));
        game.AtStart("store", static () => StoreModel.Instance.Init());
        game.Sells(StoreModel.OwnGrants);
        game.Readout("Owned products", static () => SDK.GetInstance().iapManager.GetOwnedProductsFormatString());
        game.Sample(TestPurchaseController.Path, static () =>
            TestPurchaseController.Open(new Product(new("coins_3", EProductType.CONSUMABLE), Describe("coins_3")), static _ => { }));
        game.Commands(Tab, static () =>
        [
            new("Buy coins\nshop row", static (row, _) => StoreModel.Instance.Purchase(DebugCfg.Number(row, 1))) { ClosesMenu = true },
            new("Let purchases work", static (_, _) => (Store.Failure, Store.Outcome) = (null, StandInReceipt.Outcome.Paid)),
            new("Let the store decline", static (_, _) => Store.Failure = PurchaseFailureReason.PaymentDeclined),
            new("Let the server refuse receipts", static (_, _) => Store.Outcome = StandInReceipt.Outcome.Cancelled),
            new("Finish open purchases", static (_, _) => StoreModel.Instance.CheckVerifyUnfulfilledPayments()) { ClosesMenu = true },
        ]);
    }

    private static ProductMetadata? Describe(string productId) => StoreModel.RowOf(productId) is { Price: > 0 } row
        ? StandInStore.InDollars(Label.Translate(row.Name), Label.Translate(row.Description), (decimal)row.Price)
        : null;
}
