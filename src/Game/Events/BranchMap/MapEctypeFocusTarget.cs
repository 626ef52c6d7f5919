using Engine;
using Engine.Animation;
using Game.Frame;

namespace Game.Events.BranchMap;

/// <summary>
/// Part of a map's viewport: zooms in and moves a target to the child "CenterPoint", as far as the map's edges allow. Touches
/// wait meanwhile.
/// </summary>
public sealed class MapEctypeFocusTarget : Component
{
    // The average change in a second; the motion starts and ends slowly.
    private const float ScaleSpeed = 0.6f;
    private const float MoveSpeed = 420;

    // A longer way is made faster, so that it takes no more than this.
    private const float MostSeconds = 1.4f;

    private GameObject? target;
    private Tween? motion;

    /// <summary>
    /// How much of the map's foot stays below the screen, so that the header hides no stop while the running one lies low. The
    /// player can still drag it into sight.
    /// </summary>
    public float Foot { get; set; }

    public bool IsFocusing => target is not null;

    private ScaleByTwoFinger Zoom => Node.GetOrAdd<ScaleByTwoFinger>();

    private GameObject Content => Node.Find("Content")!;

    /// <summary>Moves to the target. Without one, a motion on its way starts again from where it is, and else nothing happens.</summary>
    public void OpenFocus(GameObject? targetTr)
    {
        target = targetTr ?? target;
        if (target is null)
            return;
        motion?.Kill();
        var zoom = Zoom;
        zoom.SetScrollRectEnable(false);
        var from = Content.Position;
        var scale = Content.Scale.X;
        var to = zoom.Kept(PlaceFor(target, ScaleByTwoFinger.Max), ScaleByTwoFinger.Max);
        var seconds = Math.Max((ScaleByTwoFinger.Max - scale) / ScaleSpeed, Vector2.Distance(from, to) / MoveSpeed);
        motion = Tweens
            .Number(0, 1, Math.Min(seconds, MostSeconds), way =>
                zoom.Show(Vector2.Lerp(from, to, way), float.Lerp(scale, ScaleByTwoFinger.Max, way))
            )
            .SetEase(Ease.InOutSine)
            .OnComplete(CloseFocus);
    }

    public void CloseFocus()
    {
        motion?.Kill();
        target = null;
        Zoom.SetScrollRectEnable(true);
        EventDispatcher.Tell(EventEnum.CardPass_MapEctypeFocusComplete);
    }

    /// <summary>Shows the node at once, without zooming in.</summary>
    public void JumpTo(GameObject node) => Zoom.Show(PlaceFor(node, Content.Scale.X), Content.Scale.X);

    protected override void OnDestroy() => motion?.Kill();

    private Vector2 PlaceFor(GameObject node, float scale)
    {
        var place = Node.Find("CenterPoint")!.Position - Content.FromCanvas(node.CanvasPosition) * scale;
        var highest = (Content.Size.Y * scale - Node.Size.Y) / 2 - Foot * scale;
        return place with { Y = Math.Min(place.Y, highest) };
    }
}
