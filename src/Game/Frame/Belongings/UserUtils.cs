using Sdk.Storage;

namespace Game.Frame;

/// <summary>Whether the player has paid, for tables and for the choice between two saves.</summary>
public static class UserUtils
{
    private static StorageCommon Common => StorageManager.Instance.GetStorage<StorageCommon>();

    /// <summary>
    /// Whether she has ever bought something. Unlike <see cref="StorageCommon.HasPaid"/> it counts a purchase whose price nobody
    /// knows, so that no save with one is replaced unasked.
    /// </summary>
    public static bool IsUserPayed() => StorageManager.Instance.TryGetStorage<StorageCommon>() is { RevenueCount: not 0 };

    /// <summary>As tables number players: 1 has paid, 2 never has, and any other number means everybody.</summary>
    public static bool IsOfType(int type) =>
        type switch
        {
            1 => Common.HasPaid,
            2 => !Common.HasPaid,
            _ => true,
        };
}
