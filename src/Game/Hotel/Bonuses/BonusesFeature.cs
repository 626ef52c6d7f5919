/*
 * Plugs the hotel's week, thirty days and new-version gift into the game's sockets: a check of
 * their tables, commands for the developer menu and a sample of each window. Plug only registers
 * these; models change and windows open when a callback runs. Commands and samples work on the
 * same two model instances, so each finds the state that the last one left.
 */
using Game.Config;
using Game.Config.Hotel;
using Game.Frame;
using Game.UI;
using static Game.Frame.DebugCfg;

namespace Game.Hotel;

/// <summary>
/// The hotel's week and thirty days, and its thanks for an update. Only the developer menu opens them.
/// </summary>
public sealed class BonusesFeature : Feature
{
    private static DailyBonusModel Week => DailyBonusModel.Instance;

    private static Day30Model Month => Day30Model.Instance;

    public override void Plug(Sockets game)
    {
        game.Check(Check);
        game.Commands("Sign-in", Commands);
        game.Sample(UINameConst.DailyBonus, static () =>
        {
            // Without the reset, days claimed earlier would show in the sample.
            Week.DebugReset();
            // Claims a day, then moves on to the next, three times over: the window opens after
            // days 1 to 3 were claimed.
            for (var day = 1; day <= 3; day++)
            {
                Week.ClaimBonus(day, out _);
                Week.DebugMoveToNext();
            }
            Week.PopUI();
        });
        game.Sample(UINameConst.Day30UI, static () =>
        {
            // Must come first, so that the reset does not undo the values set below.
            Month.DEBUG_Reset();
            Month.Count = 3;
            Month.GiftProgress = 10;
            // Works on the progress of 10 just set; the window opens whatever comes of it.
            Month.TryClaimGift();
            UIManager.Instance.OpenWindow(UINameConst.Day30UI);
        });
        game.Sample(NewVersionRewardController.Path, OpenNewVersion);
    }

    private static IEnumerable<DebugCfg> Commands() =>
        [
            Shows("Hotel week", Week.PopUI),
            Shows("Hotel week, next day", Week.DebugMoveToNext, Week.PopUI),
            Shows("Hotel week from the start", Week.DebugReset, Week.PopUI),
            Shows("Thirty days", static () => UIManager.Instance.OpenWindow(UINameConst.Day30UI)),
            Shows("Thirty days, next day", Month.DEBUG_ResetDay, static () => Month.TryPopDailyBonus()),
            Shows("Thirty days from the start", Month.DEBUG_Reset, static () => Month.TryPopDailyBonus()),
            new("Log the thirty days", static (_, _) => Month.DEBUG_Print()),
            new("Set the thirty days' gifts\ntaken in this round", static (count, _) => Month.Count = Number(count)),
            new("Set the thirty days' bar\ndays on it", static (days, _) => Month.GiftProgress = Number(days)),
            Shows("New-version gift", OpenNewVersion),
        ];

    /// <summary>
    /// The steps run in the order given, so those that change the model stand before the one that
    /// opens its window.
    /// </summary>
    private static DebugCfg Shows(string title, params Action[] steps) =>
        Closes(title, (_, _) => Array.ForEach(steps, static step => step()));

    private static void OpenNewVersion() => UIManager.Instance.OpenWindow(NewVersionRewardController.Path, UIWindowType.Normal);

    /// <summary>
    /// Counts rows only: a table with more than it needs passes.
    /// </summary>
    private static void Check(ConfigCheck check)
    {
        var hotel = HotelConfigManager.Instance;
        check.At($"{hotel.ResourcePath}");
        if (hotel.HotelDailyBonusConfigs.Count < DailyBonusModel.DailyDays)
            check.Fault("lacks days of the hotel's week");
        // Two rounds with gifts of their own take twice LoopDays rows.
        if (hotel.Day30Configs.Count < 2 * Day30Model.LoopDays)
            check.Fault("lacks gifts for the two rounds of the thirty days");
    }
}
