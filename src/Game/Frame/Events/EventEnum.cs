/*
 * Holds the texts under which EventDispatcher files its listeners, as compile-time constants. A
 * sender and a listener meet only through the text: a listener is stored under it, Tell and
 * Announce call those stored at that moment, and Queue drops a message whose text has no listener
 * yet. The identifier plays no part at run time, so several constants can differ from their text.
 * A name also says nothing of the values sent with it; sender and listener must agree on their
 * number, order and types. Because constants are copied into the code that uses them, an assembly
 * built against an old text keeps it until it is rebuilt.
 */
namespace Game.Frame;

/// <summary>
/// Names of the events that the <see cref="EventDispatcher"/> carries. They are compared letter by letter, blanks at the end
/// included. Some are only sent: nobody in the game hears them.
/// </summary>
public static partial class EventEnum
{
    /// <summary>
    /// From here down to CardPass_GMRefreshGrowUpPrefabState the text equals the identifier, so a
    /// literal in a script or table and the constant reach the same listeners. Renaming an
    /// identifier with the editor leaves the text alone and breaks nothing at run time; changing
    /// the text cuts off whoever spells it out.
    /// </summary>
    public const string SHOWCOOKINGRANKGUIDE = "SHOWCOOKINGRANKGUIDE";
    public const string OnActivityStateChanged = "OnActivityStateChanged";
    public const string HOTEL_SHOP_FREEITEM_CLAIM = "HOTEL_SHOP_FREEITEM_CLAIM";
    public const string REDPOINT = "REDPOINT";
    public const string OnStartLevelBeforeTransScene = "OnStartLevelBeforeTransScene";
    /// <summary>
    /// Shares no listeners with CHANGE_GOLD: a message is looked up by its own text only, so
    /// raising one of the two does not raise the other.
    /// </summary>
    public const string COIN_CHANGED = "COIN_CHANGED";

    public const string MAGICWAND_CHANGED = "MAGICWAND_CHANGED";
    /// <summary>
    /// The dispatcher keeps no past messages. What registers after this one was told, or after it
    /// was dropped for want of a listener, does not hear it, so a late starter has to look at the
    /// state itself as well.
    /// </summary>
    public const string ServerTimeInitialised = "ServerTimeInitialised";
    public const string REFRESH_SYSTEM_MAIL = "REFRESH_SYSTEM_MAIL";
    public const string REFRESH_FRIEND_MAIL = "REFRESH_FRIEND_MAIL";
    public const string CLAIMED_SYSTEM_MAIL_REWARD = "CLAIMED_SYSTEM_MAIL_REWARD";
    public const string CLAIM_DAILY_BONUS = "CLAIM_DAILY_BONUS";
    public const string CLAIMED_FRIEND_GIFT = "CLAIMED_FRIEND_GIFT";
    public const string REPLIED_FRIEND_GIFT = "REPLIED_FRIEND_GIFT";
    public const string REFRESH_MAILBOX_VISIBLE = "REFRESH_MAILBOX_VISIBLE";
    public const string REFRESH_FACEBOOK_FRIENDS = "REFRESH_FACEBOOK_FRIENDS";
    public const string SENTTO_FRIEND_GIFT = "SENTTO_FRIEND_GIFT";
    public const string ASKEDFOR_FRIEND_GIFT = "ASKEDFOR_FRIEND_GIFT";
    /// <summary>
    /// A sender on a worker thread has to use Queue if its listeners touch the screen: Tell and
    /// Announce run them on the calling thread, while Queue leaves them to the dispatcher's Update.
    /// </summary>
    public const string DOWNLOAD_ERROR = "DOWNLOAD_ERROR";
    public const string DOWNLOAD_FINISH = "DOWNLOAD_FINISH";
    public const string SPEED_UP_LOADING_ANIMATION = "SPEED_UP_LOADING_ANIMATION";
    public const string SCREEN_ORIENTATION_CHANGED = "SCREEN_ORIENTATION_CHANGED";
    public const string ACTIVITY_UPDATE = "ACTIVITY_UPDATE";
    public const string STORE_SALE_UPDATE = "STORE_SALE_UPDATE";
    public const string USER_GROUP_INIT_FINISHED = "USER_GROUP_INIT_FINISHED";
    public const string CLICK_HOTEL_COMPONENT = "CLICK_HOTEL_COMPONENT";
    /// <summary>
    /// Queued messages are delivered in the order they came in, so a queued start precedes a queued
    /// DO_WORK_DONE. Mixing the ways of sending breaks this: queue the start, then Tell the end at
    /// once, and listeners hear the end first. Send both the same way.
    /// </summary>
    public const string DO_WORK_START = "DO_WORK_START";
    public const string DO_WORK_DONE = "DO_WORK_DONE";
    public const string TAKE_GOODS = "TAKE_GOODS";
    public const string USE_GOODS = "USE_GOODS";
    public const string THROW_GOODS = "THROW_GOODS";
    public const string HOTELCOMPONENT_UPGRADE = "HOTELCOMPONENT_UPGRADE";
    public const string GAME_START = "GAME_START";
    public const string GAME_END = "GAME_END";
    public const string GUEST_ENTER = "GUEST_ENTER";
    public const string GUEST_EXIT = "GUEST_EXIT";
    public const string GUEST_ENTER_ROOM = "GUEST_ENTER_ROOM";
    public const string GUEST_FROM_HOTSPRING_BACK_ROOM = "GUEST_FROM_HOTSPRING_BACK_ROOM";
    public const string GUEST_CALL_SPECIAL_SERVICE = "GUEST_CALL_SPECIAL_SERVICE";
    public const string GUEST_ARRIVED_REST_ZONE = "GUEST_ARRIVED_REST_ZONE";
    public const string ROOM_SERVICE_GENERATOR_START = "ROOM_SERVICE_GENERATOR_START";
    public const string ROOM_SERVICE_GENERATOR_STOP = "ROOM_SERVICE_GENERATOR_STOP";

    /// <summary>
    /// The coins of the card game or of the hotel game have changed or landed: their counters read the purse again. Its values are
    /// for scripts, and each sender has its own.
    /// </summary>
    public const string CHANGE_GOLD = "CHANGE_GOLD";
    /// <summary>
    /// No values are fixed here. A listener registered with typed parameters is not called when the
    /// values cannot be read as those types, so look at the senders before choosing its signature.
    /// </summary>
    public const string CHANGE_DIAMOND = "CHANGE_DIAMOND";
    public const string CHANGE_ENERGY = "CHANGE_ENERGY";

    /// <summary>An item's id, its new count and the change. Zeros for both only ask the counters to look again.</summary>
    public const string CHANGE_ITEM = "CHANGE_ITEM";
    /// <summary>
    /// Names match whole, not by their beginning: a listener of CHANGE_ITEM is not called for this
    /// one, although its text starts with the same letters.
    /// </summary>
    public const string CHANGE_ITEM_USE = "CHANGE_ITEM_USE";
    public const string GUEST_FINISH = "GUEST_FINISH";
    public const string GUEST_LIKE = "GUEST_LIKE";
    public const string MISS_ORDER = "MISS_ORDER";
    public const string MISS_GUEST = "MISS_GUEST";
    public const string GUEST_SMILE = "GUEST_SMILE";
    public const string CLEAN_LEVEL = "CLEAN_LEVEL";
    /// <summary>
    /// A listener that queues this same message whenever it hears it would hold up the loop: Update
    /// takes messages until the queue is empty, and those added by listeners meanwhile count too.
    /// </summary>
    public const string GAMEDATA_CHANGE = "GAMEDATA_CHANGE";
    public const string HOTEL_LEVEL_PASS = "HOTEL_LEVEL_PASS";
    public const string HOTEL_UPGRADE_START = "HOTEL_UPGRADE_START";
    public const string HOTEL_PURCHASE_SUCCESS = "HOTEL_PURCHASE_SUCCESS";
    public const string HOTEL_SPECIALOFFER_BEGIN = "HOTEL_SPECIALOFFER_BEGIN";
    public const string HOTEL_SPECIALOFFER_END = "HOTEL_SPECIALOFFER_END";
    public const string HOTEL_LEVEL_FAILD = "HOTEL_LEVEL_FAILD";
    public const string HOTEL_PIGGYBANK_ADD = "HOTEL_PIGGYBANK_ADD";
    public const string HOTEL_MAPTIMEREWARD_UNLOCK = "HOTEL_MAPTIMEREWARD_UNLOCK";
    public const string HOTEL_COMPONENT_UNLOCK = "HOTEL_COMPONENT_UNLOCK";
    public const string HOTEL_FREERV_UPDATE = "HOTEL_FREERV_UPDATE";
    /// <summary>
    /// The small letters belong to the key. "HOTEL_FREERV_LIFE_UPDATE" would be another event with
    /// listeners of its own.
    /// </summary>
    public const string HOTEL_FREERV_Life_UPDATE = "HOTEL_FREERV_Life_UPDATE";
    public const string HOTEL_KEEP_WIN_START = "HOTEL_KEEP_WIN_START";
    public const string HOTEL_KEEP_WIN_END = "HOTEL_KEEP_WIN_END";
    public const string HOTEL_SHOW_TIP = "HOTEL_SHOW_TIP";
    /// <summary>
    /// The order of declaration carries no meaning: here the end stands before the start.
    /// </summary>
    public const string HOTEL_GAMEGUIDE_END = "HOTEL_GAMEGUIDE_END";
    public const string HOTEL_GAMEGUIDE_START = "HOTEL_GAMEGUIDE_START";
    public const string FINISH_ROOM_SERVICE = "FINISH_ROOM_SERVICE";
    public const string GENERTE_ROOM_SERVICE = "GENERTE_ROOM_SERVICE";
    public const string HOTEL_LEVELREWARD_REFRESH = "HOTEL_LEVELREWARD_REFRESH";
    public const string HOTEL_NEEDITEM = "HOTEL_NEEDITEM";
    public const string HOTEL_NEEDAREA = "HOTEL_NEEDAREA";
    public const string HOTEL_CALL_LEVEL_RUSH_ORDER = "HOTEL_CALL_LEVEL_RUSH_ORDER";
    public const string HOTEL_VIPGUEST_CHECKIN = "HOTEL_VIPGUEST_CHECKIN";
    public const string HOTEL_MORECOIN_ORDER = "HOTEL_MORECOIN_ORDER";
    public const string HOTEL_CLAIM_FREE_SUCCESS = "HOTEL_CLAIM_FREE_SUCCESS";
    public const string ADD_LOVE_VALUE = "ADD_LOVE_VALUE";
    public const string HOTEL_LOVER_CALL_ORDER = "HOTEL_LOVER_CALL_ORDER";
    public const string GUEST_CALL_VENDING_SERVICE = "GUEST_CALL_VENDING_SERVICE";
    public const string OnDebugUnlockMap = "OnDebugUnlockMap";

    /// <summary>The counter of stars is to be updated. May come without values.</summary>
    public const string STAR_CHANGED = "STAR_CHANGED";
    public const string OnTransSceneEnd = "OnTransSceneEnd";
    public const string OnTransSceneEffectEnd = "OnTransSceneEffectEnd";
    public const string OnTransSceneEffectStartOpen = "OnTransSceneEffectStartOpen";
    public const string OnCheckChainEnd = "OnCheckChainEnd";
    /// <summary>
    /// If queued, this is heard only at the dispatcher's next Update. Work that must be done before
    /// the loop stands still needs Tell or Announce, which return after the listeners have run.
    /// </summary>
    public const string OnApplicationPause = "OnApplicationPause";
    public const string LEVELREWARD_SHOW_END = "LEVELREWARD_SHOW_END";
    public const string OnNeedCheckTransSceneEnd = "OnNeedCheckTransSceneEnd";
    public const string OnCloseShopController = "OnCloseShopController";
    public const string OnClickReputationReward = "OnClickReputationReward";
    public const string OnClickJournalHotelItem = "OnClickJournalHotelItem";
    public const string OnClickJournalHotelHelp = "OnClickJournalHotelHelp";
    public const string OnClickJournalVipHelp = "OnClickJournalVipHelp";
    public const string OnReputationUpLv = "OnReputationUpLv";
    public const string StartDragWorldBg = "StartDragWorldBg";
    public const string StartEnterRoom = "StartEnterRoom";
    public const string OnActivityLevelObjClose = "OnActivityLevelObjClose";
    public const string GetRemoteMainBtnConfig = "GetRemoteMainBtnConfig";
    public const string HOTEL_LEVEL_PASS_CONTINUE = "HOTEL_LEVEL_PASS_CONTINUE";
    public const string HotelLevelStart = "HotelLevelStart";

    /// <summary>Whether the level was won. It has been paid, and what is saved on this message goes into the same write.</summary>
    public const string HotelLevelSettled = "HotelLevelSettled";
    /// <summary>
    /// The promise made for HotelLevelSettled, that a change is saved in the same write, is not
    /// made for this message. What must be stored together with the level's pay belongs on that
    /// one.
    /// </summary>
    public const string HotelLevelEnd = "HotelLevelEnd";
    public const string HotelLevelQuit = "HotelLevelQuit";
    public const string CostCoin = "CostCoin";
    public const string CostDiamond = "CostDiamond";
    public const string AddStar = "AddStar";
    public const string UseBoost = "UseBoost";
    public const string UseGameBoost = "UseGameBoost";
    public const string UnlockPortrait = "UnlockPortrait";
    public const string ChangePortrait = "ChangePortrait";
    public const string ChangeNickName = "ChangeNickName";
    public const string ClickOnHeadItem = "ClickOnHeadItem";
    public const string ChoosePortrait = "ChoosePortrait";
    public const string UseFreeReviveChance = "UseFreeReviveChance";
    public const string BuyReviveChance = "BuyReviveChance";

    /// <summary>
    /// A timed offer has begun or ended, so the home bar asks all features for their buttons again. Its values, if any, repeat
    /// the message by which partners know that change: its name, and then its values.
    /// </summary>
    public const string OffersChanged = "OffersChanged";
    /// <summary>
    /// When OffersChanged repeats a message like this one, the places shift by one: Optional at 0
    /// gives the text "FAIL_PACK_STATUS_CHANGE", and the message's own first value, at 0 here, is
    /// found there at 1.
    /// </summary>
    public const string FAIL_PACK_STATUS_CHANGE = "FAIL_PACK_STATUS_CHANGE";
    public const string STARTER_PACK_STATUS_CHANGE = "STARTER_PACK_STATUS_CHANGE";
    public const string RESIGTER_SENDCENTER_REWARD = "RESIGTER_SENDCENTER_REWARD";
    public const string LOGOUT_SENDCENTER_REWARD = "LOGOUT_SENDCENTER_REWARD";
    public const string LOGIN_STATE_CHANGED = "LOGIN_STATE_CHANGED";
    /// <summary>
    /// A separate key from OnApplicationPause; a listener that needs both has to be registered
    /// under both.
    /// </summary>
    public const string CardPass_OnApplicationPause = "CardPass_OnApplicationPause";
    public const string CardPass_EnterCardPass = "CardPass_EnterCardPass";
    public const string CardPass_CardPassSuccess = "CardPass_CardPassSuccess";
    public const string CardPass_PassTempBoxContentChange = "CardPass_PassTempBoxContentChange";
    public const string CardPass_WinSettleReplay = "CardPass_WinSettleReplay";
    public const string CardPass_WinSettleNextPass = "CardPass_WinSettleNextPass";
    public const string CardPass_LoseSettleRetry = "CardPass_LoseSettleRetry";
    public const string CardPass_LoseSettleToMap = "CardPass_LoseSettleToMap";

    /// <summary>The card game's coins have changed or landed. The wallet passes it on as <see cref="CHANGE_GOLD"/>.</summary>
    public const string CardPass_PlayerCoinRefresh = "CardPass_PlayerCoinRefresh";
    public const string CardPass_PlayerItemRefresh = "CardPass_PlayerItemRefresh";
    public const string CardPass_MapPrefabChangeStateComplete = "CardPass_MapPrefabChangeStateComplete";
    public const string CardPass_SlotTurnAnimEnd = "CardPass_SlotTurnAnimEnd";
    public const string CardPass_EnterChapterDialogue = "CardPass_EnterChapterDialogue";
    public const string CardPass_RefreshTaskState = "CardPass_RefreshTaskState";
    public const string CardPass_NoticeTaskCompleteTigger = "CardPass_NoticeTaskCompleteTigger";
    public const string CardPass_RefreshDailyTaskState = "CardPass_RefreshDailyTaskState";
    public const string CardPass_UpdateDailyTaskList = "CardPass_UpdateDailyTaskList";
    public const string CardPass_UpdateDailyFinalReward = "CardPass_UpdateDailyFinalReward";
    public const string CardPass_HavrestRewardNotice = "CardPass_HavrestRewardNotice";
    public const string CardPass_FaceBookBindSuccess = "CardPass_FaceBookBindSuccess";
    public const string CardPass_OnCardPassFrontShowComplete = "CardPass_OnCardPassFrontShowComplete";
    public const string CardPass_OnCardPassCheckChainComplete = "CardPass_OnCardPassCheckChainComplete";
    public const string CardPass_ShopWatchRVRefresh = "CardPass_ShopWatchRVRefresh";
    public const string CardPass_WatchRVSuccess = "CardPass_WatchRVSuccess";
    public const string CardPass_WatchRVCountChange = "CardPass_WatchRVCountChange";
    public const string CardPass_WatchRVRewardGetStateChange = "CardPass_WatchRVRewardGetStateChange";
    public const string CardPass_RefreshSeasonTaskState = "CardPass_RefreshSeasonTaskState";
    public const string CardPass_SeasonTicketBuyComplete = "CardPass_SeasonTicketBuyComplete";
    public const string CardPass_RefreshGoldenTicketCount = "CardPass_RefreshGoldenTicketCount";
    public const string CardPass_CloseSeasonTaskWindow = "CardPass_CloseSeasonTaskWindow";
    public const string PassFrontItemBuySuccess = "PassFrontItemBuySuccess";
    public const string IAP_ITEM_GET_PAID = "IAP_ITEM_GET_PAID";
    public const string USER_GROUP_REFRESH = "USER_GROUP_REFRESH";
    public const string NoticeSpecialGuideEnd = "NoticeSpecialGuideEnd";
    public const string SeasonMapLevelUpPackChangedEvent = "SeasonMapLevelUpPackChangedEvent";
    /// <summary>
    /// Nothing cuts the digits off the text, so listeners of SeasonMapLevelUpPackChangedEvent do
    /// not hear this one. Whoever wants both registers twice, and must also remove the listener
    /// under both names.
    /// </summary>
    public const string SeasonMapLevelUpPackChangedEvent60002 = "SeasonMapLevelUpPackChangedEvent60002";
    public const string CardPass_MapEctypeFocusComplete = "CardPass_MapEctypeFocusComplete";
    public const string GUIDE_GAME_EVENT = "GUIDE_GAME_EVENT";
    public const string GUIDE_GAME_COMPLETE_EVENT = "GUIDE_GAME_COMPLETE_EVENT";
    public const string GUIDE_GAME_GUIDE_EVENT = "GUIDE_GAME_GUIDE_EVENT";
    public const string CardPass_HandCardChange = "CardPass_HandCardChange";
    public const string CardPass_ExitCardPassType = "CardPass_ExitCardPassType";
    public const string CardPass_GMEnterCardPass = "CardPass_GMEnterCardPass";
    public const string CardPass_GMSettleCardPass = "CardPass_GMSettleCardPass";
    public const string CardPass_GMRefreshGrowUpPrefabState = "CardPass_GMRefreshGrowUpPrefabState";

    /// <summary>
    /// From here on the text often differs from the identifier, so neither nameof nor a literal
    /// copied from the identifier can stand in for the constant. A listener added under
    /// "GDPR_ACCEPTED" would wait in vain, as the message travels as "PRIVACY_ACCEPTED".
    /// </summary>
    public const string GDPR_ACCEPTED = "PRIVACY_ACCEPTED";
    public const string GDPR_REFUSED = "PRIVACY_REFUSED";
    public const string CheckModelBeforeGuideCheck = "CHECKMODEL_BEFORE_GUIDE_CHECK";
    /// <summary>
    /// Logs show the text, not the identifier: a listener that fails during Announce or Update is
    /// reported as "Listener of ROOM_BOOK". Search for that when tracing this event.
    /// </summary>
    public const string ROOM_USE = "ROOM_BOOK";
    public const string HOTEL_CALL_GOLD_ORDER = "HOTEL_GUEST_GOLD_ORDER";
    /// <summary>
    /// The prefix is plain text to the dispatcher, which cannot listen to a whole group: each event
    /// that starts with HOME_ needs its own registration.
    /// </summary>
    public const string OnEnterRoom = "HOME_ONENTERROOM";
    public const string OnEnterPostCardRoom = "HOME_ONENTERPOSTCARDROOM";
    public const string OnChangePostCardRoom = "HOME_ONCHANGEPOSTCARDROOM";
    public const string OnShowBubbleEvent = "UI_OnShowBubbleEvent";
    public const string ONNodeFirstPurchased = "HOME_ONNodeFirstPurchased";
    /// <summary>
    /// The text cannot be worked out from the identifier by adding HOME_ and using capitals: it
    /// also has ITEM after FIRST. The entry above keeps its small letters as well.
    /// </summary>
    public const string ONNodeFirstPurchasedDialogue = "HOME_ONNODEFIRSTITEMPURCHASEDDIALOGUE";
    public const string OnCheckRoomProgress = "HOME_ONCHECKROOMPROGRESS";
    public const string ONBuyNodeSuccess = "HOME_ONBUYNODESUCCESS";
    public const string ONOpenSelectPanel = "HOME_ONOPENSELECTPANEL";
    public const string OnSelectComfirm = "HOME_OnSelectComfirm";
    public const string OnDecoSelectChange = "HOME_OnDecoSelectChange";
    public const string OnRoomClean = "HOME_OnRoomClean";
    public const string OnRoomCompleteShow = "HOME_OnRoomCompleteShow";
    public const string OnBubbleShow = "HOME_OnBubbleShow";
    public const string OnUpdateSuggestNode = "HOME_OnUpdateSuggestNode";
    public const string OnRoomCompleteItemDrop = "HOME_OnRoomCompleteItemDrop";
    public const string OnRoomCompleteWholeSound = "HOME_OnRoomCompleteWholeSound";
    public const string OnRoomCompleteFlashLight = "HOME_OnRoomCompleteFlashLight";
    public const string OnCompleteRoom = "HOME_ONCOMPLETEROOM";
    public const string OnUnlockMap = "HOME_ONUNLOCKMAP";
    public const string OnLevelRewardShow = "HOME_ONLEVELREWARDSHOW";
    public const string OnDecoItemChange = "HOME_ONDECOITEMCHANGE";
    public const string OnHomeUIInitOver = "ON_ROOM_UI_INIT_OVER";
    /// <summary>
    /// The text has 22 characters, the last of them a space. A literal trimmed to 21 is a different
    /// key and finds none of the listeners registered with this constant.
    /// </summary>
    public const string BuyDecoItemSuccess = "BUY_DECO_ITEM_Success ";
    public const string OnRewardRoomItem = "HOME_ONREWARDROOMITEM";
    public const string OnRewardDecoEffect = "HOME_ONREWARDDECOEFFECT";
    public const string OnBluePrintShow = "HOME_OnBluePrintShow";
    public const string OnBluePrintShowOver = "HOME_OnBluePrintShowOver";
    /// <summary>
    /// A listener may register for OnOverRoomCapture while it handles this message. The end must
    /// then be raised afterwards, since an end queued before that registration is dropped if nobody
    /// else listens for it.
    /// </summary>
    public const string OnStartRoomCapture = "HOME_ONSTARTROOMCAPTURE";
    public const string OnOverRoomCapture = "HOME_ONOVERROOMCAPTURE";
    public const string OnDecorBackToMainUIState = "HOME_OnDecorBackToMainUIState";
    public const string OnDecorShowSelectPanel = "HOME_OnDecorShowSelectPanel";

    // Both names end in a space.
    public const string OnFlyStar = "UI_OnFlyStar ";
    /// <summary>
    /// The space comes after "Over", so this is not the text of OnFlyStar with "Over" appended:
    /// that would give "UI_OnFlyStar Over".
    /// </summary>
    public const string OnFlyStarOver = "UI_OnFlyStarOver ";
    /// <summary>
    /// Begins with "Home_", not "HOME_" as most entries above; the two are different to the lookup.
    /// </summary>
    public const string HideBubbleStarBoard = "Home_HIDESTARBOARD";
    public const string OnFlyReputationExp = "Home_OnFlyReputationExp";
    public const string OnFlyReputationExpAttach = "Home_OnFlyReputationExpAttach";
    public const string OnDialogueEnter = "DIALOGUE_ONDIALOGUEENTER";
    public const string OnDialogueContext = "DIALOGUE_ONDIALOGUECONTEXT";
    /// <summary>
    /// Tell stops at the first listener that throws, and those behind it would miss the exit.
    /// Announce and Queue log the error and go on to the rest.
    /// </summary>
    public const string OnDialogueExit = "DIALOGUE_ONDIALOGUEEXIT";
    public const string UIPointerUpEvent = "UI_POINTER_UP_EVENT";
    public const string UIClickEvent = "UI_CLICK_EVENT";
    /// <summary>
    /// The message object is built before the dispatcher looks for listeners, so a sender that
    /// raises this for each movement pays for it even when nobody listens. HasListener can be asked
    /// first.
    /// </summary>
    public const string UIOnDragEvent = "UI_DRAG_EVENT";
    public const string UIEndDragEvent = "UI_END_DRAG_EVENT";
    public const string OnMainUIHide = "UI_ONMAINUIHIDE";
    public const string OnMainUIShow = "UI_ONMAINUISHOW";
    public const string OnMainUIOpen = "UI_OnMainUIOpen";
    public const string OnOpenWindow = "UI_ONOPENWINDOW";
    /// <summary>
    /// This text and the next have no UI_ prefix, unlike their neighbours. Adding it for looks
    /// would cut off anyone who uses the literal.
    /// </summary>
    public const string OnPanelTakesScreen = "OnPanelTakesScreen";
    public const string OnPanelLeavesScreen = "OnPanelLeavesScreen";
    /// <summary>
    /// A window whose node is destroyed before delivery does not hear its own closing: the
    /// dispatcher skips a listener whose target is a component on a destroyed node. A lambda that
    /// captures local variables has another object as its target and is still called.
    /// </summary>
    public const string OnCloseWindow = "UI_ONCLOSEWINDOW";
    public const string OnResetUI = "UI_OnResetUI";
    public const string OnUnlockReputation = "ON_UNLOCKREPUTATION";
    public const string OnRemoveAds = "ON_REMOVE_ADS";
    public const string OnCardPassQuit = "ON_CARD_PASS_Quit";
    /// <summary>
    /// The text lacks the BAG of the identifier, so it is "ADD_FOOD_COUNT" that appears in logs and
    /// must be used in scripts.
    /// </summary>
    public const string ADD_FOODBAG_COUNT = "ADD_FOOD_COUNT";
    public const string OnSlotPackReward = "ON_SLOT_PACK_REWARD";
    public const string OnNewPlayerGuideEnter = "NewPlayerGuideEnter";
    public const string OnNewPlayerGuideExit = "NewPlayerGuideExit";
    public const string OnRankUpdate = "ON_RANK_UPDATE";
    public const string OnSelfRankUpdate = "ON_SELF_RANK_UPDATE";
    public const string OnWildShopPurchased = "ON_WILD_SHOP_PURCHASED";
    public const string Event_OnSendBundle = "Event_OnSendBundle";
    /// <summary>
    /// One letter apart: the identifier has "Slots", the text "Slot". The other CardPass_ entries
    /// have equal text, which makes this one easy to get wrong in a literal.
    /// </summary>
    public const string CardPass_SlotsGameEnd = "CardPass_SlotGameEnd";
    public const string OnCardSkinUpdate = "EventOnCardSkinUpdate";
    public const string OnLessonDeclined = "OnLessonDeclined";
    /// <summary>
    /// When adding a name, check its text against the others. The compiler rejects two constants
    /// with one identifier, but not two with one text; those would share their listeners, and each
    /// listener would receive both kinds of message.
    /// </summary>
    public const string OnLessonEnded = "OnLessonEnded";
}
