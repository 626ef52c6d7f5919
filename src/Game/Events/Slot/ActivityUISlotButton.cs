/*
 * Keeps the slot machine's button on the home bar up to date and opens the event on a tap. The
 * time and the place are refreshed together by UpdateTime, the dot when the button is enabled or
 * the player's items change. Tokens won in a level wait in the model until the end of the check
 * chain, when a routine shows them. A tap and the matching tutorial event both go through OnClick.
 */
using System.Collections;
using Engine;
using Engine.Animation;
using Engine.UI;
using Game.Common;
using Game.Events.Activity;
using Game.Frame;
using Game.Guide;
using Game.Homecoming;
using Game.UI;
using Game.Wallet;
using static Game.Homecoming.HomeBar;

namespace Game.Events.Slot;

/// <summary>The slot machine on the home bar: the time left, the player's place, and a dot when she can spin.</summary>
public sealed class ActivityUISlotButton : UIEntranceBase
{
    private const string IconName = "slots_icon";

    protected override ModelBase Event => Slots;

    protected override string IconGroupPath => "IconGroup";

    protected override string ProgressGroupPath => "Progress";

    protected override string TimeGroupPath => "Timer";

    protected override string DownloadPath => "DownLoad";

    private static SlotActivityModel Slots => SlotActivityModel.Instance;

    /// <summary>
    /// Gives null when the rewards have been taken or the base makes no button. The icon is
    /// reported after that, so a button that never appeared is not counted.
    /// </summary>
    public static GameObject? Create(GameObject parent)
    {
        if (Slots.HasRewarded())
            return null;
        if (Create<ActivityUISlotButton>(parent, Slots, "SlotButton") is not { } button)
            return null;
        Slots.ReportIconOnce(IconName);
        return button.Node;
    }

    public void UpdateReminder()
    {
        var cost = SlotActivityModel.Odds.BaseCost;
        // The dot needs both: the event is active and she can pay the base cost of a spin.
        Node.Find("Reminder")!.Active = Slots.IsActivityActiveWithRes() && UserData.Instance.CanAfford(cost.id, cost.count);
    }

    public void SelfUpdateTime() =>
        _txt?.Text = Slots.IsActivityOpenedWithRes()
            ? CommonUtils.FormatLongToTimeStr((long)Slots.GetActivityLeftTime())
            : Label.Translate("UI_slots_results");

    public void UpdateRank()
    {
        var badge = Node.Find<Image>("Rank")!;
        // Zero stands for no place, so the badge is hidden once the event is no longer open. It
        // also stays hidden until she has opened the event's window.
        var place = Slots.IsActivityOpenedWithRes() ? Slots.GetStorageRank().PlayerRank : 0;
        badge.Node.Active = place > 0 && Slots.GetData().HasOpenedUi;
        if (!badge.Node.Active)
            return;
        Node.Find<Label>("Rank/Text")!.Text = $"{place}";
        badge.Sprite = Slots.GetRankImageSprite((int)SlotActivityModel.RankImageType.Number, place);
    }

    /// <summary>Shows the tokens of the last level, once.</summary>
    public IEnumerator PlayCurrencyEffect()
    {
        if (Slots.levelRewardCount < 1)
            yield break;
        Node.Find<Label>("UpFlyDollarTip/GoldText")!.Text = $"+{Slots.levelRewardCount}";
        // Cleared before the waiting starts, so another end of the chain in the meantime does not
        // show the same tokens again; the label already has the number.
        Slots.levelRewardCount = 0;
        while (CommonCutSceneCtrl.Instance.IsInCutScene())
            yield return null;
        HomeBar.Instance?.RefreshLeftBtnPosToMiddle(ButtonType.Slot, () =>
        {
            // The bar calls back later, when the button may be gone.
            if (!this)
                return;
            Node.GetOrAdd<Animator>().Play("SlotButton_reward");
            AudioManager.Instance.PlaySound("sfx_Slot_Main_get");
        });
    }

    protected override void Start()
    {
        if (Slots.IsActivityOpened())
            Slots.Rank?.ReSortRank();
        base.Start();
        Listeners.Add(EventEnum.CardPass_PlayerItemRefresh, _ =>
        {
            if (this)
                UpdateReminder();
        });
        Listeners.Add(EventEnum.OnCheckChainEnd, _ =>
        {
            // The event also comes while the button is hidden; the tokens then stay in the model
            // for the next time.
            if (Node.ActiveInTree)
                StartRoutine(PlayCurrencyEffect());
        });
        Listeners.Add<GameGuideTypeEvent>(EventEnum.GUIDE_GAME_GUIDE_EVENT, lesson =>
        {
            if (lesson.guideType == GameGuideTypeEnum.SlotActivityButton && Slots.IsActivityActiveWithRes())
                OnClick();
        });
    }

    protected override void OnEnable() => UpdateReminder();

    /// <summary>
    /// Once her rewards are taken, the reward phase no longer counts for this button.
    /// </summary>
    protected override bool IsActivityInRewardWithoutRes() => Slots.IsActivityInReward() && !Slots.HasRewarded();

    protected override void UpdateTime()
    {
        SelfUpdateTime();
        UpdateRank();
    }

    protected override void OnClick()
    {
        // A second tap, or the tutorial's event, must not start another scene change while one
        // runs.
        if (CommonCutSceneCtrl.Instance.IsInCutScene())
            return;
        SkipLesson(QZ7GameGuideType.SlotActivityButton);
        SolitaireBIManager.Instance.SendGameEvent("GameEventIconClick", extras: ("icon_name", IconName));
        // The dot goes at once; UpdateReminder decides afresh when the button is enabled again.
        Node.Find("Reminder")!.Active = false;
        Node.GetOrAdd<Animator>().Play("Hide");
        CommonCutSceneCtrl.Instance.OpenCutSceneWithPreload(
            CommonCutSceneCtrl.CutSceneType.Normal,
            SceneType.ActivitySlot,
            Slots.Welcome
        );
    }
}
