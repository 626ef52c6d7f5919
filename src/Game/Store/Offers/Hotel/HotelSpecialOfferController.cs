/*
 * Gives the shared window the winner pack's events. The flag is static, so the model can set it
 * before a window exists, and subclasses share it.
 */
using Game.UI;
using static Protocol.BiEventQuillane.Types;

namespace Game.Store;

[WindowPath(UINameConst.SpecialOfferUI)]
public class HotelSpecialOfferController : HotelOfferWindow
{
    /// <summary>The open window has opened by itself.</summary>
    public static bool IsAutoPop { get; set; }

    protected override bool IsAuto
    {
        get => IsAutoPop;
        set => IsAutoPop = value;
    }

    protected override (GameEventType Purchase, GameEventType Close) Told =>
        (GameEventType.GameEventWinnerPackPurchase, GameEventType.GameEventWinnerPackClose);
}
