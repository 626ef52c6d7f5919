using Game.Common;
using Game.Config;
using Game.Frame;
using Game.Wallet;
using Sdk.Core;

namespace Game.LevelMap;

/// <summary>The first pats of each day bring coins. Days change at midnight UTC.</summary>
public sealed class DogModel : Singletion<DogModel>
{
    private static StorageMapDogHelper Saved => StorageMapDogHelper.Instance;

    public void Init() => CheckResetDogClickCount();

    public void CheckResetDogClickCount()
    {
        if (Days.IsToday(Saved.GetClickDogRewardLastTime()))
            return;
        Saved.SetClickDogRewardLastTime(Days.Now);
        Saved.SetDailyClickDogCount(0);
    }

    public bool CheckClickDogReward()
    {
        CheckResetDogClickCount();
        return Saved.GetDailyClickDogCount() < CardPassGlobalModle.Settings.ClickDogDailyCount;
    }

    public void AddClickDogCount() => Saved.SetDailyClickDogCount(Saved.GetDailyClickDogCount() + 1);

    /// <summary>Pays for a pat and returns how many coins; 0 when today's are used up.</summary>
    public int Pat()
    {
        if (!CheckClickDogReward())
            return 0;
        var coins = CardPassGlobalModle.Settings.ClickDogReward;
        Sdk.Storage.StorageManager.Instance.InOneWrite(() =>
        {
            AddClickDogCount();
            Gifts.Grant(ResourceId.Gold, coins, new());
        });
        return coins;
    }
}
