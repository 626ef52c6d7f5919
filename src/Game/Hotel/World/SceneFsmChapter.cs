/*
 * Runs the world map as a scene. Enter clears the screen, then opens the map at once if the
 * world's files are ready, or else the loading screen, which calls OpenWorldMap itself when they
 * have arrived. Exit closes the windows listed in Windows, so a new window of this scene has to be
 * added there to be closed with it.
 */
using Engine;
using Game.Frame;
using Game.Homecoming;
using Game.Rooms;
using Game.UI;

namespace Game.Hotel;

/// <summary>The scene of the world map. Its arguments: the world's id, and the map to choose.</summary>
public sealed class SceneFsmChapter : FsmState<SceneFsm>
{
    private static readonly string[] Windows =
    [
        UINameConst.WorldMap,
        UINameConst.UIRoomSelect,
        UINameConst.WorldLoadingUI,
        UINameConst.JournalUI,
        HotelFashionController.Path,
        UINameConst.UICurrencyGroup,
        UINameConst.UIDecorationExpBar,
        UINameConst.UILevelProperty,
    ];

    public static void OpenWorldMap(int worldId, int mapId, bool showArrive)
    {
        // Windows lie in the order of their opening.
        UIManager.Instance.CloseWindow(UINameConst.UIRoomSelect);
        UIManager.Instance.CloseWindow(UINameConst.UICurrencyGroup);
        UIManager.Instance.OpenWindow(UINameConst.WorldMap, UIWindowType.Fixed, worldId, mapId, showArrive);
    }

    public override void Enter(object[] args)
    {
        // The check comes before anything is closed, so a bad world id leaves the open windows as
        // they were.
        if (args is not [int worldId, ..] || !WorldMapChapter.IsWorld(worldId))
        {
            Log.Error("There is no such world");
            return;
        }
        // Arguments 2, 14 choose map 14; 2 alone chooses the player's current map.
        var mapId = args is [_, int chosen, ..] ? chosen : ClientMgr.Instance.CurMapId;
        WorldCheckModel.Instance.Abandon();
        UIManager.Instance.CloseAllOpenWindows();
        HomeBar.Close();
        UIRoot.Instance.InitCanvasesOrder();
        // On success the callback has nothing to do, since the loading screen has opened the map.
        if (LevelResVisiter.Instance.IsWorldResReady(worldId))
            OpenWorldMap(worldId, mapId, showArrive: false);
        else
            WorldLoadingUIController.Open(
                worldId,
                mapId,
                static success =>
                {
                    // Home reads the second value as the level that was just played; `true` is none.
                    if (!success)
                        SceneFsm.mInstance.ChangeSceneWithEffect(SceneType.Home, args: [SceneType.Home, true]);
                },
                false
            );
        CommonCutSceneCtrl.Instance.CloseCutScene();
    }

    public override void Exit() => Array.ForEach(Windows, static path => UIManager.Instance.CloseWindow(path));
}
