using Engine;
using Game.Config.Hotel;
using Game.Frame;
using Sdk.Storage;
using static Protocol.BiEventQuillane.Types;

namespace Game.Hotel;

/// <summary>The gifts along a map's levels, chapter by chapter. A chapter is over when all its gifts are taken.</summary>
public sealed partial class HotelLevelRewardModel
{
    public const int Boxes = 3;

    private readonly StorageMap map;
    private readonly int maxChapter;
    private List<HotelLevelConfig> levels = [];

    public HotelLevelRewardModel(int mapId)
    {
        map = HotelMapModel.Instance.GetStorageByMapID(mapId) ?? new StorageMap();
        maxChapter = Tables.AllHotelLevelConfigs.LastOrDefault()?.Chapter ?? 1;
        var last = map.LevelRewardsGot.Count > 0 ? Tables.GetHotelLevelConfigById(map.LevelRewardsGot[^1]) : null;
        Chapter = last?.Chapter ?? 1;
        TurnChapter();
    }

    public int MapId => map.MapId;

    public int Chapter { get; private set; }

    public bool IsMax => Chapter == maxChapter;

    public bool IsChapterGotAll => Gifts(levels).All(level => IsGot(level.LevelId));

    private static HotelConfigManager Tables => HotelConfigManager.Instance;

    /// <summary>The items of a level's gift, which the table writes as "id,count;id,count".</summary>
    public static List<(int Id, int Count)> ItemsOf(HotelLevelConfig level)
    {
        List<(int, int)> items = [];
        foreach (var entry in level.Reward.Split(';', StringSplitOptions.RemoveEmptyEntries))
        {
            if (
                entry.Split(',') is [var item, var amount]
                && int.TryParse(item, out var id)
                && int.TryParse(amount, out var count)
            )
                items.Add((id, count));
            else
                Log.Error($"The reward '{entry}' of the hotel level {level.LevelId} cannot be read");
        }
        return items;
    }

    public List<HotelLevelConfig> GetCfgsByChapter() => levels;

    /// <summary>
    /// The last chapter repeats and may have more gifts than the bar has boxes. Then only the levels of some gifts are kept: the
    /// first ones that are not all taken, or else the last ones.
    /// </summary>
    public void RefreshCfgsByChapterID(int chapter)
    {
        levels = Tables.GetChapterLevelCfgs(chapter);
        var bars = Gifts(levels).Chunk(Boxes).ToList();
        var shown = bars.FindIndex(gifts => !Array.TrueForAll(gifts, level => IsGot(level.LevelId)));
        if (shown < 0)
            shown = bars.Count - 1;
        if (shown > 0)
            levels.RemoveAll(level => level.LevelId <= bars[shown - 1][^1].LevelId);
        if (shown < bars.Count - 1)
            levels.RemoveAll(level => level.LevelId > bars[shown][^1].LevelId);
    }

    public bool IsGot(int levelId) => map.LevelRewardsGot.Contains(levelId);

    /// <summary>The level that was won last, or null.</summary>
    public HotelLevelConfig? GetCurLevelConfig() => Tables.GetHotelLevelConfigById(map.LevelId - 1);

    public eLevelRewardStatus GetStatus(int levelId) =>
        IsGot(levelId) ? eLevelRewardStatus.Got
        : GetCurLevelConfig()?.LevelNumber >= Tables.GetHotelLevelConfigById(levelId)?.LevelNumber ? eLevelRewardStatus.Can
        : eLevelRewardStatus.Cant;

    /// <summary>The levels whose gifts wait, the oldest first.</summary>
    public List<HotelLevelConfig> GetAllCanGet()
    {
        List<HotelLevelConfig> waiting = [];
        var reached = GetCurLevelConfig()?.Chapter;
        for (var chapter = Chapter; chapter <= reached; chapter++)
            foreach (var level in Gifts(Tables.GetChapterLevelCfgs(chapter)))
                if (GetStatus(level.LevelId) == eLevelRewardStatus.Can)
                    waiting.Add(level);
        return waiting;
    }

    /// <summary>Takes all waiting gifts without an event: the window that shows them updates the counters.</summary>
    public void GetReward()
    {
        var due = GetAllCanGet();
        if (due.Count == 0)
            return;
        StorageManager.Instance.InOneWrite(() => due.ForEach(Grant));
        HotelBI.Instance.SendGameEvent(GameEventType.GameEventFteGetLevelReward2);
        EventDispatcher.Queue(EventEnum.HOTEL_LEVELREWARD_REFRESH);
    }

    /// <summary>How many of the chapter's levels are won.</summary>
    public int GetCurIndex() => GetCurLevelConfig() is null ? 0 : levels.Count(level => level.LevelId < map.LevelId);

    public float GetPreProgress() => Share(Math.Max(GetCurIndex() - 1, 0));

    public float GetCurProgress() => Share(GetCurIndex());

    /// <summary>"3/5"; empty before the first win and when the player has gone past the chapter.</summary>
    public string GetLevelProgress() => Chapter >= GetCurLevelConfig()?.Chapter ? $"{GetCurIndex()}/{levels.Count}" : "";

    public bool IsLastReward(int levelId) => Gifts(levels).LastOrDefault()?.LevelId == levelId;

    private void Grant(HotelLevelConfig level)
    {
        foreach (var (id, count) in ItemsOf(level))
        {
            var reason = new HotelChangeReason(ItemChangeReason.Levellpackl) { data1 = $"{level.LevelId}" };
            HotelItemModel.Instance.AddItem(id, count, reason, disEvent: false);
        }
        map.LevelRewardsGot.Add(level.LevelId);
        TurnChapter();
    }

    private static IEnumerable<HotelLevelConfig> Gifts(IEnumerable<HotelLevelConfig> levels) =>
        levels.Where(static level => !string.IsNullOrEmpty(level.Reward));

    private float Share(int count) => levels.Count == 0 ? 0 : count / (float)levels.Count;

    private void TurnChapter()
    {
        RefreshCfgsByChapterID(Chapter);
        if (!IsChapterGotAll || IsMax)
            return;
        Chapter++;
        RefreshCfgsByChapterID(Chapter);
    }
}
