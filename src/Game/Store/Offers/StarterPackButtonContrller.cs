using Engine;

namespace Game.Store;

public sealed class StarterPackButtonContrller : OfferButton
{
    protected override ITimedOffer Offer => StoreStarterBundleModel.Instance;

    public static StarterPackButtonContrller? Create(GameObject parent) => Make<StarterPackButtonContrller>("UI/CardPassActivity/Prefabs/FirstPayButton", parent);

    protected override void OpenUI() => UIStoreStarterPackController.Show();
}
