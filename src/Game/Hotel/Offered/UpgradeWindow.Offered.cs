/*
 * Looks up the window's currency group by path at each read.
 */
using Game.UI;

namespace Game.Hotel;

public sealed partial class UpgradeWindow
{
    public UICurrencyController UpgradeCurrencyController => GetItem<UICurrencyController>("Root/UICurrencyGroup");
}
