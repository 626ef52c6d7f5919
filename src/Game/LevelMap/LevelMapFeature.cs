/*
 * Plugs the level map into the game: its scene, a check of the level table, two sample windows and
 * a list of debug commands. The lambdas run only when called, so plugging in needs no open map.
 * Commands that act on the window get it through Map, which throws a FormatException while no map
 * is open. SendFlag does the same for a level that it can't move the flag to.
 */
using Engine;
using Game.Cards.Map;
using Game.Cards.Rules;
using Game.Config;
using Game.Frame;
using Game.Homecoming;
using Game.UI;
using static Game.Frame.DebugCfg;

namespace Game.LevelMap;

/// <summary>The level map.</summary>
public sealed class LevelMapFeature : Feature
{
    public override void Plug(Sockets game)
    {
        game.Scene<SceneFsmCardPass>(SceneType.CardPassMap);
        game.Check(CheckTables);
        game.Sample(CardPassMapWindow.Path, static () =>
        {
            CardPassMapCtrl.Instance.Init();
            CardPassMapCtrl.Show();
        });
        game.Sample(SlotsGameWindow.Path, static () =>
            SlotsGameCtrl.Instance.EnterSlotsGame(CardPassModle.Instance.GetFirstPassData()!)
        );
        game.Commands("Levels", static () => [
                // The name, then what it does.
                Closes("Open the level map", static (_, _) =>
                {
                    // With the map already open nothing happens, so the window keeps its state.
                    if (!CardPassMapUtils.Instance.CheckMapWindowIsOpen())
                        CardPassMapCtrl.Instance.Enter();
                }),
                Closes("Send the map's flag\nlevel id, as 20003", static (id, _) => SendFlag(Number(id))),
                Closes("Ripen the map's harvest", static (_, _) =>
                {
                    CardPassMapModle.Instance.SetNextGrowUpHarvestTime(0);
                    CardPassMapModle.Debug_ResetHarvestTime();
                }),
                Closes("Switch a layer of the map\nlevels, plants, booths …; 0 or 1", static (layer, on) =>
                    Map.SwitchLayer(layer.Trim(), Number(on, 0) != 0)
                ),
                Closes("Fill the map's event column", static (_, _) =>
                    SampleButtons.Fill(HomeColumn.Right, Map.ActivityEventsParent)
                ),
                Closes("Keep the map off a notch", static (_, _) => Map.AdaptiveIphoneX()),
                Closes("Tell the story of the map\nor of a won level's id", static (id, _) =>
                {
                    // Read first, so that without an open map this throws before the dialogue is
                    // set up.
                    var map = Map;
                    var passId = Number(id, 0);
                    Story.ChapterDialogueCtrl.Instance.Init();
                    // An id such as 20003 tells the story of that win, and 0 the one of entering
                    // the current map.
                    if (passId > 0)
                        map.CheckNoticePassComplete(passId);
                    else
                        map.CheckNoticeEnterMap(CardPassMapModle.Instance.GetCurPassMapId);
                }),
                Closes("Show or hide guide lines\ndrag them over a layout", static (_, _) =>
                    CardEditorMoveLine.Switch(UIRoot.Instance.EffectRoot)
                ),
            ]);
    }

    private static CardPassMapWindow Map =>
        CardPassMapUtils.Instance.FindCardPassMapWindow() ?? throw new FormatException("Open the level map first.");

    private static void SendFlag(int passId)
    {
        // The window must find a button for the level and the level must be reached; otherwise no
        // event is queued.
        if (Map.FindCardPassBtnByPassId(passId) is null || !CardPassModle.Instance.IsReached(passId))
            throw new FormatException($"Level {passId} is not open on this map.");
        EventDispatcher.Queue(EventEnum.CardPass_GMEnterCardPass, CardPassMapModle.Instance.GetCurPassMapId, passId);
    }

    private static void CheckTables(ConfigCheck check)
    {
        var levels = Config.Levels.QZ7CfgCardPassConfigManager.Instance;
        check.Each(levels, "cardpassconfig", levels.CardPassConfigList, level =>
        {
            // CoastRoad loads the same path when it lays the plant. TreeOf cuts the name at its
            // first underscore, so "Palm_20006" and "Palm_20011" both need only "Plants/Palm".
            foreach (var name in level.PassOpenGrowUpPrefabs)
                if (!Resources.Has<GameObject>(CoastRoad.TreeOf(name)))
                    check.Fault($"lets \"{name}\" grow, of which there is no picture");
        });
    }
}
