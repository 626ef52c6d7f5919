using Engine;
using Game.Ads;
using Game.Config.Hotel;
using Game.Frame;
using Sdk.Core;
using Sdk.Storage;

namespace Game.Hotel;

/// <summary>
/// A small gift for a video: so many in a row, then a rest. It counts from <see cref="Init"/> to <see cref="Dispose"/>.
/// </summary>
public abstract class FreeVideoModel<T> : Manager<T>, IDisposable
    where T : FreeVideoModel<T>, new()
{
    /// <summary>Seconds of rest.</summary>
    public abstract int CD { get; }

    public abstract int MaxWatchCount { get; }

    public abstract int WatchFreeRVCount { get; protected set; }

    /// <summary>How many are left in this round.</summary>
    public int LastWatchFreeRVCount => MaxWatchCount - WatchFreeRVCount;

    public bool InCD => SecondsLeft > 0;

    public bool CanWatch => LastWatchFreeRVCount > 0 && !InCD && AdLogicManager.Instance.ShouldShowRV(Position, withBI: true);

    public string TimeStr => HotelUtils.GetFormatTimeString(SecondsLeft);

    protected static StorageHotel Saved => StorageManager.Instance.GetStorage<StorageHotel>();

    protected static HotelAdConfig Settings => UserGroupModel.Instance.HotelAdCfg;

    protected abstract RewardedVideoPositionEnum Position { get; }

    protected abstract string UpdateEvent { get; }

    protected abstract long RestStart { get; set; }

    private long SecondsLeft => Math.Clamp(CD + RestStart - Utils.GetTimeStampSeconds(), 0, CD);

    public void Init()
    {
        Reset();
        // Called twice, it must not count twice.
        ClientMgr.Instance.RemoveTick(OnTick);
        ClientMgr.Instance.AddTick(OnTick);
    }

    public void OnTick(float dt) => Reset();

    /// <summary>Begins the next round when the rest is over. A clock that was set back never makes the rest longer.</summary>
    public void Reset()
    {
        if (RestStart > Utils.GetTimeStampSeconds())
            RestStart = Utils.GetTimeStampSeconds();
        if (InCD || LastWatchFreeRVCount > 0)
            return;
        WatchFreeRVCount = 0;
        EventDispatcher.Queue(UpdateEvent);
    }

    /// <summary>Calls back only for a video that was watched to its end.</summary>
    public void WatchRV(Action? callback)
    {
        if (InCD || LastWatchFreeRVCount < 1)
            Log.Error($"No free video is left for {Position}");
        else
            AdLogicManager.Instance.TryShowRewardedVideo(Position, watched =>
            {
                if (!watched)
                    return;
                StorageManager.Instance.InOneWrite(() =>
                {
                    WatchFreeRVCount++;
                    if (WatchFreeRVCount >= MaxWatchCount)
                        RestStart = Utils.GetTimeStampSeconds();
                    EventDispatcher.Queue(UpdateEvent);
                    Grant();
                });
                callback?.Invoke();
            });
    }

    /// <summary>Lets the counters look again. The gift is granted already.</summary>
    public abstract void GetReward();

    /// <summary>Does nothing: a rest always runs to its end.</summary>
    public void DebugClearCD() { }

    public void Dispose()
    {
        ClientMgr.Instance.RemoveTick(OnTick);
        GC.SuppressFinalize(this);
    }

    protected abstract void Grant();
}
