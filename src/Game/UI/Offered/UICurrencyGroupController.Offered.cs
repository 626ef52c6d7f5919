using Engine;
using Engine.Animation;
using Engine.UI;
using Game.Common;
using Game.Frame;

namespace Game.UI;

public sealed partial class UICurrencyGroupController
{
    /// <summary>The text in place of the energy.</summary>
    public enum EnergyShowType
    {
        Times = 0,
        Infinite = 1,
        NextAddCountDown = 2,
        None = 3,
    }

    public EnergyShowType EnergyShown =>
        !mIsOpen ? EnergyShowType.None
        : Keepers.Of(ResourceId.Energy)?.IsEndless?.Invoke() == true ? EnergyShowType.Infinite
        : UserData.Instance.GetRes(ResourceId.Energy) < 1 ? EnergyShowType.NextAddCountDown
        : EnergyShowType.Times;

    /// <summary>The counter of the diamonds.</summary>
    public GameObject? DiamondTransform => Bar.GetSlotTransform(TopCurrencyType.Diamond);

    /// <summary>Where coins land.</summary>
    public GameObject? GetCoinImgTransform() => GetIconTransform(TopCurrencyType.Coin);

    /// <summary>Where stars land.</summary>
    public GameObject? GetStartTransform() => GetIconTransform(TopCurrencyType.Star);

    public GameObject? GetIconTransform(TopCurrencyType currencyType) => Bar.GetIconTransform(currencyType);

    /// <summary>Shows these counters, which may also count to what was given silently.</summary>
    public void Show(TopCurrencyType currency, bool playAnimation, bool updateNum)
    {
        typeStack.Clear();
        Push(currency, playAnimation, updateNum);
    }

    /// <summary>The same, until the next <see cref="Pop"/>.</summary>
    public void Push(TopCurrencyType currency, bool playAnimation, bool updateNum)
    {
        Push(currency, playAnimation);
        if (updateNum)
            UpdateText(currency, playAnimation ? 0.5f : 0);
    }

    /// <summary>
    /// Counts to what the player owns now. Calls back half a second after the count, and at once when there is nothing to count.
    /// </summary>
    public void UpdateText(TopCurrencyType currencyType, float duration, Action? onFinish = null)
    {
        var counts = Bar.IsBehind(currencyType);
        Bar.UpdateText(currencyType, duration);
        if (counts && onFinish is not null)
            Tweens.Delay(duration + 0.5f, onFinish, Node);
        else
            onFinish?.Invoke();
    }

    /// <summary>The same as a tap on the diamonds.</summary>
    public static void OnClickDiamond()
    {
        AudioManager.Instance.PlaySound("sfx_ui_Common_ClickButton");
        Keepers.Of(ResourceId.Diamond)?.More?.Invoke();
    }

    /// <summary>Whether a tap on the energy does anything.</summary>
    public void SetButtonEnabled(bool enable) => Bar.OffersEnergy = enable;

    /// <summary>Sparks at the icons of energy, coins and diamonds.</summary>
    public void PlayEffect(TopCurrencyType currencyType) => Bar.ShowFeedbackEffect(currencyType & ~TopCurrencyType.Star);

    /// <summary>The number of energy, diamonds or coins; null for the others.</summary>
    public Label? GetText(TopCurrencyType currencyType) =>
        currencyType is TopCurrencyType.Energy or TopCurrencyType.Diamond or TopCurrencyType.Coin
            ? Bar.GetText(currencyType)
            : null;
}
