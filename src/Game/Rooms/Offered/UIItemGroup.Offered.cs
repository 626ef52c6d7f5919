using Engine;

namespace Game.Rooms.Decorating;

public sealed partial class UIItemGroup
{
    public GameObject GetConformButton() => ConfirmSelectBtn;

    /// <summary>Selects a design of the open panel and shows it in the room.</summary>
    public void SelectItem(string itemId, bool change, bool onBuy)
    {
        if (!IsOpen || cells.Find(cell => cell.Item.GraphicId == itemId) is not { } chosen)
            return;
        Node.SetItem(itemId, onSelectEffect: change, onFirstShowUp: onBuy);
        Select(chosen.Item);
    }
}
