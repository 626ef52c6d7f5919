using static Game.Wallet.SolitaireBIManager;

namespace Game.Wallet;

public sealed partial class CardPlayerModle
{
    /// <summary>Replaces the coins. The statistics get the new number also as the change.</summary>
    public void SetPlayerCoinCount(int count, ItemChangeReasonArgs? args)
    {
        Saved.SetPlayerCoinCount(count);
        ShowCoins();
        SolitaireBIManager.Instance.SendItemChangeEvent("Coin", count, GetPlayerCoinCount(), args);
    }
}
