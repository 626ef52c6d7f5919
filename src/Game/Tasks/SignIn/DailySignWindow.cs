/*
 * Shows the current week's gifts and lets the player claim today's. Opening draws each day from
 * the saved count. The claim button has DailySignCtrl grant and save the gift first, then animates
 * that day's card and keeps the presentation in deliver. Finish runs deliver after the stamp, or
 * closes the window, and closing runs it too. Tick redraws the days when the claim state changes,
 * but not while a delivery is pending.
 */
using System.Collections;
using Engine;
using Engine.Animation;
using Engine.UI;
using Game.Common;
using Game.Config;
using Game.Config.General;
using Game.Frame;
using Game.Profile;
using Game.UI;
using Game.Wallet;

namespace Game.Tasks;

/// <summary>
/// The week of daily gifts. A script may add whether a step at home has opened it, which makes no difference.
/// </summary>
[WindowPath(Path)]
public sealed class DailySignWindow : UIWindow
{
    public const string Path = "CardPassActivity/Prefabs/DailyBonus";

    private const float StampSeconds = 0.4f;
    private const float BubbleDistance = 90;
    private const float CardScale = 2.5f;

    private static readonly Vector2 CardPlace = new(0, 122);

    private GameObject bubble = null!;
    /// <summary>
    /// What the claim button and timer show now; Tick compares it with the real state to notice
    /// midnight.
    /// </summary>
    private bool showsSigned;

    // Flies the gift, which is granted already, to its counter. A window that closes early calls it at once.
    private Action? deliver;

    /// <summary>
    /// UnReceive covers later days and also the very next one once today's gift is taken.
    /// </summary>
    public enum ReceiveState
    {
        CanReceive = 1,
        UnReceive,
        Received,
    }

    private static DailySignCtrl Ctrl => DailySignCtrl.Instance;

    private static DailySignModel Model => DailySignModel.Instance;

    public static void Open()
    {
        // Without whole weeks in the table there are no days to draw, so nothing opens.
        if (Model.HasDays)
            UIManager.Instance.OpenWindow(Path, UIWindowType.Normal);
    }

    protected override void PrivateAwake()
    {
        OpenSound = "Solitaire_Pop01";
        bubble = GetItem("Root/MiddleGroup/Bubble");
        BindClick("Root/ButtonGroup/ClaimButton", OnGetBtn, "sfx_button_s");
        BindClick("Root/CloseButton", Leave, "sfx_button_s");
        // GetNextClaimTime is 0 while a gift waits, which makes the difference negative, but then
        // the timer's parent is hidden.
        Countdown.Run(GetItem("Root/ButtonGroup/NextReward/Timer"), static () => Ctrl.GetNextClaimTime() - Days.Now);
    }

    protected override void OnOpenWindow(object[] objs)
    {
        _ = Optional<bool>(objs, 0);
        SolitaireBIManager.Instance.SendGameEvent("GameEventPopShow", extras: ("pop_name", "daily_bonus_pop"));
        // Must come before RefreshUI: a saved week of 0 becomes 1, and a count of 7 becomes 0 in
        // the next week.
        Model.ResetData();
        RefreshUI();
        SolitaireBIManager.Instance.SendGameEvent("GameEventPopShowDailyBonus");
    }

    protected override void Tick(float dt)
    {
        // The state usually flips at midnight with the window open. A pending delivery holds the
        // redraw back, because it would replace the card that is being stamped.
        if (showsSigned != Ctrl.IsTodaySigned() && deliver is null && !IsClosing)
            RefreshUI();
    }

    protected override void OnCloseWindow(bool destroy) => Once.Run(ref deliver);

    private GameObject DayOf(int day) => GetItem($"Root/MiddleGroup/Day{day}");

    private void RefreshUI()
    {
        var next = Ctrl.GetCurSignedDay() + 1;
        var isSigned = Ctrl.IsTodaySigned();
        ShowNextRewardTimer(isSigned);
        bubble.Active = false;
        foreach (var row in Model.GetDailySignList().Take(DailySignModel.SIGN_DAYS))
        {
            // With 3 gifts taken, next is 4: days 1 to 3 are Received, day 4 is CanReceive and the
            // rest are UnReceive. After today's claim next is 5, and day 5 stays UnReceive until
            // tomorrow. After a seventh gift the count is 0 again, so the whole week drawn is
            // UnReceive.
            var state =
                row.Daily < next ? ReceiveState.Received
                : row.Daily == next && !isSigned ? ReceiveState.CanReceive
                : ReceiveState.UnReceive;
            FillDailyItem(row, state);
        }
    }

    private void ShowNextRewardTimer(bool show)
    {
        showsSigned = show;
        GetItem("Root/ButtonGroup/NextReward").Active = show;
        GetItem("Root/ButtonGroup/ClaimButton").Active = !show;
    }

    /// <summary>
    /// Sets each part of one day's card from its state, so a card that is already drawn can be
    /// filled again, as a claim does.
    /// </summary>
    private void FillDailyItem(DailySign row, ReceiveState state, bool forceAnimate = false)
    {
        var day = DayOf(row.Daily);
        var isToday = state == ReceiveState.CanReceive;
        var isTaken = state == ReceiveState.Received;
        GetItem<Label>("Day", day).Text = LocalizationManager.Say("UI_dailylogin_day", row.Daily);
        GetItem("BoardToday", day).Active = isToday;
        GetItem("DailyBonusItem/Star", day).Active = isToday;
        GetItem("BoardNormal", day).Active = state == ReceiveState.UnReceive;
        GetItem("BoardTaken", day).Active = isTaken;
        GetItem("DailyBonusItem/Normal/Check", day).Active = isTaken;
        GetItem("Tag", day).Active = row.Tag.Length > 0;
        GetItem<Label>("Tag/Text", day).Key = row.Tag;
        FillRewardItem(GetItem("DailyBonusItem/Normal", day), row);
        // Must follow FillRewardItem, which sets the icon's scale: for a card skin Stage replaces
        // that scale with 2.5.
        if (GetItem("GiftBox", day) is { Active: true } box)
            Stage(box.Get<Image>()!, GetItem("DailyBonusItem", day), row, isTaken);
        var clip =
            isTaken ? "claimed"
            : isToday ? "claiming"
            : "normal";
        if (row.RewardType > 0)
            clip = "special_" + clip;
        var motion = day.Get<Animator>()!;
        // Today's card and a fresh claim play from the start. The others begin at the clip's
        // length, so they show its final pose at once.
        motion.Play(clip, from: isToday || forceAnimate ? 0 : motion.Length(clip));
        // The prefix above makes this false for a special gift, so the sound belongs to an
        // ordinary gift that waits.
        if (clip == "claiming")
            AudioManager.Instance.PlaySound("sfx_Level_Longlock_unlock");
    }

    private void FillRewardItem(GameObject cell, DailySign row)
    {
        // Stays hidden when Rewards yields no item. With several items the first is pictured,
        // though Claim grants the whole of Rewards.
        cell.Active = false;
        if (Reward.Parse(row.Rewards) is not [var (item, count), ..])
            return;
        cell.Active = true;
        var type = (DailySignRewardType)row.RewardType;
        GetItem("BG", cell).Active = type == DailySignRewardType.Portrait;
        // Matters for gold alone: 999 shows coins-1, 1000 shows coins-2 and 2000 shows coins-3.
        var pile = count switch
        {
            < 1000 => 1,
            < 2000 => 2,
            _ => 3,
        };
        // The row's type is asked before the item, so a skin uses the row's own SkinIcon whatever
        // item it grants.
        var icon =
            type == DailySignRewardType.Skin ? row.SkinIcon
            : type == DailySignRewardType.Portrait ? UserProfileModel.Instance.GetPortraitConfig(item.Id).Image
            : item.Id == ResourceId.Gold ? $"store/coins-{pile}"
            : item.ItemIcon;
        GetItem<Image>("Icon", cell).Show(icon);
        // The pictures of coins have wider margins than other icons.
        GetItem("Icon", cell).Scale = new Vector2(item.Id == ResourceId.Gold ? 1.4f : 1);
        GetItem<Label>("Count", cell).Text = type == DailySignRewardType.Normal ? CommonUtils.CardText(item.Id, count) : "";
    }

    // The picture of the seventh day is large. A card skin fills it; another gift stands in front of its box.
    private static void Stage(Image box, GameObject prize, DailySign row, bool isTaken)
    {
        var isCard = (DailySignRewardType)row.RewardType == DailySignRewardType.Skin;
        var picture =
            isCard ? "store/card-rays"
            : isTaken ? "daily/prize-seven-open"
            : "daily/prize-seven";
        box.Show(picture);
        var icon = prize.Find("Normal/Icon")!;
        // Icon and star share one place, so they move together when a card skin raises them.
        var place = isCard ? CardPlace : Vector2.Zero;
        icon.Position = place;
        prize.Find("Star")!.Position = place;
        if (isCard)
            icon.Scale = new Vector2(CardScale);
    }

    private void Leave()
    {
        // Finish can get here after the player has pressed the close button; the sound and Close
        // must not come twice.
        if (IsClosing)
            return;
        AudioManager.Instance.PlaySound("sfx_ui_Common_Cancel");
        Close();
    }

    private void OnGetBtn()
    {
        AudioManager.Instance.PlaySound("Solitaire_Click01");
        // Null means that today's gift is already taken or that the week has no row for the next
        // day; then nothing is animated.
        if (Ctrl.Claim() is not { } row)
            return;
        SolitaireBIManager.Instance.SendGameEvent("GameEventBtnClickClaim", "daily_bonus_pop", ("source", "daily_bonus_pop"));
        // Also sets showsSigned, so Tick sees no difference after the claim and does not redraw.
        ShowNextRewardTimer(true);
        // Fills this card alone rather than calling RefreshUI: after a seventh gift the model
        // already stands at the start of a week, and the stamp would never be seen.
        FillDailyItem(row, ReceiveState.Received, forceAnimate: true);
        // Taken now, because deliver may run only when the window is closing.
        var from = DayOf(row.Daily).CanvasPosition;
        deliver = () => Deliver(row, from);
        StartRoutine(Finish(row));
    }

    private IEnumerator Finish(DailySign row)
    {
        // An ordinary gift waits for its stamp; a special one goes straight to Leave, and closing
        // then runs deliver.
        if (row.RewardType == 0)
            yield return Wait.Seconds(StampSeconds);
        // A special gift has a window of its own, and after the seventh day the calendar is full.
        if (row.RewardType > 0 || row.Daily == DailySignModel.SIGN_DAYS)
            Leave();
        else
            Once.Run(ref deliver);
    }

    private void Deliver(DailySign row, Vector2 from)
    {
        if (row.RewardType > 0)
            CommonRewardCtrl.Instance.OpenSignReward(row.Rewards, row.RewardTitle);
        else
            Gifts.Fly(Reward.Parse(row.Rewards), from, () =>
            {
                // The flight may end after the window has closed, and then there is no bubble to
                // show.
                if (mIsOpen)
                    ShowBubble(row.Daily);
            });
    }

    /// <summary>Points to the next portrait or card back of the week, for a while.</summary>
    private void ShowBubble(int afterDay)
    {
        // Looks at later days of the week only; when no special gift is left, the bubble stays
        // hidden.
        if (Model.GetDailySignList().FirstOrDefault(row => row.Daily > afterDay && row.RewardType > 0) is not { Daily: var day })
            return;
        var isAbove = day > 3;
        // On the large card of the seventh day it lies below the prize.
        var pointsDown = isAbove && day < DailySignModel.SIGN_DAYS;
        GetItem("Arrow2", bubble).Active = pointsDown;
        GetItem("Arrow1", bubble).Active = !pointsDown;
        GetItem<Label>("Text", bubble).Text = LocalizationManager.Say("UI_dailylogin_bubble", day);
        // For days 1 to 3 the pivot is the bubble's top edge and it hangs 90 below the day's
        // position. For days 4 to 6 the pivot is the bottom edge and it stands 90 above. Day 7
        // keeps the bottom pivot but has no distance.
        bubble.Pivot = new Vector2(0.5f, isAbove ? 0 : 1);
        var distance =
            day == DailySignModel.SIGN_DAYS ? 0
            : isAbove ? BubbleDistance
            : -BubbleDistance;
        bubble.Position = DayOf(day).Position + new Vector2(0, distance);
        bubble.Active = true;
        bubble.Get<Animator>()!.Play("Bubble_in");
    }
}
