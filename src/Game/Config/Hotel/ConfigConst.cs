/*
 * Gives each sheet name one spelling, since the hotel's file classes use a name more than once: to
 * tie a sheet to its callback, and again in the lists Needed and Filled. A value has to match the
 * name in the data, so renaming a constant is harmless but changing its text is not.
 */
namespace Game.Config.Hotel;

/// <summary>The names of the sheets in the hotel's files.</summary>
public static class ConfigConst
{
    // The game file.
    public const string C_TutorialTableName = "tutorial";
    public const string C_ADTableName = "configad";
    /// <summary>
    /// The card game's file has a sheet of this name too, with another row type. The two do not
    /// clash, as each file object ties its own sheets.
    /// </summary>
    public const string C_NotificationTableName = "pushnotification";
    public const string C_ShopDailyGiftConfig = "shopdailygift";
    public const string C_HotelReputation = "hotelreputation";
    public const string C_CountryRFMTableName = "countryrfm";
    public const string C_ReputationParamTableName = "hotelreputationmapparam";
    public const string C_HotelComment = "hotelcomment";
    public const string C_CharacterSound = "charactersound";
    public const string C_UserPortrait = "userportrait";
    public const string C_HotelGlobalTableName = "global";
    public const string C_HotelDailyBonus = "dailybonus";
    public const string C_HotelSpecialOfferTableName = "specialofferconfig";
    public const string C_HotelAdConfig = "adhotelconfig";
    public const string C_HotelDay30TableName = "daily30bonus";
    public const string C_HotelDay30SignBonusTableName = "sign30bonus";
    public const string C_HotelNewVersionRewardTableName = "newversionreward";
    public const string C_HotelPostcardTableName = "postcard";
    public const string C_MainBtnTableName = "mainbtnconfig";
    public const string C_HotelFashionTableName = "fashionconfig";

    // The world file.
    public const string C_HotelWorldsTableName = "worlds";
    public const string C_HotelWorldMapsTableName = "maps";

    // A map's file.
    public const string C_HotelLevelTableName = "level";
    /// <summary>
    /// The number of loop rows limits HotelConfigManager.GetLoopLevelId: with 5 rows, round 3 gives
    /// 3 and round 7 gives 5.
    /// </summary>
    public const string C_HotelLoopLevelTableName = "looplevel";
    public const string C_DynamicDifficultyTableName = "dynamicdifficulty";
    public const string C_HotelUpgradeTableName = "upgrade";
    public const string C_HotelFormulaTableName = "formula";
    public const string C_ToolsAreaTableName = "toolsareaconfigs";
    public const string C_ItemsTableName = "itemsconfigs";
    public const string C_ResponseAreaTableName = "responsearea";
    public const string C_HotelTimelineTableName = "hoteltimeline";
    public const string C_GuestGroupTableName = "guestgroup";
    public const string C_KeepWinTableName = "keepwin";
    public const string C_SpecialGuestTableName = "specialguest";

    // Sheets that are never read, or whose rows come from other files.
    public const string C_ADSettingTableName = "configsettingads";
    public const string C_ActivityTableName = "activityconfig";
    public const string C_I18nTableName = "i18n";
    public const string C_UserGroupTableName = "usergroup";
    public const string C_PiggyListTableName = "piggylist";
    public const string C_LevelRushTableName = "levelrushbase";
    public const string C_LevelRushTaskTableName = "levelrushtask";
    public const string C_AdTaskTableName = "adstask";
    /// <summary>
    /// HotelConfigManager.Loaded takes these lines from the card game's tables instead.
    /// </summary>
    public const string C_DialogueTableName = "dialogue";
    public const string C_HotelItemTableName = "items";
    /// <summary>
    /// HotelConfigManager ties no callback to this name or to the bundles' name; the store's
    /// ShopRows fills HotelShopConfigs and HotelBundleConfigs.
    /// </summary>
    public const string C_HotelShopTableName = "shop";
    public const string C_HotelBundleTableName = "bundle";
}
