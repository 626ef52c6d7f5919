using System.Collections;
using Engine;
using Engine.Animation;
using Engine.UI;
using Game.Ads;
using Game.Common;
using Game.Frame;
using Game.Rooms.Model;
using Game.UI;
using static Game.Rooms.Decorating.UIDecorationMainController;

namespace Game.Rooms.Decorating;

/// <summary>
/// The designs of one place. A tap tries one out in the room; only the button below its name makes it the player's.
/// </summary>
public sealed partial class UIItemGroup : UIGameObjectWrapper
{
    private const string Frame = "SelectFurnituresGroup";
    private const string Strip = Frame + "/FurnituresLayout";
    private const string Buttons = Frame + "/ButtonGroup";
    private const string Confirm = Buttons + "/ConfirmSelectButton";
    private const string Watch = Buttons + "/WatchVideoGetButton";
    private const int MostCells = 4;
    private const float CellWidth = 160;
    private const float BesideCells = 328;
    private const float ShowSeconds = 0.5f;
    private const float HideSeconds = 0.5f;

    // Seconds from the panel's disappearance until the window takes taps again.
    private const float FreeSeconds = 0.1f;

    private static readonly Vector2 Beside = new(500, 220);

    // The counters of coins and stars stay free.
    private static readonly Vector4 Margin = new(24, 78, 24, 8);

    private static readonly (string Group, int[] Resources)[] Prices =
    [
        ("Coin", [ResourceId.Coin, ResourceId.Gold]),
        ("Diamond", [ResourceId.Diamond]),
        ("Star", [ResourceId.Star]),
    ];

    private readonly UIDecorationMainController window;
    private readonly GameObject root;
    private readonly VideoRequest video;
    private readonly List<UISelectableItem> cells = [];
    private RoomItem? selected;
    private Routine? timeline;

    // What the player has tapped while the panel was still coming, in this order.
    private Action? choices;

    // True while the designs of a place that was just bought are shown for the first time.
    private bool isNodeBuy;

    internal UIItemGroup(GameObject root, UIDecorationMainController window)
        : base(root)
    {
        this.root = root;
        this.window = window;
        video = new VideoRequest();
        BindButton(Confirm, () => Decide(OnSelectionConfirmClick));
        BindButton(Watch + "/Image", OnWatchAdsClick);
    }

    /// <summary>The place whose designs are shown, until the player has decided.</summary>
    public RoomNode? Node { get; private set; }

    [MemberNotNullWhen(true, nameof(Node))]
    public bool IsOpen => Node is not null;

    /// <summary>True when a lesson starts with the panel's next opening.</summary>
    public bool ShowGuide { get; set; }

    public GameObject ConfirmSelectBtn => GetItem(Confirm)!;

    public IReadOnlyList<UISelectableItem> Cells => cells;

    /// <summary>Restores the design that stood there before.</summary>
    public void OnSelectionCancelClick()
    {
        if (!IsOpen)
            return;
        AudioManager.Instance.PlaySound("sfx_ui_Common_Cancel");
        Leave();
    }

    /// <summary>The same without a sound.</summary>
    internal void Leave()
    {
        if (!IsOpen)
            return;
        Node.resetDefault();
        Node.SwitchLight(true);
        window.BackToMainUIState();
    }

    /// <summary>The same without the panel's clip.</summary>
    internal void LeaveAtOnce()
    {
        if (!IsOpen)
            return;
        timeline?.Stop();
        root.Active = false;
        Leave();
    }

    /// <summary>Chooses, confirms or cancels: at once, or as soon as the panel stands. It looks ready before that.</summary>
    internal void Decide(Action choice)
    {
        if (window.Status == DecoStatus.Decorating)
            choice();
        else if (IsOpen && window.Status == DecoStatus.ItemAniPlaying)
            choices += () => Decide(choice);
    }

    internal void Show(RoomNode node, bool onBuy)
    {
        SetData(node, onBuy);
        Place();
        var chosen = node.Room.Data.GetNodeSelectedItemId(node.Id);
        var first = cells.Find(cell => cell.Item.GraphicId == chosen) ?? cells.FirstOrDefault();
        if (first is not null)
        {
            node.Try(first.Item);
            // Into a place that was just bought it drops.
            if (onBuy)
                first.Item.Graphic.OnFirstShowUp();
            Select(first.Item);
        }
        Play(isShown: true, ShowSeconds, () =>
        {
            window.Status = DecoStatus.Decorating;
            Once.Run(ref choices);
        });
        if (ShowGuide)
            Tweens.Delay(ShowSeconds, RoomManager.Instance.ContinueLesson, window.Node);
        ShowGuide = false;
    }

    /// <summary>Hides the panel and calls back when it has gone; at once when it was hidden.</summary>
    internal void Hide(Action? callback = null)
    {
        Node = null;
        selected = null;
        if (!root.Active)
            callback?.Invoke();
        else
            Play(isShown: false, HideSeconds + FreeSeconds, () =>
            {
                root.Active = false;
                callback?.Invoke();
            });
    }

    /// <summary>The player's coins or stars have changed: she may now be able to pay for the design.</summary>
    internal void UpdateConfirmButton()
    {
        if (IsOpen && selected is { } item)
            UpdateConfirmButton(item);
    }

    internal void HideAtOnce()
    {
        Node = null;
        selected = null;
        root.Active = false;
    }

    /// <summary>
    /// Puts the panel beside the piece, towards the middle of the screen. When the piece is near the top or the bottom, the middle is
    /// free.
    /// </summary>
    internal void Place()
    {
        if (!IsOpen)
            return;
        var bubble = Node.Offset * Room.RestingZoom;
        var beside = bubble - new Vector2(MathF.CopySign(Beside.X, bubble.X), MathF.CopySign(Beside.Y, bubble.Y));
        root.CanvasPosition = Math.Abs(bubble.Y) > Screen.Canvas.Y / 5 ? Vector2.Zero : beside;
        UIRoot.FitUIPos(root, Margin);
    }

    private void SetData(RoomNode node, bool onBuy)
    {
        Node = node;
        isNodeBuy = onBuy;
        selected = null;
        cells.Clear();
        // While one design is being delivered, no other can be chosen.
        var items = node.ItemListWithOutOld.Any(static item => item.ItemStatus == RoomItem.Status.Pending)
            ? []
            : node.ItemListWithOutOld.Take(MostCells).ToArray();
        var earned = items.Where(static item => item.IsPurchased).Select(static item => item.Exp).DefaultIfEmpty().Max();
        for (var i = 0; i < MostCells; i++)
        {
            var slot = GetItem($"{Strip}/Furnitures{i}")!;
            slot.Active = i < items.Length;
            if (!slot.Active)
                continue;
            var item = items[i];
            cells.Add(new UISelectableItem(slot.Find($"FurnitureItem{i}")!, item, item.Exp - earned, () => OnCellTap(item)));
        }
        root.Size = root.Size with { X = BesideCells + CellWidth * cells.Count };
        GetItem<Label>(Buttons + "/Place")!.Key = node.Config.Node_Name;
        var id = GetItem<Label>(Frame + "/DebugId")!;
        id.Text = $"{node.Id}";
        id.Node.Active = GlobalData.g_ShowId;
    }

    internal void OnCellTap(RoomItem item) =>
        Decide(() =>
        {
            if (video.IsAsked)
                return;
            item.Node.Try(item);
            Select(item);
            EventDispatcher.Queue(EventEnum.OnDecoSelectChange);
        });

    // Marks the design that the room shows now.
    private void Select(RoomItem item)
    {
        selected = item;
        foreach (var cell in cells)
            cell.SetSelected(cell.Item == item);
        UpdateConfirmButton(item);
        if (isNodeBuy)
            item.Node.SwitchLight(false);
        item.Node.Room.CheckTriggeredSubPart();
    }

    private void UpdateConfirmButton(RoomItem item)
    {
        var price = item.IsPurchased ? [] : item.Price;
        var needsVideo = UISelectableItem.OffersVideo(item);
        GetItem<Label>(Buttons + "/Design")!.Key = item.NameKey;
        ConfirmSelectBtn.Active = !needsVideo || price.Count > 0;
        var plate = GetItem<Image>(Confirm + "/Image")!;
        plate.Show(
            price.Count == 0 ? "ui/button-green"
            : UserData.Instance.CanAfford(price) ? "ui/button-orange"
            : "ui/button-blue"
        );
        ConfirmSelectBtn.Get<Button>()!.Careful = price.Count > 0;
        plate.Grey = item.ItemStatus == RoomItem.Status.Lock;
        GetItem(Confirm + "/ButText")!.Active = price.Count == 0;
        foreach (var (group, resources) in Prices)
        {
            var cost = price.Find(cost => resources.Contains(cost.id));
            GetItem($"{Confirm}/Prices/{group}")!.Active = cost is not null;
            if (cost is null)
                continue;
            var label = GetItem<Label>($"{Confirm}/Prices/{group}/Price")!;
            PriceLabel.Show(label, $" X {cost.count}", UserData.Instance.CanAfford(cost));
        }
        var watch = GetItem(Watch)!;
        watch.Active = needsVideo;
        AdRewardedVideoPlacementMonitor.Bind(GetItem(Watch + "/Image")!, RewardedVideoPositionEnum.RoomItemGet);
        var hasVideo = AdLogicManager.Instance.ShouldShowRV(RewardedVideoPositionEnum.RoomItemGet, withBI: true);
        GetItem(Watch + "/AdsNone")!.Active = !hasVideo;
        GetItem(Watch + "/Image/Label")!.Active = hasVideo;
        GetItem<Image>(Watch + "/Image")!.Grey = !hasVideo;
        // When a design can be had for a price or a video, the button for the video covers the names.
        var offersBoth = needsVideo && ConfirmSelectBtn.Active;
        watch.Anchored = ConfirmSelectBtn.Anchored + new Vector2(0, offersBoth ? watch.Size.Y : 0);
        GetItem(Buttons + "/Design")!.Active = !offersBoth;
        GetItem(Buttons + "/Place")!.Active = !offersBoth;
    }

    private void Play(bool isShown, float seconds, Action then)
    {
        timeline?.Stop();
        choices = null;
        root.Active = true;
        root.GetOrAdd<Group>().Alpha = 1;
        window.Status = DecoStatus.ItemAniPlaying;
        // The parts of the clips' names, which differ by the number of designs.
        var (kind, number) = cells.Count switch
        {
            2 => ("", "02"),
            3 => ("", ""),
            _ => ("pay", "03"),
        };
        root.GetOrAdd<Animator>().Play($"UIDecorationMainSelectUI{kind}_{(isShown ? "Appear" : "disappear")}{number}");
        timeline = window.StartRoutine(Steps());

        IEnumerator Steps()
        {
            yield return Wait.Seconds(seconds);
            then();
        }
    }
}
