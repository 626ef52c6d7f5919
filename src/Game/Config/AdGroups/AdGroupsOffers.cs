namespace Game.Config.AdGroups;

// Offers by group and country. The file has no sheets for them.

/// <summary>Rewards for videos in a row.</summary>
public sealed class AdTask
{
    public int Id, UserGroup, RevenueUSDCents;
    public List<int> IsSpecialReward = [], WaitTime = [], RewardIDs = [], RewardNums = [];
}

public sealed class Bundle
{
    public int Id, BundleId, UserGroup, CountryGroup, ShopItemId, ShopItemIdDiscount, MaxBuyCount;
    public string Title = "", Desc = "", Discount = "";
    public List<int> RewardItemList = [], RewardItemCountList = [];
}

/// <summary>For a player who has come back.</summary>
public sealed class BundleRecall
{
    public int Id, BundleId, UserGroup, CountryGroup, ShopItemId, BuyTimes;
    public List<int> ItemId = [], ItemCount = [];
}

public sealed class BundleSakura
{
    public int Id, BundleId, UserGroup, CountryGroup, ShopItemId;
}

public sealed class BundleValentine2021
{
    public int Id, BundleId, UserGroup, CountryGroup, ShopItemId, TokenCount, BuyTimes;
}

public sealed class Bonus
{
    public int Id, Rewardid, Min, Max;
    public string Type = "", Image = "";
}
