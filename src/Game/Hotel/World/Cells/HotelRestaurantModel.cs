using Game.Config.Hotel;
using Game.Rooms;

namespace Game.Hotel;

/// <summary>A hotel of the world map, and the bundles that it is made of.</summary>
public sealed class HotelRestaurantModel(HotelWorldMapConfig staticData)
{
    private readonly List<DownloadingListener> listeners = [];

    public HotelWorldMapConfig StaticData => staticData;

    public bool IsComingSoon => !staticData.IsInGame;

    public bool IsUnlocked => HotelMapModel.Instance.IsUnlock(staticData.MapId);

    public IReadOnlyList<DownloadingListener> DownloadingListeners => listeners;

    public static List<string> AllResInGameScene(int mapId) => [$"ui/map{mapId}.ab", $"audios/bgm/bgm_map{mapId}.ab", $"spriteatlas/map{mapId}gameatlas.ab"];

    public static List<string> AllRes(int mapId) => [.. AllResInGameScene(mapId), $"spriteatlas/map{mapId}atlas.ab"];

    public void AddDownloadingListener(DownloadingListener listener)
    {
        if (!listeners.Contains(listener)) listeners.Add(listener);
    }

    public void RemoveDownloadingListener(DownloadingListener listener) => listeners.Remove(listener);
}
