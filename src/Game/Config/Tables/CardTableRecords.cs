namespace Game.Config;

// Rows of the tables in resources/Configs/CardPassConfig: TableShop is in shop.json. Each member is the column of the same name.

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

/// <summary>A product of the store.</summary>
public sealed class TableShop : NumberedRow
{
    public string note = ""; // unread
    public string name = ""; // unread
    public string description = ""; // unread
    public string image = ""; // unread
    public string icon = ""; // unread
    public string product_id = ""; // unread
    public string product_id_ios = ""; // unread
    public int amount; // unread
    public int best_deal; // unread
    public int bgGroundType; // unread
    public int productType; // unread
    public int lmtNum; // unread
    public int purchaseType; // unread
    public int targetAvgCost; // unread
    public float price; // unread
    public float discount; // unread
    public float showDiscount; // unread
    public bool onSale;
    public bool onMainPage;
}
