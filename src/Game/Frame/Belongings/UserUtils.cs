using Sdk.Storage;

namespace Game.Frame;

/// <summary>The known facts about the player's group.</summary>
public static class UserUtils
{
    /// <summary>True once the player has ever bought something.</summary>
    public static bool IsUserPayed() => StorageManager.Instance.TryGetStorage<StorageCommon>() is { RevenueCount: not 0 };
}
