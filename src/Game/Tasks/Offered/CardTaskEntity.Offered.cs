/*
 * Reads columns of the task's table row on each access, turning the numeric type into its enum.
 */
namespace Game.Tasks;

public sealed partial class CardTaskEntity
{
    public CardTaskType taskType => (CardTaskType)row.TaskType;

    public IReadOnlyList<int> nextTasks => row.NextTask;

    public string comment => row.Comment;
}
