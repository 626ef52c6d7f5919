/*
 * Forwards the pointer events of one node to replaceable delegates and sorts presses into clicks,
 * drags and long taps. Awake hooks the node once, and each delegate is looked up when its event
 * comes, so it may be set or swapped later. Press starts a routine that waits for the long tap;
 * Release stops it. The flags these steps share decide whether a click is passed on.
 */
using System.Collections;
using Engine;
using Engine.Input;

namespace Game.UI;

/// <summary>Tells partners all that a pointer does to a node. The game itself listens with <c>node.Listen()</c>.</summary>
public sealed class UIEventListener : Component
{
    private Routine? longTap;
    private bool isDown;
    private bool isInDrag;
    /// <summary>
    /// Outlives the release, so a click that comes after it is still held back; only the next press
    /// clears it.
    /// </summary>
    private bool isInLongTap;

    public delegate void VoidDelegate(GameObject go);

    public delegate void PointerDelegate(GameObject go, PointerEvent eventData);

    /// <summary>A click that no drag and no long tap has become.</summary>
    public VoidDelegate? onClick { get; set; }

    public PointerDelegate? onDown { get; set; }

    public PointerDelegate? onUp { get; set; }

    public PointerDelegate? onDragBegin { get; set; }

    public PointerDelegate? onDrag { get; set; }

    public PointerDelegate? onDragEnd { get; set; }

    public PointerDelegate? onEnter { get; set; }

    public PointerDelegate? onExit { get; set; }

    public PointerDelegate? onScroll { get; set; }

    public PointerDelegate? onLongTap { get; set; }

    /// <summary>Seconds until a press is a long tap.</summary>
    public float LongTapTime { get; set; } = 0.5f;

    public static UIEventListener Get(GameObject go) => go.GetOrAdd<UIEventListener>();

    public void SetLongTapTime(float time) => LongTapTime = time;

    protected override void Awake() =>
        Node.Listen()
            .On(PointerKind.Down, Press)
            .On(PointerKind.Up, Release)
            .On(PointerKind.Click, _ =>
            {
                if (!isInDrag && !isInLongTap)
                    onClick?.Invoke(Node);
            })
            .On(PointerKind.BeginDrag, drag =>
            {
                isInDrag = true;
                onDragBegin?.Invoke(Node, drag);
            })
            .On(PointerKind.Drag, drag => onDrag?.Invoke(Node, drag))
            .On(PointerKind.EndDrag, drag =>
            {
                isInDrag = false;
                onDragEnd?.Invoke(Node, drag);
            })
            .On(PointerKind.Enter, pointer => onEnter?.Invoke(Node, pointer))
            .On(PointerKind.Exit, pointer =>
            {
                onExit?.Invoke(Node, pointer);
                // Leaving the node ends the wait at its next check; coming back with the same
                // press does not restart it.
                isDown = false;
            })
            .On(PointerKind.Wheel, wheel => onScroll?.Invoke(Node, wheel));

    private void Press(PointerEvent press)
    {
        isDown = true;
        isInLongTap = false;
        onDown?.Invoke(Node, press);
        longTap?.Stop();
        // Without a handler or with a time of 0 no wait starts, so a long hold still counts as a
        // click. onDown runs earlier and can still set either.
        longTap = onLongTap is not null && LongTapTime > 0 ? StartRoutine(WaitForLongTap(press)) : null;
    }

    private void Release(PointerEvent press)
    {
        longTap?.Stop();
        longTap = null;
        onUp?.Invoke(Node, press);
        isDown = false;
    }

    private IEnumerator WaitForLongTap(PointerEvent press)
    {
        // With 0.5 seconds and frames of 0.25, it yields twice and then reports the tap.
        for (var left = LongTapTime; left > 0; left -= Time.RealDelta)
        {
            if (!isDown)
                yield break;
            yield return null;
        }
        isInLongTap = true;
        onLongTap?.Invoke(Node, press);
    }
}
