/*
 * Hooks the two branch maps into the game: the public Plug registers the shared tables, the
 * events, scenes, home steps and checks, then the private one adds for each BranchInstance its map
 * rules, home button, lessons, developer command and samples. Most of this is callbacks, which ask
 * the branch for its Ctrl, Model and Util when they run. At home a waiting treasure goes first,
 * then Introduce plays an opening scene that is still new, and TeachIfDue follows it with the
 * lesson. WalkOn and Past give a ready-made player her wins and the scenes she has seen.
 */
using Game.Cards.Level;
using Game.Cards.Map;
using Game.Cards.Rules;
using Game.Config;
using Game.Config.BranchMap;
using Game.Events.Activity;
using Game.Frame;
using Game.Guide;
using Game.Homecoming;
using Game.Story;
using Game.UI;
using static Game.Frame.DebugCfg;

namespace Game.Events.BranchMap;

/// <summary>The staff's outings: a week on the treasure island, a week on the coral reef.</summary>
public sealed class BranchMapFeature : Feature
{
    private const int FirstEnterMap = (int)DialogueTriggerType.OnFirstEnterMap;

    // When the home bar is back after the opening scene.
    private const float EnterLessonAfter = 0.55f;

    // When the curtain has gone and the map has stopped.
    private const float StartLessonAfter = 3.2f;

    private static QZ7CfgMapEtcConfigManager Shipped => QZ7CfgMapEtcConfigManager.Instance;

    public override void Plug(Sockets game)
    {
        game.Table(Shipped);
        game.Activity<MapEctypeCtrl>(static player => WalkOn(BranchInstance.Island, player));
        game.Activity<MapEctypeCtrl70002>(static player => WalkOn(BranchInstance.Reef, player));
        game.Scene<SceneFsmMapEctype>(SceneType.MapEctype);
        game.Scene<SceneFsmMapEctype70002>(SceneType.MapEctype70002);
        // The first step also hands over the treasures of both maps.
        game.AtHome("MapEctypeStartDialogueCheck", static () => HandOverTreasure() || Introduce(BranchInstance.Island));
        game.AtHome("MapEctype70002StartDialogueCheck", static () => Introduce(BranchInstance.Reef));
        game.Check(CheckTables);
        // Past needs no run, only the table and the player's level, while WalkOn wins levels in
        // the event's model.
        game.Past(Past);
        foreach (var branch in BranchInstance.All)
            Plug(game, branch);
    }

    private static void Plug(Sockets game, BranchInstance branch)
    {
        game.AtStart($"branch map {branch.Id}", () =>
        {
            // The lambdas look up Ctrl and Model anew at each call. IsComplete and the way out
            // below are method groups, so they stay bound to the objects that exist when this
            // start step runs.
            MapDifferenceUtil.Instance.Register(
                branch.Map,
                new(
                    RecordOf: id => branch.Model.GetCurStorageCardPassDataByPassId(id),
                    IsComplete: branch.Util.CheckIsCompletePassId,
                    CurrentMap: () => branch.Model.GetCurPassMapId(),
                    State: () => branch.Model.GetCurPassMapState(),
                    Won: id => branch.Ctrl.NoteWin(id),
                    ConfigOf: id => branch.Model.GetCardPassMapConfigByMapId(id)
                )
            );
            CardPassCtrl.Instance.WaysOut[branch.Map] = branch.Ctrl.QuitCardPass;
        });
        game.HoldHomeWhile(() => branch.Ctrl.IsInScene);
        game.HomeButton(HomeColumn.Left, (int)branch.Button, parent => MapEctypeButtonWindow.CreatBtn(branch, parent));
        game.HomeLesson(branch.EnterGuide, () => IsLessonDue(branch));
        // Both branches add targets for the same two guide types. Only keeps them apart: a row
        // with GuideParam 70002 matches the reef's target and not the island's.
        game.Lessons(
            new LessonTarget(GameGuideTypeEnum.MapEctypeEnter, branch.Util.FindMapEctypeButton)
            {
                Only = row => row.GuideParam == branch.Id,
                Open = _ => HomeBar.Instance?.RefreshLeftBtnPosToMiddle(branch.Button, null),
                Delay = EnterLessonAfter,
            },
            new LessonTarget(GameGuideTypeEnum.MapEctypeStartGame, branch.Util.FindMapEctypeStartBtn)
            {
                Only = row => row.GuideParam == branch.Id,
                Delay = StartLessonAfter,
            }
        );
        game.Commands("Branch map", () =>
            [Closes($"Set the level of {branch.Id}\nmap id; level id", (map, level) => Jump(branch, Number(map), Number(level)))]
        );
        game.Sample(branch.WindowPath, () => ShowSample(branch, won: 4));
        game.Sample(branch.WindowPath + " finished", () => ShowSample(branch, won: 15));
    }

    /// <summary>A treasure that was not shown because the game was closed after the win.</summary>
    private static bool HandOverTreasure()
    {
        // True ends the home step before Introduce is asked, so the treasure and the island's
        // scene do not come in the same call.
        if (!FoundTreasure.IsWaiting)
            return false;
        FoundTreasure.Show(FoundTreasure.Grant());
        return true;
    }

    /// <summary>Plays the opening scene, then the lesson. After an interruption the lesson comes when home has come to rest.</summary>
    private static bool Introduce(BranchInstance branch)
    {
        // This leaves out the opening scene as well, not just the lesson.
        if (GameOptions.Current.NoLessons)
            return false;
        // The scene leads up to a lesson on the home button, so the files must have come and the
        // button must be found.
        if (!branch.Ctrl.IsActivityOpenedWithRes() || !branch.Util.FindMapEctypeButton())
            return false;
        var story = DialogueModel.Instance;
        // One chapter not yet triggered is enough to make the scene new. If the table has no
        // chapters for it, All is true and nothing is played.
        var isNew = !story.ChaptersOf(FirstEnterMap, branch.StartDialogue).All(story.IsChapterTriggered);
        return isNew
            && WorldCheckModel.Instance.OpenAfterWinnings(() =>
                story.TryShowDialogue(FirstEnterMap, branch.StartDialogue, () => TeachIfDue(branch))
            );
    }

    /// <summary>Gives the lesson on the home button at once.</summary>
    internal static void TeachIfDue(BranchInstance branch)
    {
        // Asked again here, because as the scene's callback this runs later than the checks in
        // Introduce, and the run may have ended meanwhile.
        if (IsLessonDue(branch))
            QZ7GameGuideManager.Instance.DoGuide(branch.EnterGuide);
    }

    private static bool IsLessonDue(BranchInstance branch) =>
        branch.Ctrl.IsActivityOpenedWithRes() && QZ7GameGuideManager.Instance.IsGuide;

    /// <summary>Players beyond the level that opens them know both events.</summary>
    private static void Past(ReadyPlayer player)
    {
        foreach (var branch in BranchInstance.All)
        {
            var map = Shipped.MapEctypeConfigList.Find(row => row.Id == branch.Id);
            // The unlock level itself is not enough: if it is number 30, a player at 30 still has
            // the scene before her, and one at 31 has seen it.
            if (map is null || player.Level <= CardPassModle.NumberOf(map.UnLockPassId))
                continue;
            // Introduce finds these chapters triggered and so does not play the scene for her.
            foreach (var chapter in DialogueModel.Instance.ChaptersOf(FirstEnterMap, branch.StartDialogue))
                DialogueModel.Instance.RecordTriggerdChapter(chapter);
        }
    }

    // Two levels are won. The third, which comes next, holds a treasure.
    private static void WalkOn(BranchInstance branch, ReadyPlayer _) => Win(branch, 2);

    private static void Win(BranchInstance branch, int levels)
    {
        // The running level is read again in each round, so that each win goes to the level that
        // is current by then.
        for (var i = 0; i < levels; i++)
            branch.Model.Win(branch.Model.GetCurPassRunningId());
    }

    private static void ShowSample(BranchInstance branch, int won)
    {
        // The new run has to be in place before the wins, which are to count in it, and the window
        // comes last to show them.
        TestSchedule.Start(branch.Ctrl);
        Win(branch, won);
        branch.Ctrl.OpenMapEctypeWindow(0, 0, isExitCardPassEnter: false, isCloseAllPopWindow: false, isPlayRV: false);
    }

    private static void Jump(BranchInstance branch, int mapId, int passId)
    {
        if (!branch.Ctrl.IsActivityOpenedWithRes() || !branch.Util.CheckMapEctypeWindowIsOpen())
            throw new FormatException("Open that map first.");
        // The ranges tell the two kinds of id apart: 80003 given as the map is refused, and so is
        // 70001 given as the level.
        if (mapId is < 70001 or > 79999 || passId is < 80001 or > 89999)
            throw new FormatException("Maps count from 70001, their levels from 80001.");
        // The new position is set before the change of scene, which leaves the open map for home.
        branch.Model.SetCardPassMapOpenByMapIdAndPassId(mapId, passId);
        CommonCutSceneCtrl.Instance.OpenCutSceneWithPreload(SceneType.Home);
    }

    private static void CheckTables(ConfigCheck check)
    {
        var levels = Config.Levels.QZ7CfgCardPassConfigManager.Instance.CardPassConfigList;
        var ids = levels.Select(static level => level.Id).ToHashSet();
        check.Each(Shipped, "mapectypeconfig", Shipped.MapEctypeConfigList, map =>
        {
            check.Known("level", ids, map.UnLockPassId);
            // Both ends count: levels 80001 to 80015 give 15, and an end just before the start
            // gives 0.
            check.Above("the count of its levels", map.PassEndId - map.PassInitId + 1);
            // The range must have no gaps, as each id from the first to the last is looked up
            // among the levels.
            for (var id = map.PassInitId; id <= map.PassEndId; id++)
                check.Known("level", ids, id);
            // Collects what the levels of this map can find; each name needs a row of the same
            // TreasureName in the treasure table.
            foreach (
                var name in levels
                    .Where(level => level.Id >= map.PassInitId && level.Id <= map.PassEndId)
                    .SelectMany(static level => level.OpenSGamePrefabs)
            )
                if (!Shipped.MapTreasureConfigList.Exists(box => box.TreasureName == name))
                    check.Fault($"has a level that finds \"{name}\", which holds nothing");
        });
        check.Each(Shipped, "maptreasureconfig", Shipped.MapTreasureConfigList, box => check.Entries(box.RewardItems));
    }
}
