namespace Game.Common;

// Nothing in the game itself calls these: they are for tables, scripts, partners and the developer menu.
public sealed partial class SimpleGameObjectPool
{
    /// <summary>A copy that comes back is destroyed when so many are free already and so many exist in all.</summary>
    public void SetCapacity(string path, int freeCapacity, int totalCapacity)
    {
        CreatePool(path).FreeCapacity = freeCapacity;
        CreatePool(path).TotalCapacity = totalCapacity;
    }
}
