using System.Text.Json;
using Engine;
using Game.Config.PlayerGroups;
using Game.Frame;
using Protocol;
using Sdk.Assets;
using Sdk.Core;
using Sdk.Network;

namespace Game.Store;

// The rows of the player's groups, from the shipped tables or the server's.
public sealed partial class ClientUserGroupModel
{
    private readonly GroupRows<UserGroupAdReward> adRewards = new(static row => row.PlaceId);
    private readonly GroupRows<UserGroupAdInterstitial> interstitials = new(static row => row.PlaceId);
    private readonly GroupRows<UserGroupBalloonReward> balloons = new(static row => row.Type);
    private readonly GroupRows<UserGroupCardPass> cardPasses = new(static _ => 0);
    private readonly GroupRows<UserGroupPrivilegeCard> privilegeCards = new(static _ => 0);
    private readonly GroupRows<UserShop> shop = new(static row => row.Id);
    private readonly GroupRows<UserHotelBundleConfig> bundles = new(static row => row.Id);
    private (string? Json, List<UserGroupVersion>? Rows) taken;
    private UserGroupVersion? userGroupVersion;
    private Dictionary<string, InitPlatformGroup> initPlatFormGroup = [];
    private Dictionary<int, ServerUserGroup> serverUserGroupConfig = [];
    private OrderedDictionary<string, int> campaignToUserGroup = [];

    private static ClientUserGroupConfigManager Tables => ClientUserGroupConfigManager.Instance;

    /// <summary>The rows by place.</summary>
    public IReadOnlyDictionary<int, UserGroupAdReward>? GetUserGroupAdRewardConfig() => adRewards.Of(CurUserType);

    /// <summary>The rows by place.</summary>
    public IReadOnlyDictionary<int, UserGroupAdInterstitial>? GetUserGroupAdInterstitialConfig() => interstitials.Of(CurUserType);

    /// <summary>The rows by type.</summary>
    public IReadOnlyDictionary<int, UserGroupBalloonReward>? GetUserGroupBalloonRewardConfig() => balloons.Of(CurUserType);

    public UserGroupCardPass? GetUserGroupCardPassConfig() => cardPasses.Of(CurUserType)?.Values.FirstOrDefault();

    public IReadOnlyDictionary<int, UserShop>? GetUserGroupShopConfig() => shop.Of(CurUserType);

    public IReadOnlyDictionary<int, UserHotelBundleConfig>? GetUserGroupHotelBundleConfigs() => bundles.Of(CurUserType);

    public ServerUserGroup? GetPlatformMatchServerUserGroup(int serverUserGroup) =>
        serverUserGroupConfig.GetValueOrDefault(serverUserGroup);

    public void ReloadData() => InitConfigs();

    /// <summary>
    /// Sorts the rows of the tables by groups. False when the tables are older than the current ones, or when one is empty, whose
    /// earlier rows then stay.
    /// </summary>
    public bool InitConfigs()
    {
        if (Tables.UserGroupVersionList is not [var newest, ..] || newest.Version < userGroupVersion?.Version)
        {
            Log.Warning("The tables of the groups have no version, or an older one than those in force");
            return false;
        }
        userGroupVersion = newest;
        if (Tables.InitPlatformGroupList.Count > 0)
            initPlatFormGroup = Tables
                .InitPlatformGroupList.DistinctBy(static row => row.Country)
                .ToDictionary(static row => row.Country);
        if (Tables.ServerUserGroupList.Count > 0)
            serverUserGroupConfig = Tables
                .ServerUserGroupList.DistinctBy(static row => row.UserGroup)
                .ToDictionary(static row => row.UserGroup);

        // The group is chosen for good, so not before the country is known.
        var platform = Saved.PlatformGroup != 0 ? Saved.PlatformGroup : NoCountry;
        var version = VersionManager.GetVersionCode();
        var isRelease = ConfigurationController.Instance.version == 0;
        var isTestB = Frame.ABTestManager.Instance.CheckABTest(ABTestKeys.USER_GROUP_ADREWARD);
        // One table that fails does not keep the others from being sorted.
        bool[] built =
        [
            Tables.InitPlatformGroupList.Count > 0 && Tables.ServerUserGroupList.Count > 0,
            adRewards.Build(isTestB ? Tables.UserGroupAdRewardBList : Tables.UserGroupAdRewardList, platform),
            interstitials.Build(Tables.UserGroupAdInterstitialList, platform),
            balloons.Build(Tables.UserGroupBalloonRewardList, platform),
            cardPasses.Build(Tables.UserGroupCardPassList, platform),
            privilegeCards.Build(Tables.UserGroupPrivilegeCardList, platform),
            shop.Build(Tables.UserShopList, platform, row => version >= (isRelease ? row.AndroidCode : row.DebugCode)),
            bundles.Build(Tables.UserHotelBundleConfigList, platform),
        ];
        EventDispatcher.Queue(EventEnum.USER_GROUP_REFRESH);
        return !built.Contains(false);
    }

    public void RequestServerConfig() => Ask("newusergroup", AnalyticsServerConfig);

    public void RequestServerCampaignUserGroup() => Ask("campaigns_map", ApplyCampaigns);

    /// <summary>
    /// Reads the server's tables in place of the shipped ones. Older tables than those in force change nothing that she gets.
    /// </summary>
    public void AnalyticsServerConfig(string json)
    {
        // The server sends the same text at every return home. It need not be read again, unless another was read since: that
        // makes new lists.
        if (json != taken.Json || Tables.UserGroupVersionList != taken.Rows)
        {
            Tables.InitConfig(json);
            taken = (json, Tables.UserGroupVersionList);
        }
        ReloadData();
    }

    /// <summary>Takes over the server's list of which campaign leads to which group.</summary>
    public void ApplyCampaigns(string json)
    {
        campaignToUserGroup = JsonSerializer.Deserialize<OrderedDictionary<string, int>>(json) ?? [];
        CheckPlatformUserGroupForCampaign();
        FixOldUserToCorrectGroup();
    }

    private static void Ask(string route, Action<string> apply) =>
        APIManager.Instance.Send<CGetConfig, SGetConfig>(
            new() { Route = route },
            reply =>
            {
                try
                {
                    if (reply.Config is { Json.Length: > 0 } config)
                        apply(config.Json);
                }
                catch (JsonException error)
                {
                    Log.Error($"The server's {route}", error);
                }
            },
            (_, text, _) => Log.Warning($"The server's {route} did not come: {text}")
        );
}
