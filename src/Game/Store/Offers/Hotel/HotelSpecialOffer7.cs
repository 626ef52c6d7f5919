using Game.Config.Hotel;
using Game.Frame;
using Game.UI;
using static Protocol.BiEventQuillane.Types;

namespace Game.Store;

/// <summary>The offer after a win. It comes only once, so closing it asks first.</summary>
public sealed class HotelSpecialOffer7(List<HotelSpecialOfferConfig> tiers)
    : HotelSpecialOffer(HotelSpecialOfferModel.OnlyOnce, tiers)
{
    protected override (string Window, string Button) Trees =>
        (UINameConst.OtherSpecialOfferUI, "UI/Osk3UI/SpecialOffers/HotelSpecialOfferButton1");

    protected override void OnPurchasedSuccessfully() => HotelBI.Instance.SendGameEvent(GameEventType.GameEventWinnerPackSuccess);
}
