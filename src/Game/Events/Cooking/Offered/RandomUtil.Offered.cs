/*
 * Removes the first entry with the given id; an unknown id changes nothing.
 */
namespace Game.Events.Cooking;

public sealed partial class RandomUtil
{
    public void RemoveRandomConfig(int id)
    {
        if (randomConfigs.Find(entry => entry.Id == id) is { } found)
            RemoveRandomConfig(found);
    }
}
