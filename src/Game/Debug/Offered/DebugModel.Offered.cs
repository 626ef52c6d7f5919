using Sdk.Storage;

namespace Game.Debug;

public sealed partial class DebugModel
{
    public StorageHotel cookStorage => StorageManager.Instance.GetStorage<StorageHotel>();

    /// <summary>The menu switches it, and partners may read it; the game's upgrades do not.</summary>
    public bool IsOnUpgradeDebug { get; set; }

    public static void CloseGuide()
    {
        CloseGameGuide();
        CloseWorldGuide();
    }
}
