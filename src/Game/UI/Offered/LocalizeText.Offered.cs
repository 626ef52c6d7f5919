using Engine;

namespace Game.UI;

// Nothing in the game itself calls these: they are for tables, scripts, partners and the developer menu.
public sealed partial class LocalizeText
{
    public void SetColor(Color color) => Text?.Color = color;
}
