namespace Game.Frame;

/// <summary>Counts up to a time. Its owner must call <see cref="Update"/>.</summary>
public class Timer(float interval)
{
    public float Interval { get; } = interval;

    /// <summary>Seconds counted so far, never more than the interval.</summary>
    public float Current { get; private set; }

    public bool IsOver() => Current >= Interval;

    /// <summary>The share of the time that has passed.</summary>
    public float Normalize() => Interval <= 0 ? 1 : Current / Interval;

    /// <summary>True once the time is over, and from then on.</summary>
    public virtual bool Update(float deltaTime)
    {
        Current = Math.Min(Current + deltaTime, Interval);
        return IsOver();
    }
}
