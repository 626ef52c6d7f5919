using Engine.UI;

namespace Game.UI;

// Nothing in the game itself calls these: they are for tables, scripts, partners and the developer menu.
public sealed partial class UINumberText
{
    public bool IsAnimating() => counter is { IsCounting: true };

    public Label? GetText() => textFill;

    public void SetCurrent(int current) => AnimateTo(current, 0);
}
