using Engine;

namespace Game.UI;

public partial class TableViewCell
{
    /// <summary>The cell's rectangle.</summary>
    public GameObject RectTrans => Node;
}
