// The rows of one configuration file. They stand together because they are read together:
// this file is the description of its sheets. A member is a column; its name is the column's name.

namespace Game.Config.QZ7CfgPigBank;

/// <summary>
/// Describes the pig bank's rows as plain data with no logic or checks. Numbers that a row lacks
/// stay 0, flags stay false, and text and lists stay empty, so a missing column looks the same as
/// one that holds that value. Several amounts and ids are text and need parsing before they are
/// compared or calculated with.
/// </summary>
public sealed class ActivityConfig
{
    public int Id { get; set; }
    public string Name { get; set; } = "";
    public int UnlockLevel { get; set; }
    public List<int> OpenType { get; set; } = [];
    public List<int> OpenTypeParam { get; set; } = [];
    public int RewardBegin { get; set; }
    public int RewardDown { get; set; }
    public int RewardUp { get; set; }
    public int ShopItemId { get; set; }
    /// <summary>
    /// Single precision: 4.99 is stored as about 4.9899998, so comparing it with the double 4.99
    /// gives false.
    /// </summary>
    public float Price { get; set; }
    public string CurPrice { get; set; } = "";
    public int LiveTime { get; set; }
    public bool IsTimeoutClear { get; set; }
    public List<int> RandomDropDiamond { get; set; } = [];
    public string BoxPriceDiscount { get; set; } = "";
    public string IconPriceDiscount { get; set; } = "";
    public string IconBox { get; set; } = "";
    public string IconBoxFull { get; set; } = "";
}

public sealed class UserGroup
{
    public int Id { get; set; }
    /// <summary>
    /// The limits in this row are text; compared as strings, "10" sorts before "9", so parse them
    /// first.
    /// </summary>
    public string PaymentAmountMin { get; set; } = "";
    public string PaymentAmountMax { get; set; } = "";
    public string LastPaymentTimeMin { get; set; } = "";
    public string LastPaymentTimeMax { get; set; } = "";
    public string AvgPaymentMin { get; set; } = "";
    public string AvgPaymentMax { get; set; } = "";
    public int PiggyListId { get; set; }
    public string Desc { get; set; } = "";
}

public sealed class PiggyList
{
    public int Id { get; set; }
    public string PiggyConfigId { get; set; } = "";
    /// <summary>
    /// Text, while Id is an int, so matching the two needs a conversion.
    /// </summary>
    public string NextPiggyId { get; set; } = "";
    public string Desc1 { get; set; } = "";
}

public sealed class I18n
{
    public string Key { get; set; } = "";
    public string Zh { get; set; } = "";
    public string En { get; set; } = "";
    public string De { get; set; } = "";
    public string Fr { get; set; } = "";
    public string Kr { get; set; } = "";
    public string Jp { get; set; } = "";
}
