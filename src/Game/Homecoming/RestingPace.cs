using Engine;
using Engine.Input;

namespace Game.Homecoming;

/// <summary>Fewer pictures a second for a screen that nobody touches. Whoever touches something gets them all.</summary>
public sealed class RestingPace
{
    // Bubbles, boats and the pelican need no more.
    private const int Rate = 30;
    private const int RateInSoftware = 20;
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
            : Screen.IsDrawnInSoftware ? RateInSoftware
            : Rate;
    }

    /// <summary>For the next screen, which keeps its own pace.</summary>
    public void End() => (Rested, Time.RestingFrameRate) = (0, 0);
}
