/*
 * Keeps the hotel's shared settings and tables in one instance, and turns rows into the form in
 * which they are looked up. The constructor ties each sheet to a callback that stores a list, a
 * dictionary by key, or only the first row. Loaded then adds the story's lines from the card
 * game's tables, which must have been read before. Worlds and maps come from a second file object,
 * World, whose callbacks write into this same instance. The shop and bundle lists are filled from
 * outside by the store.
 */
using Engine;
using Game.Config.General;
using Sdk.Core;
using static Game.Config.Hotel.ConfigConst;

namespace Game.Config.Hotel;

/// <summary>The hotel's game file: its settings, and tables that the whole game shares. All are empty until it is read.</summary>
public sealed partial class HotelConfigManager : HotelFile
{
    /// <summary>
    /// Stands in the country column for all countries and is compared without regard to case.
    /// </summary>
    private const string EveryCountry = "ALL";

    public HotelConfigManager()
        : base("Configs/CommonConfig/game", "game")
    {
        // A file of its own, but it is given this object, so that its callbacks fill the world and
        // map tables here.
        World = new WorldFile(this);
        FirstRow<HotelGlobalConfig>(C_HotelGlobalTableName, row => HotelGlobalConfig = row);
        FirstRow<AdConfig>(C_ADTableName, row => AdConfig = row);
        FirstRow<HotelAdConfig>(C_HotelAdConfig, row => HotelAdCfg = row);
        Sheet<HotelDailyBonusConfig>(C_HotelDailyBonus, rows => HotelDailyBonusConfigs = rows);
        Sheet<HotelSpecialOfferConfig>(C_HotelSpecialOfferTableName, rows => HotelSpecialOfferConfigs = rows);
        Sheet<HotelTutorialConfig>(C_TutorialTableName, rows => HotelTutorialConfigs = rows);
        Sheet<NewVersionRewardConfig>(C_HotelNewVersionRewardTableName, rows => NewVersionRewardConfigs = rows);
        Sheet<PostcardConfig>(C_HotelPostcardTableName, rows => PostcardConfigs = rows);
        Sheet<NotificationConfig>(C_NotificationTableName, rows =>
        {
            // A sheet without rows does not change the old value, as in FirstRow.
            if (rows.Count > 0)
                NotificationConfigs = ByUniqueId(C_NotificationTableName, rows, static row => row.Id);
        });
        Sheet<Day30Config>(C_HotelDay30TableName, rows => Day30Configs = rows);
        Sheet<Day30SignBonusConfig>(C_HotelDay30SignBonusTableName, rows => Day30SignBonusConfigs = rows);
        Sheet<ShopDailyGiftConfig>(C_ShopDailyGiftConfig, rows => ShopDailyGiftConfigs = rows);
        // Where an id is repeated, FirstBy keeps the earlier row and LastBy the later one, so
        // swapping them changes which row wins.
        Sheet<MainBtnConfig>(C_MainBtnTableName, rows => MainBtnConfigMap = FirstBy(rows, static row => row.Id));
        Sheet<HotelCommentConfig>(C_HotelComment, rows => HotelCommentConfigMap = FirstBy(rows, static row => row.Id));
        Sheet<HotelReputation>(C_HotelReputation, rows => HotelReputationMap = GroupsBy(rows, static row => row.MapId));
        Sheet<HotelReputationMapParamConfig>(C_ReputationParamTableName, rows =>
            ReputationMapParamMap = FirstBy(rows, static row => row.MapId)
        );
        // Keys are in upper case, so a look-up must use upper case as well; "us" and "US" are one
        // country. The invariant form keeps the keys the same whatever the device's language.
        Sheet<CountryRFMConfig>(C_CountryRFMTableName, rows =>
        {
            CountryRfmMap = FirstBy(rows, static row => row.CountryCode.ToUpperInvariant());
            // Of a country the first row counts, but of the rows for all countries the last.
            var everywhere = rows.FindLast(static row =>
                row.CountryCode.Equals(EveryCountry, StringComparison.OrdinalIgnoreCase)
            );
            // With the rows US, ALL (a), ALL (b), the default is b, though CountryRfmMap holds a
            // under "ALL". Without a row for all countries the sheet's first row serves, and
            // without any rows the old default stays, so this is not null.
            DefaultRFMConfig = everywhere ?? rows.FirstOrDefault() ?? DefaultRFMConfig;
        });
        // Keys are in lower case, so a look-up must use lower case too. Of "Cat" and a later
        // "cat", the later row stays.
        Sheet<CharacterSoundConfig>(C_CharacterSound, rows =>
            CharacterSoundConfigMap = LastBy(rows, static row => row.Character.ToLowerInvariant())
        );
        Sheet<HotelFashionConfig>(C_HotelFashionTableName, rows =>
        {
            // Drops later rows that repeat an id, while the grouping below keeps them all, so the
            // lists by type can hold a row that is missing here.
            HotelFashionConfigs = FirstBy(rows, static row => row.Id);
            HotelFashionConfigsByType = rows.GroupBy(static row => (EmployeeType)row.CanEquip)
                .ToDictionary(static who => who.Key, static who => who.ToList());
        });
        Sheet<UserPortaitConfig>(C_UserPortrait, rows =>
        {
            // The list keeps the sheet's order and any repeated ids; the dictionary has only the
            // first row of each id.
            PortaitConfigList = rows;
            PortraitConfigMap = FirstBy(rows, static row => row.Id);
        });
    }

    /// <summary>
    /// Built while the class is being initialised. A static member with an initialiser, added in
    /// any part of the class, may not be set yet when the constructor runs.
    /// </summary>
    public static HotelConfigManager Instance { get; } = new();

    /// <summary>
    /// Starts as an object with default values, so readers need no null check before the file is
    /// read.
    /// </summary>
    public HotelGlobalConfig HotelGlobalConfig { get; private set; } = new();
    public AdConfig AdConfig { get; private set; } = new();

    /// <summary>Without a row no free video comes, and its pause never ends.</summary>
    public HotelAdConfig HotelAdCfg { get; private set; } =
        new() { AdFreeCoolDown = int.MaxValue, AdFreeLifeCoolDown = int.MaxValue };
    public List<HotelDailyBonusConfig> HotelDailyBonusConfigs { get; private set; } = [];
    public List<HotelSpecialOfferConfig> HotelSpecialOfferConfigs { get; private set; } = [];
    public List<HotelTutorialConfig> HotelTutorialConfigs { get; private set; } = [];
    public List<NewVersionRewardConfig> NewVersionRewardConfigs { get; private set; } = [];
    public List<PostcardConfig> PostcardConfigs { get; private set; } = [];
    public Dictionary<int, NotificationConfig> NotificationConfigs { get; private set; } = [];
    public List<Day30Config> Day30Configs { get; private set; } = [];
    public List<Day30SignBonusConfig> Day30SignBonusConfigs { get; private set; } = [];
    public List<ShopDailyGiftConfig> ShopDailyGiftConfigs { get; private set; } = [];
    public Dictionary<int, MainBtnConfig> MainBtnConfigMap { get; private set; } = [];
    public Dictionary<int, HotelCommentConfig> HotelCommentConfigMap { get; private set; } = [];
    /// <summary>
    /// Holds a list of rows for each map, where ReputationMapParamMap has just one row. A map
    /// without rows has no key.
    /// </summary>
    public Dictionary<int, List<HotelReputation>> HotelReputationMap { get; private set; } = [];
    public Dictionary<int, HotelReputationMapParamConfig> ReputationMapParamMap { get; private set; } = [];
    public Dictionary<string, CountryRFMConfig> CountryRfmMap { get; private set; } = [];
    public CountryRFMConfig DefaultRFMConfig { get; private set; } = new();
    public Dictionary<string, CharacterSoundConfig> CharacterSoundConfigMap { get; private set; } = [];
    public List<UserPortaitConfig> PortaitConfigList { get; private set; } = [];
    public Dictionary<int, UserPortaitConfig> PortraitConfigMap { get; private set; } = [];

    public Dictionary<int, HotelFashionConfig> HotelFashionConfigs { get; private set; } = [];
    /// <summary>
    /// An employee type that no row names has no key, not an empty list, so look-ups must allow for
    /// a miss.
    /// </summary>
    public Dictionary<EmployeeType, List<HotelFashionConfig>> HotelFashionConfigsByType { get; private set; } = [];

    /// <summary>
    /// Rebuilt by Loaded and not by a sheet's callback. Lines of chapter 2 with the ids 3 and 1 are
    /// stored under key 2 in the order 1, 3. Card game tables that are read later do not change it
    /// until Loaded runs again.
    /// </summary>
    public Dictionary<int, List<Dialogue>> DialogueChapterMap { get; private set; } = [];

    /// <summary>
    /// What the player's group can buy, in both games. The store's ShopRows fills this, and says what each row brings. It lies here
    /// for the floors below the store, which write prices too.
    /// </summary>
    public List<Shop> HotelShopConfigs { get; private set; } = [];

    /// <inheritdoc cref="HotelShopConfigs"/>
    public List<HotelBundleConfig> HotelBundleConfigs { get; private set; } = [];

    /// <summary>
    /// The callbacks of these sheets take a sheet without rows as an empty table.
    /// </summary>
    protected override string[] Needed { get; } =
    [
        C_HotelDailyBonus,
        C_MainBtnTableName,
        C_HotelComment,
        C_HotelReputation,
        C_ReputationParamTableName,
        C_CharacterSound,
        C_UserPortrait,
    ];

    /// <summary>
    /// The callbacks of these sheets can hide missing rows: FirstRow then assigns nothing, and
    /// DefaultRFMConfig keeps its old value.
    /// </summary>
    protected override string[] Filled { get; } = [C_HotelGlobalTableName, C_HotelAdConfig, C_CountryRFMTableName];

    /// <summary>Reads the words that are forbidden in names.</summary>
    public void InitMaskWord() =>
        MaskWord.SetWords(
            Resources
                .Load<string>("Configs/CommonConfig/blacklistword")
                ?.Split(['\r', '\n'], StringSplitOptions.RemoveEmptyEntries)
                ?? []
        );

    /// <summary>
    /// Searches only what the player's group can buy, so an id outside that list gives null, as
    /// does any id before the store has filled it. If rows share an id, the first one is returned.
    /// </summary>
    public Shop? GetShopConfig(int id) => HotelShopConfigs.Find(row => row.Id == id);

    // The lines of the story are in the card game's file, which is read before this one.
    protected override void Loaded(string? configJson) =>
        DialogueChapterMap = QZ7Utils
            .GetTableDialogueList()
            .GroupBy(static line => line.ChapterId)
            .ToDictionary(
                static chapter => chapter.Key,
                static chapter => chapter.OrderBy(static line => line.DialogueId).ToList()
            );

    private static Dictionary<int, T> ByUniqueId<T>(string sheet, List<T> rows, Func<T, int> id)
    {
        // The ids 1, 2, 2 give two entries for three rows, and the smaller count reveals the
        // repeat. It is only logged: the table is still used, with the first row of id 2.
        var byId = FirstBy(rows, id);
        if (byId.Count < rows.Count)
            Log.Error($"The sheet {sheet} repeats an id");
        return byId;
    }

    // A sheet without rows does not change the old value.
    private void FirstRow<[DynamicallyAccessedMembers(DynamicallyAccessedMemberTypes.PublicFields)] T>(
        string sheet,
        Action<T> assign
    )
        where T : class, new() => Sheet<T>(sheet, rows =>
        {
            // Matches from one row upwards; further rows are ignored without a message.
            if (rows is [var first, ..])
                assign(first);
        });
}
