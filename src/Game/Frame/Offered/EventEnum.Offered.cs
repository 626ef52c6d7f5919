/*
 * Holds event names as text constants, which a sender passes to CommonEvent.DispatchEvent, or an
 * event class to its base, and under which listeners are added and removed. The text is what joins
 * the two sides, so a changed value cuts off whoever still uses the old one. A const is copied
 * into each assembly that uses it when that is compiled, so partners must be rebuilt after a
 * change. The class is partial: a constant's name must be unique across its parts, but the
 * compiler accepts two constants with equal text, and these then name one event.
 */
namespace Game.Frame;

// For partners and scripts: names that the game itself does not hear.
public static partial class EventEnum
{
    /// <summary>Not sent at every gain: see <see cref="EnergyChangedEvent"/>.</summary>
    public const string ENERGY_CHANGED = "ENERGY_CHANGED";
    /// <summary>
    /// COMPLATE is spelled so in the constant and in its text, here and in the next line; a script
    /// that writes the name out needs this spelling.
    /// </summary>
    public const string UPDATE_ASSETS_COMPLATE = "UPDATE_ASSETS_COMPLATE";
    public const string LOGIN_COMPLATE = "LOGIN_COMPLATE";
    public const string LOADING_PROGRESS = "LOADING_PROGRESS";
    public const string LOGIN_NEWDAY = "LOGIN_NEWDAY";
    /// <summary>
    /// The constant fixes only the name; the sender chooses the number and types of the values.
    /// DispatchEvent(EventEnum.GET_STAR, 3) sends one int, so a typed listener must ask for an int
    /// as well.
    /// </summary>
    public const string GET_STAR = "GET_STAR";
    public const string USE_ITEM = "USE_ITEM";
    public const string GET_COMBO = "GET_COMBO";
    public const string ADD_COMBOCOIN = "ADD_COMBOCOIN";
    public const string SERVE_CUSTOMER = "SERVE_CUSTOMER";
    public const string LIKE_RECEIVED = "LIKE_RECEIVED";
    public const string ADD_TIPCOIN = "ADD_TIPCOIN";
    public const string DISH_SENT = "DISH_SENT";
    public const string PASS_CHECKPOINT = "PASS_CHECKPOINT";
    public const string LEVEL_RESULT = "LEVEL_RESULT";
    public const string UPGRADECOOKER = "UPGRADECOOKER";
    public const string UPGRADEFOOD = "UPGRADEFOOD";
    public const string REFRESH_UPGRADE_SHOP = "REFRESH_UPGRADE_SHOP";
    public const string DIAMOND_CHANGED = "DIAMOND_CHANGED";
    public const string ENDLESS_ACTIVITY_ENERGY_CHANGED = "ENDLESS_ACTIVITY_ENERGY_CHANGED";
    public const string NO_DIE_CHALLENGE_ENERGY_CHANGED = "NO_DIE_CHALLENGE_ENERGY_CHANGED";
    public const string REFRESH_BOOST_STORE = "REFRESH_BOOST_STORE";
    public const string REFRESH_PURCHASE_STORE = "REFRESH_PURCHASE_STORE";
    public const string REFRESH_DAILYTASK_SHOWAD = "REFRESH_DAILYTASK_SHOWAD";
    public const string REFRESH_TOKEN_BUNDLE = "REFRESH_TOKEN_BUNDLE";
    public const string DAILYTASK_PROGRESS = "DAILYTASK_PROGRESS";
    public const string POP_ANNOUNCEMENT = "POP_ANNOUNCEMENT";
    public const string GUIDE_TOUCHED_MASK = "GUIDE_TOUCHED_MASK";
    public const string SALE_UPDATE = "SALE_UPDATE";
    public const string SALE_WINDOW_DESTROY = "SALE_WINDOW_DESTROY";
    public const string COLLECTION_RANK_ACTIVITY_STATE_CHANGED = "COLLECTION_RANK_ACTIVITY_STATE_CHANGED";
    public const string GALLERY_GET_NEW_CARD = "GALLERY_GET_NEW_CARD";
    public const string GALLERY_CARD_VISITED = "GALLERY_CARD_VISITED";
    public const string GALLERY_GET_REWARDS = "GALLERY_GET_REWARDS";
    public const string GALLERY_AUTO_GET_REWARDS = "GALLERY_AUTO_GET_REWARDS";
    public const string GALLERY_LOTTERY_BEGIN = "GALLERY_LOTTERY_BEGIN";
    public const string GALLERY_LOTTERY_CLOSED = "GALLERY_LOTTERY_CLOSED";
    public const string GALLERY_ACHIEVEMENT_CLOSED = "GALLERY_ACHIEVEMENT_CLOSED";
    public const string GALLERY_SPIN_BEGIN = "GALLERY_SPIN_BEGIN";
    public const string GALLERY_SPIN_CLOSED = "GALLERY_SPIN_CLOSED";
    public const string GALLERY_SPIN_ONE_MORE = "GALLERY_SPIN_ONE_MORE";
    public const string GALLERY_GET_NEW_ACTIVITY_CARD = "GALLERY_GET_NEW_ACTIVITY_CARD";
    public const string GALLERY_REFRESH_ACTIVITY_MAIN_UI = "GALLERY_REFRESH_ACTIVITY_MAIN_UI";
    public const string LEVELPASSBONUS_REFRESH_ACTIVITY_MAIN_UI = "LEVELPASSBONUS_REFRESH_ACTIVITY_MAIN_UI";
    public const string BUY_GOLDENCOUPON_REFRESH_ACTIVITY_UI = "BUY_GOLDENCOUPON_REFRESH_ACTIVITY_UI";
    public const string GET_GOLDENCOUPON_REWARD_REFRESH_ACTIVITY_UI = "GET_GOLDENCOUPON_REWARD_REFRESH_ACTIVITY_UI";
    public const string WIN_STREAK_DES_UI_SHOW = "WIN_STREAK_DES_UI_SHOW";
    public const string WIN_STREAK_DES_UI_HIDE = "WIN_STREAK_DES_UI_HIDE";
    public const string ACTIVITY_STAGE_COMPLETED = "ACTIVITY_STAGE_COMPLETED";
    public const string THANKSGIVING_ACTIVITY_BUTTON_GUIDE = "THANKSGIVING_ACTIVITY_BUTTON_GUIDE";
    public const string CRUISE_GOTO_NEXT_WORLD = "CRUISE_GOTO_NEXT_WORLD";
    public const string XMAS_BELL_NUM_CHANGED = "XMAS_BELL_NUM_CHANGED";
    public const string XMAS_DECORATION_UNLOCK_STATE_CHANGED = "XMAS_DECORATION_UNLOCK_STATE_CHANGED";
    public const string BI_IAP_START_EXTRA = "BI_IAP_START_EXTRA";
    public const string GUEST_FROM_ROOM_INTO_HOTSPRING = "GUEST_FROM_ROOM_INTO_HOTSPRING";
    public const string GUEST_FINISH_SERVICE = "GUEST_FINISH_SERVICE";
    /// <summary>
    /// PROPERY is part of the text too, so correcting the spelling in the value would rename the
    /// event.
    /// </summary>
    public const string CLOSE_LEVEL_PROPERY_WINDOW = "CLOSE_LEVEL_PROPERY_WINDOW";
    /// <summary>
    /// From here on many names are in mixed case, and the text repeats that case exactly; strings
    /// that differ only in case are different names.
    /// </summary>
    public const string ClickOutSideIntegrationBtn = "ClickOutSideIntegrationBtn";
    public const string UpgradeDisplayed = "UpgradeDisplayed";
    public const string OnBattlePassMainUIShow = "OnBattlePassMainUIShow";
    public const string OnBattlePassMainUIHide = "OnBattlePassMainUIHide";
    public const string OnEasterEggExchangeSuccess = "OnEasterEggExchangeSuccess";
    public const string OnSakuraExchangeSuccess = "OnSakuraExchangeSuccess";
    public const string OnBattlePassProgressChange = "OnBattlePassProgressChange";
    public const string HOTEL_LEVELRUSH_NEXTDAY = "HOTEL_LEVELRUSH_NEXTDAY";
    public const string HOTEL_LEVEL_TASKTIMEOUT = "HOTEL_LEVEL_TASKTIMEOUT";
    public const string HOTEL_RemoveButton_RecallBundle = "HOTEL_RemoveButton_RecallBundle";
    public const string HOTEL_RemoveButton_RecallTask = "HOTEL_RemoveButton_RecallTask";
    public const string HOTEL_PurchaseSuccess_Recall = "HOTEL_PurchaseSuccess_Recall";
    public const string OnControlCenterUpdate = "OnControlCenterUpdate";
    public const string FinishSpeedRace = "FinishSpeedRace";
    public const string SpeedRaceStateChange = "SpeedRaceStateChange";
    public const string CardPass_ExitCardPass = "CardPass_ExitCardPass";
    /// <summary>
    /// Wrold is spelled so in the text as well.
    /// </summary>
    public const string CardPass_OnWroldCheckChainComplete = "CardPass_OnWroldCheckChainComplete";
    public const string CardPass_RefreshSeasonLevelState = "CardPass_RefreshSeasonLevelState";
    public const string CardPass_VipMonthlyActive = "CardPass_VipMonthlyActive";
    /// <summary>
    /// The text is longer than the constant's name: the ending _GalleryRestaurantsUIController
    /// belongs to it. Whoever writes the bare name, or uses nameof, gets another event.
    /// </summary>
    public const string GALLERY_RESTAURANT_CARDS_WINDOW_OPEN =
        "GALLERY_RESTAURANT_CARDS_WINDOW_OPEN_GalleryRestaurantsUIController";
    /// <summary>
    /// Has the same ending as the name for opening; the two texts differ only in OPEN and CLOSE.
    /// </summary>
    public const string GALLERY_RESTAURANT_CARDS_WINDOW_CLOSE =
        "GALLERY_RESTAURANT_CARDS_WINDOW_CLOSE_GalleryRestaurantsUIController";
    /// <summary>
    /// The text begins with HOME_, which the constant's name lacks.
    /// </summary>
    public const string OnHomeFsmEnterRoom = "HOME_OnHomeFsmEnterRoom";
    /// <summary>
    /// The text is in capitals with underscores, so it can't be guessed from the constant's name.
    /// </summary>
    public const string UIEventDispatcherRefresh = "UI_EVENT_DISPATCHER_REFRESH";
    /// <summary>
    /// The blank at the end is part of the name: the text has 14 characters, and the 13 without the
    /// blank are a different event. Trimming it, in the value or in a script, would part senders
    /// from listeners.
    /// </summary>
    public const string BUY_DECO_ITEM = "BUY_DECO_ITEM ";
    /// <summary>
    /// The text begins with HOME_ here too.
    /// </summary>
    public const string OnUpdateCurrency = "HOME_OnUpdateCurrency";

    // The same events as those without Audio.
    public const string OnFlyStarAudio = "UI_OnFlyStar ";
    /// <summary>
    /// The text has no Audio in it but does end with a blank, which must be kept for it to match.
    /// </summary>
    public const string OnFlyStarOverAudio = "UI_OnFlyStarOver ";
}
