using Game.UI;

namespace Game.Cards.Skins;

// Nothing in the game itself calls this: it is for tables, scripts, partners and the developer menu.
public sealed partial class ChooseSkinController
{
    /// <summary>The player's coins, above the list.</summary>
    public UICurrencyController CurrencyController => GetItem<UICurrencyController>("Root/UICurrencyGroup");
}
