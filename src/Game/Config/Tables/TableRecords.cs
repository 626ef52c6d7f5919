using Sdk.Core;

namespace Game.Config;

// Rows whose tables are found by their class: TableFragment is in resources/Configs/home/fragment.json. Each member is the column
// of the same name, letter case included.

/// <summary>A row whose first column is its number.</summary>
public abstract class NumberedRow : TableBase
{
    public int id;

    public override int GetID() => id;
}

/// <summary>A kind of piece: its share of the boxes, and how many make a booster.</summary>
public sealed class TableFragment : NumberedRow
{
    public int weight;
    public int compose;
}

public sealed class TableGlobal_Config_String : NumberedRow
{
    public string key = "";
    public string value = "";
    public string desc = ""; // unread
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
    public string desc = ""; // unread
}
