using System.Globalization;
using System.Text.Json;
using Engine.Data;
using Game.Frame;
using Game.Hotel;
using Game.UI;
using Sdk.Core;
using Sdk.Storage;

namespace Game.Debug;

// Named copies of the save. They lie in the preferences, outlive a reset and never reach the server.
public sealed partial class DebugModel
{
    public const string CACHE_SAVE_LIST = "cache_save_list";
    public const string CACHE_SAVE_SNAPSHOT = "cache_save_snapshot_";

    // Each name stands behind a semicolon. Older lists are arrays.
    private static List<string> SnapshotNames
    {
        get
        {
            var list = Preferences.GetString(CACHE_SAVE_LIST, "");
            return list.StartsWith('[')
                ? Read<List<string>>(CACHE_SAVE_LIST) ?? []
                : [.. list.Split(';', StringSplitOptions.RemoveEmptyEntries)];
        }
    }

    public static StorageSnapshot GetStorageSnapshot(string key) =>
        Read<StorageSnapshot?>(CACHE_SAVE_SNAPSHOT + key) ?? StorageSnapshot.empty;

    /// <summary>The oldest first.</summary>
    public static List<StorageSnapshot> GetStorageSnapshots() =>
        [.. SnapshotNames.Select(GetStorageSnapshot).Where(static snapshot => snapshot.valid)];

    /// <summary>Without a name it goes by the time. A semicolon, which parts the names, becomes a comma.</summary>
    public static void CreateStorageSnapshot(string key)
    {
        // By a clock of twelve hours, as in all snapshots.
        var now = Utils.LocalNow.ToString("MM/dd hh:mm:ss", CultureInfo.InvariantCulture);
        var name = key.Length > 0 ? key.Replace(';', ',') : now;
        Preferences.SetString(
            CACHE_SAVE_SNAPSHOT + name,
            JsonSerializer.Serialize(new StorageSnapshot(name, now, StorageManager.Instance.ToJson()))
        );
        WriteSnapshotNames([.. SnapshotNames.Union([name])]);
    }

    /// <summary>Deletes one snapshot; without a name, all of them.</summary>
    public static void DeleteStorageSnapshot(string key = "")
    {
        List<string> gone = key.Length > 0 ? [key] : SnapshotNames;
        foreach (var name in gone)
            Preferences.DeleteKey(CACHE_SAVE_SNAPSHOT + name);
        WriteSnapshotNames([.. SnapshotNames.Except(gone)]);
    }

    /// <summary>Starts the game again with the snapshot of this name, or with an empty save when there is none.</summary>
    /// <exception cref="FormatException">The snapshot is damaged; the save stays.</exception>
    public static void ResetStorage(string key = "")
    {
        var storage = StorageManager.Instance;
        var snapshot = GetStorageSnapshot(key);
        if (!storage.Inited)
            return;
        if (snapshot.valid && !storage.CanRead(snapshot.data))
            throw new FormatException($"The snapshot '{key}' cannot be read.");
        // Windows and scenes write their last into the save that they belong to.
        UIManager.Instance.CloseAllOpenWindows();
        ClientMgr.Instance.DisposeModel();
        SceneFsm.mInstance.ClientInited = false;
        SceneFsm.mInstance.ChangeScene(SceneType.Loading, SceneType.Login);
        storage.StartOver(snapshot.valid ? snapshot.data : null, static name =>
            name == CACHE_SAVE_LIST || name.StartsWith(CACHE_SAVE_SNAPSHOT, StringComparison.Ordinal)
        );
    }

    public List<DebugCfg> GetStorageCfg()
    {
        List<DebugCfg> commands =
        [
            new("Wipe the save\nand start again, at once", static (_, _) => ResetStorage()),
            new("Take a snapshot\nits name (the time)", static (name, _) => CreateStorageSnapshot(name)),
            new("Delete all snapshots", static (_, _) => CommonUtils.OpenCommonConfirmWindow(
                    new NoticeUIData
                    {
                        DescString = "Clear All Snapshots ?",
                        OKButtonText = "OK",
                        OKCallback = static () => DeleteStorageSnapshot(),
                    }
                )),
        ];
        BuildStorageSnapshotContent(commands);
        return commands;
    }

    internal static void BuildStorageSnapshotContent(List<DebugCfg> commands) =>
        commands.AddRange(
            Enumerable
                .Reverse(GetStorageSnapshots())
                .Select(static snapshot => new DebugCfgStorage
                {
                    TitleStr = $"{snapshot.name}\n{snapshot.createTime}",
                    ClickCallBack = (_, _) => ResetStorage(snapshot.name),
                    onDelete = () => DeleteStorageSnapshot(snapshot.name),
                })
        );

    // Writes all preferences to the disk, and shows the list anew in an open menu.
    private static void WriteSnapshotNames(List<string> names)
    {
        if (names.Count > 0)
            Preferences.SetString(CACHE_SAVE_LIST, string.Concat(names.Select(static name => ';' + name)));
        else
            Preferences.DeleteKey(CACHE_SAVE_LIST);
        Preferences.Save();
        EventDispatcher.Queue(REFRESH_UI, Instance.m_storageCfgIndex);
    }

    private static T? Read<T>(string key)
    {
        try
        {
            return JsonSerializer.Deserialize<T>(Preferences.GetString(key, "null"));
        }
        catch (JsonException)
        {
            return default;
        }
    }

    public readonly record struct StorageSnapshot(string name, string createTime, string data)
    {
        public static readonly StorageSnapshot empty = new("", "", "");

        public bool valid => !string.IsNullOrEmpty(name) && !string.IsNullOrEmpty(data);
    }
}
