/*
 * Ties nine sheets of the user group configuration to typed lists. The constructor registers each
 * sheet with the base class by its name, the generated JSON description of its rows, and a
 * callback that stores the finished list. Until its callback runs, a list is empty.
 */
using System.Text.Json.Serialization;

namespace Game.Config.UserGroup;

/// <summary>Groups of players by the ads they are predicted to watch.</summary>
public sealed class UserGroupConfigManager : ConfigManager<UserGroupConfigManager>
{
    public UserGroupConfigManager() : base("Configs/UserGroupConfig/usergroup")
    {
        // A new sheet needs four things that match: a row type, a JsonSerializable line on
        // UserGroupRows, a list property, and a call here. Without the JsonSerializable line the
        // List property of UserGroupRows.Default is not generated, and the call does not compile.
        Sheet("common", UserGroupRows.Default.ListCommon, rows => CommonList = rows);
        Sheet("adreward", UserGroupRows.Default.ListAdReward, rows => AdRewardList = rows);
        Sheet("adinterstitial", UserGroupRows.Default.ListAdInterstitial, rows => AdInterstitialList = rows);
        Sheet("cardpassusergroup", UserGroupRows.Default.ListCardPassUserGroup, rows => CardPassUserGroupList = rows);
        Sheet("balloonreward", UserGroupRows.Default.ListBalloonReward, rows => BalloonRewardList = rows);
        Sheet("countrygroup", UserGroupRows.Default.ListCountryGroup, rows => CountryGroupList = rows);
        Sheet("country", UserGroupRows.Default.ListCountry, rows => CountryList = rows);
        Sheet("game", UserGroupRows.Default.ListGame, rows => GameList = rows);
        Sheet("registrationtime", UserGroupRows.Default.ListRegistrationTime, rows => RegistrationTimeList = rows);
    }

    /// <summary>
    /// A callback replaces the whole list, so code that holds on to an earlier list goes on seeing
    /// the old rows.
    /// </summary>
    public List<Common> CommonList { get; private set; } = [];
    public List<AdReward> AdRewardList { get; private set; } = [];
    public List<AdInterstitial> AdInterstitialList { get; private set; } = [];
    public List<CardPassUserGroup> CardPassUserGroupList { get; private set; } = [];
    public List<BalloonReward> BalloonRewardList { get; private set; } = [];
    public List<CountryGroup> CountryGroupList { get; private set; } = [];
    public List<Country> CountryList { get; private set; } = [];
    /// <summary>
    /// Game means the row class here, because this namespace is searched before the outer one of
    /// the same name.
    /// </summary>
    public List<Game> GameList { get; private set; } = [];
    public List<RegistrationTime> RegistrationTimeList { get; private set; } = [];
}

[JsonSourceGenerationOptions(GenerationMode = JsonSourceGenerationMode.Metadata, PropertyNameCaseInsensitive = true,
    Converters = [typeof(TextConverter), typeof(NumberListConverter), typeof(TextListConverter)])]
[JsonSerializable(typeof(List<Common>))]
[JsonSerializable(typeof(List<AdReward>))]
[JsonSerializable(typeof(List<AdInterstitial>))]
[JsonSerializable(typeof(List<CardPassUserGroup>))]
[JsonSerializable(typeof(List<BalloonReward>))]
[JsonSerializable(typeof(List<CountryGroup>))]
[JsonSerializable(typeof(List<Country>))]
[JsonSerializable(typeof(List<Game>))]
[JsonSerializable(typeof(List<RegistrationTime>))]
internal sealed partial class UserGroupRows : JsonSerializerContext;
