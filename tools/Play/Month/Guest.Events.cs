using Engine;
using Game.Config;
using Game.Debug;
using Game.Events.BranchMap;
using Game.Events.Cooking;
using Game.Events.Season;
using Game.Events.Slot;
using Game.UI;

namespace Play.Month;

// In each event she takes or spends all that she has there, and goes home.
internal sealed partial class Guest
{
    // A task that was finished before the lessons on the map is paid when she comes again.
    private void ClaimSeason(UIWindow map)
    {
        if (
            !CanClaimIn(SeasonInstance.All.First(season => season.MapPath == map.WindowName))
            || map.Node.All("SeasonRewardBtnDown/OpenBtn") is not [var button, ..]
        )
            Leave(map);
        // Beyond the screen's edge it takes no tap: she moves the map.
        else if (!button.Tap() && Math.Abs(button.CanvasMiddle.X) > 500)
            script.Run(button.CanvasMiddle.X < 0 ? "drag 400 400 to 900 400" : "drag 900 400 to 400 400");
    }

    // The mark at home also stands for golden rewards, for which she would have to pay.
    private static bool CanClaimIn(SeasonInstance season) =>
        season.Model.IsHaveSeasonTaskReward()
        || Enumerable
            .Range(1, season.Model.GetSeasonMapMaxSeasonLevel())
            .Any(level => season.Model.GetNormalRewardStateByLevel(level) == SeasonMapRewardState.CanGet);

    private bool WantsOuting(BranchInstance branch) =>
        branchPlays > 0
        && branch.Ctrl.IsActivityOpened()
        && !branch.Model.IsComplete
        && (Holds(CardItemType.FreeTicket) || AveragePlayer.PaysBranchEntry(Coins, Next));

    private void GoOnOuting(UIWindow map)
    {
        if (BranchInstance.All.Any(WantsOuting))
            map.Tap("StartBtn");
        else
            Leave(map);
    }

    private void Spin(UIWindow window)
    {
        if (((ActivityUISlotPanel)window).IsRunning())
            return;
        if (SlotActivityModel.Instance.IsActivityOpened() && SlotActivityModel.Dollars >= SlotActivityModel.Odds.BaseCost.count)
            window.Tap("TurnButton");
        else
            Leave(window);
    }

    // The dearest dish first: the last page with a mark, and there the last recipe.
    private void Cook(UIWindow kitchen)
    {
        var contest = CookingModel.Instance;
        if (
            !contest.IsActivityOpened()
            || contest.CookbookDic.Values.Where(contest.CanCook).MaxBy(static recipe => recipe.Points) is not { } dish
        )
        {
            Leave(kitchen);
            return;
        }
        var (page, recipes) = contest.CookbookGroupDic.First(group => group.Value.Contains(dish));
        var tab = kitchen.Node.GetBelow<UICookBookMenuItem>().ElementAt(page - 1).Node;
        if (tab.Find("Off")!.Active)
        {
            tab.Tap();
            return;
        }
        // The page shows its recipes by their points.
        var place = recipes.OrderBy(static recipe => recipe.Points).ToList().IndexOf(dish);
        var card = kitchen.Node.GetBelow<UICookBookCell>().ElementAt(place).Node;
        if (card.Find("BGCheck")!.Active)
            kitchen.Tap("MiddleGroup/Cook");
        else
            card.Tap();
    }
}
