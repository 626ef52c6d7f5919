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

    /// <summary>Without a name it goes by the time.</summary>
    /// <exception cref="FormatException">The name has a semicolon, which parts the names in the list.</exception>
    public static void CreateStorageSnapshot(string key)
    {
        if (key.Contains(';'))
            throw new FormatException("A snapshot's name must have no semicolon.");
        // By a clock of twelve hours, as in all snapshots.
        var now = Utils.LocalNow.ToString("MM/dd hh:mm:ss", CultureInfo.InvariantCulture);
        var name = key.Length > 0 ? key : now;
        var isNew = !GetStorageSnapshot(name).valid;
        Preferences.SetString(
            CACHE_SAVE_SNAPSHOT + name,
            JsonSerializer.Serialize(new StorageSnapshot(name, now, StorageManager.Instance.ToJson()))
        );
        if (isNew)
            WriteSnapshotNames([.. SnapshotNames, name]);
        OnSnapshotsChanged();
    }

    /// <summary>Deletes one snapshot, whose name stays in the list until the next reset; without a name, all of them.</summary>
    public static void DeleteStorageSnapshot(string key = "")
    {
        foreach (var name in key.Length > 0 ? [key] : SnapshotNames)
            Preferences.DeleteKey(CACHE_SAVE_SNAPSHOT + name);
        if (key.Length == 0)
            Preferences.DeleteKey(CACHE_SAVE_LIST);
        OnSnapshotsChanged();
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
        var names = GetStorageSnapshots().ConvertAll(static kept => kept.name);
        WriteSnapshotNames(names);
        HashSet<string> keys = [CACHE_SAVE_LIST, .. names.Select(static name => CACHE_SAVE_SNAPSHOT + name)];
        storage.StartOver(snapshot.valid ? snapshot.data : null, keys.Contains);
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

    private static void WriteSnapshotNames(List<string> names)
    {
        if (names.Count > 0)
            Preferences.SetString(CACHE_SAVE_LIST, string.Concat(names.Select(static name => ';' + name)));
        else
            Preferences.DeleteKey(CACHE_SAVE_LIST);
    }

    // Writes all preferences to the disk, and shows the snapshots anew in an open menu.
    private static void OnSnapshotsChanged()
    {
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
