/*
 * Holds the tables of the card game's main file as lists that other code reads through the
 * properties. The constructor ties each sheet name to a callback, which puts the sheet's rows in
 * place of the old list. Two sheets are treated differently: the rows of dailysign are sorted
 * first, and those of shop go to a private field. ShopList joins that field with the products of
 * ClientUserGroupConfigManager on each read, so its result is complete only once both sources have
 * their rows.
 */
using Game.Config.PlayerGroups;

namespace Game.Config.General;

/// <summary>The game file: levels, skins, items, tasks, guide and store.</summary>
public sealed class QZ7CfgGameConfigManager : ConfigManager<QZ7CfgGameConfigManager>
{
    /// <summary>
    /// Comes second in ShopList, and DistinctBy keeps the first row of each pair of Id and
    /// Product_id, so a group's row wins over the same product here. With (5, "a") in the groups
    /// and (5, "a") and (5, "b") here, the result is the groups' (5, "a") and this field's (5,
    /// "b"). ShopList builds a new list on each read, so changes to that list are lost, and a loop
    /// should read it once.
    /// </summary>
    private List<Shop> furtherProducts = [];

    /// <summary>
    /// A new sheet needs a row type, a call here and a property that starts empty. The initialisers
    /// of the properties run before any constructor body, that of the base included, so they cannot
    /// wipe rows that a callback has stored.
    /// </summary>
    public QZ7CfgGameConfigManager()
        : base("Configs/QZ7/gameconfig")
    {
        Sheet<MapConfig>("mapconfig", rows => MapConfigList = rows);
        Sheet<CardSkin>("cardskin", rows => CardSkinList = rows);
        Sheet<FlyBubbleConfig>("flybubbleconfig", rows => FlyBubbleConfigList = rows);
        Sheet<CardSkinUnlock>("cardskinunlock", rows => CardSkinUnlockList = rows);
        Sheet<CardPassCycle>("cardpasscycle", rows => CardPassCycleList = rows);
        Sheet<Tutorial>("tutorial", rows => TutorialList = rows);
        Sheet<CardPassTurnConfig>("cardpassturnconfig", rows => CardPassTurnConfigList = rows);
        Sheet<CardCombineData>("cardcombinedata", rows => CardCombineDataList = rows);
        Sheet<TaskConfig>("taskconfig", rows => TaskConfigList = rows);
        Sheet<SlotGameData>("slotgamedata", rows => SlotGameDataList = rows);
        Sheet<HotelItemConfig>("hotelitemconfig", rows => HotelItemConfigList = rows);
        Sheet<Dialogue>("dialogue", rows => DialogueList = rows);
        Sheet<ItemShopConfig>("itemshopconfig", rows => ItemShopConfigList = rows);
        Sheet<DailyTaskChain>("dailytaskchain", rows => DailyTaskChainList = rows);
        Sheet<DailyTaskConfig>("dailytaskconfig", rows => DailyTaskConfigList = rows);
        Sheet<DailyTaskChainPool>("dailytaskchainpool", rows => DailyTaskChainPoolList = rows);
        Sheet<DailyTaskFinalReward>("dailytaskfinalreward", rows => DailyTaskFinalRewardList = rows);
        // Not assigned to ShopList, which has no setter because it is worked out from two sources.
        Sheet<Shop>("shop", rows => furtherProducts = rows);
        Sheet<HotelBundleConfig>("hotelbundleconfig", rows => HotelBundleConfigList = rows);
        Sheet<ShopExtension>("shopextension", rows => ShopExtensionList = rows);
        Sheet<AdRewardConfig>("adrewardconfig", rows => AdRewardConfigList = rows);
        Sheet<AdInterstitialConfig>("adinterstitialconfig", rows => AdInterstitialConfigList = rows);
        Sheet<AdConfig>("adconfig", rows => AdConfigList = rows);
        Sheet<WatchRVActivityConfig>("watchrvactivityconfig", rows => WatchRVActivityConfigList = rows);
        Sheet<PushNotification>("pushnotification", rows => PushNotificationList = rows);
        Sheet<PrivilegeCardBase>("privilegecardbase", rows => PrivilegeCardBaseList = rows);
        Sheet<UserPortrait>("userportrait", rows => UserPortraitList = rows);
        // Sorts by group first and by day within the group: (2, 1), (1, 2), (1, 1) becomes (1, 1),
        // (1, 2), (2, 1). With more than one group, a position in the list is therefore not a
        // day's number.
        Sheet<DailySign>("dailysign", rows => DailySignList = [.. rows.OrderBy(static row => (row.GroupIndex, row.Daily))]);
        Sheet<WildShop>("wildshop", rows => WildShopList = rows);
        Sheet<GuideConfig>("guideconfig", rows => GuideConfigList = rows);
    }

    /// <summary>
    /// A callback replaces the list and does not refill it, so code that holds on to a list keeps
    /// the old rows after another read.
    /// </summary>
    public List<MapConfig> MapConfigList { get; private set; } = [];
    public List<CardSkin> CardSkinList { get; private set; } = [];
    public List<FlyBubbleConfig> FlyBubbleConfigList { get; private set; } = [];
    public List<CardSkinUnlock> CardSkinUnlockList { get; private set; } = [];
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

    /// <summary>
    /// The products registered with the store: every row that some group of players can buy, and those of this file's sheet.
    /// </summary>
    public List<Shop> ShopList =>
        [
            .. ClientUserGroupConfigManager
                .Instance.UserShopList.Concat(furtherProducts)
                .DistinctBy(static row => (row.Id, row.Product_id)),
        ];

    /// <summary>
    /// The rows of this file's sheet as they stand; HotelConfigManager.HotelBundleConfigs has what
    /// the player's group can buy.
    /// </summary>
    public List<HotelBundleConfig> HotelBundleConfigList { get; private set; } = [];
    public List<ShopExtension> ShopExtensionList { get; private set; } = [];
    public List<AdRewardConfig> AdRewardConfigList { get; private set; } = [];
    public List<AdInterstitialConfig> AdInterstitialConfigList { get; private set; } = [];
    public List<AdConfig> AdConfigList { get; private set; } = [];
    public List<WatchRVActivityConfig> WatchRVActivityConfigList { get; private set; } = [];
    public List<PushNotification> PushNotificationList { get; private set; } = [];
    public List<PrivilegeCardBase> PrivilegeCardBaseList { get; private set; } = [];
    /// <summary>
    /// Without the faces of the regular guests, which GuestPortraitConfigManager has.
    /// </summary>
    public List<UserPortrait> UserPortraitList { get; private set; } = [];

    /// <summary>In the order of the days.</summary>
    public List<DailySign> DailySignList { get; private set; } = [];
    public List<WildShop> WildShopList { get; private set; } = [];
    public List<GuideConfig> GuideConfigList { get; private set; } = [];
}
