/*
 * Joins the starter pack's type to its own button, window and success event, while tiers, time and
 * granting come from the base class.
 */
using Engine;
using Game.Config.Hotel;
using Game.Frame;
using Game.UI;
using static Protocol.BiEventQuillane.Types;

namespace Game.Store;

public sealed class HotelStarterPack(List<HotelSpecialOfferConfig> tiers)
    : BaseHotelSpecialOffer(HotelSpecialOfferModel.StarterPack, tiers)
{
    /// <summary>
    /// No Init is needed here, because this button sets its type in its own Awake.
    /// </summary>
    public override GameObject? CreateButton(GameObject parent) =>
        UIRoot.CreateButton<HotelStarterPackButtonController>("UI/Osk3UI/SpecialOffers/HotelStarterPackButton", parent)?.Node;

    protected override bool OnShowUI(Action<bool> onClosed) =>
        OfferWindow.Open(UINameConst.StarterOfferUI, this, onClosed, UIWindowType.Normal);

    protected override void OnPurchasedSuccessfully() =>
        HotelBI.Instance.SendGameEvent(GameEventType.GameEventStarterPackSuccess);
}
