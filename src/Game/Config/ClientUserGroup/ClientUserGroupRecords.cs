// The rows of one configuration file. They stand together because they are read together:
// this file is the description of its sheets. A member is a column; its name is the column's name.

namespace Game.Config.ClientUserGroup;

/// <summary>The version of this file. Only the first row counts; an older text is refused.</summary>
public sealed class UserGroupVersion
{
    public int Id { get; set; }
    public int Version { get; set; }
    public string CampaignGroupTime { get; set; } = "";
    public List<int> VaildPlatGroup { get; set; } = [];
}

/// <summary>The group in which players of a country start.</summary>
public sealed class InitPlatformGroup
{
    public int Id { get; set; }
    public string Country { get; set; } = "";
    public int PlatformGroup_Android { get; set; }
    public int PlatformGroup_IOS { get; set; }
}

/// <summary>The group to which a campaign moves its players.</summary>
public sealed class ServerUserGroup
{
    public int Id { get; set; }
    public int UserGroup { get; set; }
    public int PlatformGroup { get; set; }
    public int SubUserType { get; set; }
}

/// <summary>A place where a video can be watched for a reward.</summary>
public sealed class UserGroupAdReward
{
    public int Id { get; set; }
    public List<int> PlatformGroup { get; set; } = [];
    public List<int> UserGroup { get; set; } = [];
    public int PlaceId { get; set; }
    public string Enumdesc { get; set; } = "";
    /// <summary>Coins: the play count and this factor times the base amount, in full hundreds.</summary>
    public float RewardPro { get; set; }
    /// <summary>Seconds between two videos.</summary>
    public int ShowInterval { get; set; }
    public int LimitPerDay { get; set; }
    /// <summary>Level that opens the place.</summary>
    public int OpenCardPassId { get; set; }
    public int PlayCount { get; set; }
}

/// <summary>A place where an advertisement may interrupt.</summary>
public sealed class UserGroupAdInterstitial
{
    public int Id { get; set; }
    public List<int> PlatformGroup { get; set; } = [];
    public List<int> UserGroup { get; set; } = [];
    public int PlaceId { get; set; }
    /// <summary>Seconds between two.</summary>
    public int ShowInterval { get; set; }
    public int LimitPerDay { get; set; }
    public int AdOpenCardPassId { get; set; }
    /// <summary>Quiet seconds after the start.</summary>
    public int EnterGamePlayDelay { get; set; }
}

/// <summary>How card levels are tuned for a group.</summary>
public sealed class UserGroupCardPass
{
    public int Id { get; set; }
    public List<int> PlatformGroup { get; set; } = [];
    public List<int> UserGroup { get; set; } = [];
    public float SceneCardCheat { get; set; }
    public float SceneCardCheat2 { get; set; }
    public float Recheat { get; set; }
    public float Recheat2 { get; set; }
    public int CheatBaseCount { get; set; }
    public int CheatBaseCount2 { get; set; }
    public int SettleUIShowType { get; set; }
    public int CardPassParamUseType { get; set; }
}

/// <summary>A store row as a group of players sees it.</summary>
public sealed class UserShop
{
    public int Id { get; set; }
    public List<int> PlatformGroup { get; set; } = [];
    public List<int> UserGroup { get; set; } = [];
    public string Note { get; set; } = "";
    public string Name { get; set; } = "";
    public string Description { get; set; } = "";
    public string Image { get; set; } = "";
    public int Amount { get; set; }
    public float Price { get; set; }
    public float OriginalPrice { get; set; }
    public float Discount { get; set; }
    public bool OnSale { get; set; }
    public bool OnMainPage { get; set; }
    public string Product_id { get; set; } = "";
    public string Product_id_ios { get; set; } = "";
    public int Best_deal { get; set; }
    public int BgGroundType { get; set; }
    public int ProductType { get; set; }
    public int LmtNum { get; set; }
    public float ShowDiscount { get; set; }
    public int PurchaseType { get; set; }
    public string Icon { get; set; } = "";
    public int TargetAvgCost { get; set; }
    /// <summary>Lowest program version that shows the row, in debug builds.</summary>
    public int DebugCode { get; set; }
    /// <summary>The same in release builds.</summary>
    public int AndroidCode { get; set; }
    public int IOSCode { get; set; }
}

/// <summary>A bundle as a group of players sees it.</summary>
public sealed class UserHotelBundleConfig
{
    public int Id { get; set; }
    public List<int> PlatformGroup { get; set; } = [];
    public List<int> UserGroup { get; set; } = [];
    public int ShopItemId { get; set; }
    public string Name { get; set; } = "";
    public string Description { get; set; } = "";
    public string Icon { get; set; } = "";
    public string Image { get; set; } = "";
    public List<int> BundleItemList { get; set; } = [];
    public List<int> BundleItemCountList { get; set; } = [];
    public string Item1Name { get; set; } = "";
    public string Item1Type { get; set; } = "";
    public string Item1Count { get; set; } = "";
    public string Item2Name { get; set; } = "";
    public string Item2Type { get; set; } = "";
    public string Item2Count { get; set; } = "";
    public string Item3Name { get; set; } = "";
    public string Item3Type { get; set; } = "";
    public string Item3Count { get; set; } = "";
    public string Item4Name { get; set; } = "";
    public string Item4Type { get; set; } = "";
    public string Item4Count { get; set; } = "";
    public string Item5Name { get; set; } = "";
    public string Item5Type { get; set; } = "";
    public string Item5Count { get; set; } = "";
    public string Item6Name { get; set; } = "";
    public string Item6Type { get; set; } = "";
    public string Item6Count { get; set; } = "";
    public string Item7Name { get; set; } = "";
    public string Item7Type { get; set; } = "";
    public string Item7Count { get; set; } = "";
    public string Item8Name { get; set; } = "";
    public string Item8Type { get; set; } = "";
    public string Item8Count { get; set; } = "";
    public string Item9Name { get; set; } = "";
    public string Item9Type { get; set; } = "";
    public string Item9Count { get; set; } = "";
    public string Item10Name { get; set; } = "";
    public string Item10Type { get; set; } = "";
    public string Item10Count { get; set; } = "";
}

public sealed class UserGroupBalloonReward
{
    public int Id { get; set; }
    public List<int> PlatformGroup { get; set; } = [];
    public List<int> UserGroup { get; set; } = [];
    public int Type { get; set; }
    public string Icon { get; set; } = "";
    public float RewardPro { get; set; }
    public string Name { get; set; } = "";
}

public sealed class UserGroupPrivilegeCard
{
    public int Id { get; set; }
    public List<int> PlatformGroup { get; set; } = [];
    public List<int> UserGroup { get; set; } = [];
    public int BundleId { get; set; }
    public int ShopIdMonthly { get; set; }
    public int ShopIdPermanent { get; set; }
}
