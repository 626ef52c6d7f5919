/*
 * Hides the home bar to give a clear view of the room, and brings back what surrounds it. A tap on
 * the first button hides the bar, the experience bar and the currencies, puts the room into
 * preview mode and notes the day. The return button, or the back key through that button, makes
 * the room leave the mode.
 */
using Engine.Data;
using Engine.UI;
using Game.Common;
using Game.Frame;
using Game.Rooms.Decorating;
using Game.UI;
using Sdk.Core;

namespace Game.Home;

// The view of the room without buttons.
public sealed partial class UIMainGroupController
{
    private const string TodayDisplayAllSaveConst = "UIMainGroupController_DisplayAllShowedDay";

    private bool hasNotedDay;

    /// <summary>
    /// The day of the year, 1 to 366, without the year.
    /// </summary>
    private static int Today => Utils.LocalNow.DayOfYear;

    public override bool OnBackKey()
    {
        // False leaves the key to the caller: there is no room, or it is not in preview mode.
        if (UIDecorationMainController.I is not { InPreviewMode: true })
            return false;
        GetItem<Button>(Return + "/BtnDisplayReturn").Tap();
        return true;
    }

    private void InitPreview()
    {
        BindClick("Root/BtnDisplayAll", OnClickDisplayAll, "sfx_button_s");
        BindClick(Return + "/BtnDisplayReturn", OnDisplayReturn, "sfx_button_s");
    }

    private void OnClickDisplayAll()
    {
        // Without a room at rest the tap changes nothing, and the day is not noted either.
        if (UIDecorationMainController.I is not { IsAtRest: true } room)
            return;
        AudioManager.Instance.PlaySound("sfx_ui_Common_ClickButton");
        PlayMainUIAnimation(AnimateType.previewRoom);
        UIDecorationExpBarController.GetInstance()?.PlayDisapearAnimation();
        CurrencyUtils.Show(TopCurrencyType.None);
        room.EnterPreviewMode();
        // Closes an open price board, and with it the hand that points at it.
        EventDispatcher.Tell(EventEnum.HideBubbleStarBoard, -1, true);
        NoteDay();
    }

    // Once for each bar.
    private void NoteDay()
    {
        if (!hasNotedDay)
            Preferences.SetInt(TodayDisplayAllSaveConst, Today);
        hasNotedDay = true;
    }

    // The room calls the bar back.
    private static void OnDisplayReturn()
    {
        AudioManager.Instance.PlaySound("sfx_ui_Common_Cancel");
        UIDecorationMainController.I?.ExitPreviewMode();
        UIDecorationExpBarController.GetInstance()?.PlayApearAnimation();
    }
}
