/*
 * Makes the bonus windows reachable: a button for the video gifts on the home bar, a table check,
 * developer commands, and samples that bring each window into a telling state. The samples and
 * commands work on the same model singletons as the windows, so what they reset or claim is
 * changed there too. Shows builds the commands that run a few steps and close the menu.
 */
using Game.Ads;
using Game.Frame;
using Game.Homecoming;
using Game.UI;
using static Game.Frame.DebugCfg;

namespace Game.Tasks;

/// <summary>
/// The gifts that only the developer menu opens: the hotel's week and thirty days, thanks for an update, gifts for videos.
/// </summary>
public sealed class BonusesFeature : Feature
{
    // Below the buttons of all events.
    private const int VideoOrder = 30;

    private static DailyBonusModel Week => DailyBonusModel.Instance;

    private static Day30Model Month => Day30Model.Instance;

    public override void Plug(Sockets game)
    {
        game.HomeButton(HomeColumn.Left, VideoOrder, WatchRVActivityButtonWindow.CreatBtn);
        game.Check(TaskTables.CheckBonuses);
        game.Commands("Sign-in", Commands);
        game.Sample(UINameConst.DailyBonus, static () =>
        {
            // Starts from a clean week, then claims each day before moving on, so that the window
            // opens with days 1 to 3 taken and the fourth at hand.
            Week.DebugReset();
            for (var day = 1; day <= 3; day++)
            {
                Week.ClaimBonus(day, out _);
                Week.DebugMoveToNext();
            }
            Week.PopUI();
        });
        game.Sample(UINameConst.Day30UI, static () =>
        {
            Month.DEBUG_Reset();
            // Count and progress are set after the reset, which would undo them, and before the
            // claim, which is to find them in place.
            Month.Count = 3;
            Month.GiftProgress = 10;
            Month.TryClaimGift();
            UIManager.Instance.OpenWindow(UINameConst.Day30UI);
        });
        game.Sample(NewVersionRewardController.Path, OpenNewVersion);
        game.Sample(WatchRVActivityWindow.Path, static () =>
        {
            OpenVideoGifts();
            // Window and controller are set up first. Two videos are then reported as watched, a
            // gift is claimed, and a third video follows, so the sample shows progress made after
            // a claim.
            WatchRVActivityCtrl.Instance.Debug_RefreshWatchRVData();
            for (var i = 0; i < 2; i++)
                VideoRequest.TellWatched(RewardedVideoPositionEnum.WatchRVActivity);
            WatchRVActivityCtrl.Instance.Claim(1);
            VideoRequest.TellWatched(RewardedVideoPositionEnum.WatchRVActivity);
        });
    }

    private static IEnumerable<DebugCfg> Commands() =>
        [
            Shows("Hotel week", Week.PopUI),
            Shows("Hotel week, next day", Week.DebugMoveToNext, Week.PopUI),
            Shows("Hotel week from the start", Week.DebugReset, Week.PopUI),
            Shows("Thirty days", static () => UIManager.Instance.OpenWindow(UINameConst.Day30UI)),
            Shows("Thirty days, next day", Month.DEBUG_ResetDay, static () => Month.TryPopDailyBonus()),
            Shows("Thirty days from the start", Month.DEBUG_Reset, static () => Month.TryPopDailyBonus()),
            new("Set the thirty days\ngifts of the round; days on the bar", static (count, days) =>
            {
                // Each number is limited by the model's own constant: the gifts by LoopDays, the
                // days on the bar by DailyDays.
                Month.Count = Number(count, Month.Count, most: Day30Model.LoopDays);
                Month.GiftProgress = Number(days, Month.GiftProgress, most: Day30Model.DailyDays);
                Month.DEBUG_Print();
            }),
            Shows("New-version gift", OpenNewVersion),
            Shows("Video gifts", OpenVideoGifts),
            new("Video gifts, new day", static (_, _) => WatchRVActivityCtrl.Instance.Debug_RefreshWatchRVData()),
            new("Videos that end at once", static (_, _) =>
            {
                // Replaces the player of videos with one that reports success at once, without
                // showing anything. Nothing here puts the former player back.
                AdLogicManager.Instance.Player = static (_, answer) => answer(true);
                HomeBar.Instance?.UpdateButtons();
            }),
        ];

    /// <summary>
    /// Runs the steps in the order given and ignores both inputs. "Hotel week, next day" thus moves
    /// the day first and opens the window afterwards, which then shows the new day.
    /// </summary>
    private static DebugCfg Shows(string title, params Action[] steps) =>
        new(title, (_, _) => Array.ForEach(steps, static step => step())) { ClosesMenu = true };

    private static void OpenNewVersion() => UIManager.Instance.OpenWindow(NewVersionRewardController.Path, UIWindowType.Normal);

    /// <summary>
    /// Opens nothing when the tables cannot be read in. Otherwise the controller is initialised
    /// before the home bar and the window, which show its state.
    /// </summary>
    private static void OpenVideoGifts()
    {
        if (!WatchRVActivityModel.Instance.InitConfigPre())
            return;
        WatchRVActivityCtrl.Instance.Init();
        HomeBar.Instance?.UpdateButtons();
        UIManager.Instance.OpenWindow(WatchRVActivityWindow.Path, UIWindowType.Normal);
    }
}
