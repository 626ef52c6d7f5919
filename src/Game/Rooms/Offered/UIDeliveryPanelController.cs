/*
 * Lists delivered furniture in a scrolling row of cells. Show passes the stored items and a
 * callback to the window, which makes one cell for each item and looks up its design in the
 * current or stored room. Arrow buttons move the row by three cells. Closing hands over the
 * callback and brings the home bar back.
 */
using Engine;
using Engine.UI;
using Game.Common;
using Game.Config.Rooms;
using Game.Homecoming;
using Game.Rooms.Model;
using Game.UI;
using Sdk.Assets;
using Sdk.Storage;

namespace Game.Rooms;

/// <summary>The furniture that has been delivered to the room.</summary>
[WindowPath(UINameConst.UIDeliveryPanel)]
public sealed class UIDeliveryPanelController : UIWindow
{
    private const string List = "Root/MiddleGroup/Scroll View";
    private const string Left = "Root/MiddleGroup/ButtonLeft";
    private const string Right = "Root/MiddleGroup/ButtonRight";
    private const int InSight = 3;
    private const float CellWidth = 184;

    private GameObject content = null!;
    private Action? callback;

    /// <summary>
    /// An empty action replaces null, so the opening arguments hold a real Action for Read.
    /// </summary>
    public static void Show(List<StorageItem> pendingList, Action? onClose) =>
        UIManager.Instance.OpenWindow(UINameConst.UIDeliveryPanel, pendingList, onClose ?? (static () => { }));

    public override bool OnBackKey()
    {
        Close();
        return true;
    }

    protected override void PrivateAwake()
    {
        content = GetItem(List + "/Viewport/Content");
        BindClick("Root/UI_PopBoard_bg/close", () => Close());
        BindClick("Root/ButtonGroup/CollectButton", () => Close());
        BindClick(Left, () => Turn(-InSight));
        BindClick(Right, () => Turn(InSight));
    }

    protected override void OnOpenWindow(object[] objs)
    {
        // Wrong arguments or a missing cell prefab end the opening before the callback is stored
        // or the old cells are removed.
        if (
            !Read(objs, out List<StorageItem> pending, out Action onClose)
            || Resources.Load<GameObject>(PathManager.HomePrefabs("UIDeliveryCell")) is not { } cell
        )
            return;
        callback += onClose;
        content.DestroyChildren();
        // The item's id leads to its place and from there to the design. If either is missing, the
        // cell is still made, without an icon.
        foreach (var item in pending)
            ShowDesign(
                GameObject.Instantiate(cell, content),
                RoomManager.Instance.CurrentInOrStrorageRoom?.GetNode(DataUtils.NodeOf(item.Id))?.GetItem(item.Id)
            );
        // The row is at least three cells wide: 2 items give 3 * 184 = 552, and 5 items give 920.
        content.Size = content.Size with { X = Math.Max(InSight, pending.Count) * CellWidth };
        GetItem(Left).Active = pending.Count > InSight;
        GetItem(Right).Active = pending.Count > InSight;
        HomeBar.HideOtherUIForPopPanel();
        UIManager.Instance.CloseWindow(UINameConst.UITipBox);
    }

    protected override void OnCloseWindow(bool destroy)
    {
        Once.Take(ref callback).Run(this);
        HomeBar.BackHome();
    }

    /// <summary>On a copy of the tree "UIDeliveryCell".</summary>
    internal static void ShowDesign(GameObject cell, RoomItem? design)
    {
        cell.Find<Image>("Root/Icon")!.Sprite = design?.Icon;
        cell.Find<Label>("Root/Name")!.Key = design?.NameKey ?? "";
    }

    private void Turn(int by)
    {
        var cells = content.Children;
        // MinBy would throw on an empty row.
        if (cells.Count == 0)
            return;
        // The cell whose canvas X is nearest to zero counts as the middle one.
        var middle = cells.Index().MinBy(static each => Math.Abs(each.Item.CanvasPosition.X)).Index;
        // The target stays inside the row: with 5 cells and the middle at index 3, a turn by 3
        // gives 6, which is cut to 4.
        GetItem<ScrollRectNavigation>(List).ScrollToItem(cells[Math.Clamp(middle + by, 0, cells.Count - 1)], 0.3f);
    }
}
