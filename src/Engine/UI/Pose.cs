using Engine.Animation;

namespace Engine.UI;

/// <summary>How far a node's picture has sunk or risen, from 0 to 1. It changes softly and asks for new pictures meanwhile.</summary>
internal sealed class Pose
{
    private Tween? motion;

    public float Share { get; private set; }

    public void MoveTo(float share, float seconds, Ease ease = Ease.OutQuad)
    {
        motion?.Kill();
        motion = null;
        if (Share == share)
            return;
        if (seconds == 0)
            Set(share);
        else
            // The tween does not belong to the node, because other code may end the node's tweens.
            motion = Tweens.Number(Share, share, seconds, Set).SetReal().SetEase(ease);
    }

    private void Set(float share)
    {
        Share = share;
        Root.Changed();
    }
}
