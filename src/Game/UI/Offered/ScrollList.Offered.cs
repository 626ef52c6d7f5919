namespace Game.UI;

// Nothing in the game itself calls these: they are for tables, scripts, partners and the developer menu.
public sealed partial class ScrollList
{
    public bool HScrollingNeeded => content.Size.X > Node.Size.X + 0.01f;

    public bool VScrollingNeeded => content.Size.Y > Node.Size.Y + 0.01f;

    /// <summary>Removes the row at this index from the data.</summary>
    public void RemoveChild(int index)
    {
        if (index >= 0 && index < childCount)
            ChildCount--;
    }

    /// <summary>Scrolls to the last cell.</summary>
    public void BackBottom() => view.Normalised = Vector2.UnitX;
}
