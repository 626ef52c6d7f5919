namespace Game.Config.PiggyBank;

/// <summary>
/// The piggy bank's file for scripts and partners. The piggy bank itself reads the same file with a manager of its own.
/// </summary>
public sealed class QZ7CfgPigBankConfigManager : ConfigManager<QZ7CfgPigBankConfigManager>
{
    public QZ7CfgPigBankConfigManager()
        : base("Configs/QZ7/pigbank")
    {
        Sheet<ActivityConfig>("activityconfig", rows => ActivityConfigList = rows);
        Sheet<UserGroup>("usergroup", rows => UserGroupList = rows);
        Sheet<PiggyList>("piggylist", rows => PiggyListList = rows);
        Sheet<I18n>("i18n", rows => I18nList = rows);
    }

    public List<ActivityConfig> ActivityConfigList { get; private set; } = [];
    public List<UserGroup> UserGroupList { get; private set; } = [];
    public List<PiggyList> PiggyListList { get; private set; } = [];
    public List<I18n> I18nList { get; private set; } = [];
}
