using Engine;
using Game.UI;

namespace Game.Store;

public sealed class StarterPackButtonContrller : OfferButton
{
    protected override ITimedOffer Offer => StoreStarterBundleModel.Instance;

    public static StarterPackButtonContrller? Create(GameObject parent) =>
        UIRoot.CreateButton<StarterPackButtonContrller>("UI/CardPassActivity/Prefabs/FirstPayButton", parent);

    protected override void OpenUI() => UIStoreStarterPackController.Show();
}
