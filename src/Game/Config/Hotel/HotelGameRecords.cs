using Game.Config.General;

namespace Game.Config.Hotel;

/// <summary>One day of the seven-day bonus.</summary>
public sealed class HotelDailyBonusConfig
{
    public int Id;
    public List<int> RewardIds = [];
    public List<int> RewardNums = [];

    /// <summary>Saved up on this day and paid on the seventh.</summary>
    public int AddRewardId;
    public int AddRewardNum;
    public string Image = "";
    public int Reward; // unread
    public int Arg1; // unread
    public int GiftBagType;

    /// <summary>Amounts by item id; none for a day without rewards.</summary>
    public Dictionary<int, int>? RewardInfo
    {
        get => field ??= RewardsConfig.Pair(RewardIds, RewardNums);
        set;
    }
}

/// <summary>One tier of an offer in the hotel game.</summary>
public sealed class HotelSpecialOfferConfig
{
    public int Id;
    public int OfferType;
    public int ShopItemId;
    public string Group = ""; // unread
    public int IsOpen; // unread
    public int MaxBuyCount; // unread
    public int StartTime; // unread
    public int EndTime; // unread
    public int Duration;
    public string Title = "";
    public string Desc = "";
    public string Discount = "";
    public string OriginPrice = ""; // unread
    public string CurPrice = ""; // unread

    /// <summary>Hotel level id.</summary>
    public int OpenLevel;
    public List<int> OpenType = [];
    public List<int> OpenTypeParam = [];
    public List<int> RewardItemList = [];
    public List<int> RewardItemCountList = [];
    public string Icon = ""; // unread
    public int Level;
    public int OpenMoney; // unread
}

/// <summary>Limits of the advertisements between hotel levels.</summary>
public sealed class AdConfig // unread
{
    public int ADSettingMaxCount;
    public int ADSettingLevel;
    public int ADMinInterval;
    public int ADRewardLevel;
    public int ShowAds;
    public int ShowReward;
}

/// <summary>The rewards of videos in the hotel game; times in seconds.</summary>
public sealed class HotelAdConfig
{
    public int AdPerLevel; // unread

    /// <summary>Seconds by which one video shortens a delivery.</summary>
    public int AdDeliveryTime;
    public int AdFreeCoolDown;
    public int AdFreeCount;
    public int AdFreeLifeCoolDown;
    public int AdFreeLifeCount;
}

/// <summary>The speaker's text in one step of a lesson on the hotel map.</summary>
public sealed class HotelTutorialConfig : Tutorial;

/// <summary>A reminder of the hotel game.</summary>
public sealed class NotificationConfig : PushNotification;

/// <summary>A portrait of the profile, and the condition that opens it.</summary>
public sealed class UserPortaitConfig : UserPortrait;

/// <summary>The reward for an update.</summary>
public sealed class NewVersionRewardConfig
{
    public int Id;
    public List<int> BundleItemList = [];
    public List<int> BundleItemCountList = [];
}

/// <summary>A room that is sent as a post card.</summary>
public sealed class PostcardConfig
{
    public int Id;
    public int RoomId;
    public string ActivityType = "";
    public string RoomName = "";
    public string ActivityTime = "";
    public string ActivityDesc = "";
    public string TabImage = "";
    public string RoomImage = "";
    public string RoomParticles = "";
    public string TitleImage = "";
    public string ShareTitle = "";
    public string ShareDesc = "";
    public string ShareImage = "";
    public string UnlockMsg = ""; // unread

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
    public List<int> Bonus = [];
    public List<int> BonusNum = [];
    public int BoxType;
}

/// <summary>One day in the round of the store's free gifts.</summary>
public sealed class ShopDailyGiftConfig
{
    public int Id;
    public List<int> ItemID = [];
    public List<int> ItemNum = [];
}

/// <summary>The place of a kind of home button: the higher order comes first.</summary>
public sealed class MainBtnConfig
{
    public int Id;
    public int Order;
}

/// <summary>A guest's review in the journal.</summary>
public sealed class HotelCommentConfig
{
    public int Id;
    public string CommentName = "";
    public string CommentMain = "";
    public string CommentImage = "";
}

/// <summary>One level of reputation on one map.</summary>
public sealed class HotelReputation
{
    public int Id;
    public int MapId;
    public int Level;
    public int ExpToNextLv;
    public List<int> RewardIds = [];
    public List<int> RewardNums = [];
    public List<int> CommentIdList = [];
    public int VIPNum; // unread
    public int VIPNumSum;
    public string HotelDescription = "";
    public string HotelImage = "";
    public string HotelImageIcon = "";
    public string HotelBackImage = "";
    public string HotelUpgradeIcon = "";
    public string Comment0Image = ""; // unread
    public string Comment0Main = ""; // unread
    public string Comment0Name = ""; // unread
    public string Comment1Image = ""; // unread
    public string Comment1Main = ""; // unread
    public string Comment1Name = ""; // unread
    public string Comment2Image = ""; // unread
    public string Comment2Main = ""; // unread
    public string Comment2Name = ""; // unread
    public string Comment3Image = ""; // unread
    public string Comment3Main = ""; // unread
    public string Comment3Name = ""; // unread
    public string Comment4Image = ""; // unread
    public string Comment4Main = ""; // unread
    public string Comment4Name = ""; // unread
    public string Comment5Image = ""; // unread
    public string Comment5Main = ""; // unread
    public string Comment5Name = ""; // unread
    public string Comment6Image = ""; // unread
    public string Comment6Main = ""; // unread
    public string Comment6Name = ""; // unread
    public string Comment7Image = ""; // unread
    public string Comment7Main = ""; // unread
    public string Comment7Name = ""; // unread

    /// <summary>Amounts by item id for reaching this level; none when it pays nothing.</summary>
    public Dictionary<int, int>? RewardInfoMap
    {
        get => field ??= RewardsConfig.Pair(RewardIds, RewardNums);
        set;
    }
}

/// <summary>The curve from reputation to the share of very important guests on a map.</summary>
public sealed class HotelReputationMapParamConfig
{
    public int MapId;

    /// <summary>One slope goes from here to ExpectVip, one from Stage2Vip to PerfectVip; between them it is flat.</summary>
    public int MinVipNum;
    public int ExpectVip;
    public int Stage2Vip;
    public int PerfectVip;

    /// <summary>The share at the start, and what each slope adds.</summary>
    public float BasePercent;
    public float ExpectPercent;
    public float PerfectPercent;
}

/// <summary>
/// How recently, how often and how much the players of a country buy on average; "ALL" is used for all other countries.
/// </summary>
public sealed class CountryRFMConfig
{
    public int Id;
    public string CountryCode = "";
    public float RFMModelRAverage;
    public float RFMModelFAverage;
    public float RFMModelMAverage;
}

/// <summary>A guest's voice.</summary>
public sealed class CharacterSoundConfig
{
    public int Id;
    public string Character = "";
    public string HappySound = "";
    public string AngrySound = "";
}
