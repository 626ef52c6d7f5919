using Game.Config;

namespace Game.Wallet;

// Nothing in the game itself calls these: they are for tables, scripts, partners and the developer menu.
public sealed partial class StoragePlayerHelper
{
    /// <summary>Counts, and adds a missing item to the save with 0.</summary>
    public int GetItemCountByItemType(CardItemType type)
    {
        Saved.ItemData.TryAdd((int)type, 0);
        return CountOf(type);
    }
}
