/*
 * Makes the home button for a pack with the common look; the base class counts it down, and a tap
 * opens the shared window with the button's own offer.
 */
using Engine;
using Engine.UI;
using Game.UI;

namespace Game.Store;

/// <summary>The button of the welcome pack, and of every other with the common look.</summary>
public sealed class StarterPackButtonContrller : OfferButton
{
    /// <summary>
    /// Stays in place when Create gets no offer, and the prefab then keeps its own picture and
    /// text.
    /// </summary>
    private ITimedOffer offer = StoreStarterBundleModel.Instance;

    protected override ITimedOffer Offer => offer;

    public static StarterPackButtonContrller? Create(GameObject parent, ITimedOffer? offer = null)
    {
        var button = UIRoot.CreateButton<StarterPackButtonContrller>("UI/CardPassActivity/Prefabs/FirstPayButton", parent);
        if (button is null || offer?.Look is not { } look)
            return button;
        button.offer = offer;
        button.Node.Find<Image>("Icon")!.Show(look.Icon);
        button.Node.Find<Label>("Name/Label")!.Key = look.Tag;
        return button;
    }

    protected override void OpenUI() => OfferWindow.Open(UIStoreStarterPackController.Path, offer, onClosed: null);
}
