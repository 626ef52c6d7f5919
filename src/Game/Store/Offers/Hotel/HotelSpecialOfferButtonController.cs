using Game.Frame;

namespace Game.Store;

/// <summary>Shows itself whenever the offer of its type begins.</summary>
public class HotelSpecialOfferButtonController : OfferButton
{
    private readonly EventListeners events = new();
    private int type;

    protected override BaseHotelSpecialOffer? Offer => HotelSpecialOfferModel.Instance.GetSpecialOfferByType(type);

    public void Init(int offerType)
    {
        type = offerType;
        events.RemoveAll();
        // The bar hears of it first, and may have replaced this button by then.
        events.Add(EventEnum.HOTEL_SPECIALOFFER_BEGIN, _ =>
        {
            if (Node)
                RefreshTime();
        });
        RefreshTime();
    }

    protected override void OpenUI()
    {
        if (Offer?.ShowUI() == true)
            HotelSpecialOfferModel.ReportPop(type, isAuto: false);
    }

    protected override void OnDestroy() => events.RemoveAll();
}
