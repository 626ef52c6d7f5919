using Engine.Animation;
using Engine.UI;
using Game.Frame;

namespace Game.UI;

public sealed partial class UICurrencyController
{
    /// <summary>Counts the coins on from what is shown.</summary>
    public void AddGoldNumAni(int num, Action? onAnimaEnd = null) => CountOn(TopCurrencyType.Coin, num, onAnimaEnd);

    public void AddDiamondNumAni(int num, Action? onAnimaEnd = null) => CountOn(TopCurrencyType.Diamond, num, onAnimaEnd);

    /// <summary>Whether one of these counters shows another number than the player owns.</summary>
    public bool IsBehind(TopCurrencyType types) =>
        slots.Exists(slot => types.HasFlag(slot.Type) && slot.Count != UserData.Instance.GetRes(slot.Resource));

    private void CountOn(TopCurrencyType type, int num, Action? onEnd)
    {
        // A countdown in the number's place is left alone.
        if (SlotOf(type) is { IsText: false } slot)
            slot.Write(slot.Count + num, 0.3f, onEnd, Ease.OutQuad);
    }

    /// <summary>Shows so many coins, whatever the player owns.</summary>
    public void SetGoldNum(int num) => ShowEarlier(TopCurrencyType.Coin, num);

    // What the player owns now, without counting.

    public void UpdateCoin() => UpdateText(TopCurrencyType.Coin, 0);

    public void UpdateDiamond() => UpdateText(TopCurrencyType.Diamond, 0);

    public void ResetEnergyUI() => UpdateText(TopCurrencyType.Energy, 0);

    public void ShowCoinFeedback() => ShowFeedbackEffect(TopCurrencyType.Coin);

    public void ShowDiamondFeedback() => ShowFeedbackEffect(TopCurrencyType.Diamond);

    public void ShowEnergyFeedback() => ShowFeedbackEffect(TopCurrencyType.Energy);

    /// <summary>The number of one counter.</summary>
    public Label? GetText(TopCurrencyType type) => SlotOf(type)?.Value;
}
