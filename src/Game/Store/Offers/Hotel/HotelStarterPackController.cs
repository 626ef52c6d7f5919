/*
 * Gives the shared window the starter pack's events and a flag apart from that of the other
 * offers.
 */
using Game.UI;
using static Protocol.BiEventQuillane.Types;

namespace Game.Store;

[WindowPath(UINameConst.StarterOfferUI)]
public sealed class HotelStarterPackController : HotelOfferWindow
{
    /// <summary>The open window has opened by itself.</summary>
    public static bool IsAutoPop { get; set; }

    protected override bool IsAuto
    {
        get => IsAutoPop;
        set => IsAutoPop = value;
    }

    protected override (GameEventType Purchase, GameEventType Close) Told =>
        (GameEventType.GameEventStarterPackPurchase, GameEventType.GameEventStarterPackClose);

    /// <summary>
    /// Opened without arguments, it passes its own type, which the base class turns into the offer.
    /// </summary>
    protected override void OnOpenWindow(object[] objs) =>
        base.OnOpenWindow(objs.Length > 0 ? objs : [HotelSpecialOfferModel.StarterPack]);
}
