using Sdk.Storage;

namespace Game.Frame;

/// <summary>What kind of player this is.</summary>
public static class UserUtils
{
    /// <summary>True once the player has ever bought something.</summary>
    public static bool IsUserPayed() => StorageManager.Instance.TryGetStorage<StorageCommon>() is { RevenueCount: not 0 };
}
