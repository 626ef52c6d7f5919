namespace Game.Events.Activity;

// Nothing in the game itself calls these: they are for tables, scripts, partners and the developer menu.
public sealed partial class Model
{
    public bool IsRegistered(string activityType) => activities.ContainsKey(activityType);
}
