using Game.Frame;
using Game.Homecoming;

namespace Game.Guide;

/// <summary>Reminds the player of the cooking event when she has come home.</summary>
public sealed class WeakGuideActivityCook : WeakGuideBase
{
    private const float Delay = 0.5f;

    public override WeakGuideCheckType[] CheckTypes => [WeakGuideCheckType.CheckChainEnd];

    private static CookingEntrance? Entrance => Sockets.Instance.Plugged<CookingEntrance>().SingleOrDefault();

    public override float CheckGuideDelayTime() =>
        Entrance?.CheckEntranceTipShow() == true && QZ7GameGuideManager.IsOnlyHomeOpen ? Delay : INVALID_DELAY;

    public override void Start()
    {
        if (Entrance is not { } entrance)
            return;
        IsGuiding = true;
        if (HomeBar.Instance is { } bar)
            bar.RefreshLeftBtnPosToMiddle(HomeBar.ButtonType.MarchCooking2022, Show);
        else
            Show();

        void Show()
        {
            // The hint may have ended while the column was scrolling.
            if (IsGuiding)
                entrance.ShowGuide();
        }
    }

    public override void End()
    {
        IsGuiding = false;
        Entrance?.StopGuide();
    }
}
