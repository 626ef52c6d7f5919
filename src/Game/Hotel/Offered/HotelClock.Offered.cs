namespace Game.Hotel;

public sealed partial class HotelClock
{
    // The seconds that were left of each call that is held.
    private readonly Dictionary<Call, double> held = [];

    /// <summary>Holds the calls of an owner until <see cref="GoOn"/>.</summary>
    public void Hold(object owner)
    {
        foreach (var call in calls.FindAll(call => call.Owner == owner))
            if (held.TryAdd(call, call.Due - Now))
                PutOff(call, double.PositiveInfinity);
    }

    public void GoOn(object owner)
    {
        foreach (var call in calls.FindAll(call => call.Owner == owner))
            if (held.Remove(call, out var left))
                PutOff(call, Now + left);
    }

    private void PutOff(Call call, double due)
    {
        call.Due = due;
        calls.Remove(call);
        var later = calls.FindIndex(other => other.Due > due);
        calls.Insert(later < 0 ? calls.Count : later, call);
    }

    /// <summary>Makes the calls of an owner now.</summary>
    public void CompleteAll(object owner)
    {
        foreach (var call in calls.FindAll(call => call.Owner == owner))
        {
            // One call may cancel another.
            var isStillDue = calls.Remove(call);
            if (isStillDue)
                call.Action();
        }
    }
}
