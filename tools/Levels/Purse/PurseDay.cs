namespace Levels;

/// <summary>One day of one player.</summary>
internal sealed class PurseDay
{
    public int Coins, Level, Plays, CutShort, Treats, Entry, Places, Designs, Weekday;

    /// <summary>What won levels paid beyond their entries.</summary>
    public int Profit;

    public int Harvest, Gift, StoreGift, Tasks, Chests, Season;

    /// <summary>Coins from the mailbox, and the thanks for her like.</summary>
    public int Letters;

    /// <summary>Coins from the branch map's treasures, and those she paid to enter its levels.</summary>
    public int Branch, BranchEntries;

    /// <summary>Coins from the slot machine, and how often she spun it.</summary>
    public int Slot, Spins;

    /// <summary>Coins from the cooking contest, the bags that she opened and the dishes that she cooked.</summary>
    public int Cooking, Bags, Dishes;

    /// <summary>The visit, from 1, in which she finished the last task; 0 when she did not.</summary>
    public int TasksDoneAt;

    public int Side => Gift + StoreGift + Tasks + Chests + Branch + Season + Slot + Cooking + Letters;
}
