using Game.Common;
using Game.Homecoming;
using Game.UI;

namespace Game.Hotel;

public sealed partial class HotelMapBaseController
{
    /// <summary>The tools of the facilities that still look as they did before their upgrade.</summary>
    public List<int> WaitShowUpgradeIds => [.. WaitingViews.Where(IsUpgraded).Select(static view => view.Facility!.ID)];

    /// <summary>The tools of the facilities that are open but still look locked. One that was also upgraded is in the other list.</summary>
    public List<int> WaitShowUnlockIds =>
        [.. WaitingViews.Where(view => !IsUpgraded(view)).Select(static view => view.Facility!.ID)];

    public void OutViewTween(Action? action) => Move(0, 0, action);

    /// <summary>Lets all that was opened change at once.</summary>
    public void ShowComponetUnlockAnim() => ShowAtOnce(WaitingViews.FindAll(view => !IsUpgraded(view)));

    /// <summary>
    /// Without a level: looks into the house, shows what was upgraded, and steps back. The steps at home and a waiting lesson then go
    /// on.
    /// </summary>
    public void ShowComponetUpgradeAnim(Action? onEnd = null)
    {
        if (!WaitingViews.Exists(IsUpgraded))
        {
            GoOn();
            return;
        }
        UIManager.Instance.CloseAllOpenWindows();
        InViewTween(() =>
        {
            ShowAtOnce(WaitingViews.FindAll(IsUpgraded));
            upgradedTools.Clear();
            After(UpgradeSeconds, () => OutViewTween(() =>
                {
                    GoOn();
                    HotelWorldGuideManager.Instance.CheckContinue();
                }));
        });

        void GoOn()
        {
            onEnd?.Invoke();
            WorldCheckModel.Instance.ContinueCheck();
        }
    }

    private static void ShowAtOnce(List<FacilityView> changed)
    {
        if (changed.Count > 0)
            AudioManager.Instance.PlaySound("sfx_ui_Upgrade_Change");
        changed.ForEach(static view => view.ShowUpgradeAnim());
    }
}
