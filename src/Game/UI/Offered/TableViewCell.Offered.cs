using Engine;

namespace Game.UI;

// Nothing in the game itself calls these: they are for tables, scripts, partners and the developer menu.
public partial class TableViewCell
{
    /// <summary>The cell's rectangle.</summary>
    public GameObject RectTrans => Node;
}
