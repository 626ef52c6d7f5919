using Engine;
using Game.Ads;
using Game.Common;
using Game.Config.AdGroups;
using Game.Frame;
using Game.Unlocks;
using Sdk.Core;
using Sdk.Storage;
using static Protocol.BiEventQuillane.Types;

namespace Game.Hotel;

/// <summary>
/// The hotel's ladder of videos: each pays the next step, after a pause. Only a finished ladder begins again. Without a row it
/// has no steps.
/// </summary>
public sealed partial class WatchVideoTaskModel : Singletion<WatchVideoTaskModel>
{
    // Seconds until a finished ladder begins again.
    private const int AfterMidnight = 5;
    private const int AfterLastVideo = 7200;

    public bool IsInit { get; private set; }

    public AdTask? CurTaskConfig => UserGroupModel.Instance.AdTaskGetConfig(EnumUserGroupOperate.None);

    public int Steps => CurTaskConfig?.RewardIDs.Count ?? 0;

    public int Watched => Saved.WatchCnt;

    private static StorageAdTask Saved => StorageManager.Instance.GetStorage<StorageHotel>().AdTaskData;

    private static long Now => Utils.GetTimeStampSeconds();

    // After the clock was set back, the waits count from now.
    private static long LastVideo
    {
        get
        {
            Saved.LastWatchAdTime = Math.Min(Saved.LastWatchAdTime, Utils.GetTimeStamp());
            return Saved.LastWatchAdTime / 1000;
        }
    }

    public void Init()
    {
        EventDispatcher.Instance.RemoveEventListener(EventEnum.USER_GROUP_INIT_FINISHED, OnUserGroupInited);
        EventDispatcher.Instance.AddEventListener(EventEnum.USER_GROUP_INIT_FINISHED, OnUserGroupInited);
    }

    public void TryResetTask()
    {
        if (GetResetLeftTime() == 0)
            ResetTask();
    }

    public void ResetTask()
    {
        Saved.TaskUserClass = 1;
        Saved.WatchCnt = 0;
        Saved.LastResetTime = Utils.GetTimeStamp();
    }

    public bool IsRewardVideoReady() => AdLogicManager.Instance.IsRewardVideoReady(RewardedVideoPositionEnum.AdTask);

    public bool IsRewardedVideoInCD() => GetWaitLeftSecond() > 0;

    public bool IsAdAllWatched() => Watched >= Steps;

    public bool CanWatchAd() => !IsAdAllWatched() && !IsRewardedVideoInCD() && IsRewardVideoReady();

    /// <summary>
    /// Seconds until the next video. The pause after the n-th video is the entry with the index n; the last one serves all later.
    /// </summary>
    public long GetWaitLeftSecond()
    {
        if (Watched < 1 || LastVideo == 0)
            return 0;
        if (CurTaskConfig?.WaitTime is not { Count: > 0 } waits)
            return 0;
        var wait = waits[Math.Min(Watched, waits.Count - 1)];
        return Math.Max(0, LastVideo + wait - Now);
    }

    /// <summary>
    /// Seconds until a finished ladder begins again; -1 for one that is not finished. One that took more than a day rests two
    /// hours at most.
    /// </summary>
    public int GetResetLeftTime()
    {
        // No ladder has ever begun.
        if (Saved.TaskUserClass == 0)
            return 0;
        if (!IsAdAllWatched())
            return -1;
        var due = Utils.IsSameDay(Now, Saved.LastResetTime / 1000)
            ? Utils.GetTomorrowTimestamp() + AfterMidnight
            : Math.Min(LastVideo + AfterLastVideo, Days.MidnightAfter(LastVideo) + AfterMidnight);
        return (int)Math.Max(0, due - Now);
    }

    /// <summary>
    /// Pays the next step for a watched video, and returns its number. With <paramref name="isShown"/> the window updates the
    /// counters.
    /// </summary>
    public int? PayStep(bool isShown)
    {
        if (IsAdAllWatched())
            return null;
        var step = Watched;
        var task = CurTaskConfig!;
        HotelItemModel.Instance.AddItem(
            task.RewardIDs[step],
            task.RewardNums[step],
            new(ItemChangeReason.Ads),
            disEvent: !isShown
        );
        Saved.WatchCnt = step + 1;
        Saved.LastWatchAdTime = Utils.GetTimeStamp();
        HotelBI.Instance.SendGameEvent(
            GameEventType.GameEventAdtaskWatch,
            $"{RFMModel.Instance.GetClientTypeByRFM()}",
            $"{step + 1}"
        );
        return step;
    }

    public void ClearWatchVideoCD() => Saved.LastWatchAdTime = 0;

    public void DebugFullTask()
    {
        Saved.WatchCnt = Steps;
        Saved.LastWatchAdTime = Utils.GetTimeStamp();
    }

    private void OnUserGroupInited(BaseEvent _)
    {
        if (IsInit)
            return;
        if (CurTaskConfig is null)
        {
            Log.Info("The player's group has no ladder of videos");
            return;
        }
        TryResetTask();
        IsInit = true;
    }
}
