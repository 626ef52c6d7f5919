/*
 * Plays a short scene of about 2.8 seconds: the portrait stands for 2 seconds, flies to the home
 * bar's button for 0.8, and then the window closes itself. OnOpenWindow sets the picture, raises
 * the global mask and starts the routine; OnCloseWindow lowers the mask, so each opening needs its
 * close.
 */
using System.Collections;
using Engine;
using Engine.Animation;
using Engine.UI;
using Game.Homecoming;
using Game.UI;

namespace Game.Profile;

/// <summary>
/// Shows the player's portrait, which then flies to the settings, where she can change it. One of the windows that open by
/// themselves at home.
/// </summary>
[WindowPath(Path)]
public sealed class UIProfileUnlockController : UIWindow
{
    public const string Path = "Osk3UI/PersonalInformation/PersonalInformationUnlockAnim";

    private const float LookSeconds = 2;
    private const float FlightSeconds = 0.8f;

    public override bool IsLocked => true;

    public static UIProfileUnlockController? Open(UIWindowType type) =>
        UIManager.Instance.OpenWindow<UIProfileUnlockController>(type);

    protected override void PrivateAwake() { }

    protected override void OnOpenWindow(object[] objs)
    {
        GetItem<Image>("Root/BgImage").Sprite = UserProfileModel.Instance.GetCurPortraitSprite();
        CommonUtils.OpenGlobalMask();
        StartRoutine(UnlockProcess());
    }

    protected override void OnCloseWindow(bool destroy) => CommonUtils.CloseGlobalMask();

    private IEnumerator UnlockProcess()
    {
        yield return Wait.Seconds(LookSeconds);
        var head = GetItem<Image>("Root/BgImage");
        // Null when there is no home bar; the flight then has no target node, only the canvas
        // centre passed to it below.
        var settings = HomeBar.Instance?.IntegrationBtn;
        EffectManager.Instance.Fly(
            new Flight(head.Sprite?.Name ?? "", head.Node.CanvasPosition, Screen.Canvas / 2)
            {
                Target = settings,
                Seconds = FlightSeconds,
                Size = head.Node.Size,
                EndScale = 0.3f,
            }
        );
        // The flying picture takes over from here, so the standing one must vanish or two would be
        // seen.
        head.Node.Active = false;
        Node.FadeTo(0, 0.3f);
        // The fade takes only 0.3 seconds; the window stays open, and the mask up, until the
        // flight's time has passed.
        yield return Wait.Seconds(FlightSeconds);
        CloseWindowWithinUIMgr();
    }
}
