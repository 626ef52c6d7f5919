/*
 * Plugs the hotel level's windows into the game: the step at home that shows the levels' gifts,
 * samples that open single windows, and debug commands. Plug only registers them; the delegates
 * look up the level, the rewards and the storage when they are run. A sample of a level window
 * puts a made-up level into HotelWindows.Instance.Sample and then opens the window. The samples of
 * rewards and the result, like the commands, also work on the player's own progress or coins.
 */
using Engine.Animation;
using Game.Config.Hotel;
using Game.Frame;
using Game.Homecoming;
using Game.UI;
using Sdk.Core;
using Sdk.Storage;
using static Game.Frame.DebugCfg;
using static Game.Hotel.eFaildConditionType;

namespace Game.Hotel;

/// <summary>The screen of a hotel level, the windows around it, and those of its gifts.</summary>
public sealed class LevelWindowsFeature : Feature
{
    private const string Tab = "Hotel";

    /// <summary>
    /// Throws unless a level exists and has started, so winning or ending cannot touch one that is
    /// merely prepared. It is read when a command runs, so plugging needs no level.
    /// </summary>
    private static HotelLevelCollection Running =>
        ClientMgr.Instance.LevelCollection is { IsStart: true } level
            ? level
            : throw new FormatException("No hotel level is running.");

    /// <summary>
    /// Prepares the rewards anew on each read, so it follows the level that the player is at.
    /// </summary>
    private static List<HotelLevelConfig> Chapter => ClientMgr.Instance.PrepareLevelRewards().GetCfgsByChapter();

    public override void Plug(Sockets game)
    {
        // TryOpen answers false when no gift is marked to be shown.
        game.AtHome("LevelRewardCheck", LevelRewardController.TryOpen);
        PlugLevelSamples(game);
        PlugRewardSamples(game);
        PlugCommands(game);
    }

    private static void PlugLevelSamples(Sockets game)
    {
        Sample(game, UINameConst.HotelGameUI, static () => new() { FaildConditions = LevelGoals.Mishaps, Love = 7 });
        // The count is past its target, 14 against 12, so this shows a goal that is already
        // exceeded.
        Sample(game, UINameConst.HotelGameUI + " late", static () => new()
            {
                CompleteCondition = eConditionType.Like,
                CompleteTarget = 12,
                Current = 14,
                LastTime = 21,
            });
        Sample(game, UINameConst.LevelObjShort, static () => new() { FaildConditions = LevelGoals.Mishaps });
        Sample(game, UINameConst.LevelObjShort + " rooms", static () =>
            new() { CompleteCondition = eConditionType.MatchRoom, CompleteTarget = 12 }
        );
        Sample(game, LevelFailShortController.Path, Missed);
        Sample(game, UINameConst.LevelChanceUI, static () => new(), LevelChanceType.GuestOver);
        Sample(
            game,
            UINameConst.LevelChanceUI + " third",
            static () =>
                new()
                {
                    FaildConditions = LevelGoals.Mishaps,
                    FaildReason = [Drop],
                    BuyReviveCnt = 2,
                },
            LevelChanceType.OrderSkipped
        );
        Sample(
            game,
            UINameConst.LevelChanceVideoUI,
            static () => new() { FaildConditions = [MissGuest] },
            LevelChanceType.GuestOver
        );
        Sample(game, UINameConst.LevelFail, static () => Paying(542, Missed()));
        // The 7 becomes the number in the title. The second argument is left out, so the window
        // pops in.
        Sample(game, UINameConst.GamePause, static () => new(), 7);
        game.Sample(UINameConst.LevelResult, static () =>
        {
            // The result window subtracts the recorded pay from the balance, so the same 1284
            // coins are really added; otherwise its counter would start 1284 too low.
            HotelWindows.Instance.Sample = Paying(1284, new());
            HotelCoinModel.Instance.AddCoin(1284, null);
            // One star, the level's id and its number. Skipping puts the window at its end at
            // once, with the buttons on show.
            UIManager
                .Instance.OpenWindow<LevelResultController>(UINameConst.LevelResult, UIWindowType.Fixed, 1, 11007, 7)
                ?.SkipAllCoinAnima();
        });
    }

    private static void PlugRewardSamples(Sockets game)
    {
        game.Sample(UINameConst.LevelProgressRewardUI, static () =>
        {
            // The last level but one, so the chapter must hold at least two. The window reads the
            // rewards that Reach prepares, so it opens afterwards.
            Reach(Chapter[^2].LevelId);
            UIManager.Instance.OpenWindow(UINameConst.LevelProgressRewardUI, UIWindowType.Fixed);
        });
        // Goes one id past the chapter's last level: after 11010 that would be 11011.
        game.Sample(HotelClaimRewardController.Path, static () => Reach(Chapter[^1].LevelId + 1).PopUI());
        game.Sample(KeepWinController.Path, static () =>
        {
            List<KeepWinConfig> levels = [KeyLevel(11001), KeyLevel(11002), KeyLevel(11003), KeyLevel(11004, "chest-gold")];
            UIManager.Instance.OpenWindow(KeepWinController.Path, Run(), levels);
        });

        static KeepWinConfig KeyLevel(int id, string image = "gift") =>
            new()
            {
                LevelId = id,
                KeyLevel = true,
                LevelImage = image,
            };
    }

    private static void PlugCommands(Sockets game)
    {
        game.Commands(Tab, static () =>
            [
                Closes("Win the hotel level", static (_, _) => Running.DebugComplete()),
                Closes("End the hotel level\nas it stands", static (_, _) => Running.End()),
            ]
        );
        game.Command(Tab, "Show the levels' gifts", static (_, _) =>
        {
            // TryOpen returns at once without this mark, and takes it away itself.
            Whereabouts.Instance.ShouldShowLevelReward = true;
            LevelRewardController.TryOpen();
        });
        game.Command(Tab, "Take the levels' gifts", static (_, _) => ClientMgr.Instance.PrepareLevelRewards().PopUI());
        game.Command(Tab, "Start a run of wins", static (_, _) =>
        {
            // Replaces the player's stored run. The button then goes on the first parent that
            // exists: the hotel's screen, the home bar or the effect root.
            ClientMgr.Instance.CurKeepWinStorage = Run();
            KeepWinButtonController.Create(
                ClientMgr.Instance.HotelGameUIController?.Node ?? HomeBar.Instance?.Node ?? UIRoot.Instance.EffectRoot
            );
        });
    }

    private static void Sample(Sockets game, string name, Func<SampleLevel> level, params object[] args) =>
        game.Sample(name, () =>
        {
            // Made anew at each opening, and set first because the level windows read their level
            // while they open.
            HotelWindows.Instance.Sample = level();
            // Opens the window named before the first space; the rest, such as " late", just keeps
            // two samples of one window apart. A window's own name must therefore contain no
            // space.
            var window = UIManager.Instance.OpenWindow(name.Split(' ')[0], UIWindowType.Fixed, args);
            // A banner closes by itself, too soon to be looked at.
            if (window is { IsLocked: true })
                window.Node.KillTweens();
        });

    /// <summary>
    /// Two ways to fail, of which the missed order is the one that happened.
    /// </summary>
    private static SampleLevel Missed() => new() { FaildConditions = [MissGuest, MissOrder], FaildReason = [MissOrder] };

    // The windows read the pay from the record for the statistics.
    private static SampleLevel Paying(uint coins, SampleLevel level)
    {
        // The record is shared, so the sum stays after the sample closes, until something else
        // writes it. The level is handed back unchanged.
        GameBIManager.Instance.LevelInfo.Coin = coins;
        return level;
    }

    /// <summary>
    /// Moves the player to the level and stores it for its map before preparing the rewards, so
    /// that the model returned belongs to the new place. The player's former level is not put back.
    /// </summary>
    private static HotelLevelRewardModel Reach(int levelId)
    {
        ClientMgr.Instance.GoToLevel(levelId);
        HotelMapModel.Instance.StorageLevelId(HotelUtils.GetMapIdByLevelId(levelId), levelId);
        return ClientMgr.Instance.PrepareLevelRewards();
    }

    /// <summary>
    /// The end counts from the moment of the call: with a KeepWinTime of 3600 the run lasts one
    /// more hour.
    /// </summary>
    private static StorageKeepWin Run() =>
        new()
        {
            GroupId = 1,
            IsInActivity = true,
            EndTime = Utils.GetTimeStampSeconds() + HotelConfigManager.Instance.HotelGlobalConfig.KeepWinTime,
        };
}
