/*
 * Hands the window its Callback; a later call replaces the earlier one.
 */
namespace Game.Events.PiggyBank;

public sealed partial class PiggyBankRewardController
{
    public void SetButtonCallback(Action callback) => Callback = callback;
}
