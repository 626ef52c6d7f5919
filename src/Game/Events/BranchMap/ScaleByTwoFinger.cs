using Engine;
using Engine.Input;
using Engine.UI;

namespace Game.Events.BranchMap;

/// <summary>
/// Part of a map's viewport: two fingers or the mouse wheel zoom the map at their place, and never so far that its edges are
/// seen.
/// </summary>
public sealed class ScaleByTwoFinger : Component
{
    public const float Min = 1;
    public const float Max = 1.5f;

    // Zoom for fingers that are twice as far apart, and for a step of the wheel.
    private const float ScaleSpeed = 0.3f;
    private const float WheelStep = 0.125f;

    // Share of the wheel's way that is left after a second.
    private const float WheelLag = 1e-7f;

    private GameObject? targetTr;
    private ScrollView? scrollRect;
    private bool isAllowScale;
    private (Vector2 Middle, float Distance, Vector2 Position, float Scale)? pinch;
    private (Vector2 About, float Scale)? wheel;

    public void SetScaleTarget(GameObject contentTr) => targetTr = contentTr;

    public void SetAllowScale(bool isAllow)
    {
        isAllowScale = isAllow;
        if (isAllow)
            return;
        wheel = null;
        EndPinch();
    }

    public void SetScrollRectEnable(bool enable)
    {
        if (scrollRect is null)
            return;
        scrollRect.Vertical = enable;
        scrollRect.Horizontal = enable;
        // Switching the scroll view off also ends the drag that it was following.
        scrollRect.Enabled = enable;
    }

    /// <summary>
    /// The nearest place at which the map, at that scale, fills the viewport; the middle for one that is too small.
    /// </summary>
    public Vector2 Kept(Vector2 position, float scale)
    {
        var limit = Vector2.Max(((targetTr?.Size ?? default) * scale - Node.Size) / 2, Vector2.Zero);
        return Vector2.Clamp(position, -limit, limit);
    }

    public void Show(Vector2 position, float scale)
    {
        if (targetTr)
        {
            targetTr.Scale = new Vector2(scale);
            targetTr.Position = Kept(position, scale);
        }
    }

    protected override void Awake()
    {
        scrollRect = Node.Parent?.Get<ScrollView>();
        Node.Listen().On(PointerKind.Wheel, Turn);
        Pointer.MultiTouch = true;
    }

    protected override void OnDestroy() => Pointer.MultiTouch = false;

    protected override void Update(float dt)
    {
        if (!isAllowScale || !targetTr)
            return;
        if (Pointer.TwoFingers is { } fingers)
            Pinch(targetTr, Place(fingers.First), Place(fingers.Second));
        else
            EndPinch();
        if (wheel is not { } turned)
            return;
        var wanted = turned.Scale;
        var before = targetTr.Scale.X;
        var scale = float.Lerp(wanted, before, MathF.Pow(WheelLag, Time.RealDelta));
        if (Math.Abs(scale - wanted) < 0.001f)
        {
            scale = wanted;
            wheel = null;
        }
        Show(turned.About + (targetTr.Position - turned.About) * scale / before, scale);
    }

    // Other scroll views can be pulled beyond their ends. This one cannot, because there is nothing behind the map.
    protected override void LateUpdate(float dt)
    {
        if (targetTr)
            Show(targetTr.Position, targetTr.Scale.X);
    }

    private Vector2 Place(Vector2 pixel) => Node.FromCanvas((pixel - Screen.Size / 2) / Screen.PixelsPerUnit);

    private void Turn(PointerEvent turn)
    {
        if (turn.Delta.Y == 0)
            turn.PassOn();
        else if (isAllowScale && targetTr)
            wheel = (
                Place(turn.ScreenPosition),
                Math.Clamp((wheel?.Scale ?? targetTr.Scale.X) + turn.Delta.Y * WheelStep, Min, Max)
            );
    }

    private void Pinch(GameObject map, Vector2 first, Vector2 second)
    {
        var distance = Vector2.Distance(first, second);
        if (pinch is not { } start)
        {
            // Without a distance between the fingers there is no zoom.
            if (distance <= 0)
                return;
            pinch = ((first + second) / 2, distance, map.Position, map.Scale.X);
            wheel = null;
            SetScrollRectEnable(false);
            return;
        }
        var scale = Math.Clamp(start.Scale + (distance / start.Distance - 1) * ScaleSpeed, Min, Max);
        Show(start.Position - (scale - start.Scale) * (start.Middle - start.Position), scale);
    }

    private void EndPinch()
    {
        if (pinch is null)
            return;
        pinch = null;
        SetScrollRectEnable(true);
    }
}
