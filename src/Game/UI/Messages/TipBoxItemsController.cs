using Engine;
using Engine.Drawing;
using Engine.Input;
using Engine.UI;
using Game.Config;

namespace Game.UI;

/// <summary>Shows what a gift holds, beside it. The next touch elsewhere closes it and still does its own work.</summary>
[WindowPath(Path)]
public sealed partial class TipBoxItemsController : UIWindow
{
    internal const string Path = "CardCommonUI/Prefabs/TipBoxItems";

    // A few lines are shown whole, more can be scrolled.
    private const int InLine = 3;
    private const int MostLines = 3;
    private const float Cell = 86;

    // Heights of the list: for one line, for each further one, and for a list that scrolls.
    private const float OneLine = 90;
    private const float NextLine = 80;
    private const float Scrolled = 232;
    private const float Border = 34;
    private const float Title = 34;
    private const float Arrow = 12;

    private GameObject box = null!;
    private GameObject? pointsAt;

    /// <summary>The side to which the box points: with Down it lies above the node.</summary>
    public enum TipBoxItemDir
    {
        Up,
        Down,
        Left,
        Right,
    }

    /// <summary>One entry: an item of the table, or a picture of its own, and how many.</summary>
    public readonly record struct TipBoxItemInfo(int ItemId, int ItemCount, Sprite? ItemSprite = null)
    {
        public static TipBoxItemInfo Of(Frame.Reward reward) => new(reward.Item.Id, reward.Count);
    }

    /// <summary>True from the touch that closes it.</summary>
    public bool StartRemove { get; private set; }

    /// <summary>Opens the tip; the offset counts in the node's own units.</summary>
    public static void ShowTip(
        string title,
        IReadOnlyList<TipBoxItemInfo> items,
        GameObject node,
        TipBoxItemDir direction = TipBoxItemDir.Down,
        Vector2 offset = default
    )
    {
        if (
            TipPress.HasClosed(node)
            || UIManager.Instance.OpenWindow<TipBoxItemsController>(Path, UIWindowType.PopupTip) is not { } tip
        )
            return;
        tip.StartRemove = false;
        tip.pointsAt = node;
        tip.Fill(title, items);
        tip.Place(Vector2.Transform(offset, node.ToCanvas), direction);
        CommonUtils.TweenOpen(tip.GetItem("Root"));
    }

    protected override void PrivateAwake()
    {
        PopsIn = false;
        box = GetItem("Root/Image");
        ClosesOnBack(Node, () => CloseWindowWithinUIMgr());
    }

    protected override void OnEnable()
    {
        Pointer.Guard();
        Pointer.WentDown += OnTouch;
        Pointer.WheelTurned += OnTouch;
    }

    protected override void OnDisable()
    {
        Pointer.WentDown -= OnTouch;
        Pointer.WheelTurned -= OnTouch;
    }

    private void Fill(string title, IReadOnlyList<TipBoxItemInfo> items)
    {
        GetItem<Label>("Root/Image/TextTitle").Key = title;
        var view = GetItem("Root/Image/Scroll View");
        var list = view.Find("Viewport/Content")!;
        for (var i = list.Children.Count; i < items.Count; i++)
            GameObject.Instantiate(list.Children[0], list);
        for (var i = 0; i < list.Children.Count; i++)
        {
            var row = list.Children[i];
            row.Active = i < items.Count;
            if (!row.Active)
                continue;
            var (id, count, sprite) = items[i];
            row.Find<Image>("Icon")!.Sprite = sprite ?? Sprites.Get(QZ7Utils.GetItem(id)?.ItemIcon ?? "icons/gift");
            row.Find<Label>("Text")!.Text = CommonUtils.GetItemText(id, count);
        }
        var lines = (items.Count + InLine - 1) / InLine;
        var columns = Math.Clamp(items.Count, 1, InLine);
        var scrolls = lines > MostLines;
        view.Get<ScrollView>()!.Vertical = scrolls;
        view.Size = new Vector2(Cell * columns, scrolls ? Scrolled : OneLine + NextLine * Math.Max(lines - 1, 0));
        list.Size = list.Size with { X = view.Size.X };
        list.Get<GridLayout>()!.Columns = columns;
        // A title is given the width of a full line.
        var hasTitle = title.Length > 0;
        var top = hasTitle ? Title : 0;
        var width = hasTitle ? Cell * InLine : view.Size.X;
        view.Position = new Vector2(0, -top / 2);
        box.Size = new Vector2(Border + width, view.Size.Y + top + Border);
    }

    /// <summary>Puts the box beside a place, and back into the screen where it would stick out.</summary>
    private void Place(Vector2 at, TipBoxItemDir direction)
    {
        var half = box.Size / 2;
        var room = Screen.Canvas / 2;
        GetItem("Root").CanvasPosition = at;
        var side = direction switch
        {
            TipBoxItemDir.Down => new Vector2(0, half.Y + Arrow),
            TipBoxItemDir.Up => new Vector2(0, -half.Y),
            TipBoxItemDir.Left => new Vector2(half.X, 0),
            _ => new Vector2(-half.X - Arrow, 0),
        };
        box.Position = Vector2.Clamp(at + side, half - room, room - half) - at;
        var down = GetItem("Root/ImageArrow");
        var right = GetItem("Root/ImageArrowRight");
        down.Active = direction == TipBoxItemDir.Down;
        right.Active = direction == TipBoxItemDir.Right;
        down.Position = new Vector2(0, box.Position.Y - half.Y - 3);
        right.Position = new Vector2(box.Position.X + half.X + 3, 0);
    }

    private void OnTouch(PointerEvent press)
    {
        var away = box.FromCanvas(press.Position);
        var isInside = Math.Abs(away.X) <= box.Size.X / 2 && Math.Abs(away.Y) <= box.Size.Y / 2;
        if (!mIsOpen || StartRemove || isInside || !TipPress.Closes(pointsAt, press))
            return;
        StartRemove = true;
        CloseAfterThisFrame();
    }
}
