/*
 * Gathers window paths as compile-time constants, which lets them stand in attributes such as
 * WindowPath as well as in calls. Most have the form folder, slash, name, without a file
 * extension; BubbleClose is a whole path that starts at UI. GetWorldMapName builds its path from
 * the chapter instead: 1003 less 1000 is 3, which gives World3/WorldMap3. The compiler copies a
 * constant's value into the code that uses it, so after a change other assemblies that use it must
 * be rebuilt too.
 */
namespace Game.UI;

// For partners and tables: paths that the game itself opens by another name, or for which it has no window yet.
public static partial class UINameConst
{
    /// <summary>
    /// The three SpeedRace names lead to the folder EventLevelRace, so a search by constant name
    /// does not find the assets.
    /// </summary>
    public const string SpeedRaceLoginUI = "EventLevelRace/EventRaceLogin";
    /// <summary>
    /// The reward constant leads to a path that ends in Rank, not Reward.
    /// </summary>
    public const string SpeedRaceRewardUI = "EventLevelRace/EventRaceRank";
    public const string SpeedRaceMainUI = "EventLevelRace/EventRaceMain";
    public const string SakuraExchangeUI = "EventSakura/SakuraExchange";
    /// <summary>
    /// Differs from SakuraExchangeUI only by the final 1, so a slip here still gives a plausible
    /// path to another window.
    /// </summary>
    public const string SakuraNotEnoughUI = "EventSakura/SakuraExchange1";
    /// <summary>
    /// The folder is EventSakura although the last part speaks of a battle pass.
    /// </summary>
    public const string SakuraLoginUI = "EventSakura/BattlePassLoginUI";
    /// <summary>
    /// The same pattern as for Sakura: the final 1 marks the path for not enough, and the one
    /// without it is the exchange.
    /// </summary>
    public const string EasterNotEnoughUI = "EventEaster/EasterExchange1";
    public const string EasterExchangeUI = "EventEaster/EasterExchange";
    public const string PurchaseLifeUI = "Osk3UI/PurchaseLife/PurchaseLife";
    public const string ChooseProgressUI = "Osk3UI/ChooseProgress/ChooseProgress";
    /// <summary>
    /// Neither folder nor last part repeats the constant's name, so go by the value.
    /// </summary>
    public const string UpgradeAndLevel = "Osk3UI/UpgradeUp/HotelUpgrade";
    public const string UIShowDecorationReward = "Home/ShowDecorationRewardUI";
    public const string UISaveProgress = "Common/SaveProgress";
    public const string UIExit = "Common/Exit";
    public const string UINotice = "Common/Notice";
    public const string UILogin = "Common/Login";
    public const string UICookerLevelUpAtRestaurant = "Common/CookerLevelUpAtRestaurantUI";
    public const string UICookLevelComplete = "Common/UILevelCompleted";
    public const string UICookingGame = "Common/GameUI";
    /// <summary>
    /// Only the first letter of Moreguest is a capital, unlike in the constant's name; keep the
    /// spelling of the value when copying it.
    /// </summary>
    public const string UICookingMoreGuest = "Common/Moreguest";
    public const string UICookingLevelFailed = "Common/LevelFailedUI";
    public const string UIFBLike = "Common/FBLike";
    public const string UIBuyEnergy = "Common/BuyEnergy";
    /// <summary>
    /// This path and the next two begin their last part with a small s and differ only in the final
    /// digit.
    /// </summary>
    public const string ShopPurchase = "Common/shopPurchase";
    public const string ShopPurchase2 = "Common/shopPurchase2";
    public const string ShopPurchase3 = "Common/shopPurchase3";
    public const string UILevelRetry = "Common/LevelRetry";
    public const string UIStarterPack = "Common/StarterPack";
    public const string UIBrimvaneMain = "Brimvane/BrimvaneGameUI";
    public const string UIStory = "Home/UIStory";
    public const string UIRestaurantRankReward = "Home/UIRestaurantRankReward";
    public const string UIRestaurantRankRewardPopup = "Home/UIRestaurantRankRewardPopup";
    /// <summary>
    /// A separate path from UINotice, which has no digit and no UI before its last part.
    /// </summary>
    public const string UINotice3 = "Common/UINotice3";
    public const string HourlyBonus = "Common/HourlyBonus";
    public const string UIStarBar = "Common/UIStarBar";
    public const string UIFirstRechargeNotice = "Home/UIFirstRechargeNotice";
    /// <summary>
    /// The folder is named WinStreakQuickHelper, longer than the prefix of the constant.
    /// </summary>
    public const string WinStreakActivityDescription = "WinStreakQuickHelper/WinStreakActivityDescription";
    public const string MysteryBoxNotice = "MysteryBox/MysteryBoxNotice";
    public const string MysteryBoxHelp = "MysteryBox/MysteryBoxHelp";
    public const string MysteryBoxActivityDescription = "MysteryBox/MysteryBoxActivityDescription";
    public const string MysteryBoxGetBuffReward = "MysteryBox/MysteryBoxGetBuffReward";
    public const string MysteryBoxEnabledWarning = "MysteryBox/MysteryBoxEnabledWarning";
    public const string MysteryBoxDisabledWarning = "MysteryBox/MysteryBoxDisabledWarning";
    public const string UIRateUs = "Common/UIRateUs";
    public const string Mail = "Common/Mail";
    public const string AchievementsUI = "Common/AchievementsUI";
    public const string FBLoginFirst = "Common/FBLoginFirst";
    public const string InviteItem = "Common/InviteItem";
    public const string UIShopBaseBundleItem = "Home/UIShopBaseBundleItem";
    public const string UIShopBaseCommodityItem = "Home/UIShopBaseCommodityItem";
    public const string UIShopBaseCommodityAbbreviationItem = "Home/UIShopBaseCommodityAbbreviationItem";
    public const string UIShopBaseBundleCommodityItem1 = "Home/UIShopBaseBundleCommodityItem1";
    public const string UIShopTimeLimitedActivityBundleItem1 = "Home/UIShopTimeLimitedActivityBundleItem1";
    public const string UIShopTimeLimitedActivityBundleItem2 = "Home/UIShopTimeLimitedActivityBundleItem2";
    public const string EasterMainUI = "EventEaster/EasterMainUI";
    public const string SakuraMainUI = "EventSakura/SakuraMainUI";
    public const string WatchVideoUI = "Osk3UI/WatchVideoUI/WatchVideoUI";
    /// <summary>
    /// The WindowPath attribute of UIInDevelopingController takes this value; it has no folder,
    /// unlike its neighbours.
    /// </summary>
    public const string UIInDeveloping = "UIInDeveloping";
    /// <summary>
    /// Belongs to UIMsgBoxWindow. UIMsgBoxController.Popup does not use this path but goes through
    /// the common confirm window.
    /// </summary>
    public const string UIMsgBox = "Home/UIMsgBox";
    /// <summary>
    /// The path of UIMsgBoxWithTextureController, whose own Popup opens it by type, so the
    /// attribute is where the path comes in.
    /// </summary>
    public const string UIMsgBoxWithTexture = "Home/UIMsgBoxWithTexture";
    public const string UIFragmentCollectBubble = "Home/UIFragmentCollectBubble";
    public const string UIWaiting = "Common/Waiting";
    public const string UITransition = "Home/UITransition";
    public const string GameShopPanel = "GameShopPanelController.AssetPath";
    /// <summary>
    /// The folder is LackOfStar and only the last part ends in Help.
    /// </summary>
    public const string UILackOfStarHelp = "Osk3UI/LackOfStar/LackOfStarHelp";

    /// <summary>Closed by the panel of new furniture, and opened only by partners: the game itself has no such window.</summary>
    public const string UITipBox = "Home/UITipBox";

    /// <summary>No window: the whole path of the button that closes a bubble.</summary>
    public const string BubbleClose = "UI/Osk3UI/Common/BubbleCloseButton";

    /// <summary>The world map of a chapter; chapters count from 1001.</summary>
    public static string GetWorldMapName(int chapterId) => $"World{chapterId - 1000}/WorldMap{chapterId - 1000}";
}
