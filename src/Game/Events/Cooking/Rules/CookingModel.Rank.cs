using System.Globalization;
using Game.Common;
using Game.Config.Race;
using Game.Events.Activity;
using Game.Frame;
using Game.UI;
using Game.Wallet;
using Sdk.Storage;

namespace Game.Events.Cooking;

// The race against the rivals, the chests on the way, and the prize at the end.
public sealed partial class CookingModel
{
    public Race.Model? Rank { get; private set; }

    /// <summary>The chests for points, the nearest first.</summary>
    public List<RankReward> Stages =>
        [.. Rank?.GetRewardsByType(Race.Model.ByPoints).OrderBy(GoalOf) ?? Enumerable.Empty<RankReward>()];

    /// <summary>The next chest, if the player has enough points for it.</summary>
    public RankReward? DueStage => OwedStages.FirstOrDefault();

    /// <summary>
    /// How many chests the player has received: all that she has earned once the prize is paid, until then those that she has
    /// opened. <c>GetRewardPoints</c> counts these.
    /// </summary>
    public int StagesPaid => IsSettled ? Stages.Count(stage => GoalOf(stage) <= Kitchen.Score) : GetStorageRank().GetRewardPoints;

    private static RewardSendCenter.Model Promises => RewardSendCenter.Model.Instance;

    // True when the prize was promised and is no longer waiting: it has been paid.
    private bool IsSettled => HasData() && GetStorageRank().HaveReward && !Promises.IsWaiting(ActivityId);

    private IEnumerable<RankReward> OwedStages => Stages.Skip(StagesPaid).Where(stage => GoalOf(stage) <= Kitchen.Score);

    public static int GoalOf(RankReward stage) => stage.RewardRange.Min();

    public static StorageDictionary<int, StorageCookingRank> GetLastRankData() => Configure.GetData().ActivityCookingRankData;

    public static UIRankComMain? GetRank() => UIRankComMain.Get();

    public void InitFromServerRank()
    {
        Rank?.Release();
        Rank = new Race.Model(RESOURCE_PATH, ConfigMgr.RankConfig, GetStorageRank, GetActivityInfoRank);
    }

    public StorageRank GetStorageRank() => GetData().RankData;

    public Race.Model.ActivityInfo GetActivityInfoRank()
    {
        var info = Race.Model.ActivityInfo.Of(this) with
        {
            guid = GUID,
            biActivityType = BIActivityType,
            LastRankData = GetLastRankData(),
            GetItemChangeType = static key => (int)ParseItemChangeReason(GetBIInfo(key)),
        };
        if (!IsActivityActive())
            return info;
        return info with
        {
            openTime = OwnStartMs,
            aliveTime = OwnEndMs - OwnStartMs,
            leftTime = info.opened ? GetLeftOpenTime() : info.leftTime,
        };
    }

    public UIRankComMain? OpenRank(bool autoClose)
    {
        if (Rank?.RankBase is null)
            return null;
        var window = UIManager.Instance.OpenWindow<UIRankComMain>(UIRankComMain.Path, UIWindowType.PopupTip, autoClose);
        window?.Init(Rank);
        return window;
    }

    /// <summary>
    /// Called after each dish, which may have been the last: promises the prize for the place that the player will have at the end
    /// if she cooks no more, together with chests that she has earned and not opened.
    /// </summary>
    public void SaveRankOnActivityEnd()
    {
        if (Rank is null || IsSettled)
            return;
        var place = Rank.Project(OwnEndMs);
        var prize = Rank.GetRewardOfRank(place);
        var goods = Reward.Parse((prize?.Rewards ?? []).Concat(OwedStages.SelectMany(static stage => stage.Rewards)));
        var record = new StorageRewardSendCenter
        {
            EventId = ActivityId,
            BiReason = GetBIInfo(ItemChangeType.LevelReward),
            Content = "Cook_reward",
            BoxType = StringUtils.StringToInt(prize?.BoxType),
            SendTime = OwnEndMs.ToString(CultureInfo.InvariantCulture),
        };
        record.ContentParams.Add($"{place}");
        record.BiReasonKeys.Add("level");
        record.BiReasonParams.Add($"{place}");
        foreach (var kind in goods.GroupBy(static each => each.Item.Id))
        {
            record.RewardIds.Add(kind.Key);
            record.RewardCounts.Add(kind.Sum(static each => each.Count));
        }
        Promises.Withdraw(ActivityId);
        GetStorageRank().HaveReward = goods.Count > 0;
        if (goods.Count > 0)
            Promises.Promise(record);
        SaveLastActivityData(place);
    }

    public void SaveLastActivityData(int place) => StorageCookingRank.Keep(GetLastRankData(), ActivityId, place, Kitchen.Score);

    /// <summary>Grants the chest that is due and counts it, in one write.</summary>
    public RankReward? ClaimStage()
    {
        if (DueStage is not { } stage)
            return null;
        StorageManager.Instance.InOneWrite(() =>
        {
            var rank = GetStorageRank();
            rank.GetRewardPoints++;
            Gifts.Grant(stage.Rewards, Why(ItemChangeType.StageReward, ("stage", rank.GetRewardPoints)));
            SaveRankOnActivityEnd();
        });
        return stage;
    }

    protected override void Update(float dt)
    {
        base.Update(dt);
        if (Rank is not { RankBase: { } settings } || !IsActivityActive())
            return;
        var isOpen = IsActivityOpened();
        // The rivals start late when the player reaches the contest's level while it runs, or when the clock was wrong before. Those
        // that have stopped go on only while it is open.
        if (isOpen || Rank.CurrentAIState == Race.Model.AIState.None)
            Rank.StartAI();
        // At the end they play their last attempts, and stop. Until then the race's own timer lets them play, but it stands still while
        // the computer sleeps.
        if (!isOpen || GetServerTime() - Rank.LastRefreshTime >= settings.RefreshTime * TimeSpan.MillisecondsPerMinute)
            Rank.UpdateAI();
    }

    protected override void OnFocus(bool focused) => Rank?.UpdateAI();

    // The rivals react to the player's score, so their turns up to now are played before it changes.
    private void ChangeScore(Action change)
    {
        Rank?.StartAI();
        Rank?.UpdateAI();
        change();
        Rank?.SetPlayerScore(Kitchen.Score);
        Rank?.ReSortRank();
        SaveRankOnActivityEnd();
    }
}
