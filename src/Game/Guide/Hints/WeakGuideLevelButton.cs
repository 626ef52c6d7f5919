/*
 * Shows the finger on the next level's button while few levels are won, when WeakGuideManager
 * picks this hint.
 */
using Engine;
using Game.Cards.Rules;
using Game.Homecoming;

namespace Game.Guide;

/// <summary>Points at the button of the next level, in the first three levels.</summary>
public sealed class WeakGuideLevelButton : WeakGuideBase
{
    private const float Delay = 2;
    private const int Levels = 3;

    private static GameObject? Finger => HomeBar.Instance?.GetNextLevelGroup.TryFind("BtnNextGoToLevel/guide");

    /// <summary>
    /// With 0, 1 or 2 levels won it waits 2 seconds; from 3 on it gives -1, which the manager
    /// skips.
    /// </summary>
    public override float CheckGuideDelayTime() =>
        CardPassModle.LevelsWon < Levels && QZ7GameGuideManager.IsOnlyHomeOpen && Finger ? Delay : INVALID_DELAY;

    public override void Start()
    {
        // The bar may have gone during the delay; IsGuiding then stays false.
        if (Finger is not { } finger)
            return;
        finger.Active = true;
        IsGuiding = true;
    }

    public override void End()
    {
        IsGuiding = false;
        Finger?.Active = false;
    }
}
