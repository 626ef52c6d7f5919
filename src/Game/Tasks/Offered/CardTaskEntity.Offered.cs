namespace Game.Tasks;

// Nothing in the game itself calls these: they are for tables, scripts, partners and the developer menu.
public sealed partial class CardTaskEntity
{
    public CardTaskType taskType => (CardTaskType)row.TaskType;

    public IReadOnlyList<int> nextTasks => row.NextTask;

    public string comment => row.Comment;
}
