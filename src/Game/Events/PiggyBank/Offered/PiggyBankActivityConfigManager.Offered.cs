namespace Game.Events.PiggyBank;

// Nothing in the game itself calls it: it is for tables, scripts, partners and the developer menu.
public sealed partial class PiggyBankActivityConfigManager
{
    /// <summary>A bank's row; the current one's without an id.</summary>
    public PiggyBankActivityConfig? GetConfig(string? configId = null) =>
        PiggyBankActivityModel.Instance.GetConfig(configId ?? "");
}
