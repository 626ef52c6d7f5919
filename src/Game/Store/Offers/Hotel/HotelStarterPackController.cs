using Game.UI;
using static Protocol.BiEventQuillane.Types;

namespace Game.Store;

[WindowPath(UINameConst.StarterOfferUI)]
public sealed class HotelStarterPackController : HotelOfferWindow
{
    protected override (GameEventType Purchase, GameEventType Close) Told =>
        (GameEventType.GameEventStarterPackPurchase, GameEventType.GameEventStarterPackClose);
}
