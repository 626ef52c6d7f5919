using Engine;
using Engine.UI;

namespace Game.UI;

public partial class UIItemData
{
    public Label? GetValueText() => txtValue;

    public GameObject? GetImage() => imgIcon?.Node;

    /// <summary>Forgets the item, when the cell is no longer used.</summary>
    public void Dispose() => ItemData = null;
}
