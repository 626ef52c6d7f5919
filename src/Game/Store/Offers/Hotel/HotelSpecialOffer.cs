/*
 * Makes the button and opens the window of a hotel offer by the two paths in Trees, so a subclass
 * changes both by overriding that alone.
 */
using Engine;
using Game.Config.Hotel;
using Game.UI;

namespace Game.Store;

/// <summary>An offer of the hotel game without a manner of its own.</summary>
public class HotelSpecialOffer(int offerType, List<HotelSpecialOfferConfig> tiers) : BaseHotelSpecialOffer(offerType, tiers)
{
    protected virtual (string Window, string Button) Trees =>
        (UINameConst.SpecialOfferUI, "UI/Osk3UI/SpecialOffers/HotelSpecialOfferButton");

    public override GameObject? CreateButton(GameObject parent)
    {
        if (UIRoot.CreateButton<HotelSpecialOfferButtonController>(Trees.Button, parent) is not { } button)
            return null;
        // Type 3 puts "3_" before the node's name.
        button.Node.Name = $"{OfferType}_{button.Node.Name}";
        button.Init(OfferType);
        return button.Node;
    }

    protected override bool OnShowUI(Action<bool> onClosed) => OfferWindow.Open(Trees.Window, this, onClosed);
}
