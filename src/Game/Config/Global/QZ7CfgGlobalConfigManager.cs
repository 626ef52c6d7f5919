/*
 * Ties the three sheets of the card game's global file to lists, which start empty and are
 * replaced as a whole when a sheet's rows come in.
 */
namespace Game.Config.Global;

/// <summary>Global settings of the card game and its named sprites.</summary>
public sealed class QZ7CfgGlobalConfigManager : ConfigManager<QZ7CfgGlobalConfigManager>
{
    public QZ7CfgGlobalConfigManager()
        : base("Configs/QZ7/gameglobal")
    {
        Sheet<Consts>("consts", rows => ConstsList = rows);
        Sheet<CardGlobalConfig>("cardglobalconfig", rows => CardGlobalConfigList = rows);
        Sheet<SpriteAtlasUseName>("spriteatlasusename", rows => SpriteAtlasUseNameList = rows);
    }

    public List<Consts> ConstsList { get; private set; } = [];
    /// <summary>
    /// Only the first row counts, but a reader must allow for there being none.
    /// </summary>
    public List<CardGlobalConfig> CardGlobalConfigList { get; private set; } = [];
    public List<SpriteAtlasUseName> SpriteAtlasUseNameList { get; private set; } = [];
}
