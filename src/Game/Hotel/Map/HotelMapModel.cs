using Engine;
using Game.Config.Hotel;
using Game.UI;
using Sdk.Core;
using Sdk.Storage;
using static Game.Hotel.HotelConst;

namespace Game.Hotel;

/// <summary>Which hotels are open to the player, and how far she has come in each. The save lists them highest first.</summary>
public sealed partial class HotelMapModel : Singletion<HotelMapModel>
{
    /// <summary>Marks for what the next screen still has to show; not saved.</summary>
    public bool MarkShowMapUnlock;
    public bool MarkShowWorldUnlock;
    public bool MarkPassAllNomalLevel;
    public bool MarkShowTicket;

    /// <summary>The hotel that <see cref="MarkShowMapUnlock"/> is about; 0 for the one that the world map opens with.</summary>
    public int MarkedMapId;

    /// <summary>Outside events; null for a new player.</summary>
    public StorageMap? HighestOpenMap =>
        Maps.Where(map => map.Unlock && !IsActivityMap(map.MapId)).MaxBy(static map => map.MapId);

    /// <summary>The next level to play on that map; 0 before <see cref="OpenFirstMap"/>.</summary>
    public int LatestLevelId => HighestOpenMap?.LevelId ?? 0;

    private static StorageList<StorageMap> Maps => StorageManager.Instance.GetStorage<StorageHotel>().Maps;

    /// <summary>A map's progress; one that was not met yet gets a locked record. Null for a map that does not exist.</summary>
    public StorageMap? GetStorageByMapID(int mapId)
    {
        if (Saved(mapId) is { } saved)
            return saved;
        if (Row(mapId) is null)
        {
            Log.Error($"There is no hotel map {mapId}");
            return null;
        }
        var map = new StorageMap { MapId = mapId, LevelId = mapId * MapGrade + 1 };
        Maps.Add(map);
        Maps.Sort(static (a, b) => b.MapId.CompareTo(a.MapId));
        return map;
    }

    public void UnlockMap(int mapId) => GetStorageByMapID(mapId)?.Unlock = true;

    public bool IsUnlock(int mapId) => GetStorageByMapID(mapId) is { Unlock: true };

    public List<StorageMap> GetAllUnlockMap() => Maps.FindAll(static map => map.Unlock);

    /// <summary>The next level to play on a map; 0 for a map that does not exist.</summary>
    public int GetLatestLevelByMap(int mapId) => GetStorageByMapID(mapId)?.LevelId ?? 0;

    /// <summary>For a new player, who has no map yet.</summary>
    public void OpenFirstMap()
    {
        if (HighestOpenMap is null)
            UnlockMap(ClientMgr.FirstMapId);
    }

    /// <summary>Called when a piece of furniture was bought: it may give a hotel its finer background.</summary>
    public void OnUnlockNode(long nodeId)
    {
        var seen = StorageManager.Instance.GetStorage<StorageHotel>().MapDecoData;
        foreach (var map in HotelConfigManager.Instance.MapConfigDic.Values.Where(map => map.UnlockBgNode == nodeId))
            if (seen.TryGetValue(map.MapId, out var known))
                known.UnlockBg = true;
            else
                seen[map.MapId] = new StorageMapDeco { MapId = map.MapId, UnlockBg = true };
    }

    public void StorageLevelId(int mapId, int levelId) => Saved(mapId)?.LevelId = levelId;

    /// <summary>Called when a map is finished: its ticket opens the next one.</summary>
    public void SavePlayTicket(int mapId)
    {
        MarkShowTicket = false;
        if (Saved(mapId) is not { } map)
            return;
        if (Row(mapId) is { OpenMap: not 0 } row)
            UnlockMap(row.OpenMap);
        map.IsPlayTicket = true;
    }

    public bool IsActivityMap(int mapId) => Row(mapId) is { IsActivityMap: true };

    public ActivityMapType GetActivityMapType(int mapId) =>
        Row(mapId) is { } row && Enum.IsDefined((ActivityMapType)row.ActivityMapType)
            ? (ActivityMapType)row.ActivityMapType
            : ActivityMapType.None;

    public int GetMapLimitLevelId(int mapId) => mapId * MapGrade + (Row(mapId)?.LevelLimit ?? MapGrade - 1);

    /// <summary>Where the map lies while a level is played; a window nearer to a square has values of its own.</summary>
    public Vector2 GetMapInViewOffset(int mapId) =>
        Point(CommonUtils.IsLE_16_10 ? Row(mapId)?.InViewOffset_Ipad : Row(mapId)?.InViewOffset);

    public Vector2 GetMapOutViewOffset(int mapId) =>
        Point(CommonUtils.IsLE_16_10 ? Row(mapId)?.OutViewOffset_Ipad : Row(mapId)?.OutViewOffset);

    public float GetMapInViewScale(int mapId) =>
        (CommonUtils.IsLE_16_10 ? Row(mapId)?.InViewScale_Ipad : Row(mapId)?.InViewScale) ?? 1;

    public float GetMapOutViewScale(int mapId) =>
        (CommonUtils.IsLE_16_10 ? Row(mapId)?.OutViewScale_Ipad : Row(mapId)?.OutViewScale) ?? 1;

    public void DEBUG_printTicketState() =>
        Maps.ForEach(static map => Log.Info($"{map.MapId} isPlayTicket = {map.IsPlayTicket}"));

    public void DEBUG_clearTicketState(int mapId)
    {
        if (Saved(mapId) is not { } map)
            return;
        map.IsPlayTicket = false;
        map.GetMapFinishedReward = false;
    }

    private static StorageMap? Saved(int mapId) => Maps.Find(map => map.MapId == mapId);

    private static HotelWorldMapConfig? Row(int mapId) => HotelConfigManager.Instance.MapConfigDic.GetValueOrDefault(mapId);

    private static Vector2 Point(List<float>? values) => values is [var x, var y, ..] ? new Vector2(x, y) : Vector2.Zero;
}
