namespace Game.Events.Cooking;

// Nothing in the game itself calls these: they are for tables, scripts, partners and the developer menu.
public sealed partial class RandomUtil
{
    public void RemoveRandomConfig(int id)
    {
        if (randomConfigs.Find(entry => entry.Id == id) is { } found)
            RemoveRandomConfig(found);
    }
}
