using Game.Config.General;

namespace Game.Config.Hotel;

/// <summary>One day of the seven-day bonus.</summary>
public sealed class HotelDailyBonusConfig
{
    public int Id;
    public List<int> RewardIds = [], RewardNums = [];
    /// <summary>Put aside on this day and paid on the seventh.</summary>
    public int AddRewardId, AddRewardNum;
    public string Image = "";
    public int Reward, Arg1, GiftBagType;

    /// <summary>Amounts by item id; none for a day without rewards.</summary>
    public Dictionary<int, int>? RewardInfo => field ??= RewardsConfig.Pair(RewardIds, RewardNums);
}

/// <summary>One tier of an offer in the hotel game.</summary>
public sealed class HotelSpecialOfferConfig
{
    public int Id, OfferType, ShopItemId;
    public string Group = "";
    public int IsOpen, MaxBuyCount, StartTime, EndTime, Duration;
    public string Title = "", Desc = "", Discount = "", OriginPrice = "", CurPrice = "";
    /// <summary>Hotel level id.</summary>
    public int OpenLevel;
    public List<int> OpenType = [], OpenTypeParam = [];
    public List<int> RewardItemList = [], RewardItemCountList = [];
    public string Icon = "";
    public int Level, OpenMoney;
}

/// <summary>Limits of the advertisements between hotel levels.</summary>
public sealed class AdConfig
{
    public int ADSettingMaxCount, ADSettingLevel, ADMinInterval, ADRewardLevel, ShowAds, ShowReward;
}

/// <summary>What videos are worth in the hotel game; times in seconds.</summary>
public sealed class HotelAdConfig
{
    public int AdPerLevel;
    /// <summary>What one video takes off a delivery.</summary>
    public int AdDeliveryTime;
    public int AdFreeCoolDown, AdFreeCount, AdFreeLifeCoolDown, AdFreeLifeCount;
}

/// <summary>What the speaker says in one step of a lesson on the hotel map.</summary>
public sealed class HotelTutorialConfig : Tutorial;

/// <summary>A reminder of the hotel game.</summary>
public sealed class NotificationConfig : PushNotification;

/// <summary>A portrait of the profile, and what opens it.</summary>
public sealed class UserPortaitConfig : UserPortrait;

/// <summary>The thanks for an update.</summary>
public sealed class NewVersionRewardConfig
{
    public int Id;
    public List<int> BundleItemList = [], BundleItemCountList = [];
}

/// <summary>A room that is sent as a post card.</summary>
public sealed class PostcardConfig
{
    public int Id, RoomId;
    public string ActivityType = "", RoomName = "", ActivityTime = "", ActivityDesc = "";
    public string TabImage = "", RoomImage = "", RoomParticles = "", TitleImage = "";
    public string ShareTitle = "", ShareDesc = "", ShareImage = "", UnlockMsg = "";
    /// <summary>Item id and count.</summary>
    public int[] ShareReward = [];
}

/// <summary>One day of the thirty-day sign-in.</summary>
public sealed class Day30Config
{
    public int Id;
    /// <summary>Item id.</summary>
    public int DailyReward;
    public string RewardImage = "";
    public int RewardNum;
}

/// <summary>A box on the way through the thirty days.</summary>
public sealed class Day30SignBonusConfig
{
    public int Id;
    /// <summary>The day that opens it.</summary>
    public int BonusOrder;
    public List<int> Bonus = [], BonusNum = [];
    public int BoxType;
}

/// <summary>One day in the round of the store's free gifts.</summary>
public sealed class ShopDailyGiftConfig
{
    public int Id;
    public List<int> ItemID = [], ItemNum = [];
}

/// <summary>The place of a kind of home button: the higher order comes first.</summary>
public sealed class MainBtnConfig
{
    public int Id, Order;
}

/// <summary>A guest's review in the journal.</summary>
public sealed class HotelCommentConfig
{
    public int Id;
    public string CommentName = "", CommentMain = "", CommentImage = "";
}

/// <summary>One level of reputation on one map.</summary>
public sealed class HotelReputation
{
    public int Id, MapId, Level, ExpToNextLv;
    public List<int> RewardIds = [], RewardNums = [];
    public List<int> CommentIdList = [];
    public int VIPNum, VIPNumSum;
    public string HotelDescription = "", HotelImage = "", HotelImageIcon = "", HotelBackImage = "", HotelUpgradeIcon = "";
    public string Comment0Image = "", Comment0Main = "", Comment0Name = "";
    public string Comment1Image = "", Comment1Main = "", Comment1Name = "";
    public string Comment2Image = "", Comment2Main = "", Comment2Name = "";
    public string Comment3Image = "", Comment3Main = "", Comment3Name = "";
    public string Comment4Image = "", Comment4Main = "", Comment4Name = "";
    public string Comment5Image = "", Comment5Main = "", Comment5Name = "";
    public string Comment6Image = "", Comment6Main = "", Comment6Name = "";
    public string Comment7Image = "", Comment7Main = "", Comment7Name = "";

    /// <summary>Amounts by item id for reaching this level; none when it pays nothing.</summary>
    public Dictionary<int, int>? RewardInfoMap => field ??= RewardsConfig.Pair(RewardIds, RewardNums);
}

/// <summary>The curve from reputation to the share of very important guests on a map.</summary>
public sealed class HotelReputationMapParamConfig
{
    public int MapId, MinVipNum, ExpectVip, Stage2Vip, PerfectVip;
    public float BasePercent, ExpectPercent, PerfectPercent;
}

/// <summary>How lately, how often and how much the players of a country buy on average; "ALL" stands for the rest.</summary>
public sealed class CountryRFMConfig
{
    public int Id;
    public string CountryCode = "";
    public float RFMModelRAverage, RFMModelFAverage, RFMModelMAverage;
}

/// <summary>A guest's voice.</summary>
public sealed class CharacterSoundConfig
{
    public int Id;
    public string Character = "", HappySound = "", AngrySound = "";
}
