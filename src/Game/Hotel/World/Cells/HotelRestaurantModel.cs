using Game.Config.Hotel;
using Sdk.Assets;

namespace Game.Hotel;

/// <summary>A hotel of the world map, and the bundles that it is made of.</summary>
public sealed partial class HotelRestaurantModel(HotelWorldMapConfig staticData)
{
    public HotelWorldMapConfig StaticData => staticData;

    public bool IsComingSoon => !staticData.IsInGame;

    public bool IsUnlocked => HotelMapModel.Instance.IsUnlock(staticData.MapId);

    public static List<string> AllResInGameScene(int mapId) =>
        [$"ui/map{mapId}.ab", $"audios/bgm/bgm_map{mapId}.ab", $"spriteatlas/map{mapId}gameatlas.ab"];

    public static List<string> AllRes(int mapId) => [.. AllResInGameScene(mapId), $"spriteatlas/map{mapId}atlas.ab"];

    /// <summary>Adds those of a map's bundles that are still to fetch, with their checksums.</summary>
    public static void MergeNeedDownloadFiles(int mapId, Dictionary<string, string> files, bool onlyDownloadGameSceneRes)
    {
        MergeRes("spriteatlas/uigamepictureatlas.ab", files);
        foreach (var bundle in onlyDownloadGameSceneRes ? AllResInGameScene(mapId) : AllRes(mapId))
            MergeRes(bundle, files);
    }

    public static void MergeRes(string bundle, Dictionary<string, string> files)
    {
        foreach (var (key, md5) in VersionManager.Instance.GetUpdateFilesDict(AssetBundleEnum.Map, bundle))
            files.TryAdd(key, md5);
    }
}
