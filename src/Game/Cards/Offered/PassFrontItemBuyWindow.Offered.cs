using Engine.Animation;
using Engine.UI;
using Game.UI;
using Game.Wallet;

namespace Game.Cards.Map;

public sealed partial class PassFrontItemBuyWindow
{
    // Seconds.
    private const float LastLook = 0.5f;

    /// <summary>
    /// Counts to the coins that the player owns now, and calls back when she has seen them; at once when they stand there already.
    /// </summary>
    public void UpdateText(TopCurrencyType currencyType, float duration, Action? finish = null)
    {
        var count = GetItem<Label>("Currency/Coin/Count");
        var coins = CardPlayerModle.Instance.GetPlayerCoinCount();
        if (!currencyType.HasFlag(TopCurrencyType.Coin) || count.Text == $"{coins}")
        {
            finish?.Invoke();
            return;
        }
        UITweenNumber.Create(count, coins, duration);
        Tweens.Delay(duration + LastLook, () => finish?.Invoke(), Node);
    }
}
