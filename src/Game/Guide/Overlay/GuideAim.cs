using Engine;

namespace Game.Guide;

/// <summary>
/// Looks for a step's target, and says whether a touch counts. The game must not wait for a lesson, so one whose target does not
/// appear is dropped.
/// </summary>
public sealed class GuideAim(Func<GameObject?> find, float delay = 0)
{
    /// <summary>Longer than a double click.</summary>
    public const float GateSeconds = 0.6f;

    // This can be short, because a target that is still on its way has a delay.
    private const float Patience = 0.4f;

    private float opensAt;
    private float missed;

    /// <summary>Seconds since the step began.</summary>
    public float Age { get; private set; }

    /// <summary>The target, once it has been found.</summary>
    public GameObject? Target { get; private set; }

    public bool IsLost => missed > Patience;

    public bool TakesTouches => Target is not null && missed == 0 && Age >= opensAt;

    /// <summary>Ignores touches for a moment, because they may be accidents.</summary>
    public void IgnoreTouches() => opensAt = Age + GateSeconds;

    /// <summary>Called in each frame; null while the target is not on the screen.</summary>
    public GameObject? Look(float dt)
    {
        Age += dt;
        if (Age < delay)
            return null;
        if (Find() is { IsDestroyed: false, ActiveInTree: true } found)
        {
            missed = 0;
            return Target = found;
        }
        missed += dt;
        return null;
    }

    // If the search throws, the target counts as missing; otherwise the lesson would stay open for ever.
    private GameObject? Find()
    {
        try
        {
            return find();
        }
        catch (Exception error)
        {
            if (missed == 0)
                Log.Error(this, error);
            return null;
        }
    }
}
