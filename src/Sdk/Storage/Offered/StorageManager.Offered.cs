namespace Sdk.Storage;

// Nothing in the game itself calls these: they are for tables, scripts, partners and the developer menu.
public sealed partial class StorageManager
{
    public void ResolveProfileConfictWithServer()
    {
        if (InConflictProfile is { } profile && ResolveProfileConfict(profile, true))
            InConflictProfile = null;
    }
}
