namespace Game.Events.PiggyBank;

public sealed partial class PiggyBankActivityConfigManager
{
    /// <summary>A bank's row; the current one's without an id.</summary>
    public PiggyBankActivityConfig? GetConfig(string? configId = null) =>
        PiggyBankActivityModel.Instance.GetConfig(configId ?? "");
}
