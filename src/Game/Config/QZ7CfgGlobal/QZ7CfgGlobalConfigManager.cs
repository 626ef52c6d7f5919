/*
 * Fills three lists from the sheets of Configs/QZ7/gameglobal through callbacks registered in the
 * constructor. QZ7Utils passes the settings and sprite lists on without copying them, so a change
 * to their contents reaches all who share them. A callback puts a new list in place, and a
 * reference taken earlier goes on showing the old rows.
 */
using System.Text.Json.Serialization;

namespace Game.Config.QZ7CfgGlobal;

/// <summary>Global settings of the card game and its named sprites.</summary>
public sealed class QZ7CfgGlobalConfigManager : ConfigManager<QZ7CfgGlobalConfigManager>
{
    public QZ7CfgGlobalConfigManager() : base("Configs/QZ7/gameglobal")
    {
        Sheet("consts", QZ7CfgGlobalRows.Default.ListConsts, rows => ConstsList = rows);
        Sheet("cardglobalconfig", QZ7CfgGlobalRows.Default.ListCardGlobalConfig, rows => CardGlobalConfigList = rows);
        Sheet("spriteatlasusename", QZ7CfgGlobalRows.Default.ListSpriteAtlasUseName, rows => SpriteAtlasUseNameList = rows);
    }

    public List<Consts> ConstsList { get; private set; } = [];
    /// <summary>
    /// Empty until its sheet has been stored, so taking the first row before then throws.
    /// </summary>
    public List<CardGlobalConfig> CardGlobalConfigList { get; private set; } = [];
    public List<SpriteAtlasUseName> SpriteAtlasUseNameList { get; private set; } = [];
}

[JsonSourceGenerationOptions(GenerationMode = JsonSourceGenerationMode.Metadata, PropertyNameCaseInsensitive = true,
    Converters = [typeof(TextConverter), typeof(NumberListConverter), typeof(TextListConverter)])]
[JsonSerializable(typeof(List<Consts>))]
[JsonSerializable(typeof(List<CardGlobalConfig>))]
[JsonSerializable(typeof(List<SpriteAtlasUseName>))]
internal sealed partial class QZ7CfgGlobalRows : JsonSerializerContext;
