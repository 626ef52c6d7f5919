using Engine.Input;

namespace Game.UI;

// Nothing in the game itself calls these: they are for tables, scripts, partners and the developer menu.
public sealed partial class TableView
{
    /// <summary>A drag sideways ends on a whole cell.</summary>
    public bool PageScroll { get; set; }

    /// <summary>The cells of a sideways list ride on an arc.</summary>
    public bool ArcCell { get; set; }

    /// <summary>The arc's radius, in widths of the list.</summary>
    public float ArcRadiusScale { get; set; }

    public (Vector2 Corner, Vector2 Size) GetCellRect(int index) => Core.GetCellRect(index);

    public List<TableViewCell?> GetVisibleCells() => Core.GetVisibleCells();

    partial void OnMade() =>
        Node.Listen().On(PointerKind.BeginDrag, _ => table?.OnBeginDrag()).On(PointerKind.EndDrag, _ => table?.OnEndDrag());
}
