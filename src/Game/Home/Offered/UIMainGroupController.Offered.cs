using System.Collections;
using Engine;
using Engine.Data;
using Game.Frame;
using Game.Guide;
using Game.Rooms;
using Game.Tasks;
using Game.UI;

namespace Game.Home;

// Nothing in the game itself needs these: they are for tables, scripts, partners and the developer menu.
public sealed partial class UIMainGroupController
{
    // Windows that only partners bring, and over which the bar stays away.
    private static string[] OfferedPanels =>
        [
            UINameConst.UILevelProperty,
            UINameConst.UIContactUs,
            UINameConst.UIDailyTask,
            UINameConst.UIGallerySpin,
            UINameConst.UICookingPause,
            UINameConst.UIPublicReward,
            UINameConst.Notice4,
        ];

    /// <summary>
    /// Brings the bar back, or opens it where there is none. False while something else than the given window needs the screen.
    /// </summary>
    public static bool TryAnimShow(UIWindow? noCheckWindow = null)
    {
        var isCovered = Array.Exists(PanelsHideUIMainGroup, path =>
            UIManager.Instance.GetOpenedWindowByPath(path) is { } open && open != noCheckWindow
        );
        if (isCovered || IsScreenNeeded)
        {
            // If a panel is open, the bar comes when that closes.
            BackHome();
            return false;
        }
        (Instance ?? Show())?.ComeBack();
        return Instance is not null;
    }

    /// <summary>Opens the hotel's thirty days.</summary>
    public static void ClickOnDailyBonus() => UIManager.Instance.OpenWindow(UINameConst.Day30UI);

    /// <summary>Puts a button that came through no socket at the foot of the left column.</summary>
    public void AddActivityBtn(GameObject btn) => btn.SetParent(left.Content);

    /// <summary>Null until there are daily tasks.</summary>
    public GameObject? GetDailTaskBtn => ParentOf(HomeColumn.Left).TryFind(nameof(DailyTaskButton));

    /// <summary>Whether the reward of a task waits.</summary>
    public static bool TaskOk() =>
        DailyTaskCtrl.Instance.GetDailyTaskList().Any(static task => task.CurTaskState == CardTaskState.Complete);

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

    /// <summary>Removes the button of an ended event. When the event comes back, so does its button.</summary>
    public void RemoveButton(ButtonType type)
    {
        foreach (var plug in buttons.Keys.Where(plug => plug.Order == (int)type).ToList())
        {
            buttons[plug].Destroy();
            buttons.Remove(plug);
        }
    }
}
