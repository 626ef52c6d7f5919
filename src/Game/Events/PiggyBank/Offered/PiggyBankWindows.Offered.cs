namespace Game.Events.PiggyBank;

public sealed partial class PiggyBankMainUIController
{
    /// <param name="isAuto">Not used.</param>
    /// <param name="next">Called when the player closes the window before the bank's time is up.</param>
    public void SetData(bool isAuto, Action? next) => _next = next;

    /// <inheritdoc cref="GiveFreeDiamond"/>
    public void StartAnim() => GiveFreeDiamond();
}

public sealed partial class PiggyBankWarningController
{
    /// <summary>Does nothing.</summary>
    public void CanNotBuy() { }
}
