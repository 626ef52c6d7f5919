using Engine;
using Engine.Animation;
using Game.Common;
using Game.Frame;
using Game.Homecoming;

namespace Game.Rooms.Decorating;

// Which places show a bubble, and where.
public sealed partial class UIDecorationMainController
{
    private readonly Dictionary<int, UIBubble> bubbles = [];
    private GameObject? decorateTip;

    // Bubbles that overlap move apart in this time.
    private const float SpreadSeconds = 1;

    /// <summary>The hotel level where she stands; 0 when she has begun none since she last bought something for a room.</summary>
    public static Func<int> HotelLevel { get; set; } = static () => 0;

    // True while the home bar is hidden for something larger: a list, a picture, the show of a finished room.
    private bool IsScreenCleared => HomeBar.Instance is { IsOut: true } && !InPreviewMode;

    public UIBubble? GetBubble(int nodeId) => GetOrCreateBubble(nodeId);

    public GameObject? GetBubbleTransform(int nodeId) => GetBubble(nodeId)?.GameObject;

    /// <summary>Shows the bubbles that the state of the room asks for, and no others.</summary>
    public void UpdateBubbles()
    {
        if (!mIsOpen || CurrentRoom is not { } room || MethodInjector.I.ExCantShowBubbles(() => IsBusy))
            return;
        room.Data.UpdateCurrentSuggestNode();
        var wanted = new List<int>();
        if (!room.NeedClean && !IsScreenCleared && Status != DecoStatus.OnDialogue)
            wanted.AddRange(InPreviewMode ? room.Data.GetAllPreviewNode().Keys : room.Data.SuggestNodesDic.Keys);
        foreach (var (id, bubble) in bubbles)
            if (!wanted.Contains(id))
                bubble.Show(false);
        foreach (var id in wanted)
            ShowNewBubble(id);
        BubbleFDG.StartSimulatePos(
            [.. bubbles.Values.Where(static each => each.GameObject!.Active)],
            (id, place) => bubbles[id].GameObject!.MoveTo(place, SpreadSeconds),
            place => KeepInside(place, GetItem("Root/ScreenOrigin"))
        );
        EventDispatcher.Queue(EventEnum.OnBubbleShow);
        ShowDecoTip();
    }

    public void ShowNewBubble(int nodeId)
    {
        if (GetOrCreateBubble(nodeId) is not { } bubble)
            return;
        var marker = bubble.GameObject!;
        var origin = marker.Parent!;
        var place = origin.FromCanvas(Camera.Interface.ScreenToCanvas(bubble.Node.ScreenPos));
        marker.Position = KeepInside(place, origin);
        bubble.UpdateStatus(InPreviewMode, Purchases.CanAffordNode(bubble.Node));
        bubble.Show(true);
    }

    public void ShowAllBubbles(bool show)
    {
        foreach (var bubble in bubbles.Values)
            bubble.Show(show);
    }

    /// <summary>
    /// True in the first two rooms when the player comes from the hotel game without having spent her stars since, and is shown how:
    /// in the first room she has many of them, in the second she has come to a late level.
    /// </summary>
    public static bool ShouldShowDecoTip() =>
        RoomManager.Instance.CurrentMaxUnlockRoom switch
        {
            < 2 => HotelLevel() > 0 && UserData.Instance.GetRes(ResourceId.Star) > 9,
            2 => HotelLevel() > 39,
            _ => false,
        };

    private UIBubble? GetOrCreateBubble(int nodeId)
    {
        if (bubbles.TryGetValue(nodeId, out var bubble))
            return bubble;
        if (CurrentRoom?.GetNode(nodeId) is not { } node)
            return null;
        var template = GetItem("Root/ScreenOrigin/FurniturePointButton");
        bubble = new UIBubble(node, GameObject.Instantiate(template, template.Parent), OnBubbleClick);
        bubbles[nodeId] = bubble;
        return bubble;
    }

    private void ClearBubbles()
    {
        foreach (var bubble in bubbles.Values)
            bubble.GameObject?.Destroy();
        bubbles.Clear();
    }

    // The nearest place at which a bubble is clear of the home bar. Both places are counted in the space of the given node.
    private Vector2 KeepInside(Vector2 place, GameObject space)
    {
        var safe = GetItem(InPreviewMode ? "Root" : "Root/SafeArea");
        var bubble = GetItem("Root/ScreenOrigin/FurniturePointButton").Size;
        var half = Vector2.Max((safe.Size - bubble) / 2, Vector2.Zero);
        var middle = space.FromCanvas(safe.CanvasPosition);
        return Vector2.Clamp(place, middle - half, middle + half);
    }

    private List<StarBoard> Boards => [.. bubbles.Values.Select(static each => each.Board), cleanBoard];

    /// <summary>Has all open price boards folded; false when there is none.</summary>
    private bool FoldBoards()
    {
        if (IsBusy || !Boards.Exists(static board => board.IsOut))
            return false;
        EventDispatcher.Queue(EventEnum.HideBubbleStarBoard, -1, false);
        return true;
    }

    private void FoldAtOnce() => Boards.ForEach(static board => board.Fold(animate: false));

    // Those of all places but one, and that of the broom, which makes no sound.
    private void FoldBoards(int but)
    {
        if (IsBusy)
            return;
        cleanBoard.Fold();
        foreach (var bubble in bubbles.Values)
        {
            if (!bubble.IsShowingBoard || bubble.Id == but)
                continue;
            bubble.Board.Fold();
            AudioManager.Instance.PlaySound("sfx_ui_Common_Cancel");
        }
    }

    private void ShowDecoTip()
    {
        if (decorateTip || !ShouldShowDecoTip())
            return;
        if (bubbles.Values.FirstOrDefault(static each => each.IsShowingNotPreview)?.GameObject is not { } marker)
            return;
        var isRight = marker.CanvasPosition.X > 0;
        var isUp = marker.CanvasPosition.Y > 0;
        var quadrant = (isRight, isUp) switch
        {
            (true, true) => 1,
            (false, true) => 2,
            (false, false) => 3,
            (true, false) => 4,
        };
        if (Resources.Load<GameObject>($"UI/Home/DecorateTip_{quadrant}") is not { } tree)
            return;
        decorateTip = GameObject.Instantiate(tree, marker.Children[0]);
        decorateTip.Position = new Vector2(isRight ? -20 : 20, isUp ? -20 : 20);
    }

    private void HideDecoTip() => decorateTip?.Destroy();
}
