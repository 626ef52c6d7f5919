namespace Game.Hotel;

public sealed partial class FashionSpineManager
{
    /// <summary>Takes back an order of <see cref="CreateTask"/>, by its number.</summary>
    public void RemoveTask(int id) => tasks.RemoveAll(task => task.Id == id);
}
