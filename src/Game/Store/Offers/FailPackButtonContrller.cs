/*
 * Makes the fail bundle's button, which opens that bundle's window. Each time it is enabled it
 * writes the price as a percentage of the old one.
 */
using Engine;
using Engine.UI;
using Game.UI;

namespace Game.Store;

public sealed class FailPackButtonContrller : OfferButton
{
    protected override ITimedOffer Offer => StoreCardPassFailBundleModel.Instance;

    public static FailPackButtonContrller? Create(GameObject parent) =>
        UIRoot.CreateButton<FailPackButtonContrller>("UI/CardPassActivity/Prefabs/SpecialGiftButton", parent);

    protected override void OpenUI() => UIStoreFailPackController.Show();

    protected override void OnEnable()
    {
        // Without a row 100 is taken, which hides label and burst; 40 shows "40%".
        var percent = Offer.Row?.PercentOfOldPrice ?? 100;
        var sale = Node.Find<Label>("Content")!;
        sale.Text = $"{percent}%";
        sale.Node.Active = percent < 100;
        Node.Find("Burst")!.Active = percent < 100;
    }
}
