/*
 * Loads eleven sheets of one configuration file into typed lists. The constructor registers a
 * callback for each sheet, and that callback replaces the matching list when the rows arrive. The
 * first three sheets hold the version and the assignment to groups. The rows of the other eight
 * implement IGroupRow, whose Serves tells which platform groups and user groups a row is for;
 * choosing among them is left to the caller.
 */
namespace Game.Config.PlayerGroups;

/// <summary>The offers for each group of players: ads, shop, bundles and level tuning.</summary>
public sealed class ClientUserGroupConfigManager : ConfigManager<ClientUserGroupConfigManager>
{
    public ClientUserGroupConfigManager()
        : base("Configs/ClientUserGroupConfig/clientusergroup")
    {
        // The sheet name is plain text that the compiler does not check against the file, so
        // rename both together.
        Sheet<UserGroupVersion>("usergroupversion", rows => UserGroupVersionList = rows);
        Sheet<InitPlatformGroup>("initplatformgroup", rows => InitPlatformGroupList = rows);
        Sheet<ServerUserGroup>("serverusergroup", rows => ServerUserGroupList = rows);
        Sheet<UserGroupAdReward>("usergroupadreward", rows => UserGroupAdRewardList = rows);
        // Uses the same row class as the sheet above but needs its own list; with a shared one,
        // the later callback would discard the earlier rows.
        Sheet<UserGroupAdReward>("usergroupadreward_b", rows => UserGroupAdRewardBList = rows);
        Sheet<UserGroupAdInterstitial>("usergroupadinterstitial", rows => UserGroupAdInterstitialList = rows);
        Sheet<UserGroupCardPass>("usergroupcardpass", rows => UserGroupCardPassList = rows);
        Sheet<UserShop>("usershop", rows => UserShopList = rows);
        Sheet<UserHotelBundleConfig>("userhotelbundleconfig", rows => UserHotelBundleConfigList = rows);
        Sheet<UserGroupBalloonReward>("usergroupballoonreward", rows => UserGroupBalloonRewardList = rows);
        Sheet<UserGroupPrivilegeCard>("usergroupprivilegecard", rows => UserGroupPrivilegeCardList = rows);
    }

    /// <summary>
    /// Empty until the sheet is loaded, so check the count before taking the first row.
    /// </summary>
    public List<UserGroupVersion> UserGroupVersionList { get; private set; } = [];
    public List<InitPlatformGroup> InitPlatformGroupList { get; private set; } = [];
    public List<ServerUserGroup> ServerUserGroupList { get; private set; } = [];
    public List<UserGroupAdReward> UserGroupAdRewardList { get; private set; } = [];
    public List<UserGroupAdReward> UserGroupAdRewardBList { get; private set; } = [];
    public List<UserGroupAdInterstitial> UserGroupAdInterstitialList { get; private set; } = [];
    public List<UserGroupCardPass> UserGroupCardPassList { get; private set; } = [];
    /// <summary>
    /// The setter is private but the list itself can be changed, so a caller that sorts or filters
    /// in place alters it for all other readers.
    /// </summary>
    public List<UserShop> UserShopList { get; private set; } = [];
    public List<UserHotelBundleConfig> UserHotelBundleConfigList { get; private set; } = [];
    public List<UserGroupBalloonReward> UserGroupBalloonRewardList { get; private set; } = [];
    public List<UserGroupPrivilegeCard> UserGroupPrivilegeCardList { get; private set; } = [];
}
