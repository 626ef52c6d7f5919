/*
 * Serves callers that expect the row types of the older file, by converting the rows this model
 * holds now. Lookups go through VideoAt and BreakAt, and the two Old methods convert what they
 * find. The dictionaries are built anew at each read, so adding to one changes nothing in the
 * model. The resets write to the watch records in Hotel.
 */
using Game.Config.AdGroups;
using Game.Config.PlayerGroups;
using Sdk.Core;
using Sdk.Storage;

namespace Game.Ads;

public sealed partial class UserGroupModel
{
    /// <summary><see cref="Videos"/> as rows of an older file, which name only the first group.</summary>
    public Dictionary<int, AdReward> AdRewardConfigs => Videos.ToDictionary(static row => row.Key, static row => Old(row.Value));

    /// <summary><see cref="Breaks"/> as rows of that file.</summary>
    public Dictionary<int, AdInterstitial> AdInterstitials =>
        Breaks.ToDictionary(static row => row.Key, static row => Old(row.Value));

    /// <summary>Does nothing: <see cref="InitUserGroupModule"/> has read the rows.</summary>
    public void InitAd() { }

    public AdReward? GetAdRewardConfig(RewardedVideoPositionEnum position) => VideoAt(position) is { } row ? Old(row) : null;

    public AdInterstitial? GetInterstitialConfig(InterstitialEnumeration position) =>
        BreakAt(position) is { } row ? Old(row) : null;

    /// <inheritdoc cref="NextBalloon"/>
    public BalloonReward? RequestBalloonReward() =>
        NextBalloon() switch
        {
            UserGroupBalloonReward row => RowReader.Copy<BalloonGift, BalloonReward>(row, new() { UserGroup = row.UserGroup[0] }),
            var row => row as BalloonReward,
        };

    public long GetRewardedVideoCDinMilliseconds(RewardedVideoPositionEnum position) =>
        GetRewardedVideoCDinSeconds(position) * 1000;

    /// <inheritdoc cref="AddVideoToday"/>
    public void AddRewardedVideoWatchCount(RewardedVideoPositionEnum position) => AddVideoToday(position);

    /// <inheritdoc cref="GetVideosToday"/>
    public int GetRewardedVideoWatchCount(RewardedVideoPositionEnum position) => GetVideosToday(position);

    /// <summary>
    /// 0 also stands for a place that has no row.
    /// </summary>
    public int GetRewardedVideoWatchCap(RewardedVideoPositionEnum position) => VideoAt(position)?.LimitPerDay ?? 0;

    /// <inheritdoc cref="VideoTerms.PlayCount"/>
    public int GetRewardedVideoPlayCount(RewardedVideoPositionEnum position) => VideoAt(position)?.PlayCount ?? 0;

    /// <summary>
    /// Clears the watch time and leaves the count of videos as it is.
    /// </summary>
    public void ResetRewardedVideoCD(RewardedVideoPositionEnum position) => Zero(Hotel.AdVideoWatchTime, position);

    public void ResetRewardedVideoWatchCount(RewardedVideoPositionEnum position) => Zero(Hotel.AdVideoWatchCount, position);

    /// <summary>
    /// The result holds one group where the row has a list, so the first stands for all: groups 2
    /// and 5 become 2. An empty list would throw here.
    /// </summary>
    private static AdReward Old(UserGroupAdReward row) =>
        RowReader.Copy<VideoTerms, AdReward>(row, new() { UserGroup = row.UserGroup[0] });

    /// <summary>
    /// Enumdesc gets the place id as text. Here too the row needs at least one group.
    /// </summary>
    private static AdInterstitial Old(UserGroupAdInterstitial row) =>
        RowReader.Copy<AdvertTerms, AdInterstitial>(row, new() { UserGroup = row.UserGroup[0], Enumdesc = $"{row.PlaceId}" });

    private static void Zero<T>(StorageDictionary<string, T> values, RewardedVideoPositionEnum position)
        where T : struct
    {
        // Only an existing entry is overwritten, so a reset adds no key: a count of 3 becomes 0, a
        // missing one stays missing.
        if (values.ContainsKey(GetStringKeyViaEnum(position)))
            values[GetStringKeyViaEnum(position)] = default;
    }
}
