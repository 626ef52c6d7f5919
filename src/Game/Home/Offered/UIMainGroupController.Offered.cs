using System.Collections;
using Engine;
using Engine.Data;
using Game.Common;
using Game.Frame;
using Game.Guide;
using Game.Rooms;
using Game.Tasks;
using Game.UI;
using Game.Wallet;

namespace Game.Home;

// Nothing in the game itself needs these: they are for tables, scripts, partners and the developer menu.
public sealed partial class UIMainGroupController
{
    /// <summary>The currency bar, also while it is hidden; null before its first use.</summary>
    public static UICurrencyGroupController? Currency =>
        UIManager.Instance.GetUIWindow<UICurrencyGroupController>(UINameConst.UICurrencyGroup);

    /// <summary>Where card backs and portraits land.</summary>
    public GameObject GetIntegrationPoint() => IntegrationBtn;

    /// <summary>Opens the hotel's thirty days.</summary>
    public static void ClickOnDailyBonus()
    {
        AudioManager.Instance.PlaySound("sfx_ui_Common_ClickButton");
        UIManager.Instance.OpenWindow(UINameConst.Day30UI);
    }

    /// <summary>Null until there are daily tasks.</summary>
    public GameObject? GetDailTaskBtn => ParentOf(HomeColumn.Left).TryFind(nameof(DailyTaskButton));

    /// <summary>Whether the reward of a task waits.</summary>
    public static bool TaskOk() =>
        DailyTaskCtrl.Instance.GetDailyTaskList().Any(static task => task.CurTaskState == CardTaskState.Complete);

    /// <summary>Does nothing: no button at home shows the upgrades.</summary>
    public void RefreshUpdateItem() { }

    /// <summary>Does nothing, as the next two: the hand at the way into a level goes away by itself.</summary>
    public void HideBtnNextGoWeakGuide() { }

    public void RemoveBtnNextGoWeakGuideTimer() { }

    /// <summary>The button of the first offer hears its taps itself.</summary>
    public void ClickOnStarterPack() { }

    /// <summary>Removes the button of the hotel's ladder of videos, which only the developer menu adds.</summary>
    public void RefreshRewardVideoBtn() => ParentOf(HomeColumn.Left).TryFind("RewardVideoButton")?.Destroy();

    /// <summary>A frame later the lesson on tasks, if it runs, is offered again: the buttons may have covered it.</summary>
    public static IEnumerator CheckActivityBtnGuide()
    {
        yield return null;
        var guides = QZ7GameGuideManager.Instance;
        if (guides.CheckIsRunningGuideId(QZ7GameGuideType.GuideTaskButton))
            guides.DoGuide(QZ7GameGuideType.GuideTaskButton);
    }

    /// <summary>True until the player has looked at the room without buttons today.</summary>
    public static bool IsNewDay => Preferences.GetInt(TodayDisplayAllSaveConst) != Today;

    /// <summary>
    /// Lights the eye when wands could pay for something in the room or have just come in, until she has looked through it today.
    /// </summary>
    public void InitDisplayAllEntry()
    {
        // `MagicWandIncreased` comes last, because reading clears it.
        var hasNews = IsNewDay && (RoomManager.Instance.HasItemAffordByWand() || MagicWandModel.Instance.MagicWandIncreased);
        GetItem("Root/BtnDisplayAll/RedPoint").Active = hasNews;
    }
}
