namespace Game.Events.PiggyBank;

// Nothing in the game itself calls this: it is for tables, scripts, partners and the developer menu.
public sealed partial class PiggyBankActivityConfigManager
{
    public PiggyBankActivityConfig? GetConfig(string configId = "") => PiggyBankActivityModel.Instance.GetConfig(configId);
}
