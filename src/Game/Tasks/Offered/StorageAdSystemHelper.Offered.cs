/*
 * Reads the saved ad counters and, through SetAdResetTime, zeroes AdVideoWatchCount and
 * AdSettingWatchCount once the saved reset time has passed.
 */
using Sdk.Core;
using Sdk.Storage;

namespace Game.Tasks;

public sealed partial class StorageAdSystemHelper
{
    public StorageDictionary<string, long> GetAdVideoWatchTime() => Saved.AdVideoWatchTime;

    public StorageDictionary<string, int> GetAdVideoWatchCount() => Saved.AdVideoWatchCount;

    public StorageDictionary<string, long> GetAdVideoWatchInteralTime() => Saved.AdVideoWatchInteralTime;

    public StorageDictionary<string, int> GetAdVideWatchInteralCount() => Saved.AdVideWatchInteralCount;

    public int GetIntersititailWatchCount() => Saved.AdSettingWatchCount;

    /// <summary>Starts the counts of a new day.</summary>
    public void SetAdResetTime()
    {
        // A day that was begun with the clock far ahead ends tonight too.
        Saved.AdResetTime = Math.Min(Saved.AdResetTime, Utils.GetTomorrowTimestamp());
        // The moment of the reset itself still belongs to the old day; the counts go one second
        // later.
        if (Saved.AdResetTime >= Utils.GetTimeStampSeconds())
            return;
        Saved.AdResetTime = Utils.GetTomorrowTimestamp();
        // The keys are copied first, so the loop does not enumerate the dictionary it writes to.
        foreach (var place in Saved.AdVideoWatchCount.Keys.ToArray())
            Saved.AdVideoWatchCount[place] = 0;
        Saved.AdSettingWatchCount = 0;
    }
}
