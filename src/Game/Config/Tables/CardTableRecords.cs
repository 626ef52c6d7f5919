namespace Game.Config;

// Rows of the card game that are found by their class: TableMapConfig stands in mapconfig.json.

/// <summary>A map and the levels that lie on it.</summary>
public sealed class TableMapConfig : NumberedRow
{
    public string sceneName = "";
    public int baseGold, passInitId, passEndId;
}

/// <summary>A prize of the slot machine; its chance counts in ten thousandths.</summary>
public sealed class TableSlotGameData : NumberedRow
{
    public int slotItemType, commonParam, proValue;
    public string slotItemName = "";
}

/// <summary>What so many videos bring.</summary>
public sealed class TableWatchRVActivityConfig : NumberedRow
{
    public int totalCount, usePrefabType;
    public string rewards = "";
}

/// <summary>One line of a chapter's dialogue.</summary>
public sealed class TableChapterConfig : NumberedRow
{
    public int chapterID, excuteSort, triggerType, triggerParam, openEffectType, jumpType, jumpParam;
    public string backGround = "", RName = "", LName = "", note = "", desContent = "", audio = "";
    public string bgm = "";
    public string[] artRes = [], artStates = [], pointNames = [], pointOffset = [], isTurn = [], artGrays = [];
    public string[] playOutAnimation = [], clearPoint = [];
}

/// <summary>A product of the store.</summary>
public sealed class TableShop : NumberedRow
{
    public string note = "", name = "", description = "", image = "", icon = "", product_id = "";
    public string product_id_ios = "";
    public int amount, best_deal, bgGroundType, productType, lmtNum, purchaseType, targetAvgCost;
    public float price, discount, showDiscount;
    public bool onSale, onMainPage;
}

/// <summary>What a product holds.</summary>
public sealed class TableShopBundle : NumberedRow
{
    public int shopItemId;
    public string note = "", name = "", description = "", icon = "", image = "";
    public int[] bundleItemList = [], bundleItemCountList = [];
    public string item1Name = "", item1Type = "", item1Count = "", item2Name = "", item2Type = "", item2Count = "";
    public string item3Name = "", item3Type = "", item3Count = "", item4Name = "", item4Type = "", item4Count = "";
    public string item5Name = "", item5Type = "", item5Count = "", item6Name = "", item6Type = "", item6Count = "";
    public string item7Name = "", item7Type = "", item7Count = "", item8Name = "", item8Type = "", item8Count = "";
    public string item9Name = "", item9Type = "", item9Count = "", item10Name = "", item10Type = "", item10Count = "";
}

public sealed class TableAdConfig : NumberedRow
{
    public int adSettingMaxCount, adOpenCardPassId, adsMinInterval;
    public bool showInterstitialAd, showRewardAd;
}

public sealed class TableAdInterstitialConfig : NumberedRow
{
    public int placeId, showInterval, adOpenCardPassId;
    public string enumdesc = "", desc = "";
    public bool lockState;
}

public sealed class TableAdRewardConfig : NumberedRow
{
    public int placeId, showInterval, limitPerDay, openCardPassId, intervalTime, playCount;
    public string enumdesc = "", desc = "";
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
