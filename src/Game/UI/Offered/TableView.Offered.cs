namespace Game.UI;

// Nothing in the game itself calls these: they are for tables, scripts, partners and the developer menu.
public sealed partial class TableView
{
    public (Vector2 Corner, Vector2 Size) GetCellRect(int index) => Core.GetCellRect(index);

    public List<TableViewCell?> GetVisibleCells() => Core.GetVisibleCells();
}
