/*
 * Binds a race's sheets to typed row lists through JSON metadata generated at compile time. The
 * constructor pairs each sheet name with the metadata of its list type and a callback that stores
 * the rows. RankRows supplies that metadata and the shared reading options, such as ignoring case
 * in column names.
 */
using System.Text.Json.Serialization;

namespace Game.Config.Rank;

/// <summary>The leaderboard race of one event. It comes with the event's own text and has no file.</summary>
public sealed class RankConfigManager : ConfigManager
{
    public RankConfigManager() : base(null)
    {
        // ListRankBase exists because RankRows has a JsonSerializable attribute for
        // List<RankBase>; a further sheet needs its own attribute there, or its line here does not
        // compile.
        Sheet("rankbase", RankRows.Default.ListRankBase, rows => RankBaseList = rows);
        Sheet("rankreward", RankRows.Default.ListRankReward, rows => RankRewardList = rows);
        Sheet("aidata", RankRows.Default.ListAIData, rows => AIDataList = rows);
        Sheet("aiglobal", RankRows.Default.ListAIGlobal, rows => AIGlobalList = rows);
        Sheet("aiput", RankRows.Default.ListAIPut, rows => AIPutList = rows);
        Sheet("airandomname", RankRows.Default.ListAIRandomName, rows => AIRandomNameList = rows);
    }

    /// <summary>
    /// Starts empty and is replaced whole by its callback, not filled in place.
    /// </summary>
    public List<RankBase> RankBaseList { get; private set; } = [];
    public List<RankReward> RankRewardList { get; private set; } = [];
    public List<AIData> AIDataList { get; private set; } = [];
    public List<AIGlobal> AIGlobalList { get; private set; } = [];
    public List<AIPut> AIPutList { get; private set; } = [];
    public List<AIRandomName> AIRandomNameList { get; private set; } = [];
}

[JsonSourceGenerationOptions(GenerationMode = JsonSourceGenerationMode.Metadata, PropertyNameCaseInsensitive = true,
    Converters = [typeof(TextConverter), typeof(NumberListConverter), typeof(TextListConverter)])]
[JsonSerializable(typeof(List<RankBase>))]
[JsonSerializable(typeof(List<RankReward>))]
[JsonSerializable(typeof(List<AIData>))]
[JsonSerializable(typeof(List<AIGlobal>))]
[JsonSerializable(typeof(List<AIPut>))]
[JsonSerializable(typeof(List<AIRandomName>))]
internal sealed partial class RankRows : JsonSerializerContext;
