namespace Game.Events.PiggyBank;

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
