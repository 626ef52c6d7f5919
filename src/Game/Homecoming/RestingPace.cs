using Engine;
using Engine.Input;

namespace Game.Homecoming;

/// <summary>Fewer pictures a second for a screen that nobody touches. Whoever touches something gets them all.</summary>
/// <param name="rateInSoftware">Pictures a second without a graphics card, where each costs most.</param>
public sealed class RestingPace(int rateInSoftware = 20)
{
    // Bubbles, boats and the pelican need no more.
    private const int Rate = 30;
    private const float After = 3;

    /// <summary>Seconds for which the screen has been at rest.</summary>
    public double Rested { get; private set; }

    public bool IsResting => Rested > After;

    /// <summary>Called in each frame of the screen.</summary>
    public void Update(float dt, bool isBusy)
    {
        Rested = isBusy ? 0 : Math.Min(Rested + dt, Pointer.Idle);
        Time.RestingFrameRate =
            !IsResting ? 0
            : Screen.IsDrawnInSoftware ? rateInSoftware
            : Rate;
    }

    /// <summary>For the next screen, which keeps its own pace.</summary>
    public void End()
    {
        Rested = 0;
        Time.RestingFrameRate = 0;
    }
}
