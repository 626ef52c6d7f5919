/*
 * Runs the day's cycle of the video gifts on top of the saved record. A reported video raises the
 * count, the count moves steps from UnGet to CanGet, and a claim moves a step on to Get. Both the
 * timer and each reported video check for a new day, which wipes count and states. Init has to run
 * for videos to be counted, and the views follow through the announced events.
 */
using Game.Ads;
using Game.Common;
using Game.Frame;
using Game.Wallet;
using Sdk.Core;
using Sdk.Storage;
using static Game.Tasks.DailyWatchRewardLevelGetState;

namespace Game.Tasks;

/// <summary>Counts the day's videos that <see cref="VideoRequest.TellWatched"/> reports, and gives a gift at each step.</summary>
public sealed class WatchRVActivityCtrl : Singletion<WatchRVActivityCtrl>
{
    private const float Interval = 1;

    private readonly EventListeners events = new();
    private float waited;

    public int Watched => Saved.GetDailyWatchRVTotalCount();

    private static StorageAdSystemHelper Saved => StorageAdSystemHelper.Instance;

    private static WatchRVActivityModel Model => WatchRVActivityModel.Instance;

    public void Init()
    {
        // Drops an earlier subscription first; after a second Init each video would otherwise
        // count twice.
        Destory();
        events.Add(EventEnum.CardPass_WatchRVSuccess, _ => OnWatchRVSuccessEvent());
        if (IsRefreshWatchRVData())
            RefreshWatchRVData();
    }

    public void Destory() => events.RemoveAll();

    /// <summary>No level or other condition is needed.</summary>
    public bool IsOpenWatchRVActivity() => true;

    public void Update(float deltaTime)
    {
        waited += deltaTime;
        if (waited < Interval)
            return;
        // Starts again from zero, so the day is checked at most once per Interval and not on each
        // frame.
        waited = 0;
        if (IsRefreshWatchRVData())
            RefreshWatchRVData();
    }

    public bool IsRefreshWatchRVData() => !Days.IsToday(Saved.GetDailyWatchRVRefreshLastTime());

    /// <summary>A new day: nothing is watched and nothing taken.</summary>
    public void RefreshWatchRVData()
    {
        Saved.ClearDailyWatchRVTotalCount();
        Saved.ClearDailyWatchRewardLevelGetState();
        // Without this stamp the saved time would stay on an old day, and the next check would
        // wipe the count again.
        Saved.SetDailyWatchRVRefreshLastTime(Days.Now);
        EventDispatcher.Announce(EventEnum.CardPass_WatchRVCountChange);
    }

    public void Debug_RefreshWatchRVData() => RefreshWatchRVData();

    public long GetSurplusCDTime() => Days.Left;

    /// <summary>
    /// A step with no saved entry reads as UnGet. The enum's numbers are what is saved, so changing
    /// them would change the meaning of existing records.
    /// </summary>
    public DailyWatchRewardLevelGetState StateOf(int id) =>
        (DailyWatchRewardLevelGetState)Saved.GetDailyWatchRewardLevelGetStateByLevel(id);

    public void SetDailyWatchRewardLevelGetStateByLevel(int id, DailyWatchRewardLevelGetState state)
    {
        Saved.SetDailyWatchRewardLevelGetStateByLevel(id, (int)state);
        EventDispatcher.Announce(EventEnum.CardPass_WatchRVRewardGetStateChange);
    }

    public bool IsHaveCanGetReward() => Model.GetWatchRVActivityConfigList().Any(row => StateOf(row.id) == CanGet);

    /// <summary>Gives the gift of a step that is reached; false for any other.</summary>
    public bool Claim(int id)
    {
        if (StateOf(id) != CanGet || Model.GetWatchRVActivityConfigById(id) is not { } row)
            return false;
        // The step becomes Get in the callback handed to Grant, and the setter there also
        // announces the change.
        Gifts.Grant([row.rewards], new(ItemChangeReason.TaskReward, "watch_rv") { data2 = $"{id}" }, () =>
            SetDailyWatchRewardLevelGetStateByLevel(id, Get)
        );
        return true;
    }

    public void RefreshLevelGetState()
    {
        // Stops at the first step that asks for more than was watched, so totalCount must not fall
        // as ids rise. With steps at 1, 3 and 5 videos and 3 watched, the first two pass; one
        // already CanGet or Get is left alone, so a taken gift does not come back.
        foreach (
            var row in Model
                .GetWatchRVActivityConfigList()
                .TakeWhile(row => row.totalCount <= Watched)
                .Where(row => StateOf(row.id) == UnGet)
        )
            SetDailyWatchRewardLevelGetStateByLevel(row.id, CanGet);
    }

    private void OnWatchRVSuccessEvent()
    {
        // The video may have run over midnight: then it counts for the new day.
        if (IsRefreshWatchRVData())
            RefreshWatchRVData();
        StorageManager.Instance.InOneWrite(() =>
        {
            // The count goes up first, because the refresh compares the steps with the new value.
            Saved.AddDailyWatchRVTotalCount(1);
            RefreshLevelGetState();
        });
        // Comes after the states are set, since the gift window redraws on this event and reads
        // them.
        EventDispatcher.Announce(EventEnum.CardPass_WatchRVCountChange);
    }
}
