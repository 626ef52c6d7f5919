using Game.Config.Cooking;
using Game.Config.Race;
using Game.Events.Cooking;
using Sdk.Storage;
using RaceModel = Game.Events.Race.Model;

namespace Levels;

// The cooking contest, four days of each week: after each visit she opens her bags and cooks what she can, the dearest dish
// first.
internal sealed partial class PurseLife
{
    private const int UsualCookingPlace = 6;

    private StorageMarchCooking2022? contest;

    /// <summary>Her points in each contest that she played from its first day.</summary>
    public List<int> CookingPoints { get; } = [];

    private static List<RankReward> CookingPrizes => MarchCooking2022ConfigManager.Instance.RankConfig.RankRewardList;

    private void BeginCookingDay()
    {
        var run = RunOf(CookingModel.Type);
        if (run?.Start == now && HasOpened(CookingModel.Type))
            contest = new();
        if (run is not null || contest is null)
            return;
        CookingPoints.Add(contest.RankData.PlayerScore);
        today.Cooking += Take(RaceModel.RewardOfRank(CookingPrizes, UsualCookingPlace)!.Rewards);
        contest = null;
    }

    private void CookAll()
    {
        if (contest is null)
            return;
        var tables = MarchCooking2022ConfigManager.Instance;
        var kitchen = new Kitchen(tables, contest);
        var before = contest.RankData.PlayerScore;
        today.Bags += contest.FoodBag;
        kitchen.OpenBags(new RandomUtil(new Random(random.Range(0, int.MaxValue))));
        while (Dearest() is { } dish)
        {
            kitchen.Cook(dish);
            today.Dishes++;
        }
        foreach (var stage in CookingPrizes.Where(static row => row.RewardType == RaceModel.ByPoints))
            if (CookingModel.GoalOf(stage) > before && CookingModel.GoalOf(stage) <= kitchen.Score)
                today.Cooking += Take(stage.Rewards);

        CookBook? Dearest() => tables.CookBookList.Where(kitchen.CanCook).MaxBy(static recipe => recipe.Points);
    }
}
