namespace Game.Config.Levels;

/// <summary>The card levels: their costs, rewards and deals. Set B is for the other half of the players in a test.</summary>
public sealed class QZ7CfgCardPassConfigManager : ConfigManager<QZ7CfgCardPassConfigManager>
{
    public QZ7CfgCardPassConfigManager()
        : base("Configs/QZ7/cardpassconfig")
    {
        Sheet<CardPassConfig>("cardpassconfig", rows => CardPassConfigList = rows);
        Sheet<CardPassParam>("cardpassparam", rows => CardPassParamList = rows);
        Sheet<CardPassConfig>("cardpassconfig_b", rows => CardPassConfigBList = rows);
        Sheet<CardPassParam>("cardpassparam_b", rows => CardPassParamBList = rows);
    }

    public List<CardPassConfig> CardPassConfigList { get; private set; } = [];
    public List<CardPassParam> CardPassParamList { get; private set; } = [];
    public List<CardPassConfig> CardPassConfigBList { get; private set; } = [];
    public List<CardPassParam> CardPassParamBList { get; private set; } = [];
}
