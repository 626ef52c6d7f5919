/*
 * Loads four sheets of one file, each through a callback that stores its rows in the property of
 * the matching type.
 */
namespace Game.Config.BranchMap;

/// <summary>The branch maps.</summary>
public sealed class QZ7CfgMapEtcConfigManager : ConfigManager<QZ7CfgMapEtcConfigManager>
{
    public QZ7CfgMapEtcConfigManager()
        : base("Configs/QZ7/mapectypeactivety")
    {
        Sheet<ActivityConfig>("activityconfig", rows => ActivityConfigList = rows);
        Sheet<MapEctypeConfig>("mapectypeconfig", rows => MapEctypeConfigList = rows);
        Sheet<MapTreasureConfig>("maptreasureconfig", rows => MapTreasureConfigList = rows);
        Sheet<OtherConfig>("otherconfig", rows => OtherConfigList = rows);
    }

    /// <summary>
    /// Initialisers run before the constructor's body, so the empty list is there first and cannot
    /// overwrite rows that a callback has stored.
    /// </summary>
    public List<ActivityConfig> ActivityConfigList { get; private set; } = [];
    public List<MapEctypeConfig> MapEctypeConfigList { get; private set; } = [];
    public List<MapTreasureConfig> MapTreasureConfigList { get; private set; } = [];
    public List<OtherConfig> OtherConfigList { get; private set; } = [];
}
