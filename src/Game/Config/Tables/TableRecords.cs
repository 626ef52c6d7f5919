using Sdk.Core;

namespace Game.Config;

// Rows that are found by their class: TableWheel_Expend stands in resources/Configs/home/wheel_expend.json.
// A member is a column; its name is the column's name, letter case included.

/// <summary>A row whose first column is its number.</summary>
public abstract class NumberedRow : TableBase
{
    public int id;

    public override int GetID() => id;
}

public sealed class TableChapter : NumberedRow
{
    public int Pre_id, Post_id;
    public string Name = "";
    public int UnlockChapterKey;
    public int[] Rooms = [];
    public int Chapter_Type;
    public bool FS_Open;
    public int World_resId, FS_Cooking_Id, FS_Open_Level, Sound_id;
}

public sealed class TableChest : NumberedRow
{
    public string name = "";
    public string reward1 = "", reward2 = "", reward3 = "", reward4 = "", reward5 = "", reward6 = "", reward7 = "", reward8 = "";
    public int weight1, weight2, weight3, weight4, weight5, weight6, weight7, weight8;
    public int limit_up;
    public string image = "", openImage = "", closeImage = "";
}

public sealed class TableCooking_Room : NumberedRow
{
    public string BgPic = "", IconPic = "", MapNameKey = "";
    public bool IsOpen;
}

/// <summary>A kind of piece: its share of the boxes, and how many make a booster.</summary>
public sealed class TableFragment : NumberedRow
{
    public int weight, compose;
}

public sealed class TableFs_Pack : NumberedRow
{
    public int ShopItemId, MaxBuyCount;
    public string Discount = "", CurPrice = "";
    public int[] RewardItemList = [], RewardItemCountList = [];
    public string Icon = "";
}

public sealed class TableGlobal_Cat : NumberedRow
{
    public string reward_item = "", reward_amount = "", desc = "";
}

public sealed class TableGlobal_Config_Number : NumberedRow
{
    public string key = "";
    public int value;
    public string desc = "", log = "";
}

public sealed class TableGlobal_Config_String : NumberedRow
{
    public string key = "", value = "", desc = "";
}

public sealed class TableGlobal_Item : NumberedRow
{
    public string name = "", pic_res = "", pic_res_big = "", pic_res_extra = "";
    public int type;
}

/// <summary>When the game may ask a favour: "like_us", "rate_us" or "fb_reward". The lowest priority comes first.</summary>
public sealed class TableGlobal_Popup : NumberedRow
{
    public int priority;
    public string type = "";
    public int first_show_level, limit_per_day, show_every_level;
    public string desc = "";
}

public sealed class TableRoom_Level : NumberedRow
{
    public int Room_id, Level, Xp;
    public string Reward = "";
    public int Tip_buff;
    public float Patience_buff;
    public int Produce_id, Produce_buff, Produce_time;
}

public sealed class TableSound : NumberedRow
{
    public string sound_name = "", DESC = "";
}

public sealed class TableStory : NumberedRow
{
    public int next_id, story_type, triggerPosition;
    public string triggerParam = "", bi = "";
    public int role_id, position;
    public bool skip;
    public string bgImage = "", en = "", desc = "";
}

public sealed class TableStory_Role : NumberedRow
{
    public string resource_name = "", role_name = "";
}

public sealed class TableWheel : NumberedRow
{
    public int reward_type, Item_ID, Item_num, Weights_f, Weight_p, Weights_free, Super_Effice;
}

/// <summary>The price of a spin; the rows count the spins.</summary>
public sealed class TableWheel_Expend : NumberedRow
{
    public int Expend_Item_ID, Expend_Item_num;
}
