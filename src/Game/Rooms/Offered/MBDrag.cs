using Engine;
using Engine.Input;

namespace Game.Rooms.Decorating;

/// <summary>Lets a node be dragged onto a target. Wherever it is let go, it springs back.</summary>
public sealed class MBDrag : Component
{
    private bool isInTarget;

    public GameObject? target { get; set; }

    /// <summary>Places on the screen are counted from here; without it, from the screen's lower left corner.</summary>
    public GameObject? screenOrigin { get; set; }

    /// <summary>True when it was let go over the target.</summary>
    public Action<bool>? onDragEnd { get; set; }

    /// <summary>True when it comes over the target, false when it leaves.</summary>
    public Action<bool>? onEnterExitTarget { get; set; }

    private bool IsOver => target && target.Contains(Node.CanvasPosition);

    protected override void Awake() =>
        Node.Listen()
            .On(PointerKind.Drag, Follow)
            .On(PointerKind.EndDrag, _ =>
            {
                if (target)
                    onDragEnd?.Invoke(IsOver);
                Node.Position = Vector2.Zero;
            });

    private void Follow(PointerEvent touch)
    {
        var place = Camera.Of(Node).ScreenToCanvas(touch.ScreenPosition);
        if (screenOrigin)
            place += screenOrigin.CanvasPosition + Screen.Canvas / 2;
        Node.CanvasPosition = place;
        if (IsOver == isInTarget)
            return;
        isInTarget = !isInTarget;
        onEnterExitTarget?.Invoke(isInTarget);
    }
}
