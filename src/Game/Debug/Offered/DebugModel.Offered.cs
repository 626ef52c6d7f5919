using Sdk.Storage;

namespace Game.Debug;

// Nothing in the game itself calls this: it is for scripts and partners.
public sealed partial class DebugModel
{
    public StorageHotel cookStorage => StorageManager.Instance.GetStorage<StorageHotel>();
}
