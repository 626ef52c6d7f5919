using Engine;
using Engine.Input;
using Engine.UI;
using Game.Common;

namespace Game.UI;

/// <summary>
/// A short hint over something on the screen. The next touch closes it, wherever it is, and still does its own work, unless it was
/// on the hint. It also goes with what it points at, as when that lies in a window that closes by itself.
/// </summary>
[WindowPath(Above), WindowPath(Below), WindowPath(Right)]
public sealed partial class TipBoxController : UIWindow
{
    private const string Above = "CardCommonUI/Prefabs/TipBoxTop";
    private const string Below = "CardCommonUI/Prefabs/TipBox";
    private const string Right = "CardCommonUI/Prefabs/TipBoxRight";

    private GameObject? pointsAt;

    /// <summary>Shows a text, or a key's text, above a node; the offset counts in the node's own units.</summary>
    public static void ShowTip(string msg, GameObject node, float offsetX = 0, float offsetY = 0) =>
        Show(Above, msg, node, offsetX, offsetY);

    /// <summary>The same, but silent, for a tip that closes by itself after some seconds.</summary>
    public static void ShowTipFor(float seconds, string msg, GameObject node, float offsetY)
    {
        if (Open(Above) is not { } tip)
            return;
        tip.ShowTipMsg(msg, node, 0, offsetY);
        tip.StartRoutine(CommonUtils.DelayWork(seconds, static () => UIManager.Instance.CloseWindow(Above)));
    }

    /// <summary>Shows the tip below a node: for nodes at the top of the screen.</summary>
    public static void ShowTopTip(string msg, GameObject node, float offsetX = 0, float offsetY = 0) =>
        Show(Below, msg, node, offsetX, offsetY);

    /// <summary>Shows the tip to the right of a node, in spite of its name.</summary>
    public static void ShowTipTop(string msg, GameObject node, float offsetX = 0, float offsetY = 0) =>
        Show(Right, msg, node, offsetX, offsetY);

    private static void Show(string path, string msg, GameObject node, float offsetX, float offsetY)
    {
        if (Open(path) is not { } tip)
            return;
        tip.ShowTipMsg(msg, node, offsetX, offsetY);
        AudioManager.Instance.PlaySound(tip.OpenSound);
    }

    private static TipBoxController? Open(string path) =>
        UIManager.Instance.OpenWindow<TipBoxController>(path, UIWindowType.SystemPopupTip);

    /// <summary>Fills an open tip and puts it beside a node.</summary>
    public void ShowTipMsg(string msg, GameObject node, float offsetX, float offsetY)
    {
        pointsAt = node;
        var bubble = GetItem("Input");
        GetItem<Label>("Input/Image/Text").Key = msg;
        bubble.CanvasPosition = Vector2.Transform(new Vector2(offsetX, offsetY), node.ToCanvas);
        CommonUtils.TweenOpen(bubble);
    }

    protected override void PrivateAwake()
    {
        SkipCommonEffects();
        ClosesOnBack(Node, () => CloseWindowWithinUIMgr());
    }

    protected override void OnEnable()
    {
        Pointer.Guard();
        Pointer.WentDown += OnTouch;
    }

    protected override void OnDisable() => Pointer.WentDown -= OnTouch;

    protected override void Tick(float dt)
    {
        if (pointsAt is { ActiveInTree: false })
            CloseWindowWithinUIMgr();
    }

    private void OnTouch(PointerEvent press)
    {
        // A window that was closed in this frame still gets events until the frame ends.
        if (mIsOpen && TipPress.Closes(pointsAt, press))
            CloseAfterThisFrame();
    }
}
