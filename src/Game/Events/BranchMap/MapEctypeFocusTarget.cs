using Engine;
using Game.Frame;

namespace Game.Events.BranchMap;

/// <summary>
/// Part of a map's viewport: zooms in and moves a target to the child "CenterPoint", as far as the map's edges allow. Touches
/// wait meanwhile.
/// </summary>
public sealed class MapEctypeFocusTarget : Component
{
    // In a second.
    private const float ScaleSpeed = 0.6f;
    private const float MoveSpeed = 420;

    private GameObject? target;

    /// <summary>
    /// How much of the map's foot stays below the screen, so that the header hides no stop while the running one lies low. The
    /// player can still drag it into sight.
    /// </summary>
    public float Foot { get; set; }

    public bool IsFocusing => target is not null;

    private ScaleByTwoFinger Zoom => Node.GetOrAdd<ScaleByTwoFinger>();

    private GameObject Content => Node.Find("Content")!;

    /// <summary>Moves to the target. Without one, a motion on its way goes on, and else nothing happens.</summary>
    public void OpenFocus(GameObject? targetTr)
    {
        target = targetTr ?? target;
        if (target is null)
            return;
        Zoom.SetScaleTarget(Content);
        Zoom.SetScrollRectEnable(false);
    }

    public void CloseFocus()
    {
        target = null;
        Zoom.SetScrollRectEnable(true);
        EventDispatcher.Tell(EventEnum.CardPass_MapEctypeFocusComplete);
    }

    /// <summary>Shows the node at once, without zooming in.</summary>
    public void JumpTo(GameObject node) => Zoom.Show(PlaceFor(node, Content.Scale.X), Content.Scale.X);

    protected override void Update(float dt)
    {
        if (target is null)
            return;
        var zoom = Zoom;
        var scale = Math.Min(Content.Scale.X + ScaleSpeed * dt, ScaleByTwoFinger.Max);
        var to = zoom.Kept(PlaceFor(target, ScaleByTwoFinger.Max), ScaleByTwoFinger.Max);
        var way = to - Content.Position;
        var step = MoveSpeed * dt;
        var isThere = way.Length() <= step;
        zoom.Show(isThere ? to : Content.Position + Vector2.Normalize(way) * step, scale);
        if (isThere && scale == ScaleByTwoFinger.Max)
            CloseFocus();
    }

    private Vector2 PlaceFor(GameObject node, float scale)
    {
        var place = Node.Find("CenterPoint")!.Position - Content.FromCanvas(node.CanvasPosition) * scale;
        var highest = (Content.Size.Y * scale - Node.Size.Y) / 2 - Foot * scale;
        return place with { Y = Math.Min(place.Y, highest) };
    }
}
