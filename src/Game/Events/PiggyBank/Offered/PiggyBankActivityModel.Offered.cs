namespace Game.Events.PiggyBank;

// Nothing in the game itself calls this: it is for tables, scripts, partners and the developer menu.
public sealed partial class PiggyBankActivityModel
{
    public void CheckAllOpenState() => OpenAllBanks(GetStorageActivityData());
}
