/*
 * Shows its plate after a delay: SetTapContinue hides it, places it and starts a tween that ends
 * in Show. Show and Hide both clear delayTask, which alone decides whether clicks count.
 */
using Engine;
using Engine.Animation;

namespace Game.Guide;

/// <summary>"Tap to continue". Taps before it appears were meant for something else, and end no step.</summary>
public sealed partial class GameGuideTapContinue : GuidePiece
{
    private Tween? delayTask;

    /// <summary>
    /// Also true when hidden with no delay running, so it does not tell whether the plate is
    /// visible.
    /// </summary>
    public bool IsAllowClick => delayTask is null;

    public GameObject Plate => Node.Find("tapComtinueGroup")!;

    protected override string CloseState => "GuideMask_BottomGroup_disappear";

    public void SetTapContinue(float delayTime, Vector2 offSetPos)
    {
        // Ends an earlier delay too, which could otherwise show the plate too soon.
        Hide();
        SetTipsToLocalPos(offSetPos);
        delayTask = Tweens.Delay(delayTime, Show, Node);
    }

    public void SetTipsToLocalPos(Vector2 localPos) => Plate.Position = localPos;

    public override void Show()
    {
        StopWaiting();
        base.Show();
    }

    public override void Hide()
    {
        StopWaiting();
        base.Hide();
    }

    private void StopWaiting()
    {
        delayTask?.Kill();
        delayTask = null;
    }
}
