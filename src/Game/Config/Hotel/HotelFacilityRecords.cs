namespace Game.Config.Hotel;

/// <summary>A facility or goods at one level, from 0, with the price of the next. Times are seconds.</summary>
public sealed class HotelUpgradeConfig
{
    public int Id;
    public int ItemId;
    public int Level;
    public string Name = "";
    public string Desc = "";
    public bool IsCombine;
    public List<string> CombineImage = [];
    public string ImageUI = "";
    public string Image = "";

    /// <summary>Seconds by which a guest's patience is longer here.</summary>
    public int Patience;

    /// <summary>A guest's payment in green, yellow and red: for the service, at check-in and at check-out.</summary>
    public List<int> Cost = [];
    public List<int> Cost1 = [];
    public List<int> Cost2 = [];
    public float TimeCost;
    public float TimeClean;
    public float TimeLast;
    public int Slots;
    public int ToolCount;
    public int LoveBonus;
    public int Coins;
    public int Diamond;
    public float DeliveryTime;
    public int UnlockLevelId;
    public int RecommendLevel; // unread
    public int RecommendPriority;
    public int ShowPriority;
    public string Demonstration = "";
}

/// <summary>The ingredients of goods that are made from other goods.</summary>
public sealed class HotelFormulaConfig // unread
{
    public int Id;
    public int Output;
    public List<int> Ingredients = [];
}

/// <summary>A kind of facility. Its upgrades name its id, as those of goods do, in their column ItemId.</summary>
public sealed class ToolsAreaConfig
{
    public int Id;

    /// <summary>The tool whose level decides the facility's picture.</summary>
    public int Image;
    public List<int> Output = [];
    public bool ShowOutput;

    /// <summary>For each of the facility's goods, the tool whose level decides theirs.</summary>
    public List<int> RelateID = [];
    public bool AutoWork;
    public bool TimeCost; // unread
    public bool ShowTimeCost;
    public bool ShowTimeLast;
    public bool ShowLove;
    public List<int> ItemNeed = [];
    public string Audio = ""; // unread

    /// <summary>An <see cref="EmployeeType"/>.</summary>
    public int Worker;
    public int Type;
    public int SpecialServiceType;
    public string ServiceIcon = "";
    public int SpecialTriggerType;
    public List<int> VendingGoods = [];
    public int VendingTriggerType;
}

/// <summary>Goods that staff carry.</summary>
public sealed class ItemsConfig
{
    public int Id;
    public string Name = ""; // unread
    public int Type; // unread
    public int FormulaId; // unread
    public float ScaleInHand;
    public List<float> OffsetLeft = [];
    public List<float> OffsetRight = [];
}

/// <summary>One facility on the map.</summary>
public sealed class ResponseAreaConfig
{
    public int Id;

    /// <summary>The facility's name in the map's layout.</summary>
    public string HungNode = "";

    /// <summary>The waypoint at which it is used.</summary>
    public int PathNode;
    public int ToolID;

    /// <summary>The area that supplies its goods.</summary>
    public int ToolSource;
    public int AreaSource; // unread

    /// <summary>The area that it belongs to: a spring's room, a vending machine's store.</summary>
    public int DependOnArea;
    public int ShadowNodeId; // unread
}
