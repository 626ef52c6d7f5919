/*
 * Loads the four season sheets of Configs/QZ7/seasonactivtiyconfig into typed lists, each set by
 * its own callback from the constructor. Map rows and level offers both carry a SeasonId, but
 * nothing here joins them or checks that a season has both. A caller that looks up a season must
 * allow for no match, also because the lists start empty.
 */
using System.Text.Json.Serialization;

namespace Game.Config.QZ7CfgSeassonMap;

/// <summary>The season maps.</summary>
public sealed class QZ7CfgSeassonMapConfigManager : ConfigManager<QZ7CfgSeassonMapConfigManager>
{
    public QZ7CfgSeassonMapConfigManager() : base("Configs/QZ7/seasonactivtiyconfig")
    {
        Sheet("seasonactivityconfig", QZ7CfgSeassonMapRows.Default.ListSeasonActivityConfig, rows => SeasonActivityConfigList = rows);
        Sheet("seasonmapconfig", QZ7CfgSeassonMapRows.Default.ListSeasonMapConfig, rows => SeasonMapConfigList = rows);
        Sheet("seasonuplevelconfig", QZ7CfgSeassonMapRows.Default.ListSeasonUpLevelConfig, rows => SeasonUpLevelConfigList = rows);
        Sheet("otherconfig", QZ7CfgSeassonMapRows.Default.ListOtherConfig, rows => OtherConfigList = rows);
    }

    public List<SeasonActivityConfig> SeasonActivityConfigList { get; private set; } = [];
    public List<SeasonMapConfig> SeasonMapConfigList { get; private set; } = [];
    public List<SeasonUpLevelConfig> SeasonUpLevelConfigList { get; private set; } = [];
    /// <summary>
    /// This OtherConfig has the same columns as the branch maps' one but is a separate type, so a
    /// new column must be added to each.
    /// </summary>
    public List<OtherConfig> OtherConfigList { get; private set; } = [];
}

[JsonSourceGenerationOptions(GenerationMode = JsonSourceGenerationMode.Metadata, PropertyNameCaseInsensitive = true,
    Converters = [typeof(TextConverter), typeof(NumberListConverter), typeof(TextListConverter)])]
[JsonSerializable(typeof(List<SeasonActivityConfig>))]
[JsonSerializable(typeof(List<SeasonMapConfig>))]
[JsonSerializable(typeof(List<SeasonUpLevelConfig>))]
[JsonSerializable(typeof(List<OtherConfig>))]
internal sealed partial class QZ7CfgSeassonMapRows : JsonSerializerContext;
