// The rows of one configuration file. Each class is a sheet, and each member the column of the same name.

namespace Game.Config.General;

public sealed class MapConfig
{
    public int Id;
    public string SceneName = "";
    public int BaseGold; // unread
    public int PassInitId;
    public int PassEndId;
}

/// <summary>A card skin, for the front or the back of the cards.</summary>
public sealed class CardSkin
{
    public int Id;

    /// <summary>Picture in the skin chooser.</summary>
    public string ResId = "";

    /// <summary>Folder of the skin's card sprites.</summary>
    public string ResName = "";

    /// <summary>0 owned from the start, 4 bought, others earned.</summary>
    public int UnlockType;

    /// <summary>For a bought skin: the store row.</summary>
    public List<int> UnlockParameters = [];
    public string IconName = ""; // unread
    public string SpecialIcon = "";
    public string BigIcon = "";

    /// <summary>1 front, 2 back.</summary>
    public int SideType;
    public int ItemId;
}

/// <summary>The possible contents of a flying gift bubble in a card level.</summary>
public sealed class FlyBubbleConfig
{
    public int Id;
    public int Probability; // unread

    /// <summary>Item id and count, separated by a bar.</summary>
    public List<string> GiftItemList = [];
}

/// <summary>How the lock of a skin is shown.</summary>
public sealed class CardSkinUnlock
{
    public int UnlockType;
    public bool UseButton;

    /// <summary>Empty: no picture.</summary>
    public string Icon = "";
    public string Text = "";
}

/// <summary>Costs and rewards of the levels after the last designed one. Only the first row counts.</summary>
public sealed class CardPassCycle
{
    public int Id;
    public bool Enable; // unread

    /// <summary>Number of the last designed level.</summary>
    public int CycleFinalLevel;
    public int CycleInitialLevel;

    /// <summary>Highest entry cost.</summary>
    public int MaxCostInto;

    /// <summary>Highest purchase base.</summary>
    public int MaxCostBase;

    /// <summary>Entry cost at step 0.</summary>
    public int CycleIntoBase;

    /// <summary>Level number from which steps count.</summary>
    public int CycleLevelBase;

    /// <summary>Levels a step.</summary>
    public int CycleLeverInter;

    /// <summary>Entry cost added a step.</summary>
    public int CycleIntoRise;

    /// <summary>Rewards, as shares of the entry cost.</summary>
    public float CycleRewardFactor;
    public float CycleJackPotRewardFactor;
    public float CycleFlyBubbleRewardFactor;

    /// <summary>Purchase base at step 0; five cards, undo and wild card cost shares of it.</summary>
    public int CycleCoseBase;
    public int CycleCostRise;
    public float CycleFiveCardFactor;
    public float CycleBackFactor;
    public float CycleWildCardFactor;
}

public class Tutorial
{
    public int Id;
    public string Tips = "";
    public List<int> Pos = [];
    public int Character;
    public string AnimaName = "";
    public string Voice = "";
}

public sealed class CardPassTurnConfig // unread
{
    public int Id;
    public int ItemId;
    public int ItemCount;
    public int Pro;
    public string Desc = "";
}

/// <summary>A reward for a run of cards played without turning the stock.</summary>
public sealed class CardCombineData
{
    public int Id;

    /// <summary>0 coins, 1 extra cards, 2 a wild card.</summary>
    public int RewardType;

    /// <summary>Cards in a row that earn it.</summary>
    public int CombineCount;

    /// <summary>For coins: ten-thousandths of the level's base reward.</summary>
    public int RewardCount;
}

/// <summary>A task with its goal and reward.</summary>
public sealed class TaskConfig
{
    public int Id;
    public int TaskType;
    public string TaskIcon = "";
    public List<int> NextTask = [];

    /// <summary>The kind of event that the task counts.</summary>
    public int TargetType;
    public List<int> TargetConditions = [];
    public int TargetCount;

    /// <summary>Item id and count, separated by a bar.</summary>
    public List<string> RewardItems = [];
    public string Desc = "";
    public string Comment = "";
}

public sealed class SlotGameData // unread
{
    public int Id;
    public int SlotItemType;
    public string SlotItemName = "";
    public int CommonParam;
    public int ProValue;
}

/// <summary>Everything a player can own, from coins to portraits.</summary>
public sealed class HotelItemConfig
{
    public int Id;

    /// <summary>The id without its 50000.</summary>
    public int ItemType;

    /// <summary>1 common, 2 booster before a level, 3 card skin, 5 portrait, 6 achievement.</summary>
    public int UseType;
    public int ItemOrder;

    /// <summary>Level from which a booster is offered.</summary>
    public int OpenPassId;
    public int UseValue; // unread
    public string ItemIcon = "";

    /// <summary>Text key.</summary>
    public string ItemName = "";

    /// <summary>Text key.</summary>
    public string ItemDesc = "";
}

/// <summary>One line of a story.</summary>
public sealed class Dialogue
{
    public int ChapterId;
    public int DialogueId;
    public int TriggerType;
    public string TriggerTypeNum = "";
    public int EffectType;
    public List<string> Background = [];
    public string ModleLeft = "";
    public string LeftAnima = "";
    public string ModleRight = "";
    public string RightAnima = "";
    public int SpeakerPosition;
    public string ModleName = "";
    public string DialogueText = "";
    public string Audio = "";
    public string Bgm = "";

    /// <summary>Things that lie between the speakers during this line: sprites of the folder "keepsakes".</summary>
    public List<string> Keepsakes = [];
}

/// <summary>The price of a booster before a level.</summary>
public sealed class ItemShopConfig
{
    public int Id;
    public int ItemId;

    /// <summary>Factor on the level's booster price.</summary>
    public float GoldPrice;
}

public sealed class DailyTaskChain
{
    public int Id;
    public List<int> TaskId = [];
}

public sealed class DailyTaskConfig
{
    public int Id;
    public int GroupId;
    public int TaskId;
    public int TargetType; // unread
}

/// <summary>Which chains of daily tasks a player can draw.</summary>
public sealed class DailyTaskChainPool
{
    public int Id;

    /// <summary>0 days with tasks, 1 card level, 2 rooms still locked.</summary>
    public int CheckType;

    /// <summary>First and last value that fits; a single value must fit exactly.</summary>
    public List<int> CheckRange = [];
    public int MergeRule;
    public int AssignCount;
    public List<int> ChainsPool = [];
    public List<string> GroupPool = [];
}

/// <summary>The reward for finishing all tasks of a day.</summary>
public sealed class DailyTaskFinalReward
{
    public int Id;
    public int CheckType;

    /// <summary>First and last value that fits; a single value must fit exactly.</summary>
    public List<int> CheckRange = [];
    public int Weight;
    public List<string> Rewards = [];
}

/// <summary>A store row. Its product is registered at the start.</summary>
public class Shop
{
    public int Id;
    public string Product_id = "";

    /// <summary>An eStoreProductType.</summary>
    public int ProductType;

    /// <summary>0 used up, 1 kept for good, 2 subscription; others are not sold.</summary>
    public int PurchaseType;

    /// <summary>Coins, diamonds or wild cards of a row without a bundle.</summary>
    public int Amount;

    /// <summary>Dollars.</summary>
    public float Price;

    /// <summary>Shown struck out when higher than the price.</summary>
    public float OriginalPrice;

    /// <summary>How often a limited bundle can be bought in a day.</summary>
    public int LmtNum;

    public bool OnSale;
    public bool OnMainPage;
    public string Name = "";
    public string Description = "";
    public string Image = "";

    /// <summary>3 for a hot deal.</summary>
    public int Best_deal;

    /// <summary>Percent more for the money; on a limited bundle the share that is saved.</summary>
    public float ShowDiscount;
    public string Note = ""; // unread
    public float Discount; // unread
    public string Product_id_ios = ""; // unread
    public int BgGroundType; // unread
    public string Icon = ""; // unread
    public int TargetAvgCost; // unread
}

public class HotelBundleConfig
{
    public int Id;
    public string Note = ""; // unread
    public int ShopItemId;
    public string Name = "";
    public string Description = ""; // unread
    public string Icon = ""; // unread
    public string Image = ""; // unread
    public List<int> BundleItemList = [];
    public List<int> BundleItemCountList = [];
    public string Item1Name = ""; // unread
    public string Item1Type = ""; // unread
    public string Item1Count = ""; // unread
    public string Item2Name = ""; // unread
    public string Item2Type = ""; // unread
    public string Item2Count = ""; // unread
    public string Item3Name = ""; // unread
    public string Item3Type = ""; // unread
    public string Item3Count = ""; // unread
    public string Item4Name = ""; // unread
    public string Item4Type = ""; // unread
    public string Item4Count = ""; // unread
    public string Item5Name = ""; // unread
    public string Item5Type = ""; // unread
    public string Item5Count = ""; // unread
    public string Item6Name = ""; // unread
    public string Item6Type = ""; // unread
    public string Item6Count = ""; // unread
    public string Item7Name = ""; // unread
    public string Item7Type = ""; // unread
    public string Item7Count = ""; // unread
    public string Item8Name = ""; // unread
    public string Item8Type = ""; // unread
    public string Item8Count = ""; // unread
    public string Item9Name = ""; // unread
    public string Item9Type = ""; // unread
    public string Item9Count = ""; // unread
    public string Item10Name = ""; // unread
    public string Item10Type = ""; // unread
    public string Item10Count = ""; // unread
}

/// <summary>Rules of a special offer: when it opens and how long it stays.</summary>
public sealed class ShopExtension
{
    public int Id;
    public int ShopItemId;
    public int ProductType;
    public int UnlockLevel;

    /// <summary>Seconds an opened offer stays.</summary>
    public int ValidTime;
    public int ResetType; // unread
    public List<int> ExtraArgs = [];
}

public sealed class AdRewardConfig // unread
{
    public int Id;
    public int PlaceId;
    public string Enumdesc = "";
    public string Desc = "";
    public float RewardPro;
    public int ShowInterval;
    public int LimitPerDay;
    public int OpenCardPassId;
    public int IntervalTime;
    public int PlayCount;
}

public sealed class AdInterstitialConfig // unread
{
    public int Id;
    public int PlaceId;
    public string Enumdesc = "";
    public string Desc = "";
    public int ShowInterval;
    public int AdOpenCardPassId;
    public bool LockState;
}

public sealed class AdConfig // unread
{
    public int Id;
    public int AdSettingMaxCount;
    public int AdOpenCardPassId;
    public int AdsMinInterval;
    public bool ShowInterstitialAd;
    public bool ShowRewardAd;
}

public sealed class WatchRVActivityConfig // unread
{
    public int Id;
    public int TotalCount;
    public int UsePrefabType;
    public string Rewards = "";
}

/// <summary>A reminder shown by the system while the game is closed.</summary>
public class PushNotification
{
    /// <summary>Slots 1 to 5; the fifth is sent when the energy is full.</summary>
    public int Id;
    public string Type = ""; // unread
    public string Text = "";
    public int TimeInDay; // unread

    /// <summary>Seconds after the game was closed.</summary>
    public int TimeInSecond;
}

public sealed class PrivilegeCardBase // unread
{
    public int Id;
    public List<int> OpenType = [];
    public List<int> OpenTypeParam = [];
    public int MonthlyCardDuration;
    public List<int> ItemIdMonthly = [];
    public List<int> ItemCountMonthly = [];
    public List<int> ItemIdDailyMonthly = [];
    public List<int> ItemCountDailyMonthly = [];
    public List<int> ItemIdPermanent = [];
    public List<int> ItemCountPermanent = [];
    public List<int> ItemIdDailyPermanent = [];
    public List<int> ItemCountDailyPermanent = [];
    public float HarvestRewardPro;
    public float SignRewardPro;
    public float PassTicketReducePro;
}

/// <summary>A portrait the player can choose.</summary>
public class UserPortrait
{
    public int Id;
    public int ItemId;
    public string Image = "";
    public string UnlockTip = "";

    /// <summary>1 something done often enough, 3 a hotel reached, 4 a hotel level reached.</summary>
    public int UnlockType;
    public int UnlockBehaviourType;
    public int UnlockParam;
    public int SortOrder;
}

/// <summary>One day of the daily sign-in.</summary>
public sealed class DailySign
{
    public int Id;
    public int GroupIndex;

    /// <summary>0 item, 1 portrait, 2 card skin.</summary>
    public int RewardType;
    public string Tag = "";
    public string RewardTitle = "";
    public int Daily;

    /// <summary>All are given; the day's card shows the first.</summary>
    public List<string> Rewards = [];
    public string SkinIcon = "";
}

/// <summary>A cell of the wild-card shop.</summary>
public sealed class WildShop
{
    public int Id;
    public int ShopId;
    public int RewardCount;
    public string Icon = "";
}

/// <summary>One step of the card game's guide. Places are lists of canvas units, x first.</summary>
public sealed class GuideConfig
{
    public int Id;

    /// <summary>The event that starts the step; -1 for steps that are started by a feature.</summary>
    public int Condition1;
    public int Param1;
    public int GuideType;
    public int GuideParam;
    public bool ForceGuide;
    public bool IsClickMaskBg;
    public bool IsClickMaskAlpha;
    public bool IsRaycastLocationInValid;
    public bool IsAddMask;
    public int MaskShape;
    public List<int> MaskPos = [];
    public List<int> Mask2Pos = [];
    public bool IsCircle1;
    public List<int> Circle1Pos = [];
    public bool IsCircle2;
    public List<int> Circle2Pos = [];
    public bool IsAddText;
    public bool IsTextScreenAligned;
    public string TextContent = "";
    public List<int> TextPos = [];
    public bool IsAddTextBubble;
    public bool IsTextBubbleScreenAligned;
    public string TextBubbleContent = "";
    public List<int> TextBubblePos = [];
    public bool IsArrow;
    public bool ArrowLeftRight;
    public List<int> ArrowPos = [];
    public bool IsArrow2;
    public List<int> Arrow2Rotation = [];
    public List<int> Arrow2Pos = [];
    public float Arrow2Scale;
    public bool IsUseNpc;
    public bool IsNpcScreenAligne;
    public bool IsUseNpcHead;
    public bool IsUseHeadTurn;
    public List<int> NpcHeadPos = [];
    public string NpcTextContent = "";
    public List<int> NpcTextPos = [];
    public List<int> NpcTextArrowPos = [];
    public List<int> NpcTextArrowRotation = [];
    public bool IsAddTapCountinue;
    public bool IsTapCountinueScreenAligne;
    public float DelayTapContinue;
    public List<int> TapContinuePos = [];
    public int CompleteCondition;
    public string CompleteParam = "";
    public string Note = ""; // unread
}
