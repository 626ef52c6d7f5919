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

    /// <summary>Hotel level ids. The rule is valid from that level's map on.</summary>
    public int LockLike;
    public int LockSmile;
    public int LockRoomType;
    public int LockVip;

    /// <summary>Card level ids, 20000 + the level's number. 29999 is never reached.</summary>
    public int DailyBonusUnlockLevel;
    public int LikeUsUnlockLevel;
    public int AchievementUnlockLevel;
    public int DailyTaskUnlockLevel;
    public int RateUsUnlockLevel;
    public int FacebookLoginUnlockLevel;
    public int AnouncementUnlockLevel;
    public int FailBoostRecommendationUnlockLevel;
    public int RemoveAdPopUpUnlockLevel;
    public int CancelMoveUnlockLevel;
    public int SaleUnlockLevel;
    public int PortraitUnlockLevel;
    public int OpenUpgradeButton;
    public int OpenMapButton;
    public int OpenFashionButton;
    public int OpenEventButton;

    /// <summary>Hotel level ids.</summary>
    public int InviteRewardLevel;
    public int PostcardUnlockLevel;
    public int SmallMagicFoodMaxCount;
    public int FBFriendEnergyDailyClaimLimitation;
    public int GameVersion;

    /// <summary>Paid in card coins.</summary>
    public int InviteRewardDiamond;

    /// <summary>Seconds for which the server's answer about sales stays valid.</summary>
    public int SeverActivityDataFetchCD;
    public int RemoveAdPopUpDailyLimit;
    public int RemoveAdPopUpShowAdCount;
    public int GoldOrderRatio;

    /// <summary>Seconds of a delivery that one diamond skips.</summary>
    public int DeliveryPrice;

    /// <summary>Seconds that a winning streak may take.</summary>
    public int KeepWinTime;
    public bool EnableOrderGenerator;
    public bool EnableDynamicDifficulty;
    public List<string> Language = [];
    public List<int> LevelChanceCost = [];
    public List<int> HideUpgradeLevel = [];
    public List<int> ResetWaiterLevel = [];
    public int LevelProgressTips;
    public string GroupDescription = "";

    /// <summary>Text keys, the first for one star.</summary>
    public List<string> HotelStarRatingDescription = [];
}
