namespace Game.Config.AdGroups;

// Nothing in the game itself uses these: offers by group and country, for which the file has no sheets.

/// <summary>Rewards for videos in a row.</summary>
public sealed class AdTask
{
    public int Id;
    public int UserGroup;
    public int RevenueUSDCents;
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
    public int ShopItemIdDiscount; // unread
    public int MaxBuyCount; // unread
    public string Title = ""; // unread
    public string Desc = ""; // unread
    public string Discount = ""; // unread
    public List<int> RewardItemList = []; // unread
    public List<int> RewardItemCountList = []; // unread
}

/// <summary>For a player who has come back.</summary>
public sealed class BundleRecall
{
    public int Id;
    public int BundleId;
    public int UserGroup;
    public int CountryGroup;
    public int ShopItemId;
    public int BuyTimes; // unread
    public List<int> ItemId = []; // unread
    public List<int> ItemCount = []; // unread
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
    public int TokenCount; // unread
    public int BuyTimes; // unread
}

public sealed class Bonus // unread
{
    public int Id;
    public int Rewardid;
    public int Min;
    public int Max;
    public string Type = "";
    public string Image = "";
}
