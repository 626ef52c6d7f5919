/*
 * Keeps waiting calls sorted by due time, so Tick only has to look at the front of the list. Now
 * moves only in Tick, which the floor skips during a pause, so a delay is measured in played time.
 */
namespace Game.Hotel;

/// <summary>A floor's time and its delayed calls. It stands while the level is paused.</summary>
public sealed partial class HotelClock
{
    /// <summary>A call that waits.</summary>
    public sealed class Call(double due, Action action, object? owner)
    {
        internal double Due { get; set; } = due;

        internal Action Action { get; } = action;

        internal object? Owner { get; } = owner;
    }

    // The next call comes first.
    private readonly List<Call> calls = [];

    public double Now { get; private set; }

    public Call After(float seconds, Action action, object? owner = null)
    {
        var call = new Call(Now + seconds, action, owner);
        var place = calls.Count;
        // Calls due at the same time run in the order they were added: with 2, 5 and 5 waiting, a
        // new 5 goes last.
        while (place > 0 && calls[place - 1].Due > call.Due)
            place--;
        calls.Insert(place, call);
        return call;
    }

    public void Cancel(Call? call)
    {
        if (call is not null)
            calls.Remove(call);
    }

    public void CancelAll(object owner) => calls.RemoveAll(call => call.Owner == owner);

    public void Clear() => calls.Clear();

    public void Tick(float dt)
    {
        Now += dt;
        while (calls is [var call, ..] && call.Due <= Now)
        {
            // Taken out before it runs, because the action may itself add or cancel calls. One
            // added with no delay still runs in this tick.
            calls.RemoveAt(0);
            call.Action();
        }
    }
}
