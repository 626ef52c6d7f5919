/*
 * Supplies the hotel's paths, page, friends service and statistics to LikeUsWindow, which runs the
 * sequence. The base calls OnShown on opening and OnLater or OnLike from the buttons, and pays the
 * coins itself after a delay.
 */
using Game.Frame;
using Game.Social;
using Game.UI;
using Game.Wallet;
using Sdk.Core;
using static Protocol.BiEventQuillane.Types;

namespace Game.Prompts;

/// <summary>The like that is asked for at home.</summary>
[WindowPath(Path)]
public sealed class HotelFBLikeController : LikeUsWindow
{
    public const string Path = "Osk3UI/LikeUS/FBLikeUS";

    protected override string Root => "Root";

    protected override string Buttons => "Root/ButtonGroup";

    protected override string Page => ConfigurationController.Instance.LikeUsURL;

    protected override FriendsService Model => HotelFBModel.Instance;

    protected override SolitaireBIManager.ItemChangeReasonArgs Reason => new();

    protected override void OnShown()
    {
        HotelFBModel.Instance.RecordLikeUsPopToday();
        HotelBI.Instance.SendGameEvent(GameEventType.GameEventLikeUsPop, isAuto: true);
    }

    /// <summary>
    /// Reached only from the later button; closing by the cross or the mask skips it. The base
    /// closes the window afterwards.
    /// </summary>
    protected override void OnLater()
    {
        HotelBI.Instance.SendGameEvent(GameEventType.GameEventLikeUsLater);
        HotelFBModel.Instance.IsClickedLikeUsLater = true;
        HotelFBModel.Instance.MainUiButtonIndex = 1;
    }

    /// <summary>
    /// Not called when the like is already saved, as the base then just opens the page.
    /// </summary>
    protected override void OnLike() => HotelBI.Instance.SendGameEvent(GameEventType.GameEventLikeUsLike);
}
