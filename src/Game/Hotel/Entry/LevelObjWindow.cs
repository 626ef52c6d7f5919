/*
 * Shows what the next hotel level asks for and starts the next card level, either as a window of
 * its own or as a tab of UpgradeAndLevelController. PrivateAwake binds the buttons and boosters;
 * after that, Fill runs for each opening and OnShown follows with the lessons. Fill renews the
 * title each time, but goals, boosters and lessons only when the hotel level differs from
 * shownLevel. OnClickPlay tells its listeners first, closes the window unless it is a tab, and
 * then starts the level.
 */
using Engine;
using Engine.UI;
using Game.Cards.Map;
using Game.Cards.Rules;
using Game.Config;
using Game.Config.Hotel;
using Game.Frame;
using Game.UI;
using Sdk.Core;
using static Game.Hotel.HotelWorldGuideStepEnum;

namespace Game.Hotel;

/// <summary>
/// The goals and boosters of the next hotel level, over a button that starts the next card level. That costs nothing, and takes no
/// booster along. Argument, if any: false when closing it leads back to an event instead of home.
/// </summary>
[WindowPath(UINameConst.LevelObjUI)]
public sealed partial class LevelObjWindow : BetweenLevelsWindow
{
    private const string LevelGroup = "Root/LevelGroup/";
    private const string Goals = LevelGroup + "ObjectivesGroup/Objectives/";
    private const string Buttons = LevelGroup + "PlayButtonGroup";

    /// <summary>
    /// Both have a title and a close button, so both are bound and filled, whichever of them
    /// ShowBack leaves visible.
    /// </summary>
    private static readonly string[] Backs = ["Root/BGGroup", "Root/HardBGGroup"];

    /// <summary>
    /// The order counts: the position gives the cell and its animations, so the first entry belongs
    /// to Booster1. A new entry needs a cell and states of that name.
    /// </summary>
    private static readonly (int Id, string Sound)[] Boosters =
    [
        (BoosterItems.FlyingShoes, "sfx_boost_shoes"),
        (BoosterItems.Hourglass, "sfx_boost_hourglass"),
        (BoosterItems.DoubleTips, "sfx_ui_boosts_doublecoin"),
    ];

    private static readonly HotelWorldGuideStepEnum[] Lessons =
    [
        DropFoodCondition,
        MissGuestCondition,
        MissOrderCondition,
        UseBooster602,
        UseBooster603,
    ];

    /// <summary>
    /// Filled in PrivateAwake. The RectBooster properties read it directly and throw before that.
    /// </summary>
    private readonly Dictionary<int, HotelLevelObjectiveItemController> boosterItems = [];
    /// <summary>
    /// Taken from the argument at each opening, and true without one. It decides where OnClickClose
    /// leads.
    /// </summary>
    private bool isShowMainUIOnHide;
    /// <summary>
    /// Set by the first press on play and cleared by the next Fill, so that a second press can't
    /// start the level twice.
    /// </summary>
    private bool hasStarted;

    // While the hotel's level is the same, the goals and the picked boosters stay, and no lesson begins anew.
    private int shownLevel;
    /// <summary>
    /// False from the Fill that meets another level until the next OnShown.
    /// </summary>
    private bool hasTaught;

    /// <summary>Raised when a level is started.</summary>
    public event Action? ClickOnPlayAction;

    /// <summary>Raised when the player turns to the tab of the upgrades.</summary>
    public event Action? ClickOnUpgradeTabAction;

    public GameObject PlayBtnTrans => GetItem(Buttons);

    /// <summary>
    /// Goes by the background that ShowBack has switched on, so ask for it after Fill.
    /// </summary>
    public GameObject CloseTrans =>
        GetItem(GetItem("Root/HardBGGroup").Active ? "Root/HardBGGroup/CloseButton" : "Root/BGGroup/CloseButton");

    public GameObject RectBooster601 => boosterItems[BoosterItems.FlyingShoes].Node;

    public GameObject RectBooster602 => boosterItems[BoosterItems.Hourglass].Node;

    public GameObject RectBooster603 => boosterItems[BoosterItems.DoubleTips].Node;

    /// <summary>Null, and a notice, while the level is not open.</summary>
    public static LevelObjWindow? TryOpen(UIWindowType type)
    {
        // Comes before the level is read, as in Fill, so that the check and the window go by the
        // same map.
        ClientMgr.Instance.EnterPlayedMap();
        if (HotelUtils.CanPlayLevel(ClientMgr.Instance.CurLevelId))
            return UIManager.Instance.OpenWindow<LevelObjWindow>(type);
        CommonUtils.Tell("UI_LevelLocked_desc");
        return null;
    }

    public static string GetMainObjTip(eConditionType objective) => LevelGoals.Tip(objective);

    public static string GetFailGoalTip(eFaildConditionType mishap) =>
        mishap switch
        {
            eFaildConditionType.Drop => "&key.UI_level_condition_loseitem",
            eFaildConditionType.MissOrder => "&key.UI_level_condition_loseorder",
            eFaildConditionType.MissGuest => "&key.UI_level_condition_loseguest",
            _ => "",
        };

    /// <summary>
    /// Null when the window has no cell for the mishap. ShowGoals counts on a cell for each entry
    /// of LevelGoals.Mishaps.
    /// </summary>
    public GameObject? GetFailConditionTrans(eFaildConditionType mishap) => Node.TryFind(Goals + LevelGoals.NodeOf(mishap));

    /// <summary>Used as a tab: binds the one that leads to the upgrades.</summary>
    public void BindUpgradeTab(Toggle tab) =>
        tab.Changed += isOn =>
        {
            // The toggle also reports when it is switched off, which must not turn the page.
            if (isOn)
                ClickOnUpgradeTabAction?.Invoke();
        };

    /// <summary>For a lesson: picks a booster, also one that the player does not have yet.</summary>
    public void SelectBooster(int itemId) => boosterItems.GetValueOrDefault(itemId)?.Select();

    /// <summary>Continues a waiting lesson, and starts those of this level.</summary>
    public void CheckGuide()
    {
        // A lesson that already waits goes on before new ones are tried.
        HotelWorldGuideManager.Instance.CheckContinue();
        foreach (var lesson in Lessons)
            HotelWorldGuideManager.Instance.CheckGuide(lesson, ClientMgr.Instance.CurLevelId);
    }

    public void OnClickPlay()
    {
        if (IsClosing || hasStarted)
            return;
        hasStarted = true;
        ReturnsHome = false;
        // When this is a tab, UpgradeAndLevelController answers here by closing the whole window;
        // that is why only a window of its own closes itself below.
        ClickOnPlayAction?.Invoke();
        // It opens again as it was.
        if (!IsTab)
            CloseWindowWithinUIMgr(destroy: false);
        LevelStart.StartFree();
    }

    public override void OnClickClose()
    {
        ReturnsHome = isShowMainUIOnHide;
        // The event is handed to Close as a callback instead of being queued here, and only when
        // the way doesn't lead home.
        Close(isShowMainUIOnHide ? null : static () => EventDispatcher.Queue(EventEnum.OnActivityLevelObjClose));
    }

    protected override void PrivateAwake()
    {
        foreach (var back in Backs)
            BindClick(back + "/CloseButton", OnClickClose, Cancel);
        foreach (var button in (string[])["PlayButton", "HardPlayButton"])
            BindClick($"{Buttons}/{button}", OnClickPlay);
        foreach (var objective in LevelGoals.Objectives)
            Explain($"{Goals}MainObjective/{LevelGoals.NodeOf(objective)}", GetMainObjTip(objective));
        foreach (var mishap in LevelGoals.Mishaps)
            Explain(Goals + LevelGoals.NodeOf(mishap), GetFailGoalTip(mishap));
        foreach (var (index, (id, sound)) in Boosters.Index())
        {
            // Index 0 gives Booster1, with the states Booster1_loop and Booster1_appear.
            var name = $"Booster{index + 1}";
            var booster = GetItem<HotelLevelObjectiveItemController>($"{LevelGroup}BoostersGroup/{name}");
            booster.Init(id, $"{name}_loop", $"{name}_appear", sound);
            boosterItems[id] = booster;
        }

        // The tip's text is fixed when the cell is bound, but the cell itself is looked up at each
        // click.
        void Explain(string cell, string tip) => BindClick(cell, () => TipBoxController.ShowTip(tip, GetItem(cell)));
    }

    /// <summary>
    /// Only the count is renewed, not the whole cell, so buying a booster doesn't undo a pick.
    /// Items without a cell here are passed over.
    /// </summary>
    protected override void AddEventListener() =>
        AddEvent<int>(EventEnum.CHANGE_ITEM, itemId => boosterItems.GetValueOrDefault(itemId)?.RefreshCount());

    protected override void Fill(object[] objs)
    {
        var hub = ClientMgr.Instance;
        hub.EnterPlayedMap();
        isShowMainUIOnHide = Optional(objs, 0, or: true);
        hasStarted = false;
        // The number is the next card level's, which moves on by itself.
        foreach (var back in Backs)
            GetItem<Label>(back + "/Title").Text = LocalizationManager.Say("UI_level_level", CardPassModle.LevelNumber);
        // Only the title has been renewed so far. Whatever must follow each opening has to stand
        // above this line.
        if (hub.CurLevelId == shownLevel)
            return;
        shownLevel = hub.CurLevelId;
        hasTaught = false;
        // A level that the table lacks is shown from an empty row instead of failing.
        var level = HotelConfigManager.Instance.GetHotelLevelConfigById(hub.CurLevelId) ?? new();
        var isHard = level.LevelType;
        GetItem(Buttons + "/PlayButton").Active = !isHard;
        GetItem(Buttons + "/HardPlayButton").Active = isHard;
        // The play button goes by the level alone, but the hard background is also kept out of
        // activity maps.
        ShowBack(isHard && !hub.IsInActivityMap);
        ShowGoals(level);
        foreach (var booster in boosterItems.Values)
            booster.Refresh();
        GetItem<UIScheduleGroup>("EventGroup").Init(UIScheduleSource.LevelStart);

        // A tab shows the well without the progress, since the window around it has a progress bar
        // of its own. A separate window shows both on the ordinary map and neither in an activity.
        GetItem(LevelGroup + "Well").Active = IsTab || hub.CurActivityMapType == ActivityMapType.None;
        var progress = GetItem<LevelRewardProgressComponent>("Root/LevelProgress");
        progress.Node.Active = !IsTab && hub.CurActivityMapType == ActivityMapType.None;
        if (!progress.Node.Active)
            return;
        progress.RefreshAll();
        progress.PlayAppearAnima();
    }

    protected override void OnShown()
    {
        if (hasTaught)
        {
            // A lesson that has begun may still wait for this window.
            base.OnShown();
            return;
        }
        // Set before the lessons are tried, so that showing the same level again neither reports
        // the entry nor begins them twice. CheckGuide continues a waiting lesson itself, so this
        // path does without the base call.
        hasTaught = true;
        EntryFunnel.Tell(shownLevel);
        CheckGuide();
    }

    protected override void OnCloseWindow(bool destroy)
    {
        GameStaticMemberManager.Instance.IsRetryUINow = false;
        base.OnCloseWindow(destroy);
    }

    private void ShowBack(bool isHard)
    {
        var usual = GetItem("Root/BGGroup");
        var hard = GetItem("Root/HardBGGroup");
        // A tab gets neither background; a separate window gets exactly one.
        usual.Active = !IsTab && !isHard;
        hard.Active = !IsTab && isHard;
        HotelUtils.SetUIBgTheme(usual, ClientMgr.Instance.CurActivityMapType);
    }

    private void ShowGoals(HotelLevelConfig level)
    {
        foreach (var objective in LevelGoals.Objectives)
        {
            var cell = GetItem($"{Goals}MainObjective/{LevelGoals.NodeOf(objective)}");
            // Each cell is filled, but only the one whose objective matches the level's is shown,
            // and that one also names the task.
            cell.Active = objective == HotelLevelCollection.ConvertToCondition(level.ObjectiveType);
            GetItem<Image>("Image", cell).Sprite = HotelUtils.GetMainObjectiveSprite(objective);
            var count = GetItem<Label>("Count", cell);
            count.Text = $"{level.ObjectiveValue}";
            // Comes after the sprite and the text are set, because both bear on how wide the pair
            // is.
            CommonUtils.CentrePair(GetItem("Image", cell), count, gap: 10);
            if (cell.Active)
                GetItem<Label>(LevelGroup + "Task").Key = LevelGoals.Task(objective);
        }
        // One matching entry is enough, so duplicates do no harm, and an empty list hides all the
        // mishaps.
        foreach (var mishap in LevelGoals.Mishaps)
            GetFailConditionTrans(mishap)!.Active = level.FailType.Exists(type =>
                HotelLevelCollection.ConvertToFaildCondition(type) == mishap
            );
    }
}
