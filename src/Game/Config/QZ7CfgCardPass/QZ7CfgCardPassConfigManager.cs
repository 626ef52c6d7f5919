/*
 * Binds the sheets of the cardpassconfig file to typed row lists. The constructor gives the base
 * class a path and, for each sheet, a name, generated JSON metadata and a callback that stores the
 * finished rows. Until a callback runs, its list is empty, not null.
 */
using System.Text.Json.Serialization;

namespace Game.Config.QZ7CfgCardPass;

/// <summary>The card levels: what they cost and pay, and how they are dealt. Set B is the other half of a test.</summary>
public sealed class QZ7CfgCardPassConfigManager : ConfigManager<QZ7CfgCardPassConfigManager>
{
    public QZ7CfgCardPassConfigManager() : base("Configs/QZ7/cardpassconfig")
    {
        Sheet("cardpassconfig", QZ7CfgCardPassRows.Default.ListCardPassConfig, rows => CardPassConfigList = rows);
        Sheet("cardpassparam", QZ7CfgCardPassRows.Default.ListCardPassParam, rows => CardPassParamList = rows);
        // The B sheets reuse the row types of the first pair. Swapping CardPassConfigList and
        // CardPassConfigBList in the callbacks would therefore still compile and silently exchange
        // the two sets.
        Sheet("cardpassconfig_b", QZ7CfgCardPassRows.Default.ListCardPassConfig, rows => CardPassConfigBList = rows);
        Sheet("cardpassparam_b", QZ7CfgCardPassRows.Default.ListCardPassParam, rows => CardPassParamBList = rows);
    }

    public List<CardPassConfig> CardPassConfigList { get; private set; } = [];
    public List<CardPassParam> CardPassParamList { get; private set; } = [];
    public List<CardPassConfig> CardPassConfigBList { get; private set; } = [];
    public List<CardPassParam> CardPassParamBList { get; private set; } = [];
}

[JsonSourceGenerationOptions(GenerationMode = JsonSourceGenerationMode.Metadata, PropertyNameCaseInsensitive = true,
    Converters = [typeof(TextConverter), typeof(NumberListConverter), typeof(TextListConverter)])]
[JsonSerializable(typeof(List<CardPassConfig>))]
[JsonSerializable(typeof(List<CardPassParam>))]
internal sealed partial class QZ7CfgCardPassRows : JsonSerializerContext;
