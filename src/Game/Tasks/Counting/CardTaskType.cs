/*
 * Numbers the kinds of task from 1, so the default value 0 names none.
 */
namespace Game.Tasks;

public enum CardTaskType
{
    NormalTask = 1,
    DailyTask,
    MatchTask,
    GuideTask,
}
