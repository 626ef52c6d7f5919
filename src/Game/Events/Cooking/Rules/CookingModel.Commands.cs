/*
 * Builds the contest's entries in the developer menu, with the helpers behind them. An entry made
 * with Command runs its action on the active contest, then updates the bag count at home and
 * closes the kitchen; one made directly with Closes leaves out these last two steps. AddPoints
 * goes through ChangeScore, so that rivals, standings and the promised prize follow the new score.
 */
using Game.Events.Activity;
using Game.Frame;
using Game.Guide;
using Game.UI;
using Sdk.Storage;
using static Game.Frame.DebugCfg;

namespace Game.Events.Cooking;

// The tab in the developer menu.
public sealed partial class CookingModel
{
    /// <summary>
    /// Looked up at each use, so a command throws before its action begins when the contest is not
    /// active.
    /// </summary>
    private static CookingModel Running =>
        Instance.IsActivityActive() ? Instance : throw new FormatException("The cooking contest is not running.");

    public static List<DebugCfg> GetDebugCfg() =>
        [
            // The name, then what it does.
            Command("Reset the cooking", static (model, _, _) =>
            {
                model.Debug_Clear();
                ForgetLessons();
            }),
            Command("Add food bags\nhow many (5)", static (_, bags, _) =>
                EventDispatcher.Queue(EventEnum.ADD_FOODBAG_COUNT, Number(bags, 5))
            ),
            Command("Add an ingredient\nits id; how many (10)", static (model, id, count) =>
                model.AddFood(Number(id), Number(count, 10))
            ),
            Command("Empty the fridge", static (model, _, _) => model.GetData().FoodList.Clear()),
            Command("Remove the food bags", static (model, _, _) => model.FoodBagCount = 0),
            Command("Set the cooking level\nfrom 1", static (model, level, _) =>
                model.GetData().CurrentLevel = Number(level, least: 1, most: model.CookbookGroupDic.Count) - 1
            ),
            Command("Add cooking points\nhow many", static (model, points, _) =>
                model.AddPoints(Number(points, most: 1_000_000))
            ),
            Command("Clear cooking points", static (model, _, _) =>
            {
                model.GetStorageRank().ForgetPlayer();
                // Levels are stored from 0, while the menu counts from 1: entering 1 there stores
                // 0 here.
                model.GetData().CurrentLevel = 0;
                // Adding 0 points still runs ChangeScore, which hands the current score to the
                // race, sorts the standings and renews the promised prize.
                model.AddPoints(0);
            }),
            Command("Forget the cooking lessons", static (_, _, _) => ForgetLessons()),
            Command("Forget past contests", static (_, _, _) => GetLastRankData().Clear()),
            Command("Remind of the kitchen", static (model, _, _) => model.GetData().LastEnterLevel = 0),
            Command("Let the cooks play ahead\nhours", static (model, hours, _) =>
            {
                // The rivals' time has to be set before UpdateAI, which lets them play with it.
                model.Rank!.SetAICurrentTime(true, GetServerTime() + Race.Model.HourToMilliSeconds(Number(hours, most: 1000)));
                model.Rank.UpdateAI();
            }),
            Closes("Show the cooking prize", static (_, _) =>
            {
                var place = Running.GetStorageRank().PlayerRank;
                // A place without a prize is shown as "nothing".
                var prize = Running.Rank!.GetRewardOfRank(place)?.Rewards ?? ["nothing"];
                CommonUtils.Tell($"Place {place}: {string.Join(", ", prize)}");
            }),
            Command("Show the cooking notice", static (_, _, _) => UINotice.Open()),
        ];

    public string Debug_Clear()
    {
        Promises.Withdraw(ActivityId);
        Data.Remove(StorageKey);
        // Called for its effect: with the record gone the start time is 0, so Begin stores a new
        // one if the run is open. The race is rebuilt only afterwards, because it counts from that
        // start.
        IsActivityOpened();
        InitFromServerRank();
        return IsActivityActive() ? "ok" : "not open";
    }

    /// <summary>Starts a run if there is none, and opens the window in which a tour begins.</summary>
    public void Debug_PrepareTour(int tour)
    {
        if (!IsActivityOpened())
            TestSchedule.Start(this);
        Guides.SetState(QZ7GameGuideType.CookingActivityEnter, QZ7GuideState.Over);
        // The first tour opens no window, because its button is at home.
        if (tour == Guide2)
            UIMain.Open();
        if (tour == Guide3)
            OpenRank(autoClose: false);
    }

    /// <summary>Points without a dish, for the menu and for samples.</summary>
    public void AddPoints(int points) => StorageManager.Instance.InOneWrite(() => ChangeScore(() => Kitchen.AddPoints(points)));

    // An open kitchen would still show the old state, so each command closes it.
    private static DebugCfg Command(string title, Action<CookingModel, string, string> run) => Closes(title, (first, second) =>
        {
            run(Running, first, second);
            Running.ShowBagsAtHome();
            UIMain.Get()?.CloseWindowWithinUIMgr();
        });

    private static void ForgetLessons()
    {
        // Steps through the numeric values of the enum, both ends included, so a lesson placed
        // between them is cleared too.
        for (var guide = QZ7GameGuideType.CookingActivityEnter; guide <= QZ7GameGuideType.CookingActivityEnd; guide++)
            Guides.ClearGuide(guide);
        Guides.BeginVisit();
        // The first lesson starts again at once only if the contest is open and its button is at
        // home.
        if (Instance.CheckGuide())
            Guides.DoGuide(QZ7GameGuideType.CookingActivityEnter);
    }
}
