using Engine;
using Game.UI;
using Bind = Game.Hotel.HotelGGHoleBindTypeEnum;

namespace Game.Hotel;

// Shows the picture of a step, and lets taps pass through its mask.
public sealed partial class HotelGameGuideManager
{
    private const float OnSquarishScreens = 0.75f;

    /// <summary>The scale of the speech box.</summary>
    public float NpcScale => CommonUtils.IsLE_16_10 ? OnSquarishScreens : 1;

    public void InitMask(HotelStepData data) => HotelLessonWindow.Open()?.ShowMask(data);

    public void InitArrow(HotelStepData data) => HotelLessonWindow.Open()?.ShowArrow(data);

    /// <summary><paramref name="pos"/> is in pixels of the screen; zero for a press without a place.</summary>
    public void OnTouchMaskEvent(HotelGGTouchMaskEnum result, Vector2 pos)
    {
        // A double click must not start the same errand twice.
        if (GuideStepExecutor is not { TakesTouches: true } running)
            return;
        var step = running.StepInfo;
        running.OnTouchMaskEvent(result);
        if (result == HotelGGTouchMaskEnum.Outside || pos == Vector2.Zero || !step.HasArrow)
            return;

        var hud = ClientMgr.Instance.HotelGameUIController;
        var value = step.HoleBindValue;
        switch ((Bind)step.HoleBindType)
        {
            // The tap goes straight to the facility, because the round hole may include the corner of another one.
            case Bind.Area:
                LevelCollection?.SceneCtr.Tap([value], force: true);
                break;
            case Bind.Hand:
                HotelGameGuideStepExecutor.PressHand(value);
                break;
            case Bind.Item:
                hud?.TryBooster(running.Booster);
                break;
            case Bind.CancelMove:
                hud?.OnClickClearStepBtn();
                break;
            default:
                ClientMgr.Instance.MapBaseController?.CheckClickEvent(Camera.Interface.ScreenToCanvas(pos), force: true);
                break;
        }
    }
}
