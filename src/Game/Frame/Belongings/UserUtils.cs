using Sdk.Storage;

namespace Game.Frame;

/// <summary>The known facts about the player's group.</summary>
public static class UserUtils
{
    /// <summary>True once the player has ever bought something.</summary>
    public static bool IsUserPayed() => StorageManager.Instance.TryGetStorage<StorageCommon>() is { RevenueCount: not 0 };

    /// <summary>As tables number players: 1 has paid, 2 never has, and any other number means everybody.</summary>
    public static bool IsOfType(int type)
    {
        var hasPaid = StorageManager.Instance.GetStorage<StorageCommon>().RevenueUSDCents > 0;
        return type switch
        {
            1 => hasPaid,
            2 => !hasPaid,
            _ => true,
        };
    }
}
