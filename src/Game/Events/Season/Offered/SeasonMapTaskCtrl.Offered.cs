/*
 * Answers questions about finished season tasks from their current states, and claims them.
 */
using static Game.Tasks.CardTaskState;

namespace Game.Events.Season;

public sealed partial class SeasonMapTaskCtrl
{
    public void Destory() { }

    public int GetCompleteSeasonTaskReward() => ClaimCompleteTasks();

    /// <summary>
    /// Counts states beyond Complete as well, while IsHaveCompleteTask accepts Complete alone.
    /// </summary>
    public int GetCompleteTaskCount() => tasks.Count(static task => task.CurTaskState >= Complete);

    public bool IsHaveCompleteTask() => tasks.Exists(static task => task.CurTaskState == Complete);
}
