using Engine;
using Engine.Animation;
using Engine.UI;

namespace Game.UI;

/// <summary>A picture that fades in over the whole screen, and out again.</summary>
public sealed class FadeController : Component
{
    private Image img = null!;

    protected override void Awake() => img = Node.GetOrAdd<Image>();

    public void Show(float duration, Action action)
    {
        Node.Active = true;
        Fade(0, 1, duration).OnComplete(action);
    }

    /// <summary>Calls back at once when it is not shown.</summary>
    public void Hide(float duration, Action action)
    {
        if (!Node.Active)
            action();
        else
            Fade(1, 0, duration)
                .OnComplete(() =>
                {
                    action();
                    Node.Active = false;
                });
    }

    private Tween Fade(float from, float to, float duration)
    {
        img.Alpha = from;
        return Tweens.Number(from, to, duration, alpha => img.Alpha = alpha, Node);
    }
}
