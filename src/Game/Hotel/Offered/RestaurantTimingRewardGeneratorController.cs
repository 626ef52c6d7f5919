/*
 * Shows a hotel's timed reward either as a running clock or as a button to take it, with a row of
 * stars above for progress. SetData hands over the timer, and TimeCountDown ticks it and chooses
 * between clock and button. That refresh is repeated from Update about once a second, and at once
 * after a reward is taken. UpdateProgress draws the stars and does not depend on the timer.
 */
using Engine;
using Engine.Animation;
using Engine.UI;
using Game.Frame;
using Game.Wallet;

namespace Game.Hotel;

/// <summary>
/// Six stars, and what a hotel earns by itself: a clock while it runs, then a button. Only the developer menu shows it.
/// </summary>
public sealed class RestaurantTimingRewardGeneratorController : RestaurantTimingRewardGenerator
{
    public const string AssetPath = WorldPiece.Folder + "RestaurantTimingRewardPanel";

    private const float FillSeconds = 0.4f;

    private HotelMapTimeReward? timer;
    private float sinceLook;

    /// <summary>
    /// False while no timer is set, so the panel then shows the clock, with an empty text.
    /// </summary>
    public bool IsTimeEnd => timer is { IsLock: false, IsTimeOn: true };

    public static RestaurantTimingRewardGeneratorController Create(GameObject parent) =>
        WorldPiece.Create<RestaurantTimingRewardGeneratorController>(AssetPath, parent);

    public void SetData(HotelMapTimeReward reward)
    {
        timer = reward;
        img_Icon_1.Sprite = HotelItemModel.Instance.GetItemSprite(reward.RewardID);
        tmt_AmountText.Text = $"{reward.RewardCount}";
        TimeCountDown();
    }

    public override void ConfirmButtonClicked()
    {
        if (!IsTimeEnd || timer is null)
            return;
        var item = timer.RewardID;
        timer.GetReward();
        Gifts.Fly(item, timer.RewardCount, img_Icon_1.Node.CanvasPosition);
        // Brings the clock back at once instead of waiting for the next refresh in Update.
        TimeCountDown();
    }

    /// <summary>The button does nothing: hotels send no notifications.</summary>
    public override void NotificationButtonClicked() { }

    public void UpdateProgress(int index)
    {
        var ranks = hlg_RanksContent.Children;
        // An index equal to the number of ranks is valid and lights them all. With six ranks, 2
        // lights siblings 0 and 1 and the text reads 2/6.
        if (index < 0 || index > ranks.Count)
            return;
        tmt_ProgressText.Text = $"{index}/{ranks.Count}";
        foreach (var rank in ranks)
        {
            var star = rank.Find<Image>("Star")!;
            var isEarned = rank.SiblingIndex < index;
            // Must be worked out before Active is set below, or no star would count as new. A star
            // that is lit already is not filled again, and a lower index switches stars off.
            var isNew = isEarned && !star.Node.Active;
            star.Node.Active = isEarned;
            if (!isNew)
                continue;
            SetStarImage(star);
            Tweens.Number(0, 1, FillSeconds, share => star.Fill = share, star.Node);
        }
    }

    public void UpdateByEvent(BaseEvent message)
    {
        if (message.Optional<int?>(1) is { } index)
            UpdateProgress(index);
    }

    /// <summary>Empties a star, to fill it from the left.</summary>
    public static void SetStarImage(Image image)
    {
        image.Mode = ImageMode.Filled;
        image.From = FillFrom.Left;
        image.Fill = 0;
    }

    protected override void Initialize()
    {
        UpdateProgress(0);
        TimeCountDown();
    }

    protected override void Update(float dt)
    {
        sinceLook += dt;
        if (sinceLook >= 1)
            TimeCountDown();
    }

    private void TimeCountDown()
    {
        // Reset here and not in Update, so a refresh from any caller starts a full second of
        // waiting.
        sinceLook = 0;
        timer?.Tick();
        img_Time.Node.Active = !IsTimeEnd;
        btn_ConfirmButton.Node.Active = IsTimeEnd;
        tmt_TimeText.Text = timer?.TimeRemainingFormat ?? "";
    }
}
