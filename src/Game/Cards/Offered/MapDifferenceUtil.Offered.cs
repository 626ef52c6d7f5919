/*
 * Answers questions about maps by their type. A type found in branchMaps is answered by its
 * branch; for any other, the current map and the completed levels come from the main map's own
 * classes.
 */
using Game.Cards.Rules;
using Game.Config.BranchMap;

namespace Game.Cards.Map;

public sealed partial class MapDifferenceUtil
{
    public int GetCurPassMapId(MapType map) =>
        branchMaps.TryGetValue(map, out var branch) ? branch.CurrentMap() : CardPassMapModle.Instance.GetCurPassMapId;

    /// <summary>Only branch maps have a state of their own.</summary>
    public CardPassMapState GetCurPassMapState(MapType map) =>
        branchMaps.TryGetValue(map, out var branch) ? branch.State() : CardPassMapState.Lock;

    /// <summary>The row of a branch map; null on the main map.</summary>
    public MapEctypeConfig? GetCardPassMapConfigByMapId(MapType map, int mapId) =>
        branchMaps.GetValueOrDefault(map)?.ConfigOf(mapId);

    public bool CheckIsCompletePassId(MapType map, int passId) =>
        branchMaps.TryGetValue(map, out var branch)
            ? branch.IsComplete(passId)
            : CardPassMapUtils.Instance.CheckIsCompletePassId(passId);

    /// <summary>
    /// Does nothing when there is no record to write. The number is not compared with the stored
    /// one, so a lower count replaces a higher.
    /// </summary>
    public void SetCurStorageCardPassDataStarNum(MapType map, int passId, int stars) =>
        RecordToWrite(map, passId)?.StarNum = stars;
}
