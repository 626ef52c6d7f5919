/*
 * Describes offers as plain rows of data, without methods or checks. No class here refers to
 * another or shares a base with it, so a column that several have, such as UserGroup, is declared
 * anew in each. The values are public fields, which System.Text.Json skips unless IncludeFields is
 * on.
 */
namespace Game.Config.AdGroups;

// Offers by group and country. The file has no sheets for them.

/// <summary>Rewards for videos in a row.</summary>
public sealed class AdTask
{
    public int Id;
    public int UserGroup;
    public int RevenueUSDCents;
    /// <summary>
    /// Lists start empty rather than null, so a new row can be walked without a null check.
    /// </summary>
    public List<int> IsSpecialReward = [];
    public List<int> WaitTime = [];
    public List<int> RewardIDs = [];
    public List<int> RewardNums = [];
}

public sealed class Bundle
{
    public int Id;
    public int BundleId;
    public int UserGroup;
    public int CountryGroup;
    public int ShopItemId;
    public int ShopItemIdDiscount;
    public int MaxBuyCount;
    public string Title = "";
    public string Desc = "";
    public string Discount = "";
    /// <summary>
    /// Nothing in the class ties this list's length to that of RewardItemCountList; code that pairs
    /// them by index must compare the counts first.
    /// </summary>
    public List<int> RewardItemList = [];
    public List<int> RewardItemCountList = [];
}

/// <summary>For a player who has come back.</summary>
public sealed class BundleRecall
{
    public int Id;
    public int BundleId;
    public int UserGroup;
    public int CountryGroup;
    public int ShopItemId;
    public int BuyTimes;
    public List<int> ItemId = [];
    public List<int> ItemCount = [];
}

public sealed class BundleSakura
{
    public int Id;
    public int BundleId;
    public int UserGroup;
    public int CountryGroup;
    public int ShopItemId;
}

public sealed class BundleValentine2021
{
    public int Id;
    public int BundleId;
    public int UserGroup;
    public int CountryGroup;
    public int ShopItemId;
    public int TokenCount;
    public int BuyTimes;
}

public sealed class Bonus
{
    public int Id;
    public int Rewardid;
    public int Min;
    public int Max;
    public string Type = "";
    public string Image = "";
}
