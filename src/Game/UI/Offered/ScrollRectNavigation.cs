using Engine;
using Engine.Animation;
using Engine.UI;

namespace Game.UI;

/// <summary>Stands beside a <see cref="ScrollView"/> and brings one of its items into the middle.</summary>
public sealed class ScrollRectNavigation : Component
{
    private Tween? moveTween;

    private ScrollView View => Node.GetOrAdd<ScrollView>();

    public void FocusOnItem(GameObject target)
    {
        moveTween?.Kill();
        View.Normalised = GetNewNormalizePosition(target);
    }

    public void ScrollToItem(GameObject target, float time)
    {
        moveTween?.Kill();
        var view = View;
        var from = view.Normalised;
        var to = GetNewNormalizePosition(target);
        moveTween = Tweens.Number(0, 1, time, share => view.Normalised = Vector2.Lerp(from, to, share), Node);
    }

    /// <summary>Along an axis with nothing to scroll, the place stays as it is.</summary>
    public Vector2 GetNewNormalizePosition(GameObject target)
    {
        var place = View.Normalised;
        var content = View.Content;
        if (content?.Parent is not { } viewport)
            return place;
        var way =
            GetWorldPointInWidget(Node, GetWidgetWorldPoint(target)) - GetWorldPointInWidget(Node, GetWidgetWorldPoint(viewport));
        var more = content.Size - viewport.Size;
        for (var axis = 0; axis < 2; axis++)
            if (more[axis] > 0)
                place[axis] = Math.Clamp(place[axis] + way[axis] / more[axis], 0, 1);
        return place;
    }

    /// <summary>The middle of a node's rectangle.</summary>
    public static Vector2 GetWidgetWorldPoint(GameObject target) => target.CanvasMiddle / GameObject.WorldUnit;

    public static Vector2 GetWorldPointInWidget(GameObject target, Vector2 worldPoint) =>
        target.FromCanvas(worldPoint * GameObject.WorldUnit);
}
