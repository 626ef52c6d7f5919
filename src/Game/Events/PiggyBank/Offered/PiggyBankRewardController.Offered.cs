namespace Game.Events.PiggyBank;

// Nothing in the game itself calls these: they are for tables, scripts, partners and the developer menu.
public sealed partial class PiggyBankRewardController
{
    public void SetButtonCallback(Action callback) => Callback = callback;
}
