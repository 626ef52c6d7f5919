/*
 * Loads the sheets of one configuration file into a list for each sheet. The constructor pairs a
 * sheet's name with the JSON metadata of its rows and with a callback that stores them in the
 * matching property. The metadata comes from ClientUserGroupRows, which the System.Text.Json
 * source generator fills in at build time. Nothing here selects by group: the lists hold the rows
 * just as the callbacks receive them.
 */
using System.Text.Json.Serialization;

namespace Game.Config.ClientUserGroup;

/// <summary>What each group of players is offered: ads, shop, bundles and level tuning.</summary>
public sealed class ClientUserGroupConfigManager : ConfigManager<ClientUserGroupConfigManager>
{
    /// <summary>
    /// A new sheet with a new row class needs a list property, a line here and a JsonSerializable
    /// attribute for the List of that class. Without the attribute the generated List property of
    /// ClientUserGroupRows does not exist, and the build fails.
    /// </summary>
    public ClientUserGroupConfigManager() : base("Configs/ClientUserGroupConfig/clientusergroup")
    {
        Sheet("usergroupversion", ClientUserGroupRows.Default.ListUserGroupVersion, rows => UserGroupVersionList = rows);
        // Column names match without regard to case, but underscores count: "platformgroup_ios"
        // fills PlatformGroup_IOS, while "platformgroupios" does not.
        Sheet("initplatformgroup", ClientUserGroupRows.Default.ListInitPlatformGroup, rows => InitPlatformGroupList = rows);
        Sheet("serverusergroup", ClientUserGroupRows.Default.ListServerUserGroup, rows => ServerUserGroupList = rows);
        Sheet("usergroupadreward", ClientUserGroupRows.Default.ListUserGroupAdReward, rows => UserGroupAdRewardList = rows);
        // Shares its row type and metadata with the sheet above, so a change to UserGroupAdReward
        // affects both; only the callback keeps their rows apart.
        Sheet("usergroupadreward_b", ClientUserGroupRows.Default.ListUserGroupAdReward, rows => UserGroupAdRewardBList = rows);
        Sheet("usergroupadinterstitial", ClientUserGroupRows.Default.ListUserGroupAdInterstitial, rows => UserGroupAdInterstitialList = rows);
        Sheet("usergroupcardpass", ClientUserGroupRows.Default.ListUserGroupCardPass, rows => UserGroupCardPassList = rows);
        Sheet("usershop", ClientUserGroupRows.Default.ListUserShop, rows => UserShopList = rows);
        Sheet("userhotelbundleconfig", ClientUserGroupRows.Default.ListUserHotelBundleConfig, rows => UserHotelBundleConfigList = rows);
        Sheet("usergroupballoonreward", ClientUserGroupRows.Default.ListUserGroupBalloonReward, rows => UserGroupBalloonRewardList = rows);
        Sheet("usergroupprivilegecard", ClientUserGroupRows.Default.ListUserGroupPrivilegeCard, rows => UserGroupPrivilegeCardList = rows);
    }

    /// <summary>
    /// The row classes behind these lists use properties, because the generator options do not
    /// include fields: a column declared as a field would stay at its default.
    /// </summary>
    public List<UserGroupVersion> UserGroupVersionList { get; private set; } = [];
    public List<InitPlatformGroup> InitPlatformGroupList { get; private set; } = [];
    public List<ServerUserGroup> ServerUserGroupList { get; private set; } = [];
    public List<UserGroupAdReward> UserGroupAdRewardList { get; private set; } = [];
    public List<UserGroupAdReward> UserGroupAdRewardBList { get; private set; } = [];
    public List<UserGroupAdInterstitial> UserGroupAdInterstitialList { get; private set; } = [];
    public List<UserGroupCardPass> UserGroupCardPassList { get; private set; } = [];
    public List<UserShop> UserShopList { get; private set; } = [];
    public List<UserHotelBundleConfig> UserHotelBundleConfigList { get; private set; } = [];
    public List<UserGroupBalloonReward> UserGroupBalloonRewardList { get; private set; } = [];
    public List<UserGroupPrivilegeCard> UserGroupPrivilegeCardList { get; private set; } = [];
}

[JsonSourceGenerationOptions(GenerationMode = JsonSourceGenerationMode.Metadata, PropertyNameCaseInsensitive = true,
    Converters = [typeof(TextConverter), typeof(NumberListConverter), typeof(TextListConverter)])]
[JsonSerializable(typeof(List<UserGroupVersion>))]
[JsonSerializable(typeof(List<InitPlatformGroup>))]
[JsonSerializable(typeof(List<ServerUserGroup>))]
[JsonSerializable(typeof(List<UserGroupAdReward>))]
[JsonSerializable(typeof(List<UserGroupAdInterstitial>))]
[JsonSerializable(typeof(List<UserGroupCardPass>))]
[JsonSerializable(typeof(List<UserShop>))]
[JsonSerializable(typeof(List<UserHotelBundleConfig>))]
[JsonSerializable(typeof(List<UserGroupBalloonReward>))]
[JsonSerializable(typeof(List<UserGroupPrivilegeCard>))]
internal sealed partial class ClientUserGroupRows : JsonSerializerContext;
