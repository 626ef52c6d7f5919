namespace Game.Hotel;

public sealed partial class HotelWorldGuideManager
{
    // The pieces of the lesson on the screen; null without one.

    public HotelGuideMask? GuideMaskComponent => WorldLessonWindow.I?.Mask;

    public HotelGuideNpcSay? GuideNpcSayComponent => WorldLessonWindow.I?.Npc;

    public HotelGuideArrow? GuideArrowComponent => WorldLessonWindow.I?.Arrow;

    public HotelGuideTouchAnywhere? GuideTouchAnywhere => WorldLessonWindow.I?.Anywhere;

    public float NpcScale => HotelGameGuideManager.Instance.NpcScale;

    // Only while a step is shown.

    public Action? GuideInsideTargetCallBack => Shown?.callbackInside;

    public Action? TimeoutCallback => Shown?.timeoutCallback;

    // These also tell of the step that was shown last.

    public Action? GuideOutsideTargetCallBack => latest?.callbackOutside;

    public Action? GuidePostCallback => latest?.postCallback;

    public bool IsSave => latest?.isSave ?? false;

    public bool IsForceGuide => latest?.forceGuide ?? false;

    public int SubStep => latest?.subStep ?? 0;

    public bool ContinueCheck => latest?.ContinueCheck ?? false;

    public bool CanDoGuide(HotelWorldGuideStepEnum step, int val) => !IsFinished(step) && GuideOf(step)?.CanWork(val) == true;
}
