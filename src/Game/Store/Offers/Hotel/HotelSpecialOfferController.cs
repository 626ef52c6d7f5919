using Game.UI;
using static Protocol.BiEventQuillane.Types;

namespace Game.Store;

[WindowPath(UINameConst.SpecialOfferUI)]
public class HotelSpecialOfferController : HotelOfferWindow
{
    protected override (GameEventType, GameEventType) Told =>
        (GameEventType.GameEventWinnerPackPurchase, GameEventType.GameEventWinnerPackClose);
}
