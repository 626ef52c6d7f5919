namespace Game.Config;

// Rows of the card game that are found by their class: TableMapConfig is in mapconfig.json.

/// <summary>A map and the levels that lie on it.</summary>
public sealed class TableMapConfig : NumberedRow
{
    public string sceneName = ""; // unread
    public int baseGold; // unread
    public int passInitId;
    public int passEndId;
}

/// <summary>A prize of the slot machine; its chance counts in ten thousandths.</summary>
public sealed class TableSlotGameData : NumberedRow
{
    public int slotItemType;
    public int commonParam;
    public int proValue;
    public string slotItemName = ""; // unread
}

/// <summary>The reward for a number of videos.</summary>
public sealed class TableWatchRVActivityConfig : NumberedRow
{
    public int totalCount;
    public int usePrefabType;
    public string rewards = "";
}

/// <summary>One line of a chapter's dialogue.</summary>
public sealed class TableChapterConfig : NumberedRow
{
    public int chapterID;
    public int excuteSort;
    public int triggerType;
    public int triggerParam;
    public int openEffectType;
    public int jumpType;
    public int jumpParam;
    public string backGround = "";
    public string RName = "";
    public string LName = "";
    public string note = "";
    public string desContent = "";
    public string audio = "";
    public string bgm = "";
    public string[] artRes = [];
    public string[] artStates = [];
    public string[] pointNames = [];
    public string[] pointOffset = [];
    public string[] isTurn = [];
    public string[] artGrays = [];
    public string[] playOutAnimation = [];
    public string[] clearPoint = [];
}

/// <summary>A product of the store.</summary>
public sealed class TableShop : NumberedRow
{
    public string note = "";
    public string name = "";
    public string description = "";
    public string image = "";
    public string icon = "";
    public string product_id = "";
    public string product_id_ios = ""; // unread
    public int amount;
    public int best_deal; // unread
    public int bgGroundType; // unread
    public int productType;
    public int lmtNum; // unread
    public int purchaseType;
    public int targetAvgCost; // unread
    public float price;
    public float discount;
    public float showDiscount; // unread
    public bool onSale;
    public bool onMainPage;
}

/// <summary>The contents of a product.</summary>
public sealed class TableShopBundle : NumberedRow
{
    public int shopItemId;
    public string note = "";
    public string name = "";
    public string description = "";
    public string icon = "";
    public string image = "";
    public int[] bundleItemList = [];
    public int[] bundleItemCountList = []; // unread
    public string item1Name = ""; // unread
    public string item1Type = ""; // unread
    public string item1Count = ""; // unread
    public string item2Name = ""; // unread
    public string item2Type = ""; // unread
    public string item2Count = ""; // unread
    public string item3Name = ""; // unread
    public string item3Type = ""; // unread
    public string item3Count = ""; // unread
    public string item4Name = ""; // unread
    public string item4Type = ""; // unread
    public string item4Count = ""; // unread
    public string item5Name = ""; // unread
    public string item5Type = ""; // unread
    public string item5Count = ""; // unread
    public string item6Name = ""; // unread
    public string item6Type = ""; // unread
    public string item6Count = ""; // unread
    public string item7Name = ""; // unread
    public string item7Type = ""; // unread
    public string item7Count = ""; // unread
    public string item8Name = ""; // unread
    public string item8Type = ""; // unread
    public string item8Count = ""; // unread
    public string item9Name = ""; // unread
    public string item9Type = ""; // unread
    public string item9Count = ""; // unread
    public string item10Name = ""; // unread
    public string item10Type = ""; // unread
    public string item10Count = "";
}

public sealed class TableAdConfig : NumberedRow
{
    public int adSettingMaxCount; // unread
    public int adOpenCardPassId;
    public int adsMinInterval; // unread
    public bool showInterstitialAd; // unread
    public bool showRewardAd; // unread
}

public sealed class TableAdInterstitialConfig : NumberedRow
{
    public int placeId;
    public int showInterval;
    public int adOpenCardPassId;
    public string enumdesc = "";
    public string desc = "";
    public bool lockState; // unread
}

public sealed class TableAdRewardConfig : NumberedRow
{
    public int placeId;
    public int showInterval;
    public int limitPerDay; // unread
    public int openCardPassId; // unread
    public int intervalTime; // unread
    public int playCount;
    public string enumdesc = "";
    public string desc = "";
    public float rewardPro;
}

public sealed class TableConsts : NumberedRow
{
    public string value = "";
}

public sealed class TableDailySign1 : NumberedRow
{
    public int daily;
    public string[] rewards = [];
}
