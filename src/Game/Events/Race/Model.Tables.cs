using Game.Config.Race;
using Game.Profile;

namespace Game.Events.Race;

// The tables of the race: who takes part, and what is won.
public sealed partial class Model
{
    public const int ByRank = 1;
    public const int ByPoints = 2;

    private const int FirstRace = 1;
    private const int OftenFirst = 2;
    private const int ByLastRank = 3;
    private const int Otherwise = 4;

    /// <summary>The race's settings; null when its event has brought none.</summary>
    public RankBase? RankBase { get; }

    /// <summary>For an event's <c>FaultIn</c>: why no race can be run with the sheets in this text.</summary>
    public static string? FaultIn(string configJson)
    {
        var tables = new RankConfigManager();
        if (tables.Read(configJson) is { } fault)
            return fault;
        if (tables.RankBaseList is not [{ RefreshTime: > 0 }, ..])
            return "the race has no refresh time";
        if (
            tables.AIGlobalList.Count == 0
            || tables.AIRandomNameList.Count == 0
            || !tables.AIPutList.Exists(static row => row.Type == FirstRace)
        )
            return "the race has no rivals";
        if (!tables.AIPutList.TrueForAll(IsSound))
            return "a field of rivals is miscounted or names an unknown kind";
        if (tables.RankRewardList.Exists(static row => row.RewardRange.Count == 0))
            return "a reward has no range";
        var wrong = tables.RankRewardList.SelectMany(static row => row.Rewards).FirstOrDefault(Frame.Reward.IsUnpayable);
        return wrong is null ? null : $"'{wrong}' is no reward";

        bool IsSound(AIPut row) =>
            row.AiType.Count == row.AiCount.Count
            && row.AiCount.TrueForAll(static count => count is >= 0 and <= 1000)
            && row.AiType.TrueForAll(id => tables.AIDataList.Exists(kind => kind.Id == id));
    }

    public List<RankReward> GetRewards() => Config.RankRewardList.FindAll(row => row.Group == RankBase?.RewardGroupId);

    public List<RankReward> GetRewardsByType(int type) => GetRewards().FindAll(row => row.RewardType == type);

    /// <summary>The reward for that place at the end, or none.</summary>
    public RankReward? GetRewardOfRank(int rank) => RewardOfRank(GetRewards(), rank);

    /// <summary>Of the rows that reach down to that place, the one that begins highest up.</summary>
    internal static RankReward? RewardOfRank(IEnumerable<RankReward> rows, int rank) =>
        rows.Where(row => row.RewardType == ByRank && rank >= 1 && row.RewardRange.Max() >= rank)
            .MinBy(static row => row.RewardRange[0]);

    public AIData? GetAIDataByID(int id) => Config.AIDataList.Find(row => row.Id == id);

    /// <summary>
    /// The line-up of rivals. Every run of an event is raced in a new record, and so begins as a first race, whatever the player has
    /// won before. When it goes on later, the line-up only replaces saved rivals whose kind has left the tables.
    /// </summary>
    public int CheckAIPut()
    {
        var saved = Storage();
        if (!saved.NotFirstPlay)
        {
            saved.NotFirstPlay = true;
            return GetAIPutIDByType(FirstRace);
        }
        if (saved.CombowWinCount > 1)
            return GetAIPutIDByType(OftenFirst);
        var last = saved.PlayerLastActivityRank;
        var field = Config.AIPutList.Find(row =>
            row is { Type: ByLastRank, Parameter: [var best, var worst, ..] } && best <= last && last <= worst
        );
        return field?.Id ?? GetAIPutIDByType(Otherwise);
    }

    public int GetAIPutIDByType(int type) => Config.AIPutList.Find(row => row.Type == type)?.Id ?? 0;

    /// <summary>The id of the kind of each rival.</summary>
    public List<int> GetAIPutByID(int id)
    {
        List<int> rivals = [];
        foreach (var row in Config.AIPutList.Where(row => row.Id == id))
        foreach (var (kind, count) in row.AiType.Zip(row.AiCount))
            rivals.AddRange(Enumerable.Repeat(kind, count));
        return rivals;
    }

    /// <summary>Rivals may share a name.</summary>
    public string GetAIRandomName() =>
        Config.AIRandomNameList[AIManager.Instance.Random.Next(Config.AIRandomNameList.Count)].RandomName;

    private void NameRivals()
    {
        foreach (var rival in AISystem.AIProperties)
        {
            rival.MyName = GetAIRandomName();
            rival.MyPortrait = UserProfileModel.Instance.RandomPortraitId();
        }
    }
}
