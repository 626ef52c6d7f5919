using Engine;
using Engine.Animation;
using Game.Frame;

namespace Game.Events.BranchMap;

/// <summary>
/// On a map's viewport: comes closer and brings a target to the child "CenterPoint", as far as the map's edges allow. Fingers
/// wait meanwhile.
/// </summary>
public sealed class MapEctypeFocusTarget : Component
{
    // On average, in a second; it sets out and arrives softly.
    private const float ScaleSpeed = 0.6f;
    private const float MoveSpeed = 420;

    // From the far end of the map it hurries.
    private const float MostSeconds = 1.4f;

    private GameObject? target;
    private Tween? motion;

    public bool IsFocusing => target is not null;

    private ScaleByTwoFinger Zoom => Node.GetOrAdd<ScaleByTwoFinger>();

    private GameObject Content => Node.Find("Content")!;

    /// <summary>Begins, or begins anew; without a target only the latter.</summary>
    public void OpenFocus(GameObject? targetTr)
    {
        if ((target = targetTr ?? target) is null)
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

    /// <summary>Is there at once, and no closer than before.</summary>
    public void JumpTo(GameObject node) => Zoom.Show(PlaceFor(node, Content.Scale.X), Content.Scale.X);

    protected override void OnDestroy() => motion?.Kill();

    private Vector2 PlaceFor(GameObject node, float scale) =>
        Node.Find("CenterPoint")!.Position - Content.FromCanvas(node.CanvasPosition) * scale;
}
