using Engine;
using Engine.Input;
using Engine.UI;

namespace Game.UI;

/// <summary>
/// An invisible cover that catches presses on one node. A press elsewhere works as usual and removes the cover; so does the end
/// of the node.
/// </summary>
public sealed class UIBlockTarget : Component
{
    private GameObject target = null!;
    private Action<GameObject>? onDestroy;
    private Predicate<GameObject>? onRayCast;
    private Predicate<GameObject>? onBlockClick;

    public static UIBlockTarget Create(GameObject target, Action<GameObject>? onDestroy, Predicate<GameObject>? onBlockClick) =>
        Create(target, onDestroy, null, onBlockClick);

    /// <param name="onDestroy">Called when a press ends it.</param>
    /// <param name="onRayCast">False lets the presses through to the node.</param>
    /// <param name="onBlockClick">Whether a press on the node, or on this part of it, ends it too.</param>
    public static UIBlockTarget Create(
        GameObject target,
        Action<GameObject>? onDestroy,
        Predicate<GameObject>? onRayCast,
        Predicate<GameObject>? onBlockClick
    )
    {
        var node = new GameObject("Block", UIRoot.Instance.mRoot);
        node.Add<Canvas>().Order = (target.GetAbove<Canvas>()?.Order ?? 0) + 10;
        var block = node.Add<UIBlockTarget>();
        block.target = target;
        block.onDestroy = onDestroy;
        block.onBlockClick = onBlockClick;
        block.onRayCast = onRayCast;
        block.Follow();
        return block;
    }

    protected override void OnEnable() => Pointer.WentDown += OnPress;

    protected override void OnDisable() => Pointer.WentDown -= OnPress;

    protected override void LateUpdate(float dt) => Follow();

    private void Follow()
    {
        if (!target)
        {
            Node.Destroy();
            return;
        }
        Node.Size = target.Size * target.CanvasScale;
        Node.CanvasPosition = target.CanvasMiddle;
        Node.GetOrAdd<HitArea>().Touch = onRayCast?.Invoke(target) ?? true;
    }

    private void OnPress(PointerEvent press)
    {
        if (!target)
            return;
        var met = Pointer.NodesAt(press.ScreenPosition).Find(node => node != Node);
        var isCaught = met is not null && (met == target || met.IsBelow(target));
        if (isCaught && onBlockClick?.Invoke(met!) != true)
            return;
        StartRoutine(
            CommonUtils.EndOfFrameWork(() =>
            {
                Node.Destroy();
                onDestroy?.Invoke(target);
            })
        );
    }
}
