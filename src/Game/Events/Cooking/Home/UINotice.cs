/*
 * Shows a popup with two buttons: one only closes it, the other closes it and then opens the
 * kitchen window. Half a second after opening, it asks the world guide manager to check the
 * contest's first tour.
 */
using Engine.Animation;
using Game.Hotel;
using Game.UI;

namespace Game.Events.Cooking;

/// <summary>Announces the contest and leads into its kitchen.</summary>
[WindowPath(Path)]
public sealed class UINotice : UIWindow
{
    public const string Path = CookingModel.RESOURCE_PATH + "UINotice";

    /// <summary>
    /// Seconds between the window's opening and the check for the tour.
    /// </summary>
    private const float TourAfter = 0.5f;

    public static UINotice? Open() => UIManager.Instance.OpenWindow<UINotice>(Path, UIWindowType.PopupTip);

    public static UINotice? Get() => UIManager.Instance.GetOpenedWindowByPath<UINotice>(Path);

    protected override void PrivateAwake()
    {
        BindClick("Root/BgGroup/CloseButton", () => Close(), "sfx_ui_Common_Cancel");
        BindClick("Root/ContentGroup/Btn", () =>
        {
            CloseWindowWithinUIMgr();
            UIMain.Open();
        });
    }

    protected override void OnOpenWindow(object[] objs) =>
        Tweens.Delay(
            TourAfter,
            static () => HotelWorldGuideManager.Instance.CheckGuide(HotelWorldGuideStepEnum.WorldGuide_MarchCooking2022_1, 0),
            Node
        );
}
