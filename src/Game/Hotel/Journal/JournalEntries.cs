using Game.Config.Hotel;

namespace Game.Hotel;

/// <summary>The content of the journal.</summary>
public static class JournalEntries
{
    // Each fifth of a level's experience brings one more of its reviews.
    private const int ReviewSteps = 5;

    private static HotelConfigManager Tables => HotelConfigManager.Instance;

    private static HotelReputationModel Reputation => HotelReputationModel.Instance;

    /// <summary>The ids of the hotels that have a spread.</summary>
    public static List<int> Hotels() =>
        [
            .. Tables
                .MapConfigDic.Values.Where(static map => !map.IsActivityMap)
                .Select(static map => map.MapId)
                .Where(static mapId =>
                    HotelMapModel.Instance.IsUnlock(mapId) && Reputation.GetMapCurReputationConfig(mapId) is not null
                )
                .Order(),
        ];

    /// <summary>The ids of a hotel's reviews, the newest first.</summary>
    public static List<int> Reviews(int mapId)
    {
        var level = Reputation.GetCurLv(mapId);
        List<int> ids = [.. Tables.MapConfigDic[mapId].CommentIdList];
        for (var lv = 0; lv <= level; lv++)
        {
            var written = Reputation.GetReputationConfig(mapId, lv)?.CommentIdList ?? [];
            var isOver = lv < level || lv == Reputation.GetMaxLevel(mapId);
            var count = written.Count;
            if (!isOver)
                count = Reputation.GetCurLvExp(mapId) * ReviewSteps / Math.Max(1, Reputation.GetToNextLvExp(mapId)) + 1;
            ids.AddRange(written.Take(count));
        }
        ids.Reverse();
        return ids;
    }
}
