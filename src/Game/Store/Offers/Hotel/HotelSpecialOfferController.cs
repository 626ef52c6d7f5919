using Game.UI;
using static Protocol.BiEventQuillane.Types;

namespace Game.Store;

[WindowPath(UINameConst.SpecialOfferUI)]
public class HotelSpecialOfferController : HotelOfferWindow
{
    protected override (GameEventType Purchase, GameEventType Close) Told =>
        (GameEventType.GameEventWinnerPackPurchase, GameEventType.GameEventWinnerPackClose);
}
