/*
 * Ties four sheets of one season file to typed lists: the constructor hands the base class a path
 * and, for each sheet, a callback that stores its rows.
 */
namespace Game.Config.Season;

/// <summary>The season maps.</summary>
public sealed class QZ7CfgSeassonMapConfigManager : ConfigManager<QZ7CfgSeassonMapConfigManager>
{
    public QZ7CfgSeassonMapConfigManager()
        : base("Configs/QZ7/seasonactivtiyconfig")
    {
        Sheet<SeasonActivityConfig>("seasonactivityconfig", rows => SeasonActivityConfigList = rows);
        Sheet<SeasonMapConfig>("seasonmapconfig", rows => SeasonMapConfigList = rows);
        Sheet<SeasonUpLevelConfig>("seasonuplevelconfig", rows => SeasonUpLevelConfigList = rows);
        Sheet<OtherConfig>("otherconfig", rows => OtherConfigList = rows);
    }

    /// <summary>
    /// Each callback replaces the whole list, so a reference taken earlier keeps the old rows.
    /// </summary>
    public List<SeasonActivityConfig> SeasonActivityConfigList { get; private set; } = [];
    public List<SeasonMapConfig> SeasonMapConfigList { get; private set; } = [];
    public List<SeasonUpLevelConfig> SeasonUpLevelConfigList { get; private set; } = [];
    public List<OtherConfig> OtherConfigList { get; private set; } = [];
}
