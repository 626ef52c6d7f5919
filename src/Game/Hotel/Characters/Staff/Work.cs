namespace Game.Hotel;

/// <summary>One errand of an employee.</summary>
public sealed class Work(HotelBaseComponent target)
{
    /// <summary>Its place in the queue, from 1.</summary>
    public int Step { get; internal set; }

    public HotelBaseComponent Target { get; } = target;

    /// <summary>The employee is on the way to it, or at it.</summary>
    public bool IsDoing { get; internal set; }
}
