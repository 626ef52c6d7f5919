/*
 * Keeps one timer for each hotel of a world that has a saved record, and counts them down with
 * each tick. A timer calls CheckRed back through ClientMgr when its wait ends or its reward is
 * taken.
 */
using Game.Config.Hotel;
using Game.Frame;
using Game.UI;

namespace Game.Hotel;

/// <summary>The timed rewards of a world's hotels, and their red dot.</summary>
public sealed partial class HotelMapTimeRewardModel : IDisposable
{
    private readonly List<HotelMapTimeReward> timers = [];
    private readonly EventListeners listeners = new();

    public HotelMapTimeRewardModel(int worldID)
    {
        foreach (var row in HotelConfigManager.Instance.HotelWorldMapConfigs)
            if (row.WorldId == worldID && HotelMapModel.Instance.GetStorageByMapID(row.MapId) is { } saved)
                timers.Add(new HotelMapTimeReward(row, saved));
        ClientMgr.Instance.AddTick(Tick);
        listeners.Add(EventEnum.HOTEL_LEVEL_PASS, OnLevelPass);
        // A wait that is already over at loading never reports itself, as its timer's Tick returns
        // early.
        CheckRed();
    }

    public void Tick(float dt) => timers.ForEach(static timer => timer.Tick());

    public void OnLevelPass(BaseEvent message)
    {
        // CheckLock would give a running timer its reward at once, so only locked ones are asked.
        foreach (var timer in timers)
            if (timer.IsLock)
                timer.CheckLock();
    }

    public void CheckRed() =>
        RedPointCenter.Instance.Set(
            "mapreward",
            timers.Exists(static timer => timer is { IsLock: false, IsTimeOn: true }) ? 1 : 0
        );

    /// <summary>For developers.</summary>
    internal void EndWaits() => timers.ForEach(static timer => timer.EndWait());

    public void Dispose()
    {
        timers.Clear();
        ClientMgr.Instance.RemoveTick(Tick);
        listeners.RemoveAll();
    }
}
