namespace Game.Config.Hotel;

/// <summary>The settings of the hotel game, and the levels from which features are offered.</summary>
public sealed class HotelGlobalConfig
{
    public int MaxUserEnergy;

    /// <summary>Seconds for each step of the refill.</summary>
    public int EnergyRefillTime;
    public int EnergyRefillAmount;
    public int CoinInitialAmount;
    public int GemInitialAmount;

    /// <summary>Diamonds for a full refill.</summary>
    public int EnergyGemPrice;
    public float WaiterMoveSpeed;
    public float ReceptionistMoveSpeed;

    /// <summary>Four hotel level ids: from that level's map on, the rule is valid.</summary>
    public int LockLike;
    public int LockSmile;
    public int LockRoomType;
    public int LockVip;

    /// <summary>From here to the buttons: card level ids, 20000 + the level's number. 29999 is never reached.</summary>
    public int DailyBonusUnlockLevel;
    public int LikeUsUnlockLevel; // unread
    public int AchievementUnlockLevel; // unread
    public int DailyTaskUnlockLevel; // unread
    public int RateUsUnlockLevel; // unread
    public int FacebookLoginUnlockLevel;
    public int AnouncementUnlockLevel; // unread
    public int FailBoostRecommendationUnlockLevel; // unread
    public int RemoveAdPopUpUnlockLevel; // unread
    public int CancelMoveUnlockLevel;
    public int SaleUnlockLevel;
    public int PortraitUnlockLevel; // unread
    public int OpenUpgradeButton;
    public int OpenMapButton;
    public int OpenFashionButton;
    public int OpenEventButton; // unread

    /// <summary>Two hotel level ids.</summary>
    public int InviteRewardLevel;
    public int PostcardUnlockLevel;

    public int SmallMagicFoodMaxCount; // unread
    public int FBFriendEnergyDailyClaimLimitation;
    public int GameVersion; // unread

    /// <summary>Paid in card coins.</summary>
    public int InviteRewardDiamond;

    /// <summary>Seconds for which the server's answer about sales stays valid.</summary>
    public int SeverActivityDataFetchCD;
    public int RemoveAdPopUpDailyLimit; // unread
    public int RemoveAdPopUpShowAdCount; // unread
    public int GoldOrderRatio; // unread

    /// <summary>Seconds of a delivery that one diamond skips.</summary>
    public int DeliveryPrice;

    /// <summary>Seconds that a winning streak may take.</summary>
    public int KeepWinTime;
    public bool EnableOrderGenerator;
    public bool EnableDynamicDifficulty;
    public List<string> Language = []; // unread
    public List<int> LevelChanceCost = []; // unread
    public List<int> HideUpgradeLevel = [];
    public List<int> ResetWaiterLevel = [];
    public int LevelProgressTips; // unread
    public string GroupDescription = "";

    /// <summary>Text keys, the first for one star.</summary>
    public List<string> HotelStarRatingDescription = [];
}
