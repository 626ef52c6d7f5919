namespace Game.Config;

// Rows of the card game that are found by their class: TableMapConfig stands in mapconfig.json.

/// <summary>A map and the levels that lie on it.</summary>
public sealed class TableMapConfig : NumberedRow
{
    public string sceneName = "";
    public int baseGold;
    public int passInitId;
    public int passEndId;
}

/// <summary>A prize of the slot machine; its chance counts in ten thousandths.</summary>
public sealed class TableSlotGameData : NumberedRow
{
    public int slotItemType;
    public int commonParam;
    public int proValue;
    public string slotItemName = "";
}

/// <summary>What so many videos bring.</summary>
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
    public string product_id_ios = "";
    public int amount;
    public int best_deal;
    public int bgGroundType;
    public int productType;
    public int lmtNum;
    public int purchaseType;
    public int targetAvgCost;
    public float price;
    public float discount;
    public float showDiscount;
    public bool onSale;
    public bool onMainPage;
}

/// <summary>What a product holds.</summary>
public sealed class TableShopBundle : NumberedRow
{
    public int shopItemId;
    public string note = "";
    public string name = "";
    public string description = "";
    public string icon = "";
    public string image = "";
    public int[] bundleItemList = [];
    public int[] bundleItemCountList = [];
    public string item1Name = "";
    public string item1Type = "";
    public string item1Count = "";
    public string item2Name = "";
    public string item2Type = "";
    public string item2Count = "";
    public string item3Name = "";
    public string item3Type = "";
    public string item3Count = "";
    public string item4Name = "";
    public string item4Type = "";
    public string item4Count = "";
    public string item5Name = "";
    public string item5Type = "";
    public string item5Count = "";
    public string item6Name = "";
    public string item6Type = "";
    public string item6Count = "";
    public string item7Name = "";
    public string item7Type = "";
    public string item7Count = "";
    public string item8Name = "";
    public string item8Type = "";
    public string item8Count = "";
    public string item9Name = "";
    public string item9Type = "";
    public string item9Count = "";
    public string item10Name = "";
    public string item10Type = "";
    public string item10Count = "";
}

public sealed class TableAdConfig : NumberedRow
{
    public int adSettingMaxCount;
    public int adOpenCardPassId;
    public int adsMinInterval;
    public bool showInterstitialAd;
    public bool showRewardAd;
}

public sealed class TableAdInterstitialConfig : NumberedRow
{
    public int placeId;
    public int showInterval;
    public int adOpenCardPassId;
    public string enumdesc = "";
    public string desc = "";
    public bool lockState;
}

public sealed class TableAdRewardConfig : NumberedRow
{
    public int placeId;
    public int showInterval;
    public int limitPerDay;
    public int openCardPassId;
    public int intervalTime;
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
