using Game.Config.Season;
using Game.Events.Season;
using Game.Tasks;

namespace Levels;

// A season that begins on the day when it opens for her; every second player has the other one. She takes the free rewards.
internal sealed partial class PurseLife
{
    private readonly SeasonLadder ladder = new(
        QZ7CfgSeassonMapConfigManager.Instance.SeasonMapConfigList.FindAll(row => row.SeasonId == SeasonInstance.All[seed % 2].Id)
    );
    private List<CardTaskEntity> seasonTasks = [];
    private long? seasonBegan;
    private int tickets;
    private int seasonLevels;

    /// <summary>How many days the season took her; null when she has not finished it.</summary>
    public double? SeasonDays { get; private set; }

    private void VisitSeason()
    {
        if (!HasWon(ladder.First.UnLockPassId))
            return;
        if (seasonBegan is null)
        {
            seasonBegan = now;
            seasonTasks = ladder.First.SeasonTaskIdList.ConvertAll(Begin);
        }
        foreach (var task in seasonTasks.FindAll(static task => task.CurTaskState == CardTaskState.Complete))
        {
            seasonTasks.Remove(task);
            tickets += SeasonMapUtil.TicketsIn(task.rewardItems).Sum();
        }
        while (ladder.Row(seasonLevels + 1) is { } row && row.NeedPoint <= tickets)
        {
            today.Season += Take(row.NormalReward);
            seasonLevels++;
        }
        if (seasonLevels == ladder.Rows.Count)
            SeasonDays ??= (now - seasonBegan.Value) / (double)TimeSpan.MillisecondsPerDay;
    }
}
