namespace Game.Hotel;

// Nothing in the game itself calls these: they are for tables, scripts, partners and the developer menu.
public sealed partial class FashionSpineManager
{
    /// <summary>Takes back an order of <see cref="CreateTask"/>, by its number.</summary>
    public void RemoveTask(int id) => tasks.RemoveAll(task => task.Id == id);
}
