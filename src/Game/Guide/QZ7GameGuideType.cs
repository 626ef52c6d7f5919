/*
 * Numbers the lessons, and these numbers tie the other code together: QZ7GameGuideManager casts a
 * member to int to find its GuideConfig row and to key the saved state in GuideData, and StepEnds
 * listens for messages under the same number. GuideSteps casts row ids back into members. A
 * changed number would therefore miss both the row and the progress that players have saved. The
 * member names a single lesson, not its kind of step; GameGuideTypeEnum does that, and several
 * lessons may share a kind.
 */
namespace Game.Guide;

/// <summary>The lessons of the features; the numbers are the ids of their rows.</summary>
public enum QZ7GameGuideType
{
    // First steps
    NewPlayerMail = 1,
    GuideChapter = 2,

    // Home and rooms
    CardPass = 90003,
    EnterCardPass = 90004,
    NoticeCleanNode = 90005,
    BuyCleanNode = 90006,
    NoticeNewNode = 90007,
    /// <summary>
    /// Ids need not follow the order in which lessons are given; what follows at once is set by
    /// Next in GuideSteps.
    /// </summary>
    BuyNewNode = 900072,
    ChoiceNodeOk = 90008,
    HavrestBtn = 90009,
    GuideUseDoubleBtn = 90012,
    GuideChoiceRoom = 90015,

    // Daily tasks
    GuideTaskButton = 900100,
    /// <summary>
    /// The four daily task lessons share the kind GuideGetTaskReward, so GuideSteps tells them
    /// apart by these ids.
    /// </summary>
    GuideTaskChain = 900110,
    GuideTaskFinalReward = 900111,
    GuideTaskEnd = 900112,

    // Piggy bank
    GuidePigBankButton = 90013,
    GuideGetPigBankReward = 90014,

    // Card level
    Solitaire = 90016,
    TurnHandCard = 90017,
    ShowCombineReward = 90018,
    ReturnOpt = 90019,
    BuyCardWild = 90020,
    ShowCardIce = 90021,
    UseCardIce = 90022,
    ShowCardBomb = 90023,
    ShowCardUp = 90024,
    ShowCardLock = 90025,
    UseCardLock = 90026,
    ShowCardExtra = 90027,
    ShowCardBig = 90031,
    ShowPadLock = 90032,
    CardSameColorShow = 90036,
    RopeCardSolitaireShow = 90054,
    RopeCardLockShow = 90055,
    JackPotCardShow = 90066,
    JackPotCardReward = 90067,
    FlyBallonBoxShow = 90068,
    ShowCardLightning = 90078,
    ShowShovelCard = 90079,
    SolitaireShovelCard = 90080,

    // Store
    GuideShop = 90028,
    OpenShop = 90029,
    EndShop = 90030,

    // Level boosters
    ShowCollectNormalCard = 90033,
    UseCollectNormalCard = 90034,
    EnterUseCollectNormalCard = 90035,
    ShowCurrencyDoubleItem = 90048,
    UseCurrencyDoubleItem = 90049,
    EnterCurrencyDoubleItem = 90050,
    ShowAllToSpadesItem = 90051,
    UseAllToSpadesItem = 90052,
    EnterAllToSpadesItem = 90053,
    ShowCleanDebuffItem = 90056,
    UseCleanDebuffItem = 90057,
    EnterCleanDebuffItem = 90058,

    // Season maps
    SeasonMapEnter = 90037,
    SeasonMapShowReward = 90038,
    SeasonMapGetFirstReward = 90039,
    SeasonMapShowRule = 90040,
    SeasonMapTaskEnter = 90041,
    SeasonMapTaskEnd = 90042,
    SeasonMapEnter60002 = 90083,
    SeasonMapShowReward60002 = 90084,
    SeasonMapGetFirstReward60002 = 90085,
    SeasonMapShowRule60002 = 90086,
    SeasonMapTaskEnter60002 = 90087,
    SeasonMapTaskEnd60002 = 90088,

    // Card skins
    CardSkinSetting = 90043,
    CardSkinSetting2 = 900432,
    CardSkinEnter = 90044,
    CardSkinSwitch = 90045,
    CardSkinChoose = 90046,
    CardSkinEnd = 90047,

    // Cooking event
    CookingActivityEnter = 90061,
    CookingActivityShowMenu = 90062,
    /// <summary>
    /// Opened by GuideSteps when CookingActivityShowMenu ends, if it can be given then.
    /// </summary>
    CookingActivityCooking = 90063,
    CookingActivityCloseRank = 90064,
    CookingActivityEnd = 90065,
    CookingActivityEnterTips = 900611,

    // Slot machine
    SlotActivityButtonIntro = 90069,
    SlotActivityButton = 90070,
    SlotActivityCurrency = 90071,
    SlotActivitySpin = 90072,
    SlotActivityScore = 90073,
    SlotActivityRankList = 90074,
    SlotActivityRankListOnEnd = 90075,
    SlotActivityNoRankReward = 900751,

    // Branch maps
    MapEctypeEnter = 90076,
    MapEctypeStartGame = 90077,
    MapEctypeEnter70002 = 90081,
    MapEctypeStartGame70002 = 90082,
}
