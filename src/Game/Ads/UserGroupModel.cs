using Engine;
using Game.Config.AdGroups;
using Sdk.Core;
using Sdk.Storage;

namespace Game.Ads;

/// <summary>What the player's group gets for watching videos.</summary>
public sealed class UserGroupModel : Singletion<UserGroupModel>
{
    private static StorageGame Saved => StorageManager.Instance.GetStorage<StorageGame>();

    /// <summary>What a video pays at a place, or null.</summary>
    public AdReward? GetAdRewardConfig(RewardedVideoPositionEnum position) =>
        UserGroupConfigManager.Instance.AdRewardList.Find(row => row.PlaceId == (int)position);

    /// <summary>What the next balloon carries: the reward that still waits, or one that was not taken lately.</summary>
    public BalloonReward? RequestBalloonReward()
    {
        var rewards = UserGroupConfigManager.Instance.BalloonRewardList;
        if (rewards.Find(static each => each.Id == Saved.AdBalloonRequestIndex) is { } waiting) return waiting;
        var fresh = rewards.FindAll(static each => !Saved.AdBalloonRewardIndex.Contains(each.Id));
        if (fresh.Count == 0)
        {
            Saved.AdBalloonRewardIndex.Clear();
            fresh = rewards;
        }
        if (fresh.Count == 0) return null;
        var next = fresh[Host.Random.Next(fresh.Count)];
        Saved.AdBalloonRequestIndex = next.Id;
        return next;
    }

    /// <summary>The waiting reward was taken.</summary>
    public void UsedReward()
    {
        if (Saved.AdBalloonRequestIndex == 0) return;
        Saved.AdBalloonRewardIndex.Add(Saved.AdBalloonRequestIndex);
        Saved.AdBalloonRequestIndex = 0;
    }
}
