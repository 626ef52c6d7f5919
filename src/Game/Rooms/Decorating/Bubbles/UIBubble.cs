using Engine;
using Engine.Animation;
using Engine.UI;
using Game.Common;
using Game.Config.Rooms;
using Game.Frame;
using Game.Rooms.Model;

namespace Game.Rooms.Decorating;

/// <summary>
/// The marker on a place for furniture: golden when the player can buy it now. In the view without buttons it shows how much of
/// the place is done.
/// </summary>
public sealed partial class UIBubble : UIGameObjectWrapper, IFDGNode
{
    private const string Atlas = "UIDecorationMainAtlas/";
    private const string Normal = "PlaceBg_Rectangle";
    private const string Finished = "FinishedBuyPlaceBg";
    private const string Unfinished = "UnfinishedBuyPlaceBg";

    private readonly GameObject root;
    private bool isPreview;

    internal UIBubble(RoomNode node, GameObject root, Action<UIBubble> onClick)
        : base(root)
    {
        Node = node;
        this.root = root;
        root.Name = $"FurniturePointButton_{node.Id}";
        RoomSteps.DressBoardStar(GetItem(Normal + "/BorderBG/Star")!);
        Board = new StarBoard(root, Normal + "/BorderBG", "ScreenOrigin");
        foreach (var button in (string[])[Normal, Finished, Unfinished])
            BindButton(button, () => onClick(this));
        // The error names a place and its kind, which has no row.
        if (DataVisiter.Instance.GetTableItemType(node.Config.Nod_Type_ItemType) is not { } kind)
            Log.Error($"{node.Id}.....{node.Config.Nod_Type_ItemType}");
        else if (kind.Item_RoomRes.Length > 0)
            GetItem<Image>(Normal + "/PlaceIcon")!.Show(Atlas + kind.Item_RoomRes);
    }

    public RoomNode Node { get; }

    public int Id => Node.Config.Id;

    public float Size => isPreview ? GetItem(Finished)!.Size.Y : root.Size.Y;

    public bool IsPin => false;

    public bool IsShowingBoard => Board.IsOut;

    public bool IsShowingNotPreview => root.Active && !isPreview;

    /// <summary>A design will be delivered later; the save has the time of it.</summary>
    public bool PendingBubble =>
        Node.ItemListWithOutOld.Exists(item => Node.Room.Data.GetItemStorage(Node.Id, item.GraphicId).PendingTime != 0);

    public GameObject StarTransform => Board.Star;

    internal StarBoard Board { get; }

    /// <summary>The plate behind a marker: golden for what can be done now.</summary>
    internal static string Back(bool isReady) => Atlas + (isReady ? "bubble-gold" : "bubble");

    public Vector2 GetPosition() => root.Position;

    /// <summary>Pops up, unless it is there already.</summary>
    public void Show(bool show)
    {
        if (root.Active == show)
            return;
        Board.Fold(animate: false);
        root.KillTweens();
        root.Active = show;
        root.Scale = new Vector2(0.3f);
        if (show)
            root.ScaleTo(1, 0.35f).SetEase(Ease.OutBack);
    }

    /// <summary>Unfolds the price in front of the other bubbles, whose prices fold.</summary>
    public void ShowBubbleBoard(bool showAni)
    {
        root.SetLast();
        Board.Unfold(showAni);
        EventDispatcher.Queue(EventEnum.HideBubbleStarBoard, Id, showAni);
    }

    public void UpdateStatus(bool preview, bool afford)
    {
        isPreview = preview;
        var status = Node.NodeStatus;
        var isOwned = status >= RoomNode.Status.Own;
        GetItem(Normal)!.Active = !preview && !PendingBubble && status is (RoomNode.Status.Unlock or RoomNode.Status.Own);
        GetItem(Finished)!.Active = preview && isOwned && Node.PreviewGreen;
        GetItem(Unfinished)!.Active = preview && isOwned && !Node.PreviewGreen;
        GetItem("LockedPlaceBg")!.Active = preview && !isOwned;
        GetItem(Normal + "/Background_Sakura")!.Active = RoomSteps.IsSpecialPlace(Id);
        GetItem<Image>(Normal + "/Back")!.Show(Back(afford || isOwned));
        Board.Show(Node.Config.Node_Name, Node.Price.count, afford);
    }
}
