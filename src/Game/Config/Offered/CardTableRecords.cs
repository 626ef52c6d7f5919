/*
 * Describes rows of the card game's tables for maps, product bundles, advertisements, constants
 * and daily sign-in. The classes hold only data and take their common base from NumberedRow. Texts
 * start as "" and arrays as empty, so a field that is never set can be read without a null check.
 */
namespace Game.Config;

// Nothing in the game itself uses these rows: they are for tables, scripts and partners.

/// <summary>A map and the levels that lie on it.</summary>
public sealed class TableMapConfig : NumberedRow
{
    public string sceneName = "";
    public int baseGold;
    public int passInitId;
    public int passEndId;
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
    /// <summary>
    /// Items and counts are separate arrays and nothing here ties their lengths, so compare the
    /// lengths before pairing them by index.
    /// </summary>
    public int[] bundleItemList = [];
    public int[] bundleItemCountList = [];
    /// <summary>
    /// The same kind of contents again, as ten numbered groups of name, type and count. These
    /// counts are text, unlike the whole numbers in bundleItemCountList, and need parsing before
    /// any sum.
    /// </summary>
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
    /// <summary>
    /// TableAdInterstitialConfig has a column of the same name, so the two can hold different
    /// values; check which row a caller means.
    /// </summary>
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
    /// <summary>
    /// A fraction, unlike the whole numbers in the rest of the row.
    /// </summary>
    public float rewardPro;
}

public sealed class TableConsts : NumberedRow
{
    /// <summary>
    /// Kept as text for every constant, so whoever reads a number from it must parse it.
    /// </summary>
    public string value = "";
}

public sealed class TableDailySign1 : NumberedRow
{
    public int daily;
    public string[] rewards = [];
}
