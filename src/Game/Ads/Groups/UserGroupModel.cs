using System.Text.Json;
using Engine;
using Game.Config.AdGroups;
using Game.Config.Hotel;
using Game.Config.PlayerGroups;
using Game.Frame;
using Sdk.Core;
using Sdk.Storage;

namespace Game.Ads;

/// <summary>The rewards of the player's group for videos, and how often it sees adverts.</summary>
public sealed partial class UserGroupModel : Singletion<UserGroupModel>
{
    public const string AD_HOTEL_CONFIG = "ad/hotelConfig";

    private List<BalloonGift> balloons = [];
    private HotelAdConfig? hotelAdCfg;

    /// <summary>The rows of the player's group for videos, by place.</summary>
    public Dictionary<int, UserGroupAdReward> Videos { get; private set; } = [];

    /// <summary>Those for the breaks at which an advert may come.</summary>
    public Dictionary<int, UserGroupAdInterstitial> Breaks { get; private set; } = [];

    /// <summary>The table's, unless others were put on this computer.</summary>
    public HotelAdConfig HotelAdCfg => hotelAdCfg ?? HotelConfigManager.Instance.HotelAdCfg;

    private static JsonSerializerOptions WithFields =>
        field ??= new() { IncludeFields = true, PropertyNameCaseInsensitive = true };

    private static StorageCommon Account => StorageManager.Instance.GetStorage<StorageCommon>();

    private static UserGroupConfigManager Tables => UserGroupConfigManager.Instance;

    private static StorageGame Saved => StorageManager.Instance.GetStorage<StorageGame>();

    private static IGroupRows? Group => Sockets.Instance.Plugged<Func<IGroupRows>>().SingleOrDefault()?.Invoke();

    /// <summary>Takes the rows of the player's group, now and whenever it changes.</summary>
    public void InitUserGroupModule()
    {
        InitClientUserGroupAd();
        InitClientUserGroupBallon();
        EventDispatcher.Instance.RemoveEventListener(EventEnum.USER_GROUP_REFRESH, RefreshClientUserGroupConfig);
        EventDispatcher.Instance.AddEventListener(EventEnum.USER_GROUP_REFRESH, RefreshClientUserGroupConfig);
    }

    public void InitClientUserGroupAd()
    {
        RefreshRewardAdConfig();
        RefreshInterstitialConfig();
        hotelAdCfg = Parse<HotelAdConfig>(Utils.ReadFromLocal(AD_HOTEL_CONFIG, ""));
    }

    public void InitClientUserGroupBallon() => RefreshBalloonRewardConfig();

    public void RefreshClientUserGroupConfig(BaseEvent? _)
    {
        RefreshRewardAdConfig();
        RefreshInterstitialConfig();
        RefreshBalloonRewardConfig();
    }

    public void RefreshRewardAdConfig() =>
        Videos = (Group?.GetUserGroupAdRewardConfig()?.Values ?? []).ToDictionary(static row => row.PlaceId);

    public void RefreshInterstitialConfig() =>
        Breaks = (Group?.GetUserGroupAdInterstitialConfig()?.Values ?? []).ToDictionary(static row => row.PlaceId);

    public void RefreshBalloonRewardConfig() => balloons = [.. Group?.GetUserGroupBalloonRewardConfig()?.Values ?? []];

    /// <summary>The reward of a video at a place, or null.</summary>
    public UserGroupAdReward? VideoAt(RewardedVideoPositionEnum position) => Videos.GetValueOrDefault((int)position);

    public UserGroupAdInterstitial? BreakAt(InterstitialEnumeration position) => Breaks.GetValueOrDefault((int)position);

    /// <summary>The reward of the next balloon: the one that still waits, or one that was not taken lately.</summary>
    public BalloonGift? NextBalloon()
    {
        if (balloons.Find(static each => each.Id == Saved.AdBalloonRequestIndex) is { } waiting)
            return waiting;
        var fresh = balloons.FindAll(static each => !Saved.AdBalloonRewardIndex.Contains(each.Id));
        if (fresh.Count == 0)
        {
            Saved.AdBalloonRewardIndex.Clear();
            fresh = balloons;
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

    /// <summary>The row of the player's segment, which says how likely she is to buy something. Other tables refer to its id.</summary>
    public Config.AdGroups.Common? GetCommonConfig()
    {
        var row = Tables.CommonList.Find(static each => each.UserGroup == Account.AdsPredictUserGroup);
        if (row is null)
            Log.Error("AD: Failed to load common config");
        return row;
    }

    /// <summary>Which second chance the player's segment is offered in the hotel game.</summary>
    public Config.AdGroups.Game? GetConfigGame()
    {
        if (GetCommonConfig() is not { } common)
            return null;
        var row = Tables.GameList.Find(row => row.UserGroup == common.Id);
        if (row is null)
            Log.Error($"the gameConfig of userGroup({common.Id}) cannot be found in GameList");
        return row;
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
