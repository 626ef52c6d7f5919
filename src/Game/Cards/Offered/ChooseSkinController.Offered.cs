using Game.UI;

namespace Game.Cards.Skins;

public sealed partial class ChooseSkinController
{
    /// <summary>The player's coins, above the list.</summary>
    public UICurrencyController CurrencyController => GetItem<UICurrencyController>("Root/UICurrencyGroup");
}
