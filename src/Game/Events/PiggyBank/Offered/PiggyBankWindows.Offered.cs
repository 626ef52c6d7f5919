namespace Game.Events.PiggyBank;

// Nothing in the game itself calls these: they are for tables, scripts, partners and the developer menu.
public sealed partial class PiggyBankMainUIController
{
    /// <inheritdoc cref="GiveFreeDiamond"/>
    public void StartAnim() => GiveFreeDiamond();
}

public sealed partial class PiggyBankWarningController
{
    /// <summary>Kept for callers: it never did anything.</summary>
    public void CanNotBuy() { }
}
