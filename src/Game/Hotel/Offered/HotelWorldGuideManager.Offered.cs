namespace Game.Hotel;

// Nothing in the game itself calls these: they are for tables, scripts, partners and the developer menu.
public sealed partial class HotelWorldGuideManager
{
    public bool IsSave => Shown?.isSave ?? false;

    public bool IsForceGuide => Shown?.forceGuide ?? false;

    public Action? GuideInsideTargetCallBack => Shown?.callbackInside;

    public Action? GuideOutsideTargetCallBack => Shown?.callbackOutside;

    public Action? GuidePostCallback => Shown?.postCallback;

    public Action? TimeoutCallback => Shown?.timeoutCallback;

    public bool CanDoGuide(HotelWorldGuideStepEnum step, int val) => !IsFinished(step) && GuideOf(step)?.CanWork(val) == true;

    public int SubStep => Shown?.subStep ?? 0;

    public bool ContinueCheck => Shown?.ContinueCheck ?? false;
}
