using Game.Config.PlayerGroups;
using Sdk.Storage;

namespace Game.Ads;

// Nothing in the game itself calls these: they are for tables, scripts, partners and the developer menu.
public sealed partial class UserGroupModel
{
    public long GetRewardedVideoCDinMilliseconds(RewardedVideoPositionEnum position) =>
        GetRewardedVideoCDinSeconds(position) * 1000;

    /// <inheritdoc cref="AddVideoToday"/>
    public void AddRewardedVideoWatchCount(RewardedVideoPositionEnum position) => AddVideoToday(position);

    /// <inheritdoc cref="GetVideosToday"/>
    public int GetRewardedVideoWatchCount(RewardedVideoPositionEnum position) => GetVideosToday(position);

    public int GetRewardedVideoWatchCap(RewardedVideoPositionEnum position) => GetAdRewardConfig(position)?.LimitPerDay ?? 0;

    /// <inheritdoc cref="VideoTerms.PlayCount"/>
    public int GetRewardedVideoPlayCount(RewardedVideoPositionEnum position) => GetAdRewardConfig(position)?.PlayCount ?? 0;

    public void ResetRewardedVideoCD(RewardedVideoPositionEnum position) => Zero(Hotel.AdVideoWatchTime, position);

    public void ResetRewardedVideoWatchCount(RewardedVideoPositionEnum position) => Zero(Hotel.AdVideoWatchCount, position);

    private static void Zero<T>(StorageDictionary<string, T> values, RewardedVideoPositionEnum position)
        where T : struct
    {
        if (values.ContainsKey(GetStringKeyViaEnum(position)))
            values[GetStringKeyViaEnum(position)] = default;
    }
}
