/*
 * Keeps two counters for each level in the stored data of the map it belongs to, and reads a
 * missing entry as 0.
 */
using Sdk.Core;
using Sdk.Storage;

namespace Game.Hotel;

/// <summary>Counts how often each hotel level was entered and lost. A level of an unknown map is not counted.</summary>
public sealed class GameHelper : Singletion<GameHelper>
{
    /// <summary>
    /// With an unknown map the assignment is skipped, right side included. Otherwise the new value
    /// is the read count plus addCnt, so a first entry stores 0 + 1 = 1.
    /// </summary>
    public void AddLevelEnterTime(int levelid, int addCnt = 1) =>
        MapOf(levelid)?.EnterLevelCnt[levelid] = GetLevelEnterTime(levelid) + addCnt;

    public void AddLevelFailureCount(int levelid, int addCnt = 1) =>
        MapOf(levelid)?.LevelFailureCount[levelid] = GetLevelFailureCount(levelid) + addCnt;

    public int GetLevelEnterTime(int levelid) => Count(MapOf(levelid)?.EnterLevelCnt, levelid);

    public int GetLevelFailureCount(int levelid) => Count(MapOf(levelid)?.LevelFailureCount, levelid);

    private static int Count(StorageDictionary<int, int>? counts, int levelid) =>
        counts is not null && counts.TryGetValue(levelid, out var count) ? count : 0;

    private static StorageMap? MapOf(int levelid) =>
        HotelMapModel.Instance.GetStorageByMapID(HotelUtils.GetMapIdByLevelId(levelid));
}
