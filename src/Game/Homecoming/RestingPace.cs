using Engine;
using Engine.Input;

namespace Game.Homecoming;

/// <summary>Draws fewer frames a second while nobody touches the screen.</summary>
/// <param name="rateInSoftware">Frames a second without a graphics card, where each frame costs more.</param>
public sealed class RestingPace(int rateInSoftware = 20)
{
    // Enough for the bubbles, boats and the pelican, which are all that moves.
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

    /// <summary>Ends the slower pace: the next screen sets its own.</summary>
    public void End()
    {
        Rested = 0;
        Time.RestingFrameRate = 0;
    }
}
