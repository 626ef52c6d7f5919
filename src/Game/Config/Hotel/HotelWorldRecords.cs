using Game.Config.Rooms;

namespace Game.Config.Hotel;

/// <summary>A group of hotels with a coin of its own.</summary>
public sealed class HotelWorldConfig
{
    public int WorldId;
    public string WorldName = "";
    public int InitiallyUnlocked;
    public string LockTip = "";
    public bool IsActivityWorld;
    public int MapsNum;
    /// <summary>Item id of its coins.</summary>
    public int CoinId;
    /// <summary>Coins for one diamond.</summary>
    public int CurrencyRatio;
    public string LevelWinCoinImage = "", LevelTopCoinImage = "", UpgradeCoinIconImage = "";
    public string upgradeCoinIconImage1 = "", upgradeCoinIconImage2 = "", upgradePatienceImage = "", upgradeTimeCostImage = "";
    public string upgradeTimeCleanImage = "", upgradeSlotImage = "", upgradeCountImage = "", upgradeLoveImage = "";
    public string worldBGM = "", newWorldEntranceBg = "", newWorldEntranceBarCode = "", payEffect = "", flyCoinEffect = "";
    public string maxLevelAmount = "", checkoutCoin = "", gameCoin = "", gameCoinDouble = "";
    public string levelVectoryCoin = "", levelVectoryCoinDouble = "", dailyBonusCoin = "";
    /// <summary>The worlds before and after it; 0 for none.</summary>
    public int Pre_Id, Post_Id;
    public float PrePagePos, PostPagePos;
    public int UnlockChapterKey;
    public List<float> ScrollPagePos = [];
}

/// <summary>One hotel. Its id is its world times 10 plus its number; its levels are its id times 1000 plus theirs.</summary>
public sealed class HotelWorldMapConfig
{
    public int MapId, WorldId;
    public bool IsActivityMap;
    public int ActivityMapType;
    public string MapName = "", MapMusic = "", MapFilePath = "", MapImage = "";
    /// <summary>Designed levels; the last <see cref="LoopLevelCount"/> of them repeat up to <see cref="LevelLimit"/>.</summary>
    public int LevelCount;
    public int LoopLevelCount, LevelLimit;
    public int LikeMultiplier, SmileMultiplier, RoomMultiplier, OrderMultiplier, GuestMultiplier, ItemMultiplier;
    public int VIPCheckbouns, VIPMultiplier, RoomTypePlus;
    /// <summary>Card level id from which the hotel earns by itself.</summary>
    public int idleUnlockLevel;
    public int idleItem, idleItemNum, idleDuration;
    /// <summary>The map that its ticket opens; 0 for none.</summary>
    public int OpenMap;
    public string FinishDesc = "", NextDestination = "", NextSeat = "";
    public int MapReward, MapRewardNum;
    public float RoleScale;
    public List<float> InViewOffset = [], InViewOffset_Ipad = [], OutViewOffset = [], OutViewOffset_Ipad = [];
    public float InViewScale, InViewScale_Ipad, OutViewScale, OutViewScale_Ipad;
    public int Unlock_Key;
    /// <summary>Levels up to this number pay a star.</summary>
    public int StarLevel;
    public long UnlockBgNode;
    public string UnlockMapDesc = "", ChangeBgPath = "";
    public List<int> CommentIdList = [];
    public string HomeMusic = "";
    /// <summary>False for a map that is announced but not there yet.</summary>
    public bool IsInGame;

    /// <summary>Its rooms in the layout that the player's home has.</summary>
    public List<TableRoom> HomeRoomList => QZ7Utils.GetTableRoomList().FindAll(room => room.MapId == MapId);
}
