/*
 * Reads and writes the part of the StorageGame save that belongs to daily tasks and the daily
 * sign-in. Nothing is cached: members fetch the save through Saved each time they are used. The
 * setters store what they are given and leave rules, such as when a week begins, to callers like
 * DailySignModel; the time of the last claim alone is converted to fit its field.
 */
using Sdk.Core;
using Sdk.Storage;

namespace Game.Tasks;

/// <summary>Daily tasks, their chains and the daily sign-in as they are saved.</summary>
public sealed partial class StorageDailyTaskHelper : Singletion<StorageDailyTaskHelper>
{
    private static StorageGame Saved => StorageManager.Instance.GetStorage<StorageGame>();

    public bool HasClaimFinalReward
    {
        get => Saved.HasClaimDailyTaskFinalReward;
        set => Saved.HasClaimDailyTaskFinalReward = value;
    }

    public int DailyTaskDay
    {
        get => Saved.DailyTaskDay;
        set => Saved.DailyTaskDay = value;
    }

    public int DailyTaskFinalRewardId
    {
        get => Saved.DailyTaskFinalReward;
        set => Saved.DailyTaskFinalReward = value;
    }

    public long GetDailyTaskCreatTime() => Saved.LastCreateDailyTaskTime;

    public void SetDailyTaskCreatTime(long creatTime) => Saved.LastCreateDailyTaskTime = creatTime;

    public StorageList<StorageDailyTask> GetStorageRunningDailyTasksList() => Saved.CurDailyTaskList;

    public StorageList<int> GetStorageRunningDailyTaskChainList() => Saved.CurDailyTaskChainList;

    public StorageDictionary<int, StorageDailyTaskChain> GetStorageRunningDailyTaskChainMap() => Saved.DailyTaskChainMap;

    /// <summary>Whether daily tasks have been opened once.</summary>
    public bool CheckDailyTaskOpenState() => Saved.LastTaskRefreshTime > 0;

    /// <summary>
    /// A time above 0 is what CheckDailyTaskOpenState takes as opened; storing 0 makes the tasks
    /// count as never opened.
    /// </summary>
    public void SetDailyTaskOpenTime(long openTime) => Saved.LastTaskRefreshTime = openTime;

    public int GetConsecutiveLoginDays() => Saved.ConsecutiveLoginDays;

    public void SetConsecutiveLoginDays(int day) => Saved.ConsecutiveLoginDays = day;

    /// <summary>Seconds since 1970. The save has 32 bits for them: without a sign they last beyond 2038.</summary>
    public long GetLastClaimDailyBonusDay() => (uint)Saved.LastClaimDailyBonusDay;

    /// <summary>
    /// A time of 3,000,000,000 is stored as -1,294,967,296, and the getter's cast to uint turns it
    /// back. The cap of 4,294,967,295 keeps a later time from wrapping round to a small one.
    /// </summary>
    public void SetLastClaimDailyBonusDay(long seconds) => Saved.LastClaimDailyBonusDay = (int)Math.Min(seconds, uint.MaxValue);

    public int GetDailyBonusGroup() => Saved.DailyBonusGroup;

    public void SetDailyBonusGroup(int group) => Saved.DailyBonusGroup = group;
}
