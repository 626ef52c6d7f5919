/*
 * Ties the world map into the game: its scene, the check for a finished hotel at home, the trips
 * that follow an unlocking, the table checks, and the samples and commands for debugging. Plug
 * only registers all this; the callbacks run later. The commands share a few helpers: Map turns
 * typed text into an id that has a row, Shown gives the open map, and both throw a FormatException
 * with a readable message when they can't.
 */
using Engine;
using Game.Config;
using Game.Config.Hotel;
using Game.Frame;
using Game.UI;
using static Game.Frame.DebugCfg;

namespace Game.Hotel;

/// <summary>The world map, and the ticket that leads there from a finished hotel.</summary>
public sealed class WorldFeature : Feature
{
    private const int First = ClientMgr.FirstMapId;

    private static HotelConfigManager Tables => HotelConfigManager.Instance;

    public override void Plug(Sockets game)
    {
        game.Scene<SceneFsmChapter>(SceneType.Chapter);
        game.AtHome("MapTicketCheck", WorldTrips.TryCelebrate);
        // Behind the last hotel there is no next row, so the id becomes 0, and WorldTrips.Go
        // returns early for an id without a row.
        game.AtLaunch(static () =>
        {
            // A message that names no hotel is about the one behind the player's present hotel.
            foreach (var name in (string[])[EventEnum.OnUnlockMap, EventEnum.OnDebugUnlockMap])
                EventDispatcher.Instance.AddEventListener(name, static message =>
                    WorldTrips.Go(
                        message.Optional(0, or: Tables.GetNextHotelMapConfig(ClientMgr.Instance.CurMapId)?.MapId ?? 0),
                        isNew: true
                    )
                );
        });
        game.Check(Check);

        game.Sample(UINameConst.WorldMap, static () => SceneFsmChapter.OpenWorldMap(1, First, showArrive: false));
        game.Sample(UINameConst.UIRoomSelect, static () =>
            UIManager.Instance.OpenWindow(UINameConst.UIRoomSelect, UIWindowType.Fixed, Tables.HotelWorldMapConfigs[^1])
        );
        // Opened without arguments, so no download starts; the rate of 0.5 then shows the bar at
        // 45.0.
        game.Sample(UINameConst.WorldLoadingUI, static () =>
            UIManager
                .Instance.OpenWindow<WorldLoadingUIController>(UINameConst.WorldLoadingUI, UIWindowType.Normal)
                ?.OnDownloading(0.5f)
        );
        // Samples are named by their path below "UI/".
        game.Sample(RestaurantDownloadButtonController.AssetPath["UI/".Length..], static () =>
        {
            // The order counts: the hotel is unlocked before the map opens, and Shown throws until
            // the map is there. The second cell is then put by hand into the state of an open
            // hotel whose files are missing.
            HotelMapModel.Instance.UnlockMap(First + 1);
            SceneFsmChapter.OpenWorldMap(1, First + 1, showArrive: false);
            Shown.ItemRoots[1].RefreshDisplayState(unlocked: true, resReady: false);
            Shown.RefreshCurChooseRestaurant();
        });
        game.Sample(UINameConst.MapFinishUI, static () => Ticket(First));

        game.Commands("Hotel", Commands);
    }

    private static DebugCfg[] Commands() =>
        [
            Closes("Show the world map\nmap (the current one)", static (id, _) => WorldTrips.Go(Map(id))),
            Closes("Finish a hotel\nmap (the current one); 1: go on by ship", Finish),
            Closes("Fly to a world\nid (1)", static (id, _) => FlyTo(Number(id, 1))),
            Closes("Count under the hotels\ntext (3/5)", static (text, _) => Count(text.Length > 0 ? text : "3/5")),
            new("List a hotel's missing bundles\nmap (the current one); see the log", static (id, _) => ListMissing(Map(id))),
            Closes("Show a hotel's timed reward\nstars (3)", static (stars, _) => ShowTimedReward(Number(stars, 3))),
        ];

    private static WorldMapChapter Shown =>
        WorldMapController.Instance?.Map ?? throw new FormatException("Show the world map first.");

    /// <summary>
    /// The fallback to the current map is checked against the table as well, so the callers can
    /// look up the row without a test of their own.
    /// </summary>
    private static int Map(string id)
    {
        var mapId = Number(id, ClientMgr.Instance.CurMapId);
        return Tables.MapConfigDic.ContainsKey(mapId) ? mapId : throw new FormatException($"There is no hotel map {id}.");
    }

    private static void Finish(string id, string byShip)
    {
        var ticket = Ticket(Map(id));
        if (byShip == "1")
            ticket?.Get<Engine.Animation.Animator>()!.Play("depart");
    }

    /// <summary>
    /// Both calls have to come before the window. It closes itself when WorldTrips.Finish returns
    /// false, as it does for a map without saved state or with its reward already taken. Opening
    /// the ticket pays the reward here too.
    /// </summary>
    private static UIWindow? Ticket(int mapId)
    {
        HotelMapModel.Instance.UnlockMap(mapId);
        HotelMapModel.Instance.DEBUG_clearTicketState(mapId);
        return UIManager.Instance.OpenWindow(UINameConst.MapFinishUI, UIWindowType.PopupTip, mapId);
    }

    private static void FlyTo(int worldId)
    {
        if (!Tables.WorldConfigDic.ContainsKey(worldId))
            throw new FormatException($"There is no world {worldId}.");
        var map = Shown;
        // Replaces what the plane does after its take-off, so it leads to the typed world instead
        // of the one in its row. TakeOff is called directly because PlaneClicked would stop at a
        // closed world.
        map.NextWorldController.NextAction = () => map.ChangeWorld(worldId, toLast: false);
        map.NextWorldController.TakeOff();
    }

    /// <summary>
    /// Writes the same text under each hotel of the open map, and switches on the holder of the
    /// count first. The saved progress is not touched.
    /// </summary>
    private static void Count(string text)
    {
        foreach (var cell in Shown.ItemRoots)
        {
            cell.rtf_UnlockProgressPos.Active = true;
            cell.rtf_UnlockProgressPos.GetBelow<RestaurantUnlockProgressController>()[0].UpdateLockProgress(text);
        }
    }

    private static void ListMissing(int mapId)
    {
        Dictionary<string, string> files = [];
        // The call adds the missing files to the dictionary it is given; the log then lists the
        // keys.
        HotelRestaurantModel.MergeNeedDownloadFiles(mapId, files, onlyDownloadGameSceneRes: false);
        Log.Info($"{files.Count} missing: {string.Join(", ", files.Keys)}");
    }

    private static void ShowTimedReward(int stars)
    {
        // Panels from an earlier run go first, or they would pile up on the map.
        Shown.Node.GetBelow<RestaurantTimingRewardGeneratorController>().ForEach(static old => old.Node.Destroy());
        var panel = RestaurantTimingRewardGeneratorController.Create(Shown.Node);
        panel.UpdateProgress(stars);
        // Needs a row and saved state for the player's current map, whichever world is on show.
        var row = Tables.MapConfigDic[ClientMgr.Instance.CurMapId];
        var timer = new HotelMapTimeReward(row, HotelMapModel.Instance.GetStorageByMapID(row.MapId)!);
        timer.EndWait();
        panel.SetData(timer);
    }

    /// <summary>
    /// Each world needs as many page positions as it has maps: four maps, four positions. A world
    /// that is missing from the map table counts as having none, so any position in its row is then
    /// a mismatch.
    /// </summary>
    private static void Check(ConfigCheck check) =>
        check.Each(Tables.World, ConfigConst.C_HotelWorldsTableName, Tables.HotelWorldConfigs, null, row =>
        {
            check.Text(row.LockTip);
            check.Paired(
                "its pages",
                row.ScrollPagePos.Count,
                "its maps",
                Tables.WorldMapsCofnigDic.GetValueOrDefault(row.WorldId)?.Count ?? 0
            );
        });
}
