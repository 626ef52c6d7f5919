using Engine;
using Game.Config.Hotel;
using Game.Config.Rooms;
using Game.UI;
using Sdk.Assets;
using Sdk.Core;

namespace Game.Rooms;

/// <summary>
/// Knows the bundles of each room, hotel map and world, and which of them have to be downloaded: none without the server's
/// version file. No method looks at its flag <c>checkHash</c>: whose checksums are compared stands in one list below.
/// </summary>
public sealed partial class LevelResVisiter : Singletion<LevelResVisiter>
{
    public static readonly string[] MAP_RES_TEMPLATES = ["sprites/hotel/map-{0}.ab"];
    public static readonly string[] WORLD_RES_TEMPLATES = ["sprites/hotel/world-{0}.ab"];

    // The folders with the furniture of a room, on which its trees depend.
    private static readonly string[] RoomTemplates =
    [
        AssetBundle.KeyOf(PathManager.ROOM_PREFAB_PATH),
        AssetBundle.KeyOf(PathManager.ROOM_CONFIG_PATH),
        AssetBundle.KeyOf("sprites/" + PathManager.ROOM_BLUEPRINT_PATH),
        AssetBundle.KeyOf("sprites/Icon{0}"),
    ];

    // For these the checksum of the file is compared, not only its record.
    private static readonly HashSet<string> _NeedExtraCheckMap = [.. Fill(RoomTemplates, 3006), .. Fill(RoomTemplates, 3007)];

    /// <summary>A file to fetch: its group in the version file, its path in the download folder, and its checksum.</summary>
    public sealed record FileInfo(string group, string key, string md5);

    public IRoomSource Source { get; set; } = ResourceServer.Instance.IsSet ? new BundledRooms() : new ShippedRooms();

    private static VersionManager Versions => VersionManager.Instance;

    /// <summary>Null for a world without pictures.</summary>
    public List<FileInfo>? GetWorldNeedDownloadRes(int worldId, bool checkHash = false)
    {
        if (worldId == 1 || !AssetConfigController.Instance.UseAssetBundle)
            return [];
        return HasAtlas("hotel/world-{0}", worldId) ? Missing(AssetBundleEnum.World, Fill(WORLD_RES_TEMPLATES, worldId)) : null;
    }

    public bool IsWorldResReady(int worldId) => GetWorldNeedDownloadRes(worldId) is [];

    /// <summary>The files of a hotel map and of its rooms. Null for an unknown map, and for one with a room without icons.</summary>
    public List<FileInfo>? GetMapNeedDownloadRes(int mapId, bool checkHash = false)
    {
        if (!AssetConfigController.Instance.UseAssetBundle)
            return [];
        if (HotelConfigManager.Instance.MapConfigDic.GetValueOrDefault(mapId) is not { } map)
            return null;
        if (!map.HomeRoomList.TrueForAll(HasIcons))
            return null;
        var rooms = map.HomeRoomList.SelectMany(static room => MissingOf(room.RoomRes_id));
        return [.. MapAlone(mapId).Concat(rooms).Distinct()];
    }

    public bool IsMapResReady(int mapId, bool checkhash = false) => GetMapNeedDownloadRes(mapId) is [];

    /// <summary>Null for an unknown room, and for one without icons.</summary>
    public List<FileInfo>? GetRoomNeedDownloadRes(int roomId, bool checkhash = false)
    {
        if (roomId < 0)
            return [];
        if (DataVisiter.Instance.GetRoomCfg(roomId) is not { } room || !HasIcons(room))
            return null;
        return AssetConfigController.Instance.ResPubLibraryUseAssetBundle ? MissingOf(room.RoomRes_id) : [];
    }

    /// <summary>The files for a player who comes home to this room: the room, its hotel map and that map's world.</summary>
    public IEnumerable<FileInfo> GetHomeNeedDownloadRes(int roomId)
    {
        if (DataVisiter.Instance.GetRoomCfg(roomId) is not { } room)
            return [];
        // A map's id is that of its world and one more digit.
        var worldId = room.MapId / 10;
        return [.. GetRoomNeedDownloadRes(roomId) ?? [], .. MapAlone(room.MapId), .. GetWorldNeedDownloadRes(worldId) ?? []];
    }

    /// <summary>True also for a negative number, which stands for no room.</summary>
    public bool IsRoomResReady(int roomId, bool checkhash = false) => roomId < 0 || Source.Has(roomId);

    /// <summary>Tells the player why a download has failed.</summary>
    public void TipDownLoadError(Action? retry = null)
    {
        var notice = new NoticeUIData { DescString = "UI_no_internet_tips" };
        if (Host.Device.IsOnline && Source.IsReachable && !Versions.OfflineMode)
            notice = new NoticeUIData
            {
                DescString = "UI_download_resources_error",
                OKCallback = retry,
                HasCancelButton = retry is not null,
            };
        CommonUtils.OpenCommonConfirmWindow(notice);
    }

    public static Dictionary<string, string> GetUpdateFilesDict(string groupName, string assetbundleName)
    {
        var files = Versions.GetUpdateFilesDict(groupName, assetbundleName);
        if (
            _NeedExtraCheckMap.Contains(assetbundleName)
            && FilePathTools.IsFileExists(assetbundleName)
            && Versions.remoteVersionFile?.Find(assetbundleName).Md5 is { } md5
        )
            foreach (var (key, _) in DownloadManager.FiterUpdateFiles(new() { [assetbundleName] = md5 }))
                files[key] = md5;
        return files;
    }

    public static string AbName(string path) => FilePathTools.GetDirectoryName(path);

    /// <summary>The missing or changed files of the bundles, and of the bundles that they need.</summary>
    public static List<FileInfo> Missing(string group, IEnumerable<string> bundles)
    {
        // The server's list counts however old it is. The time is below 0 without one, or when the player went on without it.
        if (Versions is not { remoteVersionFile: { } offered, lastDownloadRemoteVersionTime: > 0 })
            return [];
        var files =
            from bundle in bundles
            from key in (offered.Find(bundle).DependenciesBundleNames ?? []).Prepend(bundle)
            from file in GetUpdateFilesDict(@group, key)
            select new FileInfo(@group, file.Key, file.Value);
        return [.. files.Distinct()];
    }

    private static List<FileInfo> MissingOf(int roomResId) => Missing(AssetBundleEnum.HomeRoom, Fill(RoomTemplates, roomResId));

    private static List<FileInfo> MapAlone(int mapId) => Missing(AssetBundleEnum.Map, Fill(MAP_RES_TEMPLATES, mapId));

    private static bool HasIcons(TableRoom room) => HasAtlas("Icon{0}", room.RoomRes_id);

    // The server may have pictures that are newer than this program.
    private static bool HasAtlas(string template, int id)
    {
        var folder = PathManager.Fill(template, id);
        return AtlasConfigController.Instance.GetAtlasPath(folder) is not null
            || Versions.remoteVersionFile?.Find(AssetBundle.KeyOf("sprites/" + folder)) is { AssetBundleName: not null };
    }

    private static IEnumerable<string> Fill(string[] templates, int id) =>
        templates.Select(template => PathManager.Fill(template, id));
}
