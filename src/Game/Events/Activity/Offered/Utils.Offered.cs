namespace Game.Events.Activity;

// Nothing in the game itself calls these: they are for tables, scripts, partners and the developer menu.
public static partial class Utils
{
    public static bool IsActivityValid(string activityType) => Model.Instance.CustomProxy?.IsActivityValid(activityType) ?? false;
}
