/*
 * Asks the custom proxy; until one is set, no type is valid.
 */
namespace Game.Events.Activity;

public static partial class Utils
{
    public static bool IsActivityValid(string activityType) => Model.Instance.CustomProxy?.IsActivityValid(activityType) ?? false;
}
