/*
 * Reads the four sheets of Configs/QZ7/mapectypeactivety into lists of typed rows. Each Sheet call
 * in the constructor pairs a sheet name with JSON metadata and an assignment to one property. The
 * rows are stored as they arrive: this class neither sorts them nor checks ids or links between
 * sheets.
 */
using System.Text.Json.Serialization;

namespace Game.Config.QZ7CfgMapEtc;

/// <summary>The branch maps.</summary>
public sealed class QZ7CfgMapEtcConfigManager : ConfigManager<QZ7CfgMapEtcConfigManager>
{
    public QZ7CfgMapEtcConfigManager() : base("Configs/QZ7/mapectypeactivety")
    {
        Sheet("activityconfig", QZ7CfgMapEtcRows.Default.ListActivityConfig, rows => ActivityConfigList = rows);
        Sheet("mapectypeconfig", QZ7CfgMapEtcRows.Default.ListMapEctypeConfig, rows => MapEctypeConfigList = rows);
        Sheet("maptreasureconfig", QZ7CfgMapEtcRows.Default.ListMapTreasureConfig, rows => MapTreasureConfigList = rows);
        Sheet("otherconfig", QZ7CfgMapEtcRows.Default.ListOtherConfig, rows => OtherConfigList = rows);
    }

    /// <summary>
    /// The pig bank's namespace has an ActivityConfig too, with other columns; code that imports
    /// both namespaces must qualify the name.
    /// </summary>
    public List<ActivityConfig> ActivityConfigList { get; private set; } = [];
    public List<MapEctypeConfig> MapEctypeConfigList { get; private set; } = [];
    public List<MapTreasureConfig> MapTreasureConfigList { get; private set; } = [];
    public List<OtherConfig> OtherConfigList { get; private set; } = [];
}

[JsonSourceGenerationOptions(GenerationMode = JsonSourceGenerationMode.Metadata, PropertyNameCaseInsensitive = true,
    Converters = [typeof(TextConverter), typeof(NumberListConverter), typeof(TextListConverter)])]
[JsonSerializable(typeof(List<ActivityConfig>))]
[JsonSerializable(typeof(List<MapEctypeConfig>))]
[JsonSerializable(typeof(List<MapTreasureConfig>))]
[JsonSerializable(typeof(List<OtherConfig>))]
internal sealed partial class QZ7CfgMapEtcRows : JsonSerializerContext;
