namespace Game.Hotel;

// Nothing in the game itself calls these: they are for tables, scripts, partners and the developer menu.
public sealed partial class HotelClock
{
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
