/*
 * Opens plain message boxes and holds text keys that message boxes share. Popup keeps no state: it
 * reads the fields of a PopupInfo once, puts them into a NoticeUIData and hands that to
 * CommonUtils.OpenCommonConfirmWindow, with the callbacks unchanged. The title and the picture of
 * the info are not handed on; UIMsgBoxWithTextureController shows both. The constants are lookup
 * keys rather than words to display, and UIMsgBoxWindow and UIMsgBoxWithTextureController take
 * their default button texts from them.
 */
namespace Game.UI;

/// <summary>Short questions and messages, and the keys of the texts that several features ask with.</summary>
public static class UIMsgBoxController
{
    public const string COMMON_TITLE_MSG = "UI_POPUP_MESSAGE_Title";
    public const string COMMON_TITLE_FAILED = "UI_POPUP_FAILED_Title";
    public const string COMMON_BUTTON_CONTINUE = "UI_button_continue";
    public const string COMMON_BUTTON_RETRY = "UI_BUTTON_Retry";
    /// <summary>
    /// UIMsgBoxWindow puts this key on its cancel button when txtCancel is null.
    /// </summary>
    public const string COMMON_BUTTON_CANCEL = "UI_button_cancel";
    /// <summary>
    /// UIMsgBoxWindow and UIMsgBoxWithTextureController fall back on this key when txtOk is null;
    /// an empty txtOk is not replaced, since ?? tests only for null.
    /// </summary>
    public const string COMMON_BUTTON_OK = "UI_button_ok";
    public const string Game_Name = "Game_Name";
    public const string Noti_Text_ = "Noti_Text_";
    public const string UI_NTWORKXNET_Title = "UI_NTWORKXNET_Title";
    public const string UI_NTWORKXNET_Content = "UI_NTWORKXNET_Content";
    /// <summary>
    /// The value differs from the name, so a search for the key has to use the value.
    /// </summary>
    public const string UI_NTWORKOVERTIME_Content = "UI_notice_connect_error";
    public const string UI_POPUP_RATEUS_Title = "UI_POPUP_RATEUS_Title";
    public const string UI_POPUP_RATEUS_Content = "UI_POPUP_RATEUS_Content";
    public const string UI_POPUP_RATEUS_BUTTON_Rating = "UI_POPUP_RATEUS_BUTTON_Rating";
    public const string UI_POPUP_RATEUS_BUTTON_Later = "UI_POPUP_RATEUS_BUTTON_Later";
    public const string UI_POPUP_RATEUS_BUTTON_NoRating = "UI_POPUP_RATEUS_BUTTON_NoRating";
    public const string UI_POPUP_EXIT_Title = "UI_POPUP_EXIT_Title";
    public const string UI_POPUP_EXIT_Content = "UI_POPUP_EXIT_Content";
    public const string UI_POPUP_EXIT_BUTTON_Exit = "UI_POPUP_EXIT_BUTTON_Exit";
    public const string UI_POPUP_SAVE_Content = "UI_POPUP_SAVE_Content";
    public const string UI_HOME_LACKCOINS_Title = "UI_HOME_LACKCOINS_Title";
    public const string UI_HOME_LACKCOINS_Content = "UI_HOME_LACKCOINS_Content";
    /// <summary>
    /// ShowLackResMsgBox in UIInterface puts this on the OK button, with the two keys above as
    /// title and content.
    /// </summary>
    public const string UI_HOME_LACKCOINS_BUTTON_StartLevel = "UI_HOME_LACKCOINS_BUTTON_StartLevel";
    public const string UI_POPUP_FB_FAILED_Content = "UI_POPUP_FB_FAILED_Content";
    public const string UI_LOGOUT_POPUP_FAILED_Content = "UI_LOGOUT_POPUP_FAILED_Content";
    public const string UI_POPUP_RESERROR_Content = "UI_notice_new_update";
    public const string UI_NEEDUPDATE_Msg = "UI_NEEDUPDATE_Msg";
    public const string UI_MULTIDEVICE_LOGIN_Msg = "UI_MULTIDEVICE_LOGIN_Msg";
    public const string UI_POPUP_SERVERERROR_ = "UI_POPUP_SERVERERROR_";
    public const string UI_POPUP_BUY_Fail_Content = "UI_POPUP_BUY_Fail_Content";
    public const string UI_NODE_LOCKED_TITLE = "UI_NODE_LOCKED_TITLE";
    public const string UI_NODE_LOCKED_CONTENT = "UI_node_locked_content";
    public const string UI_ITEM_PENDING_TIP = "UI_home_pending_tips";
    public const string UI_SETTING_USER_ID = "UI_SETTING_LABEL_Pid";
    public const string UI_POPUP_NOADS_Title = "UI_POPUP_NOADS_Title";
    public const string UI_POPUP_NOADS_Content = "UI_POPUP_NOADS_Content";
    public const string UI_POPUP_ALLLEVELSCOMPLETED_Title = "UI_POPUP_ALLLEVELSCOMPLETED_Title";
    public const string UI_POPUP_ALLLEVELSCOMPLETED_Content = "UI_POPUP_ALLLEVELSCOMPLETED_Content";

    /// <summary>
    /// Shows the message over everything, as a <see cref="NoticeController"/>. One that cannot be closed must be answered.
    /// </summary>
    public static void Popup(PopupInfo? info)
    {
        // With no info nothing opens and neither callback runs, so a caller that waits for an
        // answer gets none.
        if (info is null)
            return;
        // The close button and the system back lock both follow from showClose: false hides the
        // button and sets IsLockSystemBack to true. Null button texts go through as null here,
        // without the fallback keys that the two message windows use.
        CommonUtils.OpenCommonConfirmWindow(
            new NoticeUIData
            {
                DescString = info.content,
                OKButtonText = info.txtOk,
                OKCallback = info.onButtonOk,
                OKLeaves = info.okLeaves,
                HasCancelButton = info.showCancel,
                CancelButtonText = info.txtCancel,
                CancelCallback = info.onButtonCancel,
                HasCloseButton = info.showClose,
                IsLockSystemBack = !info.showClose,
                IsHighSortingOrder = true,
            }
        );
    }
}
