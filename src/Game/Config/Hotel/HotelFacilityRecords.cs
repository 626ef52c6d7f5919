namespace Game.Config.Hotel;

/// <summary>A facility or goods at one level, from 0, with the price of the next. Times are seconds.</summary>
public sealed class HotelUpgradeConfig
{
    public int Id, ItemId, Level;
    public string Name = "", Desc = "";
    public bool IsCombine;
    public List<string> CombineImage = [];
    public string ImageUI = "", Image = "";
    /// <summary>Seconds that a guest waits longer here.</summary>
    public int Patience;
    /// <summary>What a guest pays in green, yellow and red: for the service, at check-in and at check-out.</summary>
    public List<int> Cost = [], Cost1 = [], Cost2 = [];
    public float TimeCost, TimeClean, TimeLast;
    public int Slots, ToolCount, LoveBonus;
    public int Coins, Diamond;
    public float DeliveryTime;
    public int UnlockLevelId, RecommendLevel, RecommendPriority, ShowPriority;
    public string Demonstration = "";
}

/// <summary>The goods that other goods are made from.</summary>
public sealed class HotelFormulaConfig
{
    public int Id, Output;
    public List<int> Ingredients = [];
}

/// <summary>A kind of facility. Its id, and those of goods, are also those of their upgrades.</summary>
public sealed class ToolsAreaConfig
{
    public int Id;
    /// <summary>The tool whose level its picture follows.</summary>
    public int Image;
    public List<int> Output = [];
    public bool ShowOutput;
    /// <summary>For each of its goods, the tool whose level they follow.</summary>
    public List<int> RelateID = [];
    public bool AutoWork, TimeCost, ShowTimeCost, ShowTimeLast, ShowLove;
    public List<int> ItemNeed = [];
    public string Audio = "";
    /// <summary>An <see cref="EmployeeType"/>.</summary>
    public int Worker;
    public int Type, SpecialServiceType;
    public string ServiceIcon = "";
    public int SpecialTriggerType;
    public List<int> VendingGoods = [];
    public int VendingTriggerType;
}

/// <summary>Goods that staff carry.</summary>
public sealed class ItemsConfig
{
    public int Id;
    public string Name = "";
    public int Type, FormulaId;
    public float ScaleInHand;
    public List<float> OffsetLeft = [], OffsetRight = [];
}

/// <summary>One facility on the map.</summary>
public sealed class ResponseAreaConfig
{
    public int Id;
    /// <summary>Its name in the map's layout.</summary>
    public string HungNode = "";
    /// <summary>The waypoint that it is used from.</summary>
    public int PathNode;
    public int ToolID;
    /// <summary>The area whose goods it works with.</summary>
    public int ToolSource;
    public int AreaSource;
    /// <summary>The area that it belongs to: a spring's room, a vending machine's store.</summary>
    public int DependOnArea;
    public int ShadowNodeId;
}
