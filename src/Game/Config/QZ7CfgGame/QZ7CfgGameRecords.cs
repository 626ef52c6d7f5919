// The rows of one configuration file. They stand together because they are read together:
// this file is the description of its sheets. A member is a column; its name is the column's name.

namespace Game.Config.QZ7CfgGame;

public sealed class MapConfig
{
    public int Id { get; set; }
    public string SceneName { get; set; } = "";
    public int BaseGold { get; set; }
    public int PassInitId { get; set; }
    public int PassEndId { get; set; }
}

/// <summary>A card skin, for the front or the back of the cards.</summary>
public sealed class CardSkin
{
    public int Id { get; set; }
    /// <summary>Picture in the skin chooser.</summary>
    public string ResId { get; set; } = "";
    /// <summary>Folder of the skin's card sprites.</summary>
    public string ResName { get; set; } = "";
    /// <summary>0 owned from the start, 4 bought, others earned.</summary>
    public int UnlockType { get; set; }
    /// <summary>For a bought skin: the store row.</summary>
    public List<int> UnlockParameters { get; set; } = [];
    public string IconName { get; set; } = "";
    public string SpecialIcon { get; set; } = "";
    public string BigIcon { get; set; } = "";
    /// <summary>1 front, 2 back.</summary>
    public int SideType { get; set; }
    public int ItemId { get; set; }
}

/// <summary>What a flying gift bubble of a card level can hold.</summary>
public sealed class FlyBubbleConfig
{
    public int Id { get; set; }
    public int Probability { get; set; }
    /// <summary>Item id and count, parted by a bar.</summary>
    public List<string> GiftItemList { get; set; } = [];
}

/// <summary>How the lock of a skin is shown.</summary>
public sealed class CardSkinUnlock
{
    public int UnlockType { get; set; }
    public bool UseButton { get; set; }
    /// <summary>Empty: no picture.</summary>
    public string Icon { get; set; } = "";
    public string Text { get; set; } = "";
}

/// <summary>Costs and rewards of the levels after the last designed one. Only the first row counts.</summary>
public sealed class CardPassCycle
{
    public int Id { get; set; }
    public bool Enable { get; set; }
    /// <summary>Number of the last designed level.</summary>
    public int CycleFinalLevel { get; set; }
    public int CycleInitialLevel { get; set; }
    /// <summary>Highest entry cost.</summary>
    public int MaxCostInto { get; set; }
    /// <summary>Highest purchase base.</summary>
    public int MaxCostBase { get; set; }
    /// <summary>Entry cost at step 0.</summary>
    public int CycleIntoBase { get; set; }
    /// <summary>Level number from which steps count.</summary>
    public int CycleLevelBase { get; set; }
    /// <summary>Levels a step.</summary>
    public int CycleLeverInter { get; set; }
    /// <summary>Entry cost added a step.</summary>
    public int CycleIntoRise { get; set; }
    /// <summary>Rewards are shares of the entry cost.</summary>
    public float CycleRewardFactor { get; set; }
    public float CycleJackPotRewardFactor { get; set; }
    public float CycleFlyBubbleRewardFactor { get; set; }
    /// <summary>Purchase base at step 0; five cards, undo and wild card cost shares of it.</summary>
    public int CycleCoseBase { get; set; }
    public int CycleCostRise { get; set; }
    public float CycleFiveCardFactor { get; set; }
    public float CycleBackFactor { get; set; }
    public float CycleWildCardFactor { get; set; }
}

public sealed class Tutorial
{
    public int Id { get; set; }
    public string Tips { get; set; } = "";
    public List<int> Pos { get; set; } = [];
    public int Character { get; set; }
    public string AnimaName { get; set; } = "";
    public string Voice { get; set; } = "";
}

public sealed class CardPassTurnConfig
{
    public int Id { get; set; }
    public int ItemId { get; set; }
    public int ItemCount { get; set; }
    public int Pro { get; set; }
    public string Desc { get; set; } = "";
}

/// <summary>A reward for a run of cards played without turning the stock.</summary>
public sealed class CardCombineData
{
    public int Id { get; set; }
    /// <summary>0 coins, 1 extra cards, 2 a wild card.</summary>
    public int RewardType { get; set; }
    /// <summary>Cards in a row that earn it.</summary>
    public int CombineCount { get; set; }
    /// <summary>For coins: ten-thousandths of the level's base reward.</summary>
    public int RewardCount { get; set; }
}

/// <summary>A task with its goal and reward.</summary>
public sealed class TaskConfig
{
    public int Id { get; set; }
    public int TaskType { get; set; }
    public string TaskIcon { get; set; } = "";
    public List<int> NextTask { get; set; } = [];
    /// <summary>What is counted.</summary>
    public int TargetType { get; set; }
    public List<int> TargetConditions { get; set; } = [];
    public int TargetCount { get; set; }
    /// <summary>Item id and count, parted by a bar.</summary>
    public List<string> RewardItems { get; set; } = [];
    public string Desc { get; set; } = "";
    public string Comment { get; set; } = "";
}

public sealed class SlotGameData
{
    public int Id { get; set; }
    public int SlotItemType { get; set; }
    public string SlotItemName { get; set; } = "";
    public int CommonParam { get; set; }
    public int ProValue { get; set; }
}

/// <summary>Everything a player can own, from coins to portraits.</summary>
public sealed class HotelItemConfig
{
    public int Id { get; set; }
    /// <summary>The id without its 50000.</summary>
    public int ItemType { get; set; }
    /// <summary>1 common, 2 booster before a level, 3 card skin, 5 portrait, 6 achievement.</summary>
    public int UseType { get; set; }
    public int ItemOrder { get; set; }
    /// <summary>Level from which a booster is offered.</summary>
    public int OpenPassId { get; set; }
    public int UseValue { get; set; }
    public string ItemIcon { get; set; } = "";
    /// <summary>Text key.</summary>
    public string ItemName { get; set; } = "";
    /// <summary>Text key.</summary>
    public string ItemDesc { get; set; } = "";
}

/// <summary>One line of a story.</summary>
public sealed class Dialogue
{
    public int ChapterId { get; set; }
    public int DialogueId { get; set; }
    public int TriggerType { get; set; }
    public string TriggerTypeNum { get; set; } = "";
    public int EffectType { get; set; }
    public List<string> Background { get; set; } = [];
    public string ModleLeft { get; set; } = "";
    public string LeftAnima { get; set; } = "";
    public string ModleRight { get; set; } = "";
    public string RightAnima { get; set; } = "";
    public int SpeakerPosition { get; set; }
    public string ModleName { get; set; } = "";
    public string DialogueText { get; set; } = "";
    public string Audio { get; set; } = "";
    public string Bgm { get; set; } = "";
}

/// <summary>What a booster costs before a level.</summary>
public sealed class ItemShopConfig
{
    public int Id { get; set; }
    public int ItemId { get; set; }
    /// <summary>Factor on the level's booster price.</summary>
    public float GoldPrice { get; set; }
}

public sealed class DailyTaskChain
{
    public int Id { get; set; }
    public List<int> TaskId { get; set; } = [];
}

public sealed class DailyTaskConfig
{
    public int Id { get; set; }
    public int GroupId { get; set; }
    public int TaskId { get; set; }
    public int TargetType { get; set; }
}

/// <summary>Which chains of daily tasks a player can draw.</summary>
public sealed class DailyTaskChainPool
{
    public int Id { get; set; }
    /// <summary>0 days with tasks, 1 card level, 2 rooms still locked.</summary>
    public int CheckType { get; set; }
    /// <summary>First and last value that fits; one value stands for itself.</summary>
    public List<int> CheckRange { get; set; } = [];
    public int MergeRule { get; set; }
    public int AssignCount { get; set; }
    public List<int> ChainsPool { get; set; } = [];
    public List<string> GroupPool { get; set; } = [];
}

/// <summary>The reward for finishing all tasks of a day.</summary>
public sealed class DailyTaskFinalReward
{
    public int Id { get; set; }
    public int CheckType { get; set; }
    /// <summary>First and last value that fits; one value stands for itself.</summary>
    public List<int> CheckRange { get; set; } = [];
    public int Weight { get; set; }
    public List<string> Rewards { get; set; } = [];
}

/// <summary>A store row. Its product is registered at the start.</summary>
public sealed class Shop
{
    public int Id { get; set; }
    public string Note { get; set; } = "";
    public string Name { get; set; } = "";
    public string Description { get; set; } = "";
    public string Image { get; set; } = "";
    public int Amount { get; set; }
    /// <summary>Dollars.</summary>
    public float Price { get; set; }
    /// <summary>Shown struck out when higher than the price.</summary>
    public float OriginalPrice { get; set; }
    public float Discount { get; set; }
    public bool OnSale { get; set; }
    public bool OnMainPage { get; set; }
    public string Product_id { get; set; } = "";
    public string Product_id_ios { get; set; } = "";
    /// <summary>3: hot deal.</summary>
    public int Best_deal { get; set; }
    public int BgGroundType { get; set; }
    public int ProductType { get; set; }
    /// <summary>How often the row can be bought.</summary>
    public int LmtNum { get; set; }
    public float ShowDiscount { get; set; }
    /// <summary>0 used up, 1 kept for good, 2 subscription; others are not sold.</summary>
    public int PurchaseType { get; set; }
    public string Icon { get; set; } = "";
    public int TargetAvgCost { get; set; }
}

public sealed class HotelBundleConfig
{
    public int Id { get; set; }
    public string Note { get; set; } = "";
    public int ShopItemId { get; set; }
    public string Name { get; set; } = "";
    public string Description { get; set; } = "";
    public string Icon { get; set; } = "";
    public string Image { get; set; } = "";
    public List<int> BundleItemList { get; set; } = [];
    public List<int> BundleItemCountList { get; set; } = [];
    public string Item1Name { get; set; } = "";
    public string Item1Type { get; set; } = "";
    public string Item1Count { get; set; } = "";
    public string Item2Name { get; set; } = "";
    public string Item2Type { get; set; } = "";
    public string Item2Count { get; set; } = "";
    public string Item3Name { get; set; } = "";
    public string Item3Type { get; set; } = "";
    public string Item3Count { get; set; } = "";
    public string Item4Name { get; set; } = "";
    public string Item4Type { get; set; } = "";
    public string Item4Count { get; set; } = "";
    public string Item5Name { get; set; } = "";
    public string Item5Type { get; set; } = "";
    public string Item5Count { get; set; } = "";
    public string Item6Name { get; set; } = "";
    public string Item6Type { get; set; } = "";
    public string Item6Count { get; set; } = "";
    public string Item7Name { get; set; } = "";
    public string Item7Type { get; set; } = "";
    public string Item7Count { get; set; } = "";
    public string Item8Name { get; set; } = "";
    public string Item8Type { get; set; } = "";
    public string Item8Count { get; set; } = "";
    public string Item9Name { get; set; } = "";
    public string Item9Type { get; set; } = "";
    public string Item9Count { get; set; } = "";
    public string Item10Name { get; set; } = "";
    public string Item10Type { get; set; } = "";
    public string Item10Count { get; set; } = "";
}

/// <summary>Rules of a special offer: when it opens and how long it stays.</summary>
public sealed class ShopExtension
{
    public int Id { get; set; }
    public int ShopItemId { get; set; }
    public int ProductType { get; set; }
    public int UnlockLevel { get; set; }
    /// <summary>Seconds an opened offer stays.</summary>
    public int ValidTime { get; set; }
    public int ResetType { get; set; }
    public List<int> ExtraArgs { get; set; } = [];
}

public sealed class AdRewardConfig
{
    public int Id { get; set; }
    public int PlaceId { get; set; }
    public string Enumdesc { get; set; } = "";
    public string Desc { get; set; } = "";
    public float RewardPro { get; set; }
    public int ShowInterval { get; set; }
    public int LimitPerDay { get; set; }
    public int OpenCardPassId { get; set; }
    public int IntervalTime { get; set; }
    public int PlayCount { get; set; }
}

public sealed class AdInterstitialConfig
{
    public int Id { get; set; }
    public int PlaceId { get; set; }
    public string Enumdesc { get; set; } = "";
    public string Desc { get; set; } = "";
    public int ShowInterval { get; set; }
    public int AdOpenCardPassId { get; set; }
    public bool LockState { get; set; }
}

public sealed class AdConfig
{
    public int Id { get; set; }
    public int AdSettingMaxCount { get; set; }
    public int AdOpenCardPassId { get; set; }
    public int AdsMinInterval { get; set; }
    public bool ShowInterstitialAd { get; set; }
    public bool ShowRewardAd { get; set; }
}

public sealed class WatchRVActivityConfig
{
    public int Id { get; set; }
    public int TotalCount { get; set; }
    public int UsePrefabType { get; set; }
    public string Rewards { get; set; } = "";
}

/// <summary>A reminder shown by the system while the game is closed.</summary>
public sealed class PushNotification
{
    /// <summary>Slots 1 to 5; the fifth waits for full energy.</summary>
    public int Id { get; set; }
    public string Type { get; set; } = "";
    public string Text { get; set; } = "";
    public int TimeInDay { get; set; }
    /// <summary>Seconds after the game was closed.</summary>
    public int TimeInSecond { get; set; }
}

public sealed class PrivilegeCardBase
{
    public int Id { get; set; }
    public List<int> OpenType { get; set; } = [];
    public List<int> OpenTypeParam { get; set; } = [];
    public int MonthlyCardDuration { get; set; }
    public List<int> ItemIdMonthly { get; set; } = [];
    public List<int> ItemCountMonthly { get; set; } = [];
    public List<int> ItemIdDailyMonthly { get; set; } = [];
    public List<int> ItemCountDailyMonthly { get; set; } = [];
    public List<int> ItemIdPermanent { get; set; } = [];
    public List<int> ItemCountPermanent { get; set; } = [];
    public List<int> ItemIdDailyPermanent { get; set; } = [];
    public List<int> ItemCountDailyPermanent { get; set; } = [];
    public float HarvestRewardPro { get; set; }
    public float SignRewardPro { get; set; }
    public float PassTicketReducePro { get; set; }
}

/// <summary>A portrait the player can choose.</summary>
public sealed class UserPortrait
{
    public int Id { get; set; }
    public int ItemId { get; set; }
    public string Image { get; set; } = "";
    public string UnlockTip { get; set; } = "";
    /// <summary>1 something done often enough, 3 a hotel reached, 4 a hotel level reached.</summary>
    public int UnlockType { get; set; }
    public int UnlockBehaviourType { get; set; }
    public int UnlockParam { get; set; }
    public int SortOrder { get; set; }
}

/// <summary>One day of the daily sign-in.</summary>
public sealed class DailySign
{
    public int Id { get; set; }
    public int GroupIndex { get; set; }
    /// <summary>0 item, 1 portrait, 2 card skin.</summary>
    public int RewardType { get; set; }
    public string Tag { get; set; } = "";
    public string RewardTitle { get; set; } = "";
    public int Daily { get; set; }
    public List<string> Rewards { get; set; } = [];
    public string SkinIcon { get; set; } = "";
}

/// <summary>A cell of the wild-card shop.</summary>
public sealed class WildShop
{
    public int Id { get; set; }
    public int ShopId { get; set; }
    public int RewardCount { get; set; }
    public string Icon { get; set; } = "";
}

/// <summary>One step of the card game's guide. Places are lists of canvas units, x first.</summary>
public sealed class GuideConfig
{
    public int Id { get; set; }
    public int Condition1 { get; set; }
    public int Param1 { get; set; }
    public int GuideType { get; set; }
    public int GuideParam { get; set; }
    public bool ForceGuide { get; set; }
    public bool IsClickMaskBg { get; set; }
    public bool IsClickMaskAlpha { get; set; }
    public bool IsRaycastLocationInValid { get; set; }
    public bool IsAddMask { get; set; }
    public int MaskShape { get; set; }
    public List<int> MaskPos { get; set; } = [];
    public List<int> Mask2Pos { get; set; } = [];
    public bool IsCircle1 { get; set; }
    public List<int> Circle1Pos { get; set; } = [];
    public bool IsCircle2 { get; set; }
    public List<int> Circle2Pos { get; set; } = [];
    public bool IsAddText { get; set; }
    public bool IsTextScreenAligned { get; set; }
    public string TextContent { get; set; } = "";
    public List<int> TextPos { get; set; } = [];
    public bool IsAddTextBubble { get; set; }
    public bool IsTextBubbleScreenAligned { get; set; }
    public string TextBubbleContent { get; set; } = "";
    public List<int> TextBubblePos { get; set; } = [];
    public bool IsArrow { get; set; }
    public bool ArrowLeftRight { get; set; }
    public List<int> ArrowPos { get; set; } = [];
    public bool IsArrow2 { get; set; }
    public List<int> Arrow2Rotation { get; set; } = [];
    public List<int> Arrow2Pos { get; set; } = [];
    public float Arrow2Scale { get; set; }
    public bool IsUseNpc { get; set; }
    public bool IsNpcScreenAligne { get; set; }
    public bool IsUseNpcHead { get; set; }
    public bool IsUseHeadTurn { get; set; }
    public List<int> NpcHeadPos { get; set; } = [];
    public string NpcTextContent { get; set; } = "";
    public List<int> NpcTextPos { get; set; } = [];
    public List<int> NpcTextArrowPos { get; set; } = [];
    public List<int> NpcTextArrowRotation { get; set; } = [];
    public bool IsAddTapCountinue { get; set; }
    public bool IsTapCountinueScreenAligne { get; set; }
    public float DelayTapContinue { get; set; }
    public List<int> TapContinuePos { get; set; } = [];
    public int CompleteCondition { get; set; }
    public string CompleteParam { get; set; } = "";
}
