using Game.Config.PlayerGroups;

namespace Game.Ads;

/// <summary>The rows on adverts for the player's group. The class that keeps the groups sets it.</summary>
public interface IGroupRows
{
    IReadOnlyDictionary<int, UserGroupAdReward>? GetUserGroupAdRewardConfig();

    IReadOnlyDictionary<int, UserGroupAdInterstitial>? GetUserGroupAdInterstitialConfig();

    IReadOnlyDictionary<int, UserGroupBalloonReward>? GetUserGroupBalloonRewardConfig();
}
