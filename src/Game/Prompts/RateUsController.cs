using System.Collections;
using Game.Ads;
using Game.Social;
using Game.UI;

namespace Game.Prompts;

/// <summary>
/// Asks for a rating; a player who is not happy is led to support. Its argument may be a routine for <see
/// cref="ExecuteNextCheck"/>.
/// </summary>
[WindowPath(Path)]
public sealed partial class RateUsController : UIWindow
{
    public const string Path = "Osk3UI/RateUs/RateUs";

    private const string ClickSound = "sfx_ui_Common_ClickButton";

    public IEnumerator? NextCheckIEnumerator { get; private set; }

    private static RateUsModel Model => RateUsModel.Instance;

    protected override void PrivateAwake()
    {
        // Protected against accidents, because the question is never asked again.
        BindClick("RateUs/FirstButton", () => Answer(Rate), ClickSound).Careful = true;
        BindClick("RateUs/LaterButton", () => Answer(Complain), ClickSound).Careful = true;
        BindClick("RateUs/CloseButton", () => Close(), ClickSound);
    }

    protected override void OnOpenWindow(object[] objs)
    {
        Model.Saved.LastPopUpTime = CommonUtils.GetTimeStamp();
        GooglePlayReviewManager.Instance.Prepare();
        NextCheckIEnumerator = Optional<IEnumerator>(objs, 0);
    }

    protected override void OnCloseWindow(bool destroy) => Model.IsFirstPop = false;

    private static void Rate()
    {
        // No advert right after the player has left the game for the browser.
        AdLogicManager.Instance.IsNextBreakSpared = true;
        GooglePlayReviewManager.Instance.OpenReview();
    }

    private static void Complain() => UIManager.Instance.OpenWindow<ContactUsController>(UIWindowType.PopupTip);

    private void Answer(Action follow)
    {
        if (IsClosing)
            return;
        Model.Saved.Finished = true;
        follow();
        CloseWindowWithinUIMgr();
    }
}
