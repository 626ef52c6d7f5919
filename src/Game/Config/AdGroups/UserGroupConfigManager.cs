/*
 * Loads the sheets of one configuration file into typed lists. The constructor gives each sheet's
 * name a row type and a callback, and the callback replaces the whole list, so code that holds on
 * to a list keeps the earlier rows.
 */
namespace Game.Config.AdGroups;

/// <summary>Groups of players by the ads they are predicted to watch.</summary>
public sealed partial class UserGroupConfigManager : ConfigManager<UserGroupConfigManager>
{
    public UserGroupConfigManager()
        : base("Configs/UserGroupConfig/usergroup")
    {
        Sheet<Common>("common", rows => CommonList = rows);
        Sheet<AdReward>("adreward", rows => AdRewardList = rows);
        Sheet<AdInterstitial>("adinterstitial", rows => AdInterstitialList = rows);
        Sheet<CardPassUserGroup>("cardpassusergroup", rows => CardPassUserGroupList = rows);
        Sheet<BalloonReward>("balloonreward", rows => BalloonRewardList = rows);
        Sheet<CountryGroup>("countrygroup", rows => CountryGroupList = rows);
        Sheet<Country>("country", rows => CountryList = rows);
        // Here the bare name Game means the row class, because the innermost namespace is searched
        // before the root namespace Game. For the same reason a name written as
        // Game.Config.Something does not resolve inside this class.
        Sheet<Game>("game", rows => GameList = rows);
        Sheet<RegistrationTime>("registrationtime", rows => RegistrationTimeList = rows);
    }

    public List<Common> CommonList { get; private set; } = [];
    public List<AdReward> AdRewardList { get; private set; } = [];
    public List<AdInterstitial> AdInterstitialList { get; private set; } = [];
    public List<CardPassUserGroup> CardPassUserGroupList { get; private set; } = [];
    public List<BalloonReward> BalloonRewardList { get; private set; } = [];
    public List<CountryGroup> CountryGroupList { get; private set; } = [];
    public List<Country> CountryList { get; private set; } = [];
    public List<Game> GameList { get; private set; } = [];
    public List<RegistrationTime> RegistrationTimeList { get; private set; } = [];
}
