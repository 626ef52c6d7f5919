using Sdk.Core;

namespace Game.Config;

// Rows that are found by their class: TableWheel_Expend is in resources/Configs/home/wheel_expend.json. Each member is the column
// of the same name, letter case included.

/// <summary>A row whose first column is its number.</summary>
public abstract class NumberedRow : TableBase
{
    public int id;

    public override int GetID() => id;
}

public sealed class TableChapter : NumberedRow
{
    public int Pre_id; // unread
    public int Post_id; // unread
    public string Name = "";
    public int UnlockChapterKey;
    public int[] Rooms = [];
    public int Chapter_Type; // unread
    public bool FS_Open; // unread
    public int World_resId; // unread
    public int FS_Cooking_Id; // unread
    public int FS_Open_Level; // unread
    public int Sound_id; // unread
}

public sealed class TableChest : NumberedRow
{
    public string name = "";
    public string reward1 = "";
    public string reward2 = "";
    public string reward3 = "";
    public string reward4 = "";
    public string reward5 = "";
    public string reward6 = ""; // unread
    public string reward7 = ""; // unread
    public string reward8 = ""; // unread
    public int weight1; // unread
    public int weight2; // unread
    public int weight3; // unread
    public int weight4; // unread
    public int weight5; // unread
    public int weight6; // unread
    public int weight7; // unread
    public int weight8; // unread
    public int limit_up; // unread
    public string image = "";
    public string openImage = ""; // unread
    public string closeImage = ""; // unread
}

public sealed class TableCooking_Room : NumberedRow
{
    public string BgPic = ""; // unread
    public string IconPic = ""; // unread
    public string MapNameKey = ""; // unread
    public bool IsOpen;
}

/// <summary>A kind of piece: its share of the boxes, and how many make a booster.</summary>
public sealed class TableFragment : NumberedRow
{
    public int weight;
    public int compose;
}

public sealed class TableFs_Pack : NumberedRow
{
    public int ShopItemId;
    public int MaxBuyCount;
    public string Discount = "";
    public string CurPrice = "";
    public int[] RewardItemList = [];
    public int[] RewardItemCountList = [];
    public string Icon = "";
}

public sealed class TableGlobal_Cat : NumberedRow
{
    public string reward_item = ""; // unread
    public string reward_amount = ""; // unread
    public string desc = "";
}

public sealed class TableGlobal_Config_Number : NumberedRow
{
    public string key = "";
    public int value;
    public string desc = "";
    public string log = "";
}

public sealed class TableGlobal_Config_String : NumberedRow
{
    public string key = "";
    public string value = "";
    public string desc = "";
}

public sealed class TableGlobal_Item : NumberedRow
{
    public string name = "";
    public string pic_res = ""; // unread
    public string pic_res_big = ""; // unread
    public string pic_res_extra = ""; // unread
    public int type;
}

/// <summary>
/// When the game may ask the player for a favour: "like_us", "rate_us" or "fb_reward". The lowest priority comes first.
/// </summary>
public sealed class TableGlobal_Popup : NumberedRow
{
    public int priority;
    public string type = "";
    public int first_show_level;
    public int limit_per_day; // unread
    public int show_every_level;
    public string desc = "";
}

public sealed class TableRoom_Level : NumberedRow
{
    public int Room_id;
    public int Level;
    public int Xp;
    public string Reward = "";
    public int Tip_buff; // unread
    public float Patience_buff; // unread
    public int Produce_id; // unread
    public int Produce_buff; // unread
    public int Produce_time; // unread
}

public sealed class TableSound : NumberedRow
{
    public string sound_name = "";
    public string DESC = "";
}

public sealed class TableStory : NumberedRow
{
    public int next_id; // unread
    public int story_type; // unread
    public int triggerPosition;
    public string triggerParam = "";
    public string bi = "";
    public int role_id; // unread
    public int position;
    public bool skip;
    public string bgImage = ""; // unread
    public string en = "";
    public string desc = "";
}

public sealed class TableStory_Role : NumberedRow
{
    public string resource_name = ""; // unread
    public string role_name = ""; // unread
}

public sealed class TableWheel : NumberedRow
{
    public int reward_type;
    public int Item_ID; // unread
    public int Item_num; // unread
    public int Weights_f; // unread
    public int Weight_p; // unread
    public int Weights_free; // unread
    public int Super_Effice; // unread
}

/// <summary>The price of a spin; the rows count the spins.</summary>
public sealed class TableWheel_Expend : NumberedRow
{
    public int Expend_Item_ID; // unread
    public int Expend_Item_num;
}
