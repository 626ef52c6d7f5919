using Engine.UI;
using Game.Frame;

namespace Game.UI;

// Nothing in the game itself calls these: they are for tables, scripts, partners and the developer menu.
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
