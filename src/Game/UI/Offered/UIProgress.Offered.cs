using Engine;

namespace Game.UI;

public sealed partial class UIProgress
{
    /// <summary>The part that fills.</summary>
    public GameObject? GetTransform() => imgFill?.Node ?? slider?.Node;

    /// <summary>Stops where it is.</summary>
    public void Destroy() => running?.Kill();

    /// <summary>Runs on by so much.</summary>
    public void Animate(int deltaValue, float duration, Action? onFinish = null) =>
        AnimateTo((int)_current + deltaValue, duration, onFinish);
}
