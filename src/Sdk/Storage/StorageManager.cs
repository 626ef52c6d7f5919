using System.Buffers;
using System.Globalization;
using System.Security.Cryptography;
using System.Text;
using System.Text.Json;
using Engine;
using Engine.Data;
using Sdk.Core;
using Sdk.Network;

namespace Sdk.Storage;

/// <summary>Owns the player's save: hands out its records, writes them within a second of a change and reads them back.</summary>
public sealed partial class StorageManager : Singletion<StorageManager>
{
    /// <summary>The beginning of the log's warning that more was taken from an amount than it held.</summary>
    public const string Overdraft = "A balance would fall below zero";

    internal const string DataKey = "StorageData";

    private const string VersionKey = "StorageVersion";
    private const string AckKey = "RemoteStorageVersion";
    private const string SynKey = "RemoteVersionLocal";
    private const string RunOnceKey = "RunOnce";

    private const float LongestRefreshInterval = 64;
    private const float RetryInterval = 3;

    private readonly List<StorageBase> records = [];
    private readonly ArrayBufferWriter<byte> buffer = new(1 << 18);
    private ulong lastSavedVersion;

    // The enciphered text of the last save; null before the first one of this run.
    private byte[]? lastSave;

    // How many InOneWrite are under way, one inside the other.
    private int openWrites;
    private float refreshInterval = 1;
    private float refreshTick;

    /// <summary>Called after the records were filled from a text.</summary>
    public static Action? onRebuild { get; set; }

    /// <summary>Raised when the text of the save is made but not yet on the disk. What is changed here goes into the next one.</summary>
    public event Action? Saving;

    /// <summary>
    /// Starts an upload of the save when one is due; answers false while offline or signed out. The accounts set it once they are
    /// ready.
    /// </summary>
    public Func<bool>? StartUpload { get; set; }

    /// <summary>Adds what is known about where the player came from, each time the device facts are refreshed.</summary>
    public Action<StorageCommon>? RefreshAttribution { get; set; }

    /// <summary>Whether the records are registered and the save has been read.</summary>
    public bool Inited { get; private set; }

    /// <summary>All saved records.</summary>
    public IReadOnlyList<StorageBase> Records => records;

    /// <summary>Counts every change of the save.</summary>
    public ulong LocalVersion { get; set; }

    /// <summary>Whether to save on the next frame.</summary>
    public bool SyncForce { get; set; }

    /// <summary>Whether to upload on the next frame that allows it.</summary>
    public bool SyncForceRemote { get; set; }

    /// <summary>Whether a profile request is running.</summary>
    public bool syncLock { get; set; }

    /// <summary>Whether the server's profile and this save differ and the player has not chosen yet.</summary>
    public bool InConflict { get; set; }

    /// <summary>Seconds since the last save.</summary>
    public float LocalTickTime { get; set; }

    /// <summary>Seconds since the last upload.</summary>
    public float RemoteTickTime { get; set; }

    /// <summary>Minimum seconds between two saves, unless one is forced.</summary>
    public float LocalInterval
    {
        get;
        set
        {
            if (value > 0)
                field = value;
        }
    } = 1;

    /// <summary>Minimum seconds between two uploads, unless one is forced.</summary>
    public float RemoteInterval
    {
        get;
        set
        {
            if (value > 0)
                field = value;
        }
    } = 30;

    /// <summary>Highest version that the server has taken.</summary>
    public ulong RemoteVersionACK
    {
        get;
        set
        {
            field = value;
            Log.Info($"[storage] changed remote_verion_ack to {value}");
            KeepVersion(AckKey, value);
        }
    }

    /// <summary>Version of the oldest upload without an answer; when all are answered, of the last one.</summary>
    public ulong RemoteVersionSYN
    {
        get;
        set
        {
            field = value;
            Log.Info($"[storage] changed remote_verion_syn to {value}");
            KeepVersion(SynKey, value);
        }
    }

    /// <summary>Registers the records, once, and fills them from the save.</summary>
    public void Init(IEnumerable<StorageBase> storages)
    {
        if (Inited)
            return;
        foreach (var storage in storages)
        {
            var known = records.FindIndex(record => record.GetType() == storage.GetType());
            if (known < 0)
                records.Add(storage);
            else
                records[known] = storage;
        }
        Inited = true;
        ReadFromLocal();
    }

    /// <summary>The registered record of a type; asking for another type is a mistake.</summary>
    public T GetStorage<T>()
        where T : StorageBase => TryGetStorage<T>() ?? throw new KeyNotFoundException($"{typeof(T).Name} is not registered.");

    /// <summary>The registered record of a type, or null.</summary>
    public T? TryGetStorage<T>()
        where T : StorageBase
    {
        foreach (var record in records)
            if (record is T found)
                return found;
        return null;
    }

    /// <summary>
    /// Saves, uploads and refreshes the device facts when their time has come. Called at the end of each frame.
    /// </summary>
    public void Tick(float dt)
    {
        if (!Inited)
            return;
        LocalTickTime += dt;
        var isSaveDue = LocalTickTime > LocalInterval && lastSavedVersion < LocalVersion;
        var isRetryDue = LocalTickTime > RetryInterval && Preferences.HasFailed;
        if (SyncForce || isSaveDue || isRetryDue)
        {
            LocalTickTime = 0;
            SyncForce = false;
            SaveToLocal();
        }

        RemoteTickTime += dt;
        var isUploadDue = RemoteTickTime > RemoteInterval || SyncForceRemote;
        if (isUploadDue && !syncLock && !InConflict && RemoteVersionACK < LocalVersion)
        {
            var hasStarted = StartUpload?.Invoke() ?? false;
            if (hasStarted)
            {
                SyncForceRemote = false;
                RemoteTickTime = 0;
            }
        }

        refreshTick += dt;
        if (refreshTick > refreshInterval)
        {
            refreshTick = 0;
            refreshInterval = Math.Min(refreshInterval * 2, LongestRefreshInterval);
            UpdateStorageCommon();
        }
    }

    /// <summary>
    /// Writes the save; it reaches the disk in the background. Does nothing within <see cref="InOneWrite"/>, which writes it at its
    /// end.
    /// </summary>
    public void SaveToLocal()
    {
        if (openWrites > 0)
            return;
        PutIntoPreferences();
        Saving?.Invoke();
        Preferences.Save();
    }

    /// <summary>
    /// Writes the preferences, together with the save if that has changed, because some preferences belong to its content.
    /// </summary>
    public void SavePreferences()
    {
        if (openWrites == 0 && lastSavedVersion == LocalVersion)
            Preferences.Save();
        else
            SyncForce = true;
    }

    /// <summary>
    /// Writes the save and all preferences in one step and returns when they are on disk; false when that failed, and within
    /// <see cref="InOneWrite"/>, which writes them at its end.
    /// </summary>
    public bool SaveToDisk()
    {
        if (openWrites > 0)
            return false;
        SaveToLocal();
        return Preferences.Flush();
    }

    /// <summary>
    /// Makes changes that must be saved together: saves wait until all are made, and all reach the disk in one write. It happens
    /// at the end of the frame, before anything of it is drawn, and includes the changes that listeners have made by then.
    /// </summary>
    public void InOneWrite(Action changes)
    {
        openWrites++;
        try
        {
            changes();
        }
        finally
        {
            openWrites--;
            if (openWrites == 0)
            {
                // Done at once, because preferences that belong to these changes must not be written without them.
                PutIntoPreferences();
                Host.AtFrameEnd(FinishWrite);
            }
        }
    }

    /// <summary>Fills the records from the save. Data that cannot be read are kept aside and do not stop the start.</summary>
    public void ReadFromLocal()
    {
        var lost = false;
        lastSave = null;
        if (Preferences.HasKey(DataKey))
        {
            try
            {
                var json = Utils.Decrypt(Preferences.GetString(DataKey));
                Log.Info($" read storage json from local : {json.Length} characters");
                FromJson(json);
            }
            catch (Exception error)
                when (error
                        is FormatException
                            or CryptographicException
                            or JsonException
                            or ArgumentException
                            or InvalidOperationException
                )
            {
                lost = true;
                Utils.SetAside(DataKey, error);
                // Starts a new game, not half of the old one, so the player gets her first gifts again.
                Clear();
                Preferences.DeleteKey(RunOnceKey);
                PlayerFolder.Tell(SaveNews.Reset);
            }
        }
        else
        {
            Log.Info("No local storage data can read! There is no save yet.");
        }

        // If the records are lost, the versions are dropped too. Otherwise the server's profile would count as older than the
        // empty save.
        var local = lost ? 0 : ReadVersion(VersionKey, "No local storage version can read! ");
        RemoteVersionACK = lost ? 0 : ReadVersion(AckKey, "No remote storage version can read! ") ?? 0;
        RemoteVersionSYN = lost ? 0 : ReadVersion(SynKey, "No remote storage version can read! ") ?? 0;
        // A save whose version cannot be read counts as newer than all that was sent.
        LocalVersion = local ?? Math.Max(RemoteVersionACK, RemoteVersionSYN) + 1;
        lastSavedVersion = LocalVersion;
    }

    /// <summary>The save as JSON, fields without a value included: the form of a server profile.</summary>
    public string ToJson() => ToJson(records, buffer);

    /// <summary>Fills the registered records from JSON; a record that the text lacks stays as it is.</summary>
    public void FromJson(string jsonData)
    {
        Fill(records, jsonData);
        onRebuild?.Invoke();
    }

    /// <summary>Resets every registered record.</summary>
    public void Clear()
    {
        foreach (var record in records)
            record.Clear();
    }

    /// <summary>Runs the action only at the first call of an installation, and returns whether it ran.</summary>
    public static bool RunOnce(Action action)
    {
        if (Preferences.HasKey(RunOnceKey))
            return false;
        action();
        Preferences.SetString(RunOnceKey, "True");
        return true;
    }

    /// <summary>Updates the device facts in the common record.</summary>
    public void UpdateStorageCommon()
    {
        if (TryGetStorage<StorageCommon>() is not { } common)
            return;
        common.Platform = (int)DeviceHelper.GetPlatform();
        RefreshAttribution?.Invoke(common);
        if (common.DeviceType is null or "")
            common.DeviceType = DeviceHelper.GetDeviceType();
        if (common.DeviceModel is null or "")
            common.DeviceModel = DeviceHelper.GetDeviceModel();
        if (common.DeviceMemory is null or "")
            common.DeviceMemory = DeviceHelper.GetTotalMemory().ToString(CultureInfo.InvariantCulture);

        var version = DeviceHelper.GetVersionCode().ToString(CultureInfo.InvariantCulture);
        var before = common.NaviveVersion;
        if (before is not (null or "") && before != version)
            Happening.Tell(
                EventManager.Instance.Trigger<NativeVersionChanged>().Data(before, version),
                CommonGameEventType.NativeVersionChanged,
                before,
                version
            );
        common.NaviveVersion = version;
    }

    internal void Changed(bool force, bool forceRemote = false)
    {
        LocalVersion = unchecked(LocalVersion + 1);
        SyncForce |= force;
        SyncForceRemote |= forceRemote;
    }

    private void PutIntoPreferences()
    {
        TryGetStorage<StorageCommon>()?.Stamp((ulong)Utils.GetTimeStamp());
        WriteJson(records, buffer, nulls: false);
        lastSave = RijndaelManager.Instance.EncryptBytesToBytes(buffer.WrittenSpan);
        Preferences.SetBytes(DataKey, lastSave);
        KeepVersion(VersionKey, LocalVersion);
        KeepVersion(AckKey, RemoteVersionACK);
        KeepVersion(SynKey, RemoteVersionSYN);
        lastSavedVersion = LocalVersion;
        SyncForce = false;
    }

    private void FinishWrite()
    {
        if (lastSavedVersion != LocalVersion)
            PutIntoPreferences();
        Saving?.Invoke();
        Preferences.Flush();
    }

    private static string ToJson(IEnumerable<StorageBase> records, ArrayBufferWriter<byte> buffer)
    {
        WriteJson(records, buffer, nulls: true);
        return Encoding.UTF8.GetString(buffer.WrittenSpan);
    }

    private static void Fill(IEnumerable<StorageBase> records, string text)
    {
        using var json = JsonDocument.Parse(text);
        foreach (var record in records)
            if (json.RootElement.TryGetProperty(record.GetType().Name, out var member))
                ((ISaved)record).Read(member);
    }

    private static void WriteJson(IEnumerable<StorageBase> records, ArrayBufferWriter<byte> buffer, bool nulls)
    {
        buffer.ResetWrittenCount();
        var save = new SaveWriter(buffer, nulls);
        save.Json.WriteStartObject();
        foreach (var record in records)
            save.Part(record.GetType().Name, record);
        save.Json.WriteEndObject();
        save.Json.Flush();
    }

    private static void KeepVersion(string key, ulong version) =>
        Preferences.SetString(key, Utils.Encrypt(version.ToString(CultureInfo.InvariantCulture)));

    /// <summary>A saved version: 0 when there is none, null when it cannot be read.</summary>
    private static ulong? ReadVersion(string key, string missing)
    {
        if (!Preferences.HasKey(key))
        {
            Log.Info(missing + "It starts at 0.");
            return 0;
        }
        try
        {
            return ulong.Parse(Utils.Decrypt(Preferences.GetString(key)), CultureInfo.InvariantCulture);
        }
        catch (Exception error)
            when (error is FormatException or CryptographicException or OverflowException or ArgumentException)
        {
            Utils.SetAside(key, error);
            return null;
        }
    }
}
