using Sdk.Core;
using Sdk.Storage;

namespace Game.LevelMap;

/// <summary>Today's rewarded taps on the dog of the map, as they are saved.</summary>
public sealed class StorageMapDogHelper : Singletion<StorageMapDogHelper>
{
    private static StorageMapDogData Saved => StorageManager.Instance.GetStorage<StorageGame>().MapClickDogData;

    public long GetClickDogRewardLastTime() => Saved.ClickDogGetRewardLastTime;

    public void SetClickDogRewardLastTime(long timeSecond) => Saved.ClickDogGetRewardLastTime = timeSecond;

    public int GetDailyClickDogCount() => Saved.CurClickDogCount;

    public void SetDailyClickDogCount(int clickCount) => Saved.CurClickDogCount = clickCount;
}
