using Engine;

namespace Game.UI;

// One row can be pinned to the edge of the list.
public sealed partial class Internal_TableView
{
    private DelegateFloatingCell? pinTemplate;
    private DelegateFloatingIndex? pinIndex;
    private TableViewCell? pinnedTop;
    private TableViewCell? pinnedBottom;

    public delegate TableViewCell DelegateFloatingCell();

    public delegate int DelegateFloatingIndex();

    /// <summary>
    /// Keeps a copy of the row at that index at the edge of the list while the row itself is out of sight. The list is therefore
    /// not elastic.
    /// </summary>
    public void SetFloatingTransformAndIndex(DelegateFloatingCell template, DelegateFloatingIndex index)
    {
        pinTemplate = template;
        pinIndex = index;
        owner.ScrollRect.Elastic = false;
    }

    private void ShowPinned(int first, int last)
    {
        if (pinIndex?.Invoke() is not { } index)
            return;
        Pin(ref pinnedTop, isNeeded: first >= index, side: 1);
        Pin(ref pinnedBottom, isNeeded: last <= index, side: -1);
    }

    private void Pin(ref TableViewCell? pinned, bool isNeeded, int side)
    {
        if (isNeeded && pinned is null)
        {
            var node = GameObject.Instantiate(pinTemplate!().Node, owner.Node);
            node.AnchorMin = node.AnchorMax = node.Pivot = new Vector2(0.5f);
            node.Size = node.Size with { X = owner.Node.Size.X };
            node.Scale = Vector2.One;
            node.Rotation = 0;
            node.Anchored = new Vector2(0, side * (owner.Node.Size.Y - node.Size.Y) / 2);
            pinned = node.Get<TableViewCell>()!;
            FillPinned();
        }
        pinned?.Node.Active = isNeeded && !IsAutoMoving;
    }

    private void FillPinned()
    {
        if (pinnedTop is not null)
            onInitCell(pinnedTop, pinIndex!());
        if (pinnedBottom is not null)
            onInitCell(pinnedBottom, pinIndex!());
    }
}
