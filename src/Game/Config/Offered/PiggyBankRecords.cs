// The rows of one configuration file. Each class is a sheet, and each member the column of the same name.

namespace Game.Config.PiggyBank;

/// <summary>
/// Loaded from the sheet "activityconfig". Number columns that are not filled stay 0, which cannot
/// be told from a 0 written in the sheet.
/// </summary>
public sealed class ActivityConfig // unread
{
    public int Id;
    public string Name = "";
    public int UnlockLevel;
    public List<int> OpenType = [];
    /// <summary>
    /// A list separate from OpenType; the class does not tie their lengths together, so check both
    /// before using one index for the two.
    /// </summary>
    public List<int> OpenTypeParam = [];
    public int RewardBegin;
    public int RewardDown;
    public int RewardUp;
    public int ShopItemId;
    public float Price;
    public string CurPrice = "";
    public int LiveTime;
    public bool IsTimeoutClear;
    public List<int> RandomDropDiamond = [];
    public string BoxPriceDiscount = "";
    public string IconPriceDiscount = "";
    public string IconBox = "";
    public string IconBoxFull = "";
}

/// <summary>
/// The limits are text, so parse them before comparing: as text, "10" sorts before "9".
/// </summary>
public sealed class UserGroup // unread
{
    public int Id;
    public string PaymentAmountMin = "";
    public string PaymentAmountMax = "";
    public string LastPaymentTimeMin = "";
    public string LastPaymentTimeMax = "";
    public string AvgPaymentMin = "";
    public string AvgPaymentMax = "";
    public int PiggyListId;
    public string Desc = "";
}

public sealed class PiggyList // unread
{
    public int Id;
    public string PiggyConfigId = "";
    public string NextPiggyId = "";
    public string Desc1 = "";
}

/// <summary>
/// Each language is a member of its own, so another language needs a new member as well as a new
/// column.
/// </summary>
public sealed class I18n // unread
{
    public string Key = "";
    public string Zh = "";
    public string En = "";
    public string De = "";
    public string Fr = "";
    public string Kr = "";
    public string Jp = "";
}
