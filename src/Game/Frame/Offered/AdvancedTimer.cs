namespace Game.Frame;

/// <summary>A timer that also calls back at the end of each cycle, and can be paused.</summary>
public sealed class AdvancedTimer(float interval, float cycle) : Timer(interval)
{
    private float intoCycle;
    private bool pause;

    /// <summary>Called at most once an update, however many cycles fit.</summary>
    public Action<AdvancedTimer>? onCycle { get; set; }

    /// <summary>Called at each update once the time is over.</summary>
    public Action<AdvancedTimer>? onEnd { get; set; }

    public void Pause() => pause = true;

    public void Start() => pause = false;

    public override bool Update(float deltaTime)
    {
        if (pause)
            return false;
        intoCycle += deltaTime;
        if (intoCycle >= cycle)
        {
            onCycle?.Invoke(this);
            intoCycle -= cycle;
        }
        if (!base.Update(deltaTime))
            return false;
        onEnd?.Invoke(this);
        return true;
    }
}
