using Sdk.Core;
using Sdk.Storage;

namespace Game.Guide;

/// <summary>How far the lessons have come that begin by a trigger, as it is saved.</summary>
public sealed class StorageGameGuideHelper : Singletion<StorageGameGuideHelper>
{
    private const int Lock = 1;

    private static StorageDictionary<int, int> Saved => StorageManager.Instance.GetStorage<StorageGame>().GameGuideData;

    /// <summary>1 locked, 2 running, 3 complete. One that is asked for the first time is noted down as locked.</summary>
    public int GetStorageGuide(int guideId)
    {
        Saved.TryAdd(guideId, Lock);
        return Saved[guideId];
    }

    public void SetStorageGuide(int guideId, int state) => Saved[guideId] = state;
}
