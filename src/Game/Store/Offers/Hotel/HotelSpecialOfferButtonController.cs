using Game.Frame;

namespace Game.Store;

/// <summary>The button appears when the offer of its type begins.</summary>
public class HotelSpecialOfferButtonController : OfferButton
{
    private readonly EventListeners events = new();
    private int type;

    protected override BaseHotelSpecialOffer? Offer => HotelSpecialOfferModel.Instance.GetSpecialOfferByType(type);

    public void Init(int offerType)
    {
        type = offerType;
        events.RemoveAll();
        // The home bar gets the event first, and may have replaced this button.
        events.Add(EventEnum.OffersChanged, _ =>
        {
            if (Node)
                RefreshTime();
        });
        RefreshTime();
    }

    protected override void OpenUI()
    {
        HotelSpecialOfferModel.ReportPop(type, isAuto: false);
        Offer?.ShowUI();
    }

    protected override void OnDestroy() => events.RemoveAll();
}
