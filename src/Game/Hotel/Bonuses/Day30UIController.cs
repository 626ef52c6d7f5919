/*
 * Draws a round of seven daily gifts and a thirty-day bar from Day30Model, and locks its buttons
 * while either one moves. OnOpenWindow draws the saved state; if the bar is due, PlayProgress
 * animates the step first and then has TryClaimGift save it. SetBusy is the one place that decides
 * between the claim button and the close button, from isBusy and anyReward. OnClickClaim takes the
 * gift through ClaimBonus, plays its flight and closes the window.
 */
using System.Collections;
using Engine;
using Engine.Animation;
using Engine.UI;
using Game.Common;
using Game.Config;
using Game.Config.Hotel;
using Game.UI;
using Game.Wallet;
using static Game.Hotel.Day30Model;

namespace Game.Hotel;

/// <summary>
/// The hotel's thirty days. On a new day the bar moves first; then the day's gift is taken, which closes the window.
/// </summary>
[WindowPath(UINameConst.Day30UI)]
public sealed class Day30UIController : UIWindow
{
    private const int ChestPlaces = 4;
    private const float FlightSeconds = 0.8f;
    private const float TrailSeconds = 1;
    private const float FillSeconds = 1;
    private const float ShakesAfter = 0.3f;
    private const float TipSeconds = 1.5f;
    private const float FadesAfter = 0.3f;

    private readonly List<(Day30SignBonusConfig Box, GameObject Node)> gifts = [];
    private GameObject claimBtn = null!;
    private GameObject closeBtn = null!;
    private GameObject tip = null!;
    private Slider bar = null!;
    private Tween? hideTip;

    // The days on the bar; a new one counts as soon as the bar moves.
    private int progress;
    private bool anyReward;
    private bool isBusy;

    private static Day30Model Model => Day30Model.Instance;

    /// <summary>
    /// Counts 0 to 6 give Day1 to Day7; 7, after the last gift of a round, gives Day1 again.
    /// </summary>
    private GameObject CurrentDay => GetItem($"Root/Day{Model.Count % LoopDays + 1}");

    protected internal override bool IsSpent => true;

    protected override void PrivateAwake()
    {
        claimBtn = BindClick("Root/Button/NextButton", OnClickClaim).Node;
        closeBtn = BindClick("Root/BGGroup/CloseButton", () => Close()).Node;
        bar = GetItem<Slider>("Root/LevelProgress/Progressbar");
        tip = GetItem("Root/LevelProgress/BubbleGroup");
        var boxes = Boxes.ToList();
        // Places without a chest are hidden; a chest past the fourth gets no node.
        for (var i = 0; i < ChestPlaces; i++)
        {
            var node = GetItem($"Root/LevelProgress/Node0{i + 1}");
            node.Active = i < boxes.Count;
            if (boxes.ElementAtOrDefault(i) is not { } box)
                continue;
            gifts.Add((box, node));
            // The bar's position is its middle: a chest of day 15 gets no offset, and one of day
            // 30 gets half the width, the right end. The cast keeps the division from being a
            // whole-number one, which would give 0 for days below 30.
            node.Position = node.Position with
            {
                X = bar.Node.Position.X + bar.Node.Size.X * ((float)box.BonusOrder / DailyDays - 0.5f),
            };
            GetItem<Label>("DayCountGroup/Text", node).Text = $"{box.BonusOrder}";
            GetItem<Image>("RewardBox", node).Show(ClaimRewardWindow.ChestOf(box.BoxType));
            node.Get<Button>()!.OnClick(() => ShowTip(box, node));
        }
    }

    protected override void OnOpenWindow(object[] objs)
    {
        // Comes before anything is read: on a new day it sets a count of 7 or a full bar back to
        // 0, and after the first round GetConfigByDay answers from the next seven rows.
        Model.BeginDay();
        anyReward = Model.CheckDailyBonus();
        for (var day = 1; day <= LoopDays; day++)
            SetDay(GetItem($"Root/Day{day}"), day);
        ShowProgress();
        var barMoves = Model.CanDoProgress();
        SetBusy(barMoves);
        if (barMoves)
            StartRoutine(PlayProgress());
    }

    /// <summary>
    /// While something moves there is no button. Else, with a gift waiting, the button takes it; without one, the window can be
    /// closed.
    /// </summary>
    private void SetBusy(bool value)
    {
        isBusy = value;
        // A waiting gift without a row in the table leaves the close button, so the player is not
        // stuck. With no gift waiting the row is not looked up, so a count of 7 does not ask for
        // an eighth day.
        var canClaim = anyReward && Model.GetConfigByDay(Model.Count) is not null;
        claimBtn.Active = !isBusy && canClaim;
        closeBtn.Active = !isBusy && !canClaim;
    }

    private void SetDay(GameObject cell, int day)
    {
        if (Model.GetConfigByDay(day - 1) is not { } row)
            return;
        GetItem<Image>("Day/SpImage", cell).Sprite =
            HotelItemModel.Instance.GetItemTypeById(row.DailyReward) == eBoosterType.AutoConvertCoin
                ? HotelUtils.GetDailyBonusCoinSprite()
                : HotelUtils.GetCommonSprite(row.RewardImage);
        GetItem<Label>("Day/NumberText", cell).Text = CommonUtils.RewardText(row.DailyReward, row.RewardNum);
        GetItem<Label>("Day/DayText", cell).Text = LocalizationManager.Say("UI_dailybonus_day_pic", day);
        // None after the seventh gift: the days then stand ready for the next round.
        var taken = Model.Count % LoopDays;
        // With a count of 2 and a gift waiting, days 1 and 2 are taken, 3 is current and 4 to 7
        // are still to come. Once today's gift is taken, no day is current.
        var isCurrent = day == taken + 1 && anyReward;
        ShowState(cell, day <= taken, isCurrent);
        if (!isCurrent)
            return;
        cell.Get<Animator>()!.Play("Osk30Bouns_Day_Current");
        AudioManager.Instance.PlaySound("sfx_ui_common_Boom");
    }

    private void ShowState(GameObject cell, bool isTaken, bool isCurrent)
    {
        GetItem("Day/Claimed", cell).Active = isTaken;
        GetItem("Day/daycomplete", cell).Active = isTaken;
        GetItem("Day/Current", cell).Active = isCurrent;
        GetItem("Day/NotClaim", cell).Active = !isTaken && !isCurrent;
        GetItem<Image>("Day/SpImage", cell).Alpha = isTaken ? Gifts.TakenAlpha : 1;
    }

    private void ShowProgress()
    {
        // Goes back to the saved count, which also undoes the step made ahead in PlayProgress if
        // the model did not move.
        progress = Model.GiftProgress;
        bar.SetSilently((float)progress / DailyDays);
        GetItem<Label>("Root/LevelProgress/Days").Text = LocalizationManager.Say("UI_bonus_month_days", progress);
        foreach (var (box, node) in gifts)
        {
            var isReached = progress >= box.BonusOrder;
            GetItem("CheckMark", node).Active = isReached;
            GetItem("DayCountGroup", node).Active = !isReached;
        }
    }

    private IEnumerator PlayProgress()
    {
        // Runs one ahead of Model.GiftProgress until TryClaimGift below. If the routine ends
        // before that, nothing is saved and the step is still due. The search for the chest that
        // shakes uses the older count, so it can find a chest that is reached today.
        progress++;
        yield return Wait.Seconds(0.4f);
        var to = (float)progress / DailyDays;
        var end = bar.Node.CanvasPosition + new Vector2(bar.Node.Size.X * (to - 0.5f), 0);
        EffectManager.Instance.Fly(
            new Flight("effects/star-four", CurrentDay.CanvasPosition, end)
            {
                Seconds = TrailSeconds,
                LandSound = "sfx_ui_Common_Item_down",
            }
        );
        yield return Wait.Seconds(TrailSeconds);
        var fill = Tweens.Number(bar.Value, to, FillSeconds, bar.SetSilently, bar.Node);
        // The fill goes on during this wait; yielding it further down waits for the remaining 0.7
        // seconds.
        yield return Wait.Seconds(ShakesAfter);
        // The next chest shakes; after the last one there is none.
        foreach (var (_, chest) in gifts.Where(static gift => gift.Box.BonusOrder > Model.GiftProgress).Take(1))
            chest.Find<Animator>("RewardBox")!.Play("30Bouns_RewardBox_shake");
        yield return fill;
        // Saves the step, its time and the chest's contents together. Null means that no chest
        // stands on this day, or that the step was no longer due.
        if (Model.TryClaimGift() is not { } reached)
        {
            ShowProgress();
            SetBusy(false);
            yield break;
        }
        foreach (var (_, chest) in gifts.Where(gift => gift.Box == reached))
            EffectManager.PlayEffect("vfx_glitter", chest.CanvasPosition);
        yield return Wait.Seconds(0.4f);
        var motion = Get<Animator>()!;
        motion.Play("Osk30Bouns_disappear");
        // The contents are already given. The routine ends with the window still busy, and this
        // callback is what unlocks it.
        ListGiftBagController.Show(reached.Bonus, reached.BonusNum, reached.BoxType, () =>
        {
            if (!this)
                return;
            ShowProgress();
            motion.Play("Osk30Bouns_appear");
            SetBusy(false);
        });
    }

    private void ShowTip(Day30SignBonusConfig box, GameObject node)
    {
        // With the bar at 5, a chest of day 7 says 2; a chest already reached has no tip.
        var missing = box.BonusOrder - progress;
        if (missing <= 0)
            return;
        GetItem<Label>("TitleText", tip).Text = LocalizationManager.Say("UI_dailybonus_tips", missing);
        CommonUtils.FillList(GetItem("Cells", tip), box.Bonus.Count, (i, cell) =>
            CommonUtils.ShowReward(cell, "IconImage", "CountText", box.Bonus[i], box.BonusNum[i])
        );
        tip.Active = true;
        tip.Position = tip.Position with { X = node.Position.X - 36 };
        // Without this, a second tap 1 second after the first would lose its tip after 0.5
        // seconds, when the first timer ran out.
        hideTip?.Kill();
        hideTip = Tweens.Delay(TipSeconds, () => tip.Active = false, Node);
    }

    private void OnClickClaim()
    {
        // Taken before the claim, which raises Count: at 2 this is Day3, afterwards it would be
        // Day4.
        var cell = CurrentDay;
        if (isBusy || Model.ClaimBonus() is not { } row)
            return;
        anyReward = false;
        // Hides both buttons, and nothing unlocks them again, because the window closes by itself.
        SetBusy(true);
        ShowState(cell, isTaken: true, isCurrent: false);
        cell.Get<Animator>()!.Play("Osk30Bouns_Day_Claimed");
        Gifts.Fly(row.DailyReward, row.RewardNum, cell.CanvasPosition, seconds: FlightSeconds);
        // The window fades while its gift still flies.
        Node.FadeTo(0, 0.2f).SetDelay(FadesAfter);
        // Closes as the gift lands at 0.8 seconds; the fade is over at 0.3 + 0.2 = 0.5.
        StartRoutine(CommonUtils.DelayWork(FlightSeconds, () => CloseWindowWithinUIMgr()));
    }
}
