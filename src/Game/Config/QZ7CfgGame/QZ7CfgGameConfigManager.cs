/*
 * Turns the sheets of the gameconfig file into typed lists, one list for each sheet. The
 * constructor only describes the work: it registers a sheet name, the generated JSON metadata for
 * its rows and a callback that puts the rows into the matching property. The serializer context at
 * the end supplies that metadata, so a sheet needs a row class, a JsonSerializable entry, a Sheet
 * call and a property that agree with one another.
 */
using System.Text.Json.Serialization;

namespace Game.Config.QZ7CfgGame;

/// <summary>The game file: levels, skins, items, tasks, guide and store.</summary>
public sealed class QZ7CfgGameConfigManager : ConfigManager<QZ7CfgGameConfigManager>
{
    /// <summary>
    /// The path is given without a file extension. The Sheet calls have to stand in the constructor
    /// body because their callbacks write to this instance's properties, whose setters are private.
    /// </summary>
    public QZ7CfgGameConfigManager() : base("Configs/QZ7/gameconfig")
    {
        // The compiler checks that the metadata's row type fits the list being assigned, but it
        // can't check the sheet name. A misspelled name builds without complaint, so compare it
        // with the data when adding or renaming a sheet.
        Sheet("mapconfig", QZ7CfgGameRows.Default.ListMapConfig, rows => MapConfigList = rows);
        Sheet("cardskin", QZ7CfgGameRows.Default.ListCardSkin, rows => CardSkinList = rows);
        Sheet("flybubbleconfig", QZ7CfgGameRows.Default.ListFlyBubbleConfig, rows => FlyBubbleConfigList = rows);
        // These rows have no Id column. UnlockType is what ties them to the rows of cardskin,
        // which carry a column of the same name.
        Sheet("cardskinunlock", QZ7CfgGameRows.Default.ListCardSkinUnlock, rows => CardSkinUnlockList = rows);
        Sheet("cardpasscycle", QZ7CfgGameRows.Default.ListCardPassCycle, rows => CardPassCycleList = rows);
        Sheet("tutorial", QZ7CfgGameRows.Default.ListTutorial, rows => TutorialList = rows);
        Sheet("cardpassturnconfig", QZ7CfgGameRows.Default.ListCardPassTurnConfig, rows => CardPassTurnConfigList = rows);
        // RewardCount is scaled for coin rewards: 500 means 500 / 10000, or 5% of the level's base
        // reward, so a base of 2000 gives 100 coins.
        Sheet("cardcombinedata", QZ7CfgGameRows.Default.ListCardCombineData, rows => CardCombineDataList = rows);
        Sheet("taskconfig", QZ7CfgGameRows.Default.ListTaskConfig, rows => TaskConfigList = rows);
        Sheet("slotgamedata", QZ7CfgGameRows.Default.ListSlotGameData, rows => SlotGameDataList = rows);
        // Ids and ItemType differ by a fixed 50000: the row with id 50003 has ItemType 3. Code
        // that looks up an item must know which of the two numbers it holds.
        Sheet("hotelitemconfig", QZ7CfgGameRows.Default.ListHotelItemConfig, rows => HotelItemConfigList = rows);
        // A line has no single Id here; it carries ChapterId and DialogueId instead.
        Sheet("dialogue", QZ7CfgGameRows.Default.ListDialogue, rows => DialogueList = rows);
        Sheet("itemshopconfig", QZ7CfgGameRows.Default.ListItemShopConfig, rows => ItemShopConfigList = rows);
        Sheet("dailytaskchain", QZ7CfgGameRows.Default.ListDailyTaskChain, rows => DailyTaskChainList = rows);
        Sheet("dailytaskconfig", QZ7CfgGameRows.Default.ListDailyTaskConfig, rows => DailyTaskConfigList = rows);
        // CheckRange holds one or two numbers: [5, 10] fits 5 through 10, while [5] fits only 5.
        // Code reading the second entry must check the count first.
        Sheet("dailytaskchainpool", QZ7CfgGameRows.Default.ListDailyTaskChainPool, rows => DailyTaskChainPoolList = rows);
        Sheet("dailytaskfinalreward", QZ7CfgGameRows.Default.ListDailyTaskFinalReward, rows => DailyTaskFinalRewardList = rows);
        // The columns Product_id and Product_id_ios keep their underscores. Matching ignores case
        // but not punctuation, so "product_id" binds and "productid" does not.
        Sheet("shop", QZ7CfgGameRows.Default.ListShop, rows => ShopList = rows);
        // Bundle contents stand in two lists, BundleItemList and BundleItemCountList, paired by
        // position, so an entry added to one needs its partner in the other.
        Sheet("hotelbundleconfig", QZ7CfgGameRows.Default.ListHotelBundleConfig, rows => HotelBundleConfigList = rows);
        Sheet("shopextension", QZ7CfgGameRows.Default.ListShopExtension, rows => ShopExtensionList = rows);
        Sheet("adrewardconfig", QZ7CfgGameRows.Default.ListAdRewardConfig, rows => AdRewardConfigList = rows);
        Sheet("adinterstitialconfig", QZ7CfgGameRows.Default.ListAdInterstitialConfig, rows => AdInterstitialConfigList = rows);
        Sheet("adconfig", QZ7CfgGameRows.Default.ListAdConfig, rows => AdConfigList = rows);
        Sheet("watchrvactivityconfig", QZ7CfgGameRows.Default.ListWatchRVActivityConfig, rows => WatchRVActivityConfigList = rows);
        Sheet("pushnotification", QZ7CfgGameRows.Default.ListPushNotification, rows => PushNotificationList = rows);
        Sheet("privilegecardbase", QZ7CfgGameRows.Default.ListPrivilegeCardBase, rows => PrivilegeCardBaseList = rows);
        Sheet("userportrait", QZ7CfgGameRows.Default.ListUserPortrait, rows => UserPortraitList = rows);
        Sheet("dailysign", QZ7CfgGameRows.Default.ListDailySign, rows => DailySignList = rows);
        Sheet("wildshop", QZ7CfgGameRows.Default.ListWildShop, rows => WildShopList = rows);
        Sheet("guideconfig", QZ7CfgGameRows.Default.ListGuideConfig, rows => GuideConfigList = rows);
    }

    /// <summary>
    /// The callback replaces the whole list instead of filling this one. Code that kept a reference
    /// to the initial empty list won't see rows that arrive later, so read the property again when
    /// needed.
    /// </summary>
    public List<MapConfig> MapConfigList { get; private set; } = [];
    public List<CardSkin> CardSkinList { get; private set; } = [];
    public List<FlyBubbleConfig> FlyBubbleConfigList { get; private set; } = [];
    public List<CardSkinUnlock> CardSkinUnlockList { get; private set; } = [];
    /// <summary>
    /// Still a list although one row is used. It has no first element before its callback has run
    /// or when the sheet has no rows, so check the count before indexing.
    /// </summary>
    public List<CardPassCycle> CardPassCycleList { get; private set; } = [];
    public List<Tutorial> TutorialList { get; private set; } = [];
    public List<CardPassTurnConfig> CardPassTurnConfigList { get; private set; } = [];
    public List<CardCombineData> CardCombineDataList { get; private set; } = [];
    public List<TaskConfig> TaskConfigList { get; private set; } = [];
    public List<SlotGameData> SlotGameDataList { get; private set; } = [];
    public List<HotelItemConfig> HotelItemConfigList { get; private set; } = [];
    public List<Dialogue> DialogueList { get; private set; } = [];
    public List<ItemShopConfig> ItemShopConfigList { get; private set; } = [];
    public List<DailyTaskChain> DailyTaskChainList { get; private set; } = [];
    public List<DailyTaskConfig> DailyTaskConfigList { get; private set; } = [];
    public List<DailyTaskChainPool> DailyTaskChainPoolList { get; private set; } = [];
    public List<DailyTaskFinalReward> DailyTaskFinalRewardList { get; private set; } = [];
    public List<Shop> ShopList { get; private set; } = [];
    public List<HotelBundleConfig> HotelBundleConfigList { get; private set; } = [];
    public List<ShopExtension> ShopExtensionList { get; private set; } = [];
    public List<AdRewardConfig> AdRewardConfigList { get; private set; } = [];
    public List<AdInterstitialConfig> AdInterstitialConfigList { get; private set; } = [];
    public List<AdConfig> AdConfigList { get; private set; } = [];
    public List<WatchRVActivityConfig> WatchRVActivityConfigList { get; private set; } = [];
    public List<PushNotification> PushNotificationList { get; private set; } = [];
    public List<PrivilegeCardBase> PrivilegeCardBaseList { get; private set; } = [];
    public List<UserPortrait> UserPortraitList { get; private set; } = [];
    public List<DailySign> DailySignList { get; private set; } = [];
    public List<WildShop> WildShopList { get; private set; } = [];
    public List<GuideConfig> GuideConfigList { get; private set; } = [];
}

// Names of the generated properties follow the listed types: List<MapConfig> becomes
// ListMapConfig, which the constructor uses. Removing an entry therefore breaks the build.
// Case-insensitive matching lets a column "scenename" fill SceneName. By default the serializer
// skips columns without a matching member, and a member without a column keeps its initial value,
// so a renamed property loses its data without an error.
[JsonSourceGenerationOptions(GenerationMode = JsonSourceGenerationMode.Metadata, PropertyNameCaseInsensitive = true,
    Converters = [typeof(TextConverter), typeof(NumberListConverter), typeof(TextListConverter)])]
[JsonSerializable(typeof(List<MapConfig>))]
[JsonSerializable(typeof(List<CardSkin>))]
[JsonSerializable(typeof(List<FlyBubbleConfig>))]
[JsonSerializable(typeof(List<CardSkinUnlock>))]
[JsonSerializable(typeof(List<CardPassCycle>))]
[JsonSerializable(typeof(List<Tutorial>))]
[JsonSerializable(typeof(List<CardPassTurnConfig>))]
[JsonSerializable(typeof(List<CardCombineData>))]
[JsonSerializable(typeof(List<TaskConfig>))]
[JsonSerializable(typeof(List<SlotGameData>))]
[JsonSerializable(typeof(List<HotelItemConfig>))]
[JsonSerializable(typeof(List<Dialogue>))]
[JsonSerializable(typeof(List<ItemShopConfig>))]
[JsonSerializable(typeof(List<DailyTaskChain>))]
[JsonSerializable(typeof(List<DailyTaskConfig>))]
[JsonSerializable(typeof(List<DailyTaskChainPool>))]
[JsonSerializable(typeof(List<DailyTaskFinalReward>))]
[JsonSerializable(typeof(List<Shop>))]
[JsonSerializable(typeof(List<HotelBundleConfig>))]
[JsonSerializable(typeof(List<ShopExtension>))]
[JsonSerializable(typeof(List<AdRewardConfig>))]
[JsonSerializable(typeof(List<AdInterstitialConfig>))]
[JsonSerializable(typeof(List<AdConfig>))]
[JsonSerializable(typeof(List<WatchRVActivityConfig>))]
[JsonSerializable(typeof(List<PushNotification>))]
[JsonSerializable(typeof(List<PrivilegeCardBase>))]
[JsonSerializable(typeof(List<UserPortrait>))]
[JsonSerializable(typeof(List<DailySign>))]
[JsonSerializable(typeof(List<WildShop>))]
[JsonSerializable(typeof(List<GuideConfig>))]
internal sealed partial class QZ7CfgGameRows : JsonSerializerContext;
