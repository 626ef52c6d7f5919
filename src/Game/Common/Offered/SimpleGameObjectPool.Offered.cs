namespace Game.Common;

// Nothing in the game itself calls these: they are for tables, scripts, partners and the developer menu.
public sealed partial class SimpleGameObjectPool
{
    /// <summary>Says how many copies of a tree may lie about unused, and from how many in all on that counts.</summary>
    public void SetCapacity(string path, int freeCapacity, int totalCapacity)
    {
        CreatePool(path).FreeCapacity = freeCapacity;
        CreatePool(path).TotalCapacity = totalCapacity;
    }
}
