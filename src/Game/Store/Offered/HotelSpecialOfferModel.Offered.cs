using Engine;
using Game.Hotel;

namespace Game.Store;

public sealed partial class HotelSpecialOfferModel : PopUIMgr.IUIPop
{
    /// <summary>A button for each offer; it shows only while that runs.</summary>
    public List<GameObject> MakeButtons(GameObject parent) =>
        [.. offers.Select(offer => offer.CreateButton(parent)).OfType<GameObject>()];

    void PopUIMgr.IUIPop.PopUI() => PopUI();
}
