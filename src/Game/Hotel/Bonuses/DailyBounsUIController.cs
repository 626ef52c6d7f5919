/*
 * Draws the week from DailyBonusModel and plays a claim in two halves, with a closed window
 * between them. PrivateAwake fills what stays the same; RefreshUI draws the rest. A tap on the
 * claim button saves the gift, closes the window and raises IsCloseOnGetReward in the model, and
 * the gift's own window gets PopUI as its callback. When this window opens with that flag up,
 * RefreshUI holds the big gift one day back, and ShowRewardChange then lowers the flag and plays
 * the change.
 */
using System.Collections;
using Engine;
using Engine.Animation;
using Engine.UI;
using Game.Common;
using Game.Config;
using Game.Frame;
using Game.UI;
using Game.Wallet;
using static Game.Hotel.DailyBonusModel;
using static Protocol.BiEventQuillane.Types;

namespace Game.Hotel;

/// <summary>
/// The hotel's week. It closes for the chest of a gift, and opens again to show what the day adds to the big gift.
/// </summary>
[WindowPath(UINameConst.DailyBonus)]
public sealed class DailyBounsUIController : UIWindow
{
    // The day's part of the big gift swells, waits for a moment, and flies into the box.
    private const float SwellSeconds = 0.58f;
    private const float RestSeconds = 0.5f;
    private const float FlightSeconds = 0.5f;

    // Beside the part for the big gift, the day's own gift is smaller and moves to the left.
    private const float Aside = -36;
    private const float SmallGift = 0.8f;
    private const float BackSeconds = 0.2f;

    private GameObject lastDay = null!;
    private GameObject details = null!;
    private GameObject closeBtn = null!;
    private bool showsClaimed;

    private static DailyBonusModel Model => DailyBonusModel.Instance;

    /// <summary>The seventh day: where a lesson points to.</summary>
    public GameObject GetGuideTransform() => lastDay;

    /// <summary>
    /// Rows is indexed for seven days without a check here; PopUI opens the window only when the
    /// table has that many.
    /// </summary>
    protected override void PrivateAwake()
    {
        lastDay = DayOf(DailyDays);
        details = GetItem("DetailsPlan", DayOf(DailyDays));
        closeBtn = BindClick("Root/BGForward/CloseButton", () => Close(), "sfx_ui_Common_Cancel").Node;
        BindClick("Root/OpenButton", OnClaimButtonClick);
        BindClick("DetailsBtn", ClickOnLastDayDetail, "", lastDay);
        Countdown.Run(GetItem("Root/NextRewardButton/NextRewardGroup/NextRewardTimeText"), Model.GetNextRewardLeftSeconds);
        for (var day = 1; day <= DailyDays; day++)
        {
            var row = Rows[day - 1];
            var cell = DayOf(day);
            GetItem<Label>("DayNum/Text", cell).Text = LocalizationManager.Say("UI_dailybonus_day_pic", day);
            if (day == DailyDays)
                continue;
            CommonUtils.ShowItemIcon(GetItem<Image>("Add/icon01", cell), row.AddRewardId);
            GetItem<Label>("Add/Count", cell).Text = $"+{row.AddRewardNum}";
            GetItem("Gift", cell).Active = row.RewardInfo is { Count: > 0 };
            // Shows the first entry, though ClaimBonus gives them all. A missing or empty
            // RewardInfo fails the pattern.
            if (row.RewardInfo?.FirstOrDefault() is { Key: > 0 } gift)
                CommonUtils.ShowReward(cell, "Gift/Icon", "Gift/Count", gift.Key, gift.Value);
        }
    }

    protected override void OnOpenWindow(object[] objs)
    {
        RefreshUI();
        // Hidden while the change is pending, because closing would lower the flag.
        // ShowRewardChange brings it back at its end.
        closeBtn.Active = !Model.IsCloseOnGetReward;
        if (Model.IsCloseOnGetReward)
            StartRoutine(ShowRewardChange());
    }

    protected override void Tick(float dt)
    {
        // At the player's midnight IsTodayClaimed turns false, as GetCurTotalDays passes the saved
        // day. A window left open then offers the next gift.
        if (showsClaimed != Model.IsTodayClaimed())
            RefreshUI();
    }

    protected override void OnCloseWindow(bool destroy)
    {
        Model.IsCloseOnGetReward = false;
        // Its button over the whole screen would catch a tap in the next scene.
        if (details.Active)
            BubbleCloseButtonController.Instance.Close();
    }

    private GameObject DayOf(int day) => GetItem($"Root/DaysGroup/Day{day}");

    private void RefreshUI()
    {
        // After the chest, the day just taken still counts as the current one, until its part has flown into the box.
        var stage = Model.GetCurRewardDay();
        // After the third gift GetCurRewardDay is already 4, so the stage goes back to 3. After
        // the seventh it is 1 and stays so, since there is no stage 0.
        if (Model.IsCloseOnGetReward && stage > 1)
            stage--;
        for (var day = 1; day <= DailyDays; day++)
        {
            // The state is not held back like the stage: after the third gift, day 3 is drawn as
            // received while its part still shows.
            var state = Model.GetDailyBonusState(day);
            var cell = DayOf(day);
            GetItem("DayNum/CanReceive", cell).Active = state == BonusState.CanReceive;
            GetItem("DayNum/WillReceive", cell).Active = state == BonusState.WillReceive;
            GetItem("DayNum/Taken", cell).Active = state == BonusState.Received;
            GetItem("Received", cell).Active = state == BonusState.Received;
            var adds = day >= stage && day < DailyDays && Rows[day - 1].AddRewardNum > 0;
            GetItem("Add", cell).Active = adds;
            if (day == DailyDays)
                continue;
            var gift = GetItem("Gift", cell);
            gift.Position = gift.Position with { X = adds ? Aside : 0 };
            gift.Scale = new Vector2(adds ? SmallGift : 1);
            GetItem<Image>("Icon", gift).Alpha = state == BonusState.Received ? Gifts.TakenAlpha : 1;
        }
        GetItem("DetailsBtn", lastDay).Active = Model.HaveAddReward();
        details.Active = false;
        lastDay.Get<Animator>()!.Play($"Day7_{stage}_normal");
        GetItem("Root/OpenButton").Active = Model.CheckIsHaveCanClaim();
        showsClaimed = Model.IsTodayClaimed();
        GetItem("Root/NextRewardButton").Active = showsClaimed;
    }

    private IEnumerator ShowRewardChange()
    {
        yield return Wait.Seconds(0.7f);
        // Lowered before the change plays, so that a RefreshUI from here on uses the day as saved.
        Model.IsCloseOnGetReward = false;
        var day = Model.LastBounsDay;
        var motion = lastDay.Get<Animator>()!;
        if (day is > 0 and < DailyDays && GetItem("Add", DayOf(day)) is { Active: true } add)
        {
            AudioManager.Instance.PlaySound("sfx_ui_dailybonus_day7");
            add.PunchScale(0.4f, SwellSeconds);
            yield return Wait.Seconds(SwellSeconds + RestSeconds);
            EffectManager.Instance.FlyObject(
                GetItem("icon01", add),
                add.CanvasPosition,
                GetItem("Box", lastDay).CanvasPosition,
                FlightSeconds
            );
            add.Active = false;
            // These end at X 0 and scale 1, the values RefreshUI gives a day without a part, so no
            // redraw is needed.
            var gift = GetItem("Gift", DayOf(day));
            gift.MoveXTo(0, BackSeconds);
            gift.ScaleTo(1, BackSeconds);
            yield return Wait.Seconds(FlightSeconds);
            HotelWorldGuideManager.Instance.CheckGuide(HotelWorldGuideStepEnum.DailyBonus, 0);
            // GetCurRewardDay is already day + 1, so the box comes to rest in the state RefreshUI
            // would pick: after day 3, Day7_4_normal.
            motion.Play($"Day7_{day}_appear", () => motion.Play($"Day7_{day + 1}_normal"));
        }
        else
        {
            RefreshUI();
        }
        // When a part flies, this comes after 0.7 + 1.08 + 0.5 = 2.28 seconds.
        closeBtn.Active = true;
    }

    private void OnClaimButtonClick()
    {
        if (!Model.CheckIsHaveCanClaim())
            return;
        HotelBI.Instance.SendGameEvent(GameEventType.GameEventFteGetDailyRewar);
        // Read before the claim, which moves the saved day on (3 becomes 4, 7 becomes 1); the
        // GiftBagType below belongs to the day taken.
        var day = Model.GetCurRewardDay();
        if (!Model.ClaimBonus(day, out var rewards, disEvent: true))
            return;
        CloseWindowWithinUIMgr();
        // After the closing, which clears it.
        Model.IsCloseOnGetReward = true;
        GiftBagOpenController.Show(rewards, Rows[day - 1].GiftBagType, Model.PopUI);
    }

    private void ClickOnLastDayDetail()
    {
        // Turns away null, on the first day of the week, and an empty list, when the days so far
        // added nothing.
        if (Model.GetLastDayAddReward() is not [_, ..] saved)
            return;
        CommonUtils.FillList(GetItem("Items", details), saved.Count, (i, cell) =>
            CommonUtils.ShowReward(cell, "Item", "Count", saved[i].Id, $"X{saved[i].Count}")
        );
        // OnCloseWindow reads this to know that the bubble's close button is still up.
        details.Active = true;
        AudioManager.Instance.PlaySound("sfx_ui_Common_OpenWindow");
        CommonUtils.BubbleCloseButton(() =>
        {
            AudioManager.Instance.PlaySound("sfx_ui_Common_Cancel");
            details.Active = false;
        });
    }
}
