using Game.Cards.Rules;
using Game.Config.Hotel;
using Game.Frame;
using Sdk.Core;
using Sdk.Storage;
using static Protocol.BiEventQuillane.Types;

namespace Game.Hotel;

/// <summary>The income of a hotel: a reward that is ready again some hours after it was taken.</summary>
public sealed partial class HotelMapTimeReward
{
    private readonly HotelWorldMapConfig row;
    private readonly StorageMap saved;

    public HotelMapTimeReward(HotelWorldMapConfig row, StorageMap saved)
    {
        this.row = row;
        this.saved = saved;
        IsLock = !CardPassModle.Instance.IsReached(row.idleUnlockLevel);
        if (IsLock)
            return;
        // A map that was open before it had an income waits for its first reward; the others get it at once (Unlock).
        if (BeginTime == 0)
            Begin();
        else
            Count();
    }

    public int MapID => row.MapId;

    /// <summary>In milliseconds; 0 before the first wait.</summary>
    public long BeginTime => saved.BeginTime;

    public int RewardID => row.idleItem;

    public int RewardCount => row.idleItemNum;

    /// <summary>In seconds, as is <see cref="TimeRemaining"/>.</summary>
    public int NeedTime => row.idleDuration;

    public bool IsLock { get; private set; }

    public long TimeRemaining { get; private set; }

    public string TimeRemainingFormat => HotelUtils.GetFormatTimeString(TimeRemaining);

    /// <summary>True when the wait is over, and the reward ready.</summary>
    public bool IsTimeOn => TimeRemaining == 0;

    public void Begin()
    {
        saved.BeginTime = Utils.GetTimeStamp();
        TimeRemaining = NeedTime;
    }

    /// <summary>The first reward is free, and ready with the next frame.</summary>
    public void Unlock()
    {
        IsLock = false;
        EventDispatcher.Queue(EventEnum.HOTEL_MAPTIMEREWARD_UNLOCK, MapID);
        Begin();
        saved.BeginTime -= NeedTime * 1000L + 1;
    }

    /// <summary>Also gives a timer that runs its reward: the caller asks <see cref="IsLock"/>.</summary>
    public void CheckLock()
    {
        if (CardPassModle.Instance.IsReached(row.idleUnlockLevel))
            Unlock();
    }

    public void Tick()
    {
        if (IsLock || IsTimeOn)
            return;
        Count();
        if (IsTimeOn)
            ClientMgr.Instance.MapTimeRewardModel?.CheckRed();
    }

    /// <summary>Pays whether or not the time is up: the caller asks <see cref="IsTimeOn"/>.</summary>
    public void GetReward()
    {
        StorageManager.Instance.InOneWrite(() =>
        {
            HotelItemModel.Instance.AddItem(RewardID, RewardCount, new(ItemChangeReason.MapPorduce), disEvent: false);
            Begin();
        });
        ClientMgr.Instance.MapTimeRewardModel?.CheckRed();
    }

    /// <summary>For developers: ends the wait with the next frame.</summary>
    internal void EndWait()
    {
        if (!IsLock)
            saved.BeginTime -= NeedTime * 1000L;
    }

    // A clock that was set back starts the wait anew, but never makes it longer.
    private void Count()
    {
        if (BeginTime > Utils.GetTimeStamp())
            Begin();
        TimeRemaining = Math.Max(0, NeedTime - (Utils.GetTimeStamp() - BeginTime) / 1000);
    }
}
