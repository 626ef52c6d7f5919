/*
 * Registers the seasons with the game: their table, scenes, lessons, steps at home, buttons, store
 * grant and debug commands. The public Plug sets up what they share, then calls the private Plug
 * for each season in SeasonInstance.All and passes on the name of the last home step, so that the
 * next season's steps come after it. Most callbacks look up the season's controller or model only
 * when they run.
 */
using Game.Config.Season;
using Game.Frame;
using Game.Guide;
using Game.Homecoming;
using Game.Store;
using Game.Tasks;
using Game.Wallet;
using static Game.Frame.DebugCfg;

namespace Game.Events.Season;

/// <summary>The season pass: the regatta and the lantern festival, in turns.</summary>
public sealed class SeasonFeature : Feature
{
    public override void Plug(Sockets game)
    {
        game.Table(QZ7CfgSeassonMapConfigManager.Instance);
        game.Check(SeasonTables.Check);
        game.AtStart("seasons", static () => SeasonAtHome.Instance.Init());
        game.Scene<SceneFsmSeasonMap>(SceneType.SeasonMap);
        game.Scene<SceneFsmSeasonMap60002>(SceneType.SeasonMap60002);
        game.Lessons([SeasonMapButtonWindow.Lesson, .. SeasonMapWindow.Lessons, SeasonMapTaskWindow.Lesson]);
        // The last home step of the season before; null marks the first season, whose steps are
        // registered with no step to follow.
        string? before = null;
        foreach (var season in SeasonInstance.All)
        {
            // Each step settles one ended season, of whichever kind.
            game.AtHome(
                "CheckSeasonReward" + season.Suffix,
                SeasonAtHome.CheckSeasonReward,
                before is null ? null : "CheckSeasonReward"
            );
            // Must be set after the AtHome call above, which uses null to recognise the first
            // season.
            before = Plug(game, season, before);
        }
        game.Commands("Season", Commands);
    }

    // Returns its last step at home: those of the next season follow it.
    private static string Plug(Sockets game, SeasonInstance season, string? before)
    {
        // The suffix keeps the step names of the seasons apart. Steps refer to each other by these
        // strings, so a renamed step must be renamed wherever it is followed.
        var levels = "CheckSeasonMapLevelUp" + season.Suffix;
        var ticket = "CheckSeasonMapBuyTicket" + season.Suffix;
        game.AtHome(levels, () => SeasonAtHome.CheckSeasonMapLevelUp(season), before);
        // In a later season the ticket step follows that season's own level step, which in turn
        // follows the season before.
        game.AtHome(ticket, () => SeasonAtHome.CheckSeasonMapBuyTicket(season), before is null ? null : levels);
        game.Activity(() => season.Ctrl, player => SeasonSamples.Past(season, player));
        game.HoldHomeWhile(() => season.Ctrl.IsOpenSeasonMapWindow);
        game.HomeButton(HomeColumn.Left, (int)season.Button, parent => SeasonMapButtonWindow.CreatBtn(parent, season));
        game.HomeButton(HomeColumn.Right, (int)HomeBar.ButtonType.SeasonMapLevelUp, parent =>
            SeasonMapBuyLevelUpButtonWindow.CreatBtn(parent, season)
        );
        game.HomeLesson(season.FirstLesson, () => season.Ctrl.IsActivityOpenedWithRes() && QZ7GameGuideManager.Instance.IsGuide);
        // Every season registers a grant for the same product type, so Only picks the rows that
        // this season sells; without it a purchase would match the other season's grant too.
        game.Sells(
            new StoreGrant(eStoreProductType.SeasonGoldenTicket, (row, _) => season.Model.SeasonTicketOnPurchase(row))
            {
                Only = row => SeasonInstance.Selling(row.Id) == season,
            }
        );
        SeasonSamples.Plug(game, season);
        return ticket;
    }

    /// <summary>
    /// Ticket commands are made once per season and go through Running, which refuses a season that
    /// is not open. The task command finds the task by id but passes on its target type, and fails
    /// for an id that is not in play.
    /// </summary>
    private static IEnumerable<DebugCfg> Commands() =>
        [
            .. SeasonInstance.All.Select(static season =>
                Closes($"Add tickets {season.Id}\ngolden tickets", (count, _) =>
                    Running(season).Debug_AddGoldenTicketCount(Number(count, least: 1))
                )
            ),
            Closes("Advance a task\ntask id; progress (0)", static (id, value) =>
                CardPlayerModle.NoticeTask(
                    CardTaskManager.Instance.GetTaskEntity(Number(id))?.taskTargetType
                        ?? throw new FormatException($"Task {id} is not in play."),
                    NumberOr0(value)
                )
            ),
            new("Forget the season's lessons", static (_, _) =>
            {
                // Walks the enum from SeasonMapEnter through SeasonMapTaskEnd, both included, so
                // the season's lesson steps must stay together in that enum. Lesson turns each
                // step into the season's own guide.
                foreach (var season in SeasonInstance.All)
                    for (var step = GameGuideTypeEnum.SeasonMapEnter; step <= GameGuideTypeEnum.SeasonMapTaskEnd; step++)
                        QZ7GameGuideManager.Instance.ClearGuide(season.Lesson(step));
            }),
        ];

    /// <summary>
    /// Throws instead of answering null, so a command stops before it changes a closed season.
    /// </summary>
    private static SeasonMapModle Running(SeasonInstance season) =>
        season.Ctrl.IsActivityOpenedWithRes() ? season.Model : throw new FormatException("That season is not open.");
}
