namespace Levels;

/// <summary>One day of one player.</summary>
internal sealed class PurseDay
{
    public int Coins;
    public int Level;
    public int Plays;
    public int CutShort;
    public int Treats;
    public int Entry;
    public int Places;
    public int Designs;
    public int Weekday;

    /// <summary>The rewards of won levels minus their entry costs.</summary>
    public int Profit;

    public int Harvest;
    public int Gift;
    public int StoreGift;
    public int Tasks;
    public int Chests;
    public int Season;

    /// <summary>Coins from the mailbox, and the thanks for her like.</summary>
    public int Letters;

    /// <summary>Coins from the branch map's treasures, and those she paid to enter its levels.</summary>
    public int Branch;
    public int BranchEntries;

    /// <summary>Coins from the slot machine, and how often she spun it.</summary>
    public int Slot;
    public int Spins;

    /// <summary>Coins from the cooking contest, the bags that she opened and the dishes that she cooked.</summary>
    public int Cooking;
    public int Bags;
    public int Dishes;

    /// <summary>The visit, from 1, in which she finished the last task; 0 when she did not.</summary>
    public int TasksDoneAt;

    public int Side => Gift + StoreGift + Tasks + Chests + Branch + Season + Slot + Cooking + Letters;
}
