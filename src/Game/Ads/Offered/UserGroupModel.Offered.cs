using Sdk.Storage;

namespace Game.Ads;

// Nothing in the game itself calls these: they are for tables, scripts, partners and the developer menu.
public sealed partial class UserGroupModel
{
    public long GetRewardedVideoCDinMilliseconds(RewardedVideoPositionEnum position) =>
        GetRewardedVideoCDinSeconds(position) * 1000;

    public void ResetRewardedVideoCD(RewardedVideoPositionEnum position) => Zero(Hotel.AdVideoWatchTime, position);

    public void ResetRewardedVideoWatchCount(RewardedVideoPositionEnum position) => Zero(Hotel.AdVideoWatchCount, position);

    private static void Zero<T>(StorageDictionary<string, T> values, RewardedVideoPositionEnum position)
        where T : struct
    {
        if (values.ContainsKey(GetStringKeyViaEnum(position)))
            values[GetStringKeyViaEnum(position)] = default;
    }
}
