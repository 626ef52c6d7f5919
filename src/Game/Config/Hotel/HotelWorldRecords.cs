using Game.Config.Rooms;

namespace Game.Config.Hotel;

/// <summary>A group of hotels with a coin of its own.</summary>
public sealed class HotelWorldConfig
{
    public int WorldId;
    public string WorldName = "";
    public int InitiallyUnlocked; // unread
    public string LockTip = "";
    public bool IsActivityWorld;
    public int MapsNum; // unread

    /// <summary>Item id of its coins.</summary>
    public int CoinId;

    /// <summary>Coins for one diamond.</summary>
    public int CurrencyRatio;
    public string LevelWinCoinImage = ""; // unread
    public string LevelTopCoinImage = ""; // unread
    public string UpgradeCoinIconImage = "";
    public string upgradeCoinIconImage1 = "";
    public string upgradeCoinIconImage2 = "";
    public string upgradePatienceImage = "";
    public string upgradeTimeCostImage = "";
    public string upgradeTimeCleanImage = "";
    public string upgradeSlotImage = "";
    public string upgradeCountImage = "";
    public string upgradeLoveImage = "";
    public string worldBGM = "";
    public string newWorldEntranceBg = ""; // unread
    public string newWorldEntranceBarCode = ""; // unread
    public string payEffect = ""; // unread
    public string flyCoinEffect = "";
    public string maxLevelAmount = ""; // unread
    public string checkoutCoin = "";
    public string gameCoin = "";
    public string gameCoinDouble = "";
    public string levelVectoryCoin = "";
    public string levelVectoryCoinDouble = "";
    public string dailyBonusCoin = "";

    /// <summary>The worlds before and after it; 0 for none.</summary>
    public int Pre_Id;
    public int Post_Id;
    public float PrePagePos;
    public float PostPagePos;
    public int UnlockChapterKey; // unread
    public List<float> ScrollPagePos = [];
}

/// <summary>One hotel. Its id is its world times 10 plus its number; its levels are its id times 1000 plus theirs.</summary>
public sealed class HotelWorldMapConfig
{
    public int MapId;
    public int WorldId;
    public bool IsActivityMap;
    public int ActivityMapType;
    public string MapName = "";
    public string MapMusic = "";
    public string MapFilePath = "";
    public string MapImage = "";

    /// <summary>Designed levels; the last <see cref="LoopLevelCount"/> of them repeat up to <see cref="LevelLimit"/>.</summary>
    public int LevelCount;
    public int LoopLevelCount;
    public int LevelLimit;
    public int LikeMultiplier;
    public int SmileMultiplier;
    public int RoomMultiplier;
    public int OrderMultiplier; // unread
    public int GuestMultiplier; // unread
    public int ItemMultiplier; // unread
    public int VIPCheckbouns;
    public int VIPMultiplier;
    public int RoomTypePlus;

    /// <summary>Card level id from which the hotel earns by itself.</summary>
    public int idleUnlockLevel;
    public int idleItem;
    public int idleItemNum;
    public int idleDuration;

    /// <summary>The map that its ticket opens; 0 for none.</summary>
    public int OpenMap;
    public string FinishDesc = "";
    public string NextDestination = "";
    public string NextSeat = "";
    public int MapReward;
    public int MapRewardNum;
    public float RoleScale;
    public List<float> InViewOffset = [];
    public List<float> InViewOffset_Ipad = [];
    public List<float> OutViewOffset = [];
    public List<float> OutViewOffset_Ipad = [];
    public float InViewScale;
    public float InViewScale_Ipad;
    public float OutViewScale;
    public float OutViewScale_Ipad;
    public int Unlock_Key; // unread

    /// <summary>Levels up to this number pay a star.</summary>
    public int StarLevel;
    public long UnlockBgNode;
    public string UnlockMapDesc = "";
    public string ChangeBgPath = "";
    public List<int> CommentIdList = [];
    public string HomeMusic = "";

    /// <summary>False for a map that is announced but not there yet.</summary>
    public bool IsInGame;

    /// <summary>Its rooms in the player's home.</summary>
    public List<TableRoom> HomeRoomList
    {
        get => field ?? HomeConfigModel.Instance.GetRoomList().FindAll(room => room.MapId == MapId);
        set;
    }

    /// <summary>Whether a level of this map comes after its designed ones, and so repeats one of them.</summary>
    public bool IsAfterDesigned(int levelId) => levelId % HotelConfigManager.MapGrade > LevelCount;

    /// <summary>In which round of the repeating levels a level stands, from 1; 0 for a designed one.</summary>
    public int RoundOf(int levelId) =>
        LoopLevelCount > 0 && IsAfterDesigned(levelId)
            ? (levelId % HotelConfigManager.MapGrade - LevelCount - 1) / LoopLevelCount + 1
            : 0;
}
