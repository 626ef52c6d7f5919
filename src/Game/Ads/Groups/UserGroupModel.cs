using System.Text.Json;
using Engine;
using Game.Config.AdGroups;
using Game.Config.Hotel;
using Game.Config.PlayerGroups;
using Game.Frame;
using Game.Store;
using Sdk.Core;
using Sdk.Storage;

namespace Game.Ads;

/// <summary>The rewards of the player's group for videos, and how often it sees adverts.</summary>
public sealed partial class UserGroupModel : Singletion<UserGroupModel>
{
    public const string AD_HOTEL_CONFIG = "ad/hotelConfig";

    private List<BalloonReward> balloonRewards = [];
    private HotelAdConfig? hotelAdCfg;

    /// <summary>The rows of the player's group, by place.</summary>
    public Dictionary<int, AdReward> AdRewardConfigs { get; private set; } = [];

    /// <inheritdoc cref="AdRewardConfigs"/>
    public Dictionary<int, AdInterstitial> AdInterstitials { get; private set; } = [];

    /// <summary>The table's, unless others were put on this computer.</summary>
    public HotelAdConfig HotelAdCfg => hotelAdCfg ?? HotelConfigManager.Instance.HotelAdCfg;

    private static JsonSerializerOptions WithFields => field ??= new() { IncludeFields = true };

    private static StorageGame Saved => StorageManager.Instance.GetStorage<StorageGame>();

    /// <summary>Takes the rows of the player's group, now and whenever it changes.</summary>
    public void InitUserGroupModule()
    {
        RefreshClientUserGroupConfig(null);
        hotelAdCfg = Parse<HotelAdConfig>(Utils.ReadFromLocal(AD_HOTEL_CONFIG, ""));
        EventDispatcher.Instance.RemoveEventListener(EventEnum.USER_GROUP_REFRESH, RefreshClientUserGroupConfig);
        EventDispatcher.Instance.AddEventListener(EventEnum.USER_GROUP_REFRESH, RefreshClientUserGroupConfig);
    }

    /// <summary>The reward of a video at a place, or null.</summary>
    public AdReward? GetAdRewardConfig(RewardedVideoPositionEnum position) => AdRewardConfigs.GetValueOrDefault((int)position);

    public AdInterstitial? GetInterstitialConfig(InterstitialEnumeration position) =>
        AdInterstitials.GetValueOrDefault((int)position);

    /// <summary>The reward of the next balloon: the one that still waits, or one that was not taken lately.</summary>
    public BalloonReward? RequestBalloonReward()
    {
        var rewards = balloonRewards;
        if (rewards.Find(static each => each.Id == Saved.AdBalloonRequestIndex) is { } waiting)
            return waiting;
        var fresh = rewards.FindAll(static each => !Saved.AdBalloonRewardIndex.Contains(each.Id));
        if (fresh.Count == 0)
        {
            Saved.AdBalloonRewardIndex.Clear();
            fresh = rewards;
        }
        if (fresh.Count == 0)
            return null;
        var next = fresh[Host.Random.Next(fresh.Count)];
        Saved.AdBalloonRequestIndex = next.Id;
        return next;
    }

    /// <summary>Called when the waiting reward was taken.</summary>
    public void UsedReward()
    {
        if (Saved.AdBalloonRequestIndex == 0)
            return;
        Saved.AdBalloonRewardIndex.Add(Saved.AdBalloonRequestIndex);
        Saved.AdBalloonRequestIndex = 0;
    }

    private void RefreshClientUserGroupConfig(BaseEvent? _)
    {
        // Copied into the rows of an older file, which the game and its partners ask for. These name only the first group.
        var group = ClientUserGroupModel.Instance;
        AdRewardConfigs = (group.GetUserGroupAdRewardConfig()?.Values ?? []).ToDictionary(
            static row => row.PlaceId,
            static row => RowReader.Copy<VideoTerms, AdReward>(row, new() { UserGroup = row.UserGroup[0] })
        );
        AdInterstitials = (group.GetUserGroupAdInterstitialConfig()?.Values ?? []).ToDictionary(
            static row => row.PlaceId,
            static row =>
                RowReader.Copy<AdvertTerms, AdInterstitial>(
                    row,
                    new() { UserGroup = row.UserGroup[0], Enumdesc = $"{row.PlaceId}" }
                )
        );
        balloonRewards =
        [
            .. (group.GetUserGroupBalloonRewardConfig()?.Values ?? []).Select(static row =>
                RowReader.Copy<BalloonGift, BalloonReward>(row, new() { UserGroup = row.UserGroup[0] })
            ),
        ];
    }

    private static T? Parse<T>(string? json)
        where T : class
    {
        try
        {
            return string.IsNullOrEmpty(json) ? null : JsonSerializer.Deserialize<T>(json, WithFields);
        }
        catch (JsonException)
        {
            return null;
        }
    }
}
