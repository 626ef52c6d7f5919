/*
 * Brings commands that open the common confirm window with chosen texts, without the failure that
 * each notice tells of. Preview makes the plain ones; the notice of an undelivered purchase is
 * written out because its OK button also opens the contact window.
 */
using Game.Frame;
using Game.UI;
using static Game.Frame.DebugCfg;

namespace Game.Debug;

/// <summary>Notices that are hard to cause in play, to be read as the player would.</summary>
internal static class NoticeCommands
{
    public static IEnumerable<DebugCfg> All() =>
        [
            Preview("unknown coupon", "UI_errmsg_coupon_not_exists_error"),
            Preview("coupon taken", "UI_errmsg_coupon_already_claimed_error"),
            Preview("coupon too old", "UI_errmsg_coupon_expire_error"),
            Preview("coupons gone", "UI_errmsg_coupon_no_more_error"),
            Preview("password changed", "UI_fb_accesstoken_ru_pwchange_text"),
            Preview("disk full", "UI_storagefull_notice_text", canClose: true),
            Preview("sign-in refused", "UI_bind_fb_fail_authen_error_text", canClose: true),
            Closes("Notice: purchase not delivered", static (_, _) => CommonUtils.OpenCommonConfirmWindow(
                    new NoticeUIData
                    {
                        DescString = "UI_store_common_offlineerr_text",
                        HasCloseButton = false,
                        OKCallback = static () => UIManager.Instance.OpenWindow(Social.ContactUsController.Path),
                    }
                )),
        ];

    /// <summary>
    /// Puts "Notice: " before the name, so "disk full" becomes "Notice: disk full". The window's
    /// data is made at each run, and has no close button unless canClose is set.
    /// </summary>
    private static DebugCfg Preview(string name, string key, bool canClose = false) =>
        new($"Notice: {name}", (_, _) =>
            CommonUtils.OpenCommonConfirmWindow(new NoticeUIData { DescString = key, HasCloseButton = canClose })
        );
}
