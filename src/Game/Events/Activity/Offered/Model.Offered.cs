/*
 * Looks among the keys of activities, so no run is needed.
 */
namespace Game.Events.Activity;

public sealed partial class Model
{
    public bool IsRegistered(string activityType) => activities.ContainsKey(activityType);
}
