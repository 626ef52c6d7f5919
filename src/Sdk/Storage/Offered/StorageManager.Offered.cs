using Engine.Data;

namespace Sdk.Storage;

public sealed partial class StorageManager
{
    /// <summary>The old main record, which is no longer saved: it always has its defaults.</summary>
    public static StorageMain Main => new();

    public void ResolveProfileConfictWithServer()
    {
        if (InConflictProfile is { } profile && ResolveProfileConfict(profile, true))
            InConflictProfile = null;
    }

    /// <summary>Deletes all preferences and starts a new save.</summary>
    public void ClearAll()
    {
        Preferences.DeleteAll();
        Clear();
        // Taken over like a server's profile, so that whoever listens for another save hears of it.
        ResolveProfileConfict(new() { Json = ToJson() }, useServer: true);
    }

    /// <summary>
    /// Deletes the preferences except some, and goes on with another save, or an empty one. It gets the newest version number, so
    /// that the server takes it and does not send the old one back.
    /// </summary>
    public void StartOver(string? json, Predicate<string> keepsKey)
    {
        var common = GetStorage<StorageCommon>();
        var playerId = common.PlayerId;
        var deviceId = common.DeviceId;
        Preferences.DeleteAll(but: IsKept);
        Clear();
        if (json is not null)
            FromJson(json);
        common.PlayerId = playerId;
        common.DeviceId = deviceId;
        Changed(force: true, forceRemote: true);
        SaveToDisk();
        UploadProfile();

        bool IsKept(string key) =>
            key switch
            {
                AckKey or SynKey => true,
                // An empty save begins like a new installation.
                RunOnceKey when json is not null => true,
                _ => keepsKey(key),
            };
    }

    /// <summary>Saves and stops all timed work.</summary>
    public void Release()
    {
        if (!Inited)
            return;
        SaveToLocal();
        Inited = false;
    }

    /// <summary>Goes on after <see cref="Release"/>, with the save on the disk.</summary>
    public void Reload()
    {
        if (Inited)
            return;
        Inited = true;
        Clear();
        ReadFromLocal();
    }
}
