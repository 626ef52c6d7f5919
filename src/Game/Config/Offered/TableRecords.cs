/*
 * Describes rows of several tables, among them chapters, chests, shop packs, stories and wheels,
 * as plain classes derived from NumberedRow. They have no methods and check nothing, so whoever
 * reads a row must validate it. Text and arrays start empty rather than null, and numbers start at
 * 0. Links to other rows are bare numbers or text that the caller has to look up.
 */
namespace Game.Config;

// Nothing in the game itself uses these rows: they are for tables, scripts and partners.

public sealed class TableChapter : NumberedRow
{
    public int Pre_id;
    public int Post_id;
    public string Name = "";
    public int UnlockChapterKey;
    /// <summary>
    /// An array cannot grow, so adding a room means assigning a new array.
    /// </summary>
    public int[] Rooms = [];
    public int Chapter_Type;
    public bool FS_Open;
    public int World_resId;
    public int FS_Cooking_Id;
    public int FS_Open_Level;
    public int Sound_id;
}

/// <summary>
/// Rewards and weights are numbered columns, not lists, so a loop over them needs its own mapping
/// from number to member. A ninth reward would need both a reward9 and a weight9.
/// </summary>
public sealed class TableChest : NumberedRow
{
    public string name = "";
    public string reward1 = "";
    public string reward2 = "";
    public string reward3 = "";
    public string reward4 = "";
    public string reward5 = "";
    public string reward6 = "";
    public string reward7 = "";
    public string reward8 = "";
    public int weight1;
    public int weight2;
    public int weight3;
    public int weight4;
    public int weight5;
    public int weight6;
    public int weight7;
    public int weight8;
    public int limit_up;
    public string image = "";
    public string openImage = "";
    public string closeImage = "";
}

public sealed class TableCooking_Room : NumberedRow
{
    public string BgPic = "";
    public string IconPic = "";
    public string MapNameKey = "";
    public bool IsOpen;
}

public sealed class TableFs_Pack : NumberedRow
{
    public int ShopItemId;
    public int MaxBuyCount;
    public string Discount = "";
    public string CurPrice = "";
    /// <summary>
    /// RewardItemCountList is a separate array and nothing here keeps the lengths equal. With 3
    /// items and 2 counts, index 2 is valid here but throws there.
    /// </summary>
    public int[] RewardItemList = [];
    public int[] RewardItemCountList = [];
    public string Icon = "";
}

public sealed class TableGlobal_Cat : NumberedRow
{
    public string reward_item = "";
    /// <summary>
    /// The amount is text, so it needs parsing before any arithmetic; an empty value does not parse
    /// as a number.
    /// </summary>
    public string reward_amount = "";
    public string desc = "";
}

public sealed class TableGlobal_Config_Number : NumberedRow
{
    public string key = "";
    /// <summary>
    /// Holds whole numbers only, so a setting such as 0.5 does not fit in this column.
    /// </summary>
    public int value;
    public string desc = "";
    public string log = "";
}

public sealed class TableGlobal_Item : NumberedRow
{
    public string name = "";
    public string pic_res = "";
    public string pic_res_big = "";
    public string pic_res_extra = "";
    public int type;
}

public sealed class TableRoom_Level : NumberedRow
{
    public int Room_id;
    public int Level;
    public int Xp;
    public string Reward = "";
    public int Tip_buff;
    /// <summary>
    /// The one fractional column of this row; Tip_buff and Produce_buff are whole numbers, so mixed
    /// arithmetic has to mind integer division.
    /// </summary>
    public float Patience_buff;
    public int Produce_id;
    public int Produce_buff;
    public int Produce_time;
}

public sealed class TableSound : NumberedRow
{
    public string sound_name = "";
    public string DESC = "";
}

public sealed class TableStory : NumberedRow
{
    /// <summary>
    /// A bare number, not a reference to a row. It is 0 when nothing fills it, so the caller must
    /// handle a number without a row.
    /// </summary>
    public int next_id;
    public int story_type;
    public int triggerPosition;
    public string triggerParam = "";
    public string bi = "";
    public int role_id;
    public int position;
    public bool skip;
    public string bgImage = "";
    public string en = "";
    public string desc = "";
}

public sealed class TableStory_Role : NumberedRow
{
    public string resource_name = "";
    public string role_name = "";
}

/// <summary>
/// The three weight columns are independent numbers, and no total is stored, so a caller that needs
/// a sum must add up the rows itself.
/// </summary>
public sealed class TableWheel : NumberedRow
{
    public int reward_type;
    public int Item_ID;
    public int Item_num;
    public int Weights_f;
    public int Weight_p;
    public int Weights_free;
    public int Super_Effice;
}

/// <summary>The price of a spin; the rows count the spins.</summary>
public sealed class TableWheel_Expend : NumberedRow
{
    /// <summary>
    /// Names the item by number only; the amount stands beside it in Expend_Item_num.
    /// </summary>
    public int Expend_Item_ID;
    public int Expend_Item_num;
}
