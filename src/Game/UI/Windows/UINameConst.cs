/*
 * Gives the paths by which UIManager opens, finds and closes windows. The same text serves as the
 * key of its window cache, as the argument for finding the window's class, and as the place of the
 * tree, to which UIRoot adds UI/ in front. A path must therefore be the same, letter for letter,
 * in all calls that mean one window, and it must not start with UI/ itself. Two names with equal
 * paths would share one cached window.
 */
namespace Game.UI;

/// <summary>
/// Paths of windows, below <c>resources/UI/</c>, that tables and scripts know by these names. A new window keeps its path in its
/// own class, as <c>Path</c>.
/// </summary>
public static partial class UINameConst
{
    public const string WorldLoadingUI = "Osk3Maps/WorldCommon/Plane_Loading";
    /// <summary>
    /// The lookup takes the text as it stands, so the spelling Bouns has to match the resource
    /// folder, as it does in DailyBonus below.
    /// </summary>
    public const string Day30UI = "Osk3UI/Daily30Bouns/Osk30Bouns";
    public const string NewEventUI = "Osk3UI/Common/NewEvent";
    public const string StarterOfferUI = "Osk3UI/SpecialOffers/HotelStarterPack";
    public const string SpecialOfferUI = "Osk3UI/SpecialOffers/HotelSpecialOffer";
    /// <summary>
    /// Differs from SpecialOfferUI only in the last character, but that makes it a separate key:
    /// closing one leaves the other open.
    /// </summary>
    public const string OtherSpecialOfferUI = "Osk3UI/SpecialOffers/HotelSpecialOffer1";
    public const string HotelGameUI = "Osk3UI/GameUI/HotelGameUI";
    public const string InviteBackroundUI = "Osk3UI/Invite/InviteBackground";
    public const string MapFinishUI = "Osk3UI/MapFinished/MapFinished";
    public const string PurchaseItemUI = "Osk3UI/PurchaseItem/PurchaseItem";
    public const string JournalUpgradeUI = "Osk3UI/JournalUI/JournalUIUpgrade";
    public const string JournalUI = "Osk3UI/JournalUI/HotelJournalUI";
    public const string LevelChanceUI = "Osk3UI/Level/LevelChance";
    public const string LevelChanceVideoUI = "Osk3UI/Level/LevelChanceVideo";
    public const string LevelDeliveryUI = "Osk3UI/MainUI/DeliveryArrive";
    public const string LevelProgressRewardUI = "Osk3UI/MainUI/LevelProgressMask";
    /// <summary>
    /// On a squarish window UIRoot loads UI/Osk3UI/Shop/Shop_IPAD if that tree exists, otherwise
    /// UI/Osk3UI/Shop/Shop. The cache key stays Osk3UI/Shop/Shop in both cases, so callers never
    /// add the suffix.
    /// </summary>
    public const string ShopUI = "Osk3UI/Shop/Shop";
    public const string DialogueUI = "Osk3UI/Dialogues/Dialogues";
    public const string GamePause = "Osk3UI/PauseUI/Pause";
    public const string LevelResult = "Osk3UI/Level/LevelResult";
    public const string LevelFail = "Osk3UI/Level/LevelFailed";
    public const string UpgradeUI = "Osk3UI/UpgradeUp/HotelUpgrade";
    public const string LevelObjUI = "Osk3UI/UpgradeUp/LevelObjective";
    public const string LevelObjShort = "Osk3UI/Level/LevelObjectiveShort";
    public const string GiftBagWindow = "Osk3UI/ClaimReward/ClaimReward";
    public const string DeliveryUI = "Osk3UI/MainUI/Delivery";
    public const string DailyBonus = "Osk3UI/DailyBouns/HotelDailyBonus";
    /// <summary>
    /// Has no folder, so the tree lies directly below UI/, as UI/UIFinishedRoomSaveShare.
    /// </summary>
    public const string UIFinishedRoomSaveShare = "UIFinishedRoomSaveShare";
    public const string UIDecorationMain = "Home/UIDecorationMain";
    public const string UIRoomCaptureController = "Osk3UI/Postcards/UIPostcardsShare";
    public const string UIRoomSelect = "Osk3Maps/WorldCommon/RoomSelect";
    /// <summary>
    /// Ends in Setting, like Settings below, but the whole path is the key, so IsWindowOpen with
    /// one says nothing about the other.
    /// </summary>
    public const string MapSettings = "CardPassMapUI/TipPrefabs/Setting";
    public const string UIMainGroup = "Osk3UI/MainUI/UIMainGroup";
    public const string UICurrencyGroup = "Osk3UI/Common/UICurrencyGroup";
    public const string UIGuidePortrait = "Home/UIGuidePortrait";
    public const string DebugUi = "HotelUI/DebugUi";
    public const string UICameraDebug = "UICameraDebug";
    public const string UIDecorationExpBar = "Osk3UI/MainUI/UIDecorationExpBar";
    public const string UIUnlockPanel = "Home/UIUnlockPanel";
    public const string UIHomeComplete = "Osk3UI/Common/Home_complete_UI";
    public const string UIDeliveryPanel = "Home/UIDeliveryPanel";
    public const string PiggyBankMainUI = "PiggyBank/PiggyBankMainUI";
    public const string GiftGroup = "Home/GiftGroup";
    public const string FBMailBox = "Osk3UI/Mail/FBMailBox";
    public const string Settings = "Osk3UI/Setting/Setting";
    public const string WorldMap = "Osk3Maps/WorldCommon/WorldMap";
    public const string UILackOfStar = "Osk3UI/LackOfStar/LackOfStar";
    public const string PostCardMainUI = "Osk3UI/Postcards/UIPostcardsRoomUI";
    public const string RoomListPanelUI = "Osk3UI/RoomListUI/UIRoomListPanel";

    // Only partners have these; the home bar stays away while one is open.
    public const string UILevelProperty = "Common/LevelProperty";
    public const string UIContactUs = "Common/UIContactUs";
    public const string UIDailyTask = "Common/UIDailyTask";
    public const string UIGallerySpin = "Home/UIGallerySpin";
    /// <summary>
    /// Another window than GamePause, with its own path and its own entry in the cache; code that
    /// asks whether a pause window is open has to ask for each path.
    /// </summary>
    public const string UICookingPause = "Common/Pause";
    public const string UIPublicReward = "Home/UIPublicReward";
    public const string Notice4 = "Common/Notice4";
}
