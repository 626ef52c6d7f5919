using System.Collections;
using Engine;
using Game.Common;
using Game.Frame;
using Game.Homecoming;
using Game.UI;

namespace Game.Hotel;

/// <summary>A hotel window at home. The home bar makes room for it.</summary>
public abstract class BetweenLevelsWindow : UIWindow
{
    protected const string Cancel = "sfx_ui_Common_Cancel";

    private const float PopSeconds = 0.35f;

    /// <summary>What follows when the window is gone for good, in place of the home bar.</summary>
    public Action? Next { get; set; }

    /// <summary>True as a tab of another window, which then does all of this.</summary>
    protected bool IsTab => WindowName.Length == 0;

    /// <summary>Clear it before closing for a way out that leads elsewhere.</summary>
    protected bool ReturnsHome { get; set; } = true;

    protected virtual bool HidesHome => true;

    public override bool NeedsPlayer => !IsTab;

    /// <summary>Takes the back key even beside the stack, so that nothing behind it gets it.</summary>
    public override bool OnBackKey()
    {
        var isUsedUp = base.OnBackKey();
        if (!isUsedUp && !IsClosing)
        {
            AudioManager.Instance.PlaySound(Cancel);
            OnClickClose();
        }
        return true;
    }

    public virtual void OnClickClose() => Close();

    /// <summary>Shows what the arguments ask for; at each opening.</summary>
    protected abstract void Fill(object[] objs);

    /// <summary>Called when the window has popped in: a lesson may now point into it.</summary>
    protected virtual void OnShown() => HotelWorldGuideManager.Instance.CheckContinue();

    protected sealed override void OnOpenWindow(object[] objs)
    {
        ReturnsHome = true;
        Fill(objs);
        StartRoutine(Appear());
        if (IsTab)
            return;
        if (!UIManager.ShowUIPushToStack(m_WindowType))
            CommonUtils.TweenOpen(GetItem(Body));
        if (HidesHome)
            HomeBar.HideOtherUIForPopPanel();
    }

    protected override void OnCloseWindow(bool destroy)
    {
        if (destroy && Next is not null)
        {
            Next();
            return;
        }
        if (!IsTab && ReturnsHome && HidesHome && SceneFsm.mInstance.IsAtHome)
            HomeBar.BackHome();
    }

    private IEnumerator Appear()
    {
        yield return Wait.RealSeconds(PopSeconds);
        if (!IsClosing)
            OnShown();
    }
}
