/*
 * Holds two windows as pages, shows one at a time, and shares one reward progress bar that belongs
 * to the level page. PrivateAwake finds the pages and listens to their events; Fill then picks the
 * first page for each opening. A page reports a turn to the other tab, and Switch closes the one
 * and opens the other. Pressing play on the level page closes this window as a whole.
 */
using Engine;
using Engine.UI;
using Game.Cards.Rules;
using Game.Common;
using Game.Config;
using Game.UI;

namespace Game.Hotel;

/// <summary>
/// The upgrades and the next level as two tabs of one window. Argument, if any: the <see cref="SubWindowType"/> to begin with.
/// </summary>
[WindowPath(Path)]
public sealed class UpgradeAndLevelController : BetweenLevelsWindow
{
    public const string Path = "Osk3UI/UpgradeUp/UpgradeAndLevel";

    private LevelRewardProgressComponent progress = null!;
    private bool isProgressFresh;

    public enum SubWindowType
    {
        Upgrade,
        LevelObj,
    }

    public UpgradeWindow UpgradeWindow { get; private set; } = null!;

    public LevelObjWindow LevelObjWindow { get; private set; } = null!;

    public GameObject CloseTrans => GetItem("Root/CloseButton");

    public void ClickOnUpgradeTab()
    {
        // Switch sets the toggle silently, so the tab's own handler doesn't call back into this
        // method.
        Switch(UpgradeWindow, LevelObjWindow, "Root/UpgradeTab");
        progress.PlayDisappearAnima();
    }

    public void ClickOnLevelTab()
    {
        Switch(LevelObjWindow, UpgradeWindow, "Root/LevelTab");
        ShowRewardProgress(withAnima: true);
    }

    /// <summary>
    /// Runs inside LevelObjWindow.OnClickPlay, before the level starts. ReturnsHome must be cleared
    /// before Close, since the player goes on to a level.
    /// </summary>
    public void ClickOnPlay()
    {
        AudioManager.Instance.PlaySound(Cancel);
        ReturnsHome = false;
        Close();
    }

    public void ShowRewardProgress(bool withAnima)
    {
        if (withAnima)
            progress.PlayAppearAnima();
        else
            progress.Show();
        // Once for each opening.
        if (!isProgressFresh)
            progress.RefreshAll();
        isProgressFresh = true;
    }

    protected override void PrivateAwake()
    {
        UpgradeWindow = GetItem<UpgradeWindow>("Root/UpgradeGroup");
        LevelObjWindow = GetItem<LevelObjWindow>("Root/LevelGroup");
        // Switch opens the pages directly and not through UIManager, so their window type is set
        // by hand.
        UpgradeWindow.m_WindowType = UIWindowType.Fixed;
        LevelObjWindow.m_WindowType = UIWindowType.Fixed;
        LevelObjWindow.ClickOnPlayAction += ClickOnPlay;
        LevelObjWindow.ClickOnUpgradeTabAction += ClickOnUpgradeTab;
        UpgradeWindow.ClickOnLevelTabAction += ClickOnLevelTab;
        progress = GetItem<LevelRewardProgressComponent>("Root/LevelProgress");
        BindClick("Root/CloseButton", OnClickClose, Cancel);
        // Each page gets the toggle of the other one, because it reports when the player leaves
        // it.
        LevelObjWindow.BindUpgradeTab(GetItem<Toggle>("Root/UpgradeTab"));
        UpgradeWindow.BindLevelTab(GetItem<Toggle>("Root/LevelTab"));
    }

    protected override void AddEventListener() => GivesWayTo<HotelDeliveryController>();

    protected override void Fill(object[] objs)
    {
        // Must come before ClickOnLevelTab, which reads it to decide whether the bar needs new
        // values.
        isProgressFresh = false;
        foreach (var label in GetItem("Root/LevelTab").GetBelow<Label>())
            label.Text = LocalizationManager.Say("UI_level_level", CardPassModle.LevelNumber);
        // Without an argument the value is null, which leads to the upgrades just as Upgrade does.
        if (Optional<SubWindowType?>(objs, 0) == SubWindowType.LevelObj)
            ClickOnLevelTab();
        else
        {
            // Does without ClickOnUpgradeTab, because a window that has just opened should hide
            // the bar at once instead of playing its disappearance.
            Switch(UpgradeWindow, LevelObjWindow, "Root/UpgradeTab");
            progress.Hide();
        }
    }

    protected override void OnCloseWindow(bool destroy)
    {
        // Both pages are closed, whichever is showing, and destroy is passed on so that they share
        // this window's fate.
        UpgradeWindow.CloseWindowOnlyCalledByUIManager(destroy);
        LevelObjWindow.CloseWindowOnlyCalledByUIManager(destroy);
        base.OnCloseWindow(destroy);
    }

    private void Switch(UIWindow shown, UIWindow hidden, string tab)
    {
        GetItem<Toggle>(tab).SetSilently(true);
        // The hidden page is kept for the way back. The other opens without arguments, so a level
        // page falls back on its defaults.
        hidden.CloseWindowOnlyCalledByUIManager(destroy: false);
        shown.OpenWindow([]);
    }
}
