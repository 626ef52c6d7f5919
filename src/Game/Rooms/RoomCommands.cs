/*
 * Builds the developer menu's list of room commands and holds the helpers that carry them out. All
 * joins two groups: the first is used as it stands, and the second is marked to close the menu and
 * to need the home scene. Several helpers refuse bad input with a FormatException before they
 * change anything. Commands that alter the room on screen go through Change, which leaves the
 * room, edits the save and enters again; those that visit another room prepare it first and then
 * enter it.
 */
using System.Collections;
using Engine;
using Game.Config.Rooms;
using Game.Frame;
using Game.Homecoming;
using Game.Rooms.Model;
using Game.UI;
using Sdk.Storage;
using static Game.Frame.DebugCfg;

namespace Game.Rooms;

/// <summary>Commands of the developer menu for the rooms.</summary>
internal static class RoomCommands
{
    private const int SampleRoom = 501;
    private const int Blossoms = 1012;
    private const float FetchSeconds = 3;

    private static RoomManager Rooms => RoomManager.Instance;

    /// <summary>
    /// Looked up at each use, so it throws as soon as the room has been left.
    /// </summary>
    private static Room Here => Rooms.CurrentInRoom ?? throw new FormatException("No room is on screen.");

    public static IEnumerable<DebugCfg> All() =>
        [.. Anywhere, .. Commands.Select(static command => command with { ClosesMenu = true, NeedsHome = true })];

    // These work anywhere.
    private static DebugCfg[] Anywhere =>
        [
            // The name, then what it does.
            new("Unlock the next room", static (_, _) =>
            {
                // After the last room this throws, and Unlock is not reached.
                CheckForMore(Rooms.CurrentMaxUnlockRoom + 1);
                Unlock(Rooms.CurrentMaxUnlockRoom + 1);
            }),
            new("Unlock a room\nnumber", static (number, _) =>
            {
                CheckForMore(Rooms.CurrentMaxUnlockRoom);
                // Text that is not a number is passed over without a message, unlike an unknown
                // room number, for which Unlock throws.
                if (int.TryParse(number, out var roomId))
                    Unlock(roomId);
            }),
            new("Unlock and enter a room\nnumber, in either field", static (first, second) =>
                Enter(Number(second.Length > 0 ? second : first))
            ),
            new("Announce the room complete\nto those who listen", static (_, _) =>
            {
                // Only the event is queued; the show and the reward are not started from here.
                // Without a room nothing happens.
                if (Rooms.CurrentInRoom is { } room)
                    EventDispatcher.Queue(EventEnum.OnCompleteRoom, room.Id);
            }),
            new("Give a special design\nits id", static (id, _) => GiveDesign(Number(id))),
            new("Give the falling blossoms\nno room shows them", static (_, _) =>
                EventDispatcher.Queue(EventEnum.OnRewardDecoEffect, Blossoms)
            ),
            new("Set magic wands\ncount", static (count, _) => UserData.Instance.SetRes(ResourceId.MagicWand, Number(count))),
            new("Recheck", static (_, _) => WorldCheckModel.Instance.RestartCheck()),
            new("Set home tables\nversion 0-2", static (version, _) => SwitchTables(Version(version))),
            new("Reset all rooms\ntables' version 0-2", static (version, _) => ResetAll(Version(version))),
        ];

    /// <summary>
    /// The room on screen and the room list are read inside the lambdas, when a command runs. The
    /// menu can therefore be built with no room on screen.
    /// </summary>
    private static DebugCfg[] Commands =>
        [
            new("Go to room\nnumber, from 1", static (number, _) =>
                GoTo(Number(number, least: 1, most: HomeConfigModel.Instance.GetRoomList().Count))
            ),
            new("Furnish room\nplaces (all), design 1-3 (free)", static (places, design) =>
                Furnish(Number(places, Here.NodeCount), Number(design, 0, most: 3))
            ),
            new("Furnish all but one", static (_, _) => Furnish(Here.NodeCount - 1, 0)),
            new("Reset room", static (_, _) => Change(static id => RoomsPast.Reset(id))),
            new("Replay the sweep", static (_, _) => Rooms.ManualExecuteClean()),
            new("Replay the room's show", static (_, _) => Rooms.ManualOnCompleteRoom()),
            new("Show or hide the places' ids\non the panel of designs", static (_, _) =>
                Common.GlobalData.g_ShowId = !Common.GlobalData.g_ShowId
            ),
            new("Give the sweep's experience", static (_, _) => Decorating.UIDecorationMainController.CleanAddReputation(Here)),
            new("Photograph the room", static (_, _) => Rooms.CaptureRoom()),
            new("Sample room", static (_, _) => VisitSample()),
            new("Post card room", static (_, _) =>
            {
                // The sample is furnished while the argument is worked out, so it is ready before
                // the model gets its id and enters.
                PostCardRoomModel.I.Init(FurnishedSample());
                PostCardRoomModel.I.EntryPostCardRoom();
            }),
            new("Event room", static (_, _) => VisitEventRoom()),
            new("Withhold a room\nnumber, 1 = line breaks", static (number, breaks) =>
                LevelResVisiter.Instance.Source = new WithheldRoom(Number(number, 1), FetchSeconds)
                {
                    Breaks = Number(breaks, 0) == 1,
                }
            ),
            new("Room as a post card", static (_, _) => UIManager.Instance.OpenWindow(UINameConst.UIFinishedRoomSaveShare)),
            new("Run one home check\nname", static (name, _) => WorldCheckModel.Instance.RunStep(name)),
            new("Home by the hotel map", static (_, _) => SceneFsm.mInstance.ChangeScene(SceneType.HomeQZ7)),
        ];

    private static void GiveDesign(int id)
    {
        // Checked here because the event carries only the id. The giving itself is left to those
        // who listen for the event.
        if (DataVisiter.Instance.GetNodeConfigByItem(id) is null)
            throw new FormatException($"There is no design {id}.");
        EventDispatcher.Queue(EventEnum.OnRewardRoomItem, id);
    }

    // Numbers beyond the known versions choose the nearest.
    private static int Version(string input) => Number(input.Trim(), least: int.MinValue);

    private static void CheckForMore(int roomId)
    {
        // The id of the last entry is the limit, so the list must not be empty and must end with
        // the highest room. If it ends with 9, then 9 passes and 10 throws.
        if (roomId > HomeConfigModel.Instance.GetRoomList()[^1].Id)
            throw new FormatException("All rooms are open.");
    }

    private static void Enter(int roomId)
    {
        // The pattern refuses both an unknown id and the entry that only says more is to come.
        if (Rooms.GetRoom(roomId) is not { IsToBeContinuedRoomLevel: false } room)
            throw new FormatException($"There is no room {roomId}.");
        // The room is unlocked and named as the one to enter before the scene change begins, which
        // gets just the map's id.
        Rooms.UnLockRoom(roomId);
        Rooms.SetEnterRoomId(roomId);
        SceneFsm.mInstance.ChangeSceneWithEffect(SceneType.Home, mapId: room.Data.MapId);
    }

    private static void Unlock(int roomId)
    {
        if (Rooms.GetRoom(roomId) is null or { IsToBeContinuedRoomLevel: true })
            throw new FormatException($"There is no room {roomId}.");
        // A room whose files are ready opens at once. Otherwise the unlocking waits for the
        // download's callback, so it may happen after this method has returned.
        if (RoomResDownloadUtil.I.IsRoomResReady(roomId))
            Rooms.UnLockRoom(roomId);
        else
            // Also a room that did not arrive is unlocked.
            RoomResDownloadUtil.I.StartDownload(roomId, null, _ => Rooms.UnLockRoom(roomId));
    }

    private static void ResetAll(int version)
    {
        // The order matters: the room is left before its save is cleared, the cached rooms are
        // dropped after that, and the tables are switched before Init starts the rooms again.
        Rooms.ExitRoom();
        StorageManager.Instance.GetStorage<StorageHome>().Clear();
        Rooms.ClearAllRoomsCache();
        HomeConfigModel.Instance.DebugSwitchHomeConfigVersion(version);
        Rooms.Init();
        // In another scene only the data is reset, and no room is entered.
        if (SceneFsm.mInstance.IsAtHome)
            GoTo(1);
    }

    private static void GoTo(int roomId)
    {
        // The rooms before this one stay as they are.
        RoomsPast.Arrive(roomId);
        Rooms.EnterNormalRoomFromHomeState(roomId, showCutScene: false);
    }

    // A room that has what none of the nine uses.
    private static void VisitSample()
    {
        // The sample's tables are visited first, because the reset below looks for the room by its
        // number.
        HomeConfigModel.Instance.Visit("Debug/SampleRoom");
        Rooms.ExitRoom();
        Rooms.EnterNormalRoomFromHomeState(RoomsPast.Reset(SampleRoom).Id, showCutScene: false);
    }

    private static int FurnishedSample()
    {
        HomeConfigModel.Instance.Visit("Debug/SampleRoom");
        // The largest int sets no practical limit on the places to furnish.
        RoomsPast.Furnish(RoomsPast.Arrive(SampleRoom), int.MaxValue);
        return SampleRoom;
    }

    // Visits a room as an event does: it is downloaded in the background, and entered when it is complete.
    private static void VisitEventRoom()
    {
        // The argument is worked out first, so the sample is furnished before the source is
        // replaced and before the model below is set up.
        LevelResVisiter.Instance.Source = new WithheldRoom(FurnishedSample(), FetchSeconds);
        // The model gets an object of its own, which also carries the waiting routine and is
        // destroyed after the entry.
        var model = new GameObject("Event room").Add<ActivityRoomModel>();
        model.Init(SampleRoom);
        model.TryDownloadRoomRes();
        CommonTipsCtrl.Instance.OpenTips("UI_acitvity_download_tips");
        // This is the local function below, which hides the method of the same name that takes a
        // room number.
        model.StartRoutine(Enter());

        IEnumerator Enter()
        {
            // Checked again and again until the files are there; there is no time limit.
            yield return Wait.Until(() => model.IsRoomResReady);
            Rooms.EnterNormalRoomFromHomeState(SampleRoom);
            // Comes last because the routine runs on this same model.
            model.Node.Destroy();
        }
    }

    /// <summary>
    /// The places are a total, not an addition, since the room is reset first. "Furnish all but
    /// one" in a room of 6 places passes 5 places and design 0.
    /// </summary>
    private static void Furnish(int places, int design) =>
        Change(id =>
        {
            var room = RoomsPast.Reset(id);
            RoomsPast.Furnish(room, places, design);
            // With the next room open already, the steps at home do not lead the player away from this one.
            if (room.HasAllPlaces && Rooms.GetRoom(id + 1) is not null)
                RoomsPast.Arrive(id + 1);
        });

    private static void SwitchTables(int version)
    {
        // Change needs a room on screen and would throw without one, so the tables are then
        // switched directly. With a room, the switch happens between leaving and entering it.
        if (Rooms.CurrentInRoom is null)
            Switch();
        else
            Change(_ => Switch());

        void Switch()
        {
            // The version is set before Init, so that the rooms start with the new tables.
            HomeConfigModel.Instance.DebugSwitchHomeConfigVersion(version);
            Rooms.Init();
        }
    }

    // The room is left, changed in the save, and entered anew.
    private static void Change(Action<int> change)
    {
        // The id is kept before the room is left, because Here throws afterwards. An id is also
        // enough for the new entry, even if the change has replaced the Room object.
        var roomId = Here.Id;
        Rooms.ExitRoom();
        change(roomId);
        Rooms.EnterNormalRoomFromHomeState(roomId, showCutScene: false);
    }
}
