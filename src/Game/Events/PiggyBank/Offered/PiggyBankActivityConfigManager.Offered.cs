namespace Game.Events.PiggyBank;

// Nothing in the game itself calls these: they are for tables, scripts, partners and the developer menu. Whoever asks here for her
// group, or for what follows from it, has the run keep it.
public sealed partial class PiggyBankActivityConfigManager
{
    public PiggyBankActivityConfig? GetConfig(string configId = "") => PiggyBankActivityModel.Instance.GetConfig(configId);

    public UserGroupConfig? GetUserGroupConfig()
    {
        KeepGroup();
        return Group;
    }

    public PiggyListConfig? GetPiggyListConfig()
    {
        KeepGroup();
        return FirstLink;
    }

    public List<PiggyBankActivityConfig> GetPiggyBankActivityConfigs()
    {
        KeepGroup();
        return Banks;
    }

    public List<string> GetPiggyBankActivityConfigIDs()
    {
        KeepGroup();
        return BankIds;
    }
}
