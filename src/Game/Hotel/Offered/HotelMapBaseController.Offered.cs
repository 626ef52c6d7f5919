using Game.Common;

namespace Game.Hotel;

// Nothing in the game itself calls these: they are for tables, scripts, partners and the developer menu.
public sealed partial class HotelMapBaseController
{
    /// <summary>The tools of the facilities that are open but still look locked.</summary>
    public List<int> WaitShowUnlockIds =>
        [.. WaitingViews.Where(static view => view.LooksLocked).Select(static view => view.Facility!.ID)];

    public void OutViewTween(Action? action) => Move(0, 0, action);

    /// <summary>Lets all waiting facilities change at once.</summary>
    public void ShowComponetUnlockAnim()
    {
        if (WaitingViews.Count > 0)
            AudioManager.Instance.PlaySound("sfx_ui_Upgrade_Change");
        WaitingViews.ForEach(static view => view.ShowUpgradeAnim());
    }

    /// <summary>Without a level: looks into the house, shows what has changed, and steps back. A waiting lesson then goes on.</summary>
    public void ShowComponetUpgradeAnim(Action? onEnd)
    {
        // Without a level the facilities have not been told about their upgrades.
        if (!IsPlaying)
            View.Facilities.ForEach(static view => view.Facility?.CatchUp());
        if (WaitingViews.Count == 0)
            onEnd?.Invoke();
        else
            InViewTween(() => TryShowComponentUnlockAndUpgradeAnima(() => OutViewTween(GoOn)));

        void GoOn()
        {
            onEnd?.Invoke();
            HotelWorldGuideManager.Instance.CheckContinue();
        }
    }
}
