/*
 * Connects the cooking contest to the game. Plug hands the game callbacks for the home screen, the
 * lessons, the debug commands and the table check, and they read the contest's state only when
 * they are called. Sample windows are registered with a shared preparation that fills the contest
 * with points, recipes and ingredients before the window opens. CheckTables reads the contest's
 * config on its own and reports rows whose pictures, texts or vessels do not fit together.
 */
using Engine;
using Game.Cards.Level;
using Game.Config;
using Game.Config.Cooking;
using Game.Events.Activity;
using Game.Events.Race;
using Game.Frame;
using Game.Guide;
using Game.Homecoming;
using Game.Hotel;
using static Game.Guide.GameGuideTypeEnum;

namespace Game.Events.Cooking;

/// <summary>The cooking contest, from Monday to Thursday.</summary>
public sealed class CookingFeature : Feature
{
    private static CookingModel Contest => CookingModel.Instance;

    public override void Plug(Sockets game)
    {
        game.Check(CheckTables);
        game.Activity<CookingModel>(static player => Contest.GetData().LastEnterLevel = player.Level);
        // Card levels ask through this delegate whether the contest is open with its resources, so
        // the answer is worked out anew at each call.
        game.AtStart("cooking", static () => CardPassCtrl.Instance.CookingEvent = static () => Contest.IsActivityOpenedWithRes());
        game.AtHome(CookingModel.GUID, static () => Contest.Check());
        game.HoldHomeWhile(static () => UIMain.Get());
        game.HomeButton(HomeColumn.Left, (int)HomeBar.ButtonType.MarchCooking2022, UIEntrance.Create);
        game.HomeLesson(QZ7GameGuideType.CookingActivityEnter, static () => Contest.CheckGuide());
        // Each target is searched for when its lesson needs it, because the windows come and go. A
        // window that is not open gives null.
        game.Lessons(
            new LessonTarget(CookingActivityEnter, static () => UIEntrance.Get()?.Node),
            new LessonTarget(CookingActivityShowMenu, static () => UIMain.Get()?.GetCookBookListTr()),
            new LessonTarget(CookingActivityCooking, static () => UIMain.Get()?.GetCookBtn()),
            new LessonTarget(CookingActivityCloseRank, static () => CookingModel.GetRank()?.OwnRow),
            new LessonTarget(CookingActivityEnd, static () => CookingModel.GetRank()?.BestBox)
        );
        game.WorldLessons(static () => [WorldGuide.WorldGuide1(), WorldGuide.WorldGuide2(), WorldGuide.WorldGuide3()]);
        game.Plugged<CookingEntrance>()
            .Add(
                new(
                    CheckEntranceTipShow: static () => Contest.CheckEntranceTipShow(),
                    ShowGuide: static () => UIEntrance.Get()?.ShowGuide(),
                    StopGuide: static () => UIEntrance.Get()?.StopGuide()
                )
            );
        game.Commands(CookingModel.DebugTitle, CookingModel.GetDebugCfg);

        // Every sample below runs the shared preparation first, so its own action can rely on a
        // started contest.
        Sample(game, UIMain.Path, static () => UIMain.Open());
        Sample(game, UIRankComMain.Path, static () => Contest.OpenRank(autoClose: false));
        Sample(game, UIFridge.Path, static () => UIFridge.Open());
        Sample(game, UIHelp.Path, static () => UIHelp.Open());
        Sample(game, UINotice.Path, static () => UINotice.Open());
        // Needs at least one recipe in CookbookDic, since Last throws on an empty one.
        Sample(game, UIClaimFood.Path, static () =>
            UIClaimFood.Create(Contest.CookbookDic.Values.Last(), Vector2.Zero, Vector2.Zero)
        );
        Sample(game, UIClaimFoodMaterial.Path, static () =>
        {
            // The preparation has already opened its own bags. Six new ones are set here so that
            // OpenBags has a result to hand to the window.
            Contest.FoodBagCount = 6;
            UIClaimFoodMaterial.Create()?.Open(Contest.OpenBags(), null, null);
        });
    }

    /// <summary>Opens a window with the recipes of the second page open and some ingredients in the fridge.</summary>
    private static void Sample(Sockets game, string path, Action open) => game.Sample(path, () =>
        {
            // The contest must be started first, because everything after it reads or changes the
            // running contest.
            TestSchedule.Start(Contest);
            // Adds the goal of the level after the current one plus 140 to the points, so the
            // score ends up beyond that goal.
            Contest.AddPoints(Contest.Kitchen.GoalOf(Contest.Kitchen.Level + 1) + 140);
            // Chests and place were seen before, so nothing opens or moves by itself.
            var saved = Contest.GetStorageRank();
            // Counts the stages whose goal is reached, as if their chests were already taken:
            // goals of 10, 20 and 30 with a score of 25 give 2.
            saved.GetRewardPoints = Contest.Stages.Count(stage => CookingModel.GoalOf(stage) <= saved.PlayerScore);
            saved.PlayerLastRank = saved.PlayerRank;
            saved.PlayerLastScore = saved.PlayerScore;
            // These bags are opened at once and their result is dropped; only the ingredients they
            // bring matter to the window.
            Contest.FoodBagCount = 8;
            Contest.OpenBags();
            open();
        });

    /// <summary>
    /// Parses the config into a manager of its own, so the check does not touch the running
    /// contest's tables.
    /// </summary>
    private static void CheckTables(ConfigCheck check)
    {
        var text = TestSchedule.ConfigOf(CookingModel.Type);
        var file = new MarchCooking2022ConfigManager();
        file.InitConfig(text);
        // Sprite names in the tables are relative to the atlas of the first base row. That row is
        // used for the recipes and ingredients too.
        var atlas = file.BaseList.FirstOrDefault()?.Atlas + "/";
        RaceFeature.CheckSheets(check, "cooking", text);
        if (Kitchen.FaultIn(file) is { } fault)
            check.Fault($"cannot be played: {fault}");
        check.Each(file, "base", file.BaseList, null, row => row.LevelIcon.ForEach(icon => check.Sprite(atlas + icon)));
        check.Each(file, "cookbook", file.CookBookList, row =>
        {
            check.Sprite(atlas + row.Icon);
            check.Text(row.Name);
            check.Text(row.LockTip);
            // Filling has two meanings. If the vessel has a Food node, it names a sprite in the
            // atlas; otherwise it names a part of the vessel itself, and may be empty when there
            // is no such part.
            var vessel = Resources.Load<GameObject>($"UI/{CookingModel.RESOURCE_PATH}{row.Vessel}");
            if (vessel is null)
                check.Fault($"{row.Name} has no vessel {row.Vessel}");
            else if (vessel.TryFind("Food"))
                check.Sprite(atlas + row.Filling);
            else if (row.Filling.Length > 0 && !vessel.TryFind(row.Filling))
                check.Fault($"the vessel of {row.Name} has no part {row.Filling}");
        });
        check.Each(file, "foodmaterial", file.FoodMaterialList, row =>
        {
            check.Sprite(atlas + row.Icon);
            check.Text(row.Name);
            check.Above(nameof(row.Rate), row.Rate);
        });
    }
}
