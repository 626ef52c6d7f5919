using System.Collections;
using Engine;
using Game.Config.Rooms;
using Game.Frame;
using Game.Homecoming;
using Game.Rooms.Model;
using Game.UI;
using Sdk.Core;
using Sdk.Storage;

namespace Game.Rooms;

/// <summary>The hotel's rooms: which are open, which one is on screen, and the ways into them.</summary>
public sealed partial class RoomManager : Singletion<RoomManager>
{
    private const int LastHotelRoom = 500;

    private readonly Dictionary<int, Room> rooms = [];
    private readonly EventListeners always = new();
    private readonly EventListeners inRoom = new();

    // Rooms that could not be shown in this run, although their files are there.
    private readonly HashSet<int> broken = [];
    private IEventHandler<ProfileReplacedEvent>? saveReplaced;
    private int jumpToRoomId = -1;

    /// <summary>The room on screen.</summary>
    public Room? CurrentInRoom { get; private set; }

    /// <summary>The player's home, as it is saved.</summary>
    public Room? CurrentStorageRoom => GetRoom(GetCurrentStorageRoomId());

    /// <summary>The room on screen, or else the player's home.</summary>
    public Room? CurrentInOrStrorageRoom => CurrentInRoom ?? CurrentStorageRoom;

    /// <summary>The room that was last on screen in this run; 0 before the first.</summary>
    public int LastEnterRoomId { get; private set; }

    /// <summary>The room to enter next: one that was chosen, until a room is entered; else the saved one.</summary>
    public int NextRoomId => jumpToRoomId > 0 ? jumpToRoomId : GetCurrentStorageRoomId();

    public bool IsInited { get; private set; }

    /// <summary>
    /// Shows the scene of the story for a moment and an id, and calls back at its end; false when there is none. The story sets
    /// it.
    /// </summary>
    public Func<RoomScene, long, Action?, bool> TryShowDialogue { get; set; } = static (_, _, _) => false;

    /// <summary>Gives the lesson that follows the scene about a swept room. The hotel sets it.</summary>
    public Action TeachAfterSweep { get; set; } = static () => { };

    /// <summary>Continues the lesson that waits for the panel of designs. The hotel sets it.</summary>
    public Action ContinueLesson { get; set; } = static () => { };

    /// <summary>The counter to which experience flies, while one is on the screen.</summary>
    public Func<GameObject?>? ReputationTrans { get; set; }

    /// <summary>A room stands on the screen.</summary>
    public event Action<Room>? Entered;

    private static StorageHome Home => StorageManager.Instance.GetStorage<StorageHome>();

    private static IDecorationWindow? Decoration =>
        UIManager.Instance.GetOpenedWindowByPath(UINameConst.UIDecorationMain) as IDecorationWindow;

    /// <summary>Event rooms are visited and never become the player's home.</summary>
    public static bool IsEventRoom(int roomId) => roomId > LastHotelRoom;

    /// <summary>Begins anew from the save. A new player gets the first room.</summary>
    public void Init()
    {
        Release();
        if (HomeConfigModel.Instance.GetRoomList() is [var first, ..])
        {
            if (DataVisiter.Instance.GetRoomCfg(Home.CurrentRoom) is not { Start_Node: > 0 })
                Home.CurrentRoom = first.Id;
            SetCurrentChapter(1);
            UnLockRoom(first.Id);
        }
        always.Add(EventEnum.CheckModelBeforeGuideCheck, _ => CheckNeedClean());
        always.Add<int>(EventEnum.OnRewardRoomItem, OnRewardRoomItem);
        saveReplaced = EventManager.Instance.Subscribe<ProfileReplacedEvent>(OnSaveReplaced);
        IsInited = true;
    }

    public void Release()
    {
        ExitRoom();
        always.RemoveAll();
        if (saveReplaced is not null)
            EventManager.Instance.Unsubscribe(saveReplaced);
        ClearAllRoomsCache();
        IsInited = false;
    }

    public void ClearAllRoomsCache() => rooms.Clear();

    /// <summary>Null for an id that no room has.</summary>
    public Room? GetRoom(int roomId)
    {
        if (rooms.TryGetValue(roomId, out var known))
            return known;
        if (DataVisiter.Instance.GetRoomCfg(roomId) is not { } row)
            return null;
        var room = new Room(roomId, row.RoomRes_id);
        rooms[roomId] = room;
        return room;
    }

    public int GetCurrentStorageRoomId() => Home.CurrentRoom;

    public void SetEnterRoomId(int roomId) => Home.CurrentRoom = roomId;

    /// <summary>
    /// Puts a room on screen and calls back when it stands. One whose pictures are missing gives a message, and after it the
    /// other callback. Nothing happens for the room that is there already, or one that does not exist yet.
    /// </summary>
    public void EnterRoom(int roomId, Action? callBack = null, Action<int>? roomResNotReadyBack = null)
    {
        jumpToRoomId = -1;
        if (CurrentInRoom?.Id == roomId || GetRoom(roomId) is not { IsToBeContinuedRoomLevel: false } room)
            return;
        var isBuilt = LevelResVisiter.Instance.IsRoomResReady(roomId) && TryBuild(room);
        if (!isBuilt)
        {
            CommonUtils.OpenCommonConfirmWindow(
                new NoticeUIData
                {
                    DescString = "UI_download_resources_error",
                    OKCallback = () => roomResNotReadyBack?.Invoke(roomId),
                    HasCloseButton = false,
                    IsLockSystemBack = true,
                    IsHighSortingOrder = true,
                }
            );
            return;
        }
        inRoom.Add(EventEnum.ONNodeFirstPurchasedDialogue, OnNodeFirstPurchasedDialog);
        inRoom.Add<int>(EventEnum.BuyDecoItemSuccess, nodeId => room.GetNode(nodeId)?.RefreshNodeStatus());
        LastEnterRoomId = roomId;
        PlayingChapterId = GetChapterIdByRoomId(roomId);
        // Visits are counted from the day a room is finished.
        room.EnterTimes = room.IsComplete ? room.EnterTimes + 1 : 1;
        Entered?.Invoke(room);
        if (!IsEventRoom(roomId))
            SetEnterRoomId(roomId);
        EventDispatcher.Queue(EventEnum.OnEnterRoom);
        room.Graphic!.Run(Settle());

        // The first frame of a room takes longest, so the windows open after it.
        IEnumerator Settle()
        {
            for (var i = 0; i < 3; i++)
                yield return null;
            callBack.Run(this);
            StateInHome.Instance.Enter();
        }
    }

    public void ExitRoom()
    {
        inRoom.RemoveAll();
        if (CurrentInRoom is not { } room)
            return;
        UIManager.Instance.CloseWindow(UINameConst.UIDecorationMain, destroy: false);
        foreach (var path in Finale)
            UIManager.Instance.CloseWindow(path);
        room.ClearGraphic();
        CurrentInRoom = null;
    }

    /// <summary>Makes another room the player's home.</summary>
    /// <param name="needCheckChain">
    /// Whether <see cref="EventEnum.OnNeedCheckTransSceneEnd"/> is sent, too. The steps at home run in any case.
    /// </param>
    public void EnterNormalRoomFromHomeState(int roomId, bool showCutScene = true, bool needCheckChain = true)
    {
        // Saved as the player's home only when it is on the screen: a room that cannot be shown would otherwise be tried at every
        // start.
        jumpToRoomId = roomId;
        if (showCutScene)
            CommonCutSceneCtrl.Instance.OpenCutSceneWithPreload(
                CommonCutSceneCtrl.CutSceneType.Ship,
                SceneType.Home,
                null,
                [needCheckChain]
            );
        else
            SceneFsm.mInstance.ChangeScene(SceneType.Home, needCheckChain);
    }

    /// <summary>The room to go back to when another cannot be shown; 0 when there is none.</summary>
    public int LastGoodRoom(int instead) =>
        new[] { LastEnterRoomId, GetCurrentStorageRoomId() }
            .Concat(Enumerable.Range(1, CurrentMaxUnlockRoom).Reverse())
            .FirstOrDefault(id => id != instead && !IsEventRoom(id) && CanShow(id));

    public bool IsNodeUnlock(int nodeId) =>
        DataVisiter.Instance.GetNodeConfigById(nodeId) is { } row
        && IsRoomUnlock(row.Nod_Room_ID)
        && GetRoom(row.Nod_Room_ID)?.Data.GetNodeStatus(nodeId) > RoomNode.Status.Lock;

    public bool IsNodeOwned(long nodeId) =>
        DataVisiter.Instance.GetNodeConfigById(nodeId) is { } row && GetRoom(row.Nod_Room_ID)?.Data.IsNodeOwned(nodeId) == true;

    /// <summary>Stars for the cheapest place that has a bubble; 0 when none has.</summary>
    public int GetDecorLeastCost() =>
        CurrentInRoom?.Data.SuggestNodesDic.Values.Select(static node => RoomData.PriceOf(node).count).DefaultIfEmpty().Min()
        ?? 0;

    private bool CanShow(int roomId) => roomId > 0 && LevelResVisiter.Instance.IsRoomResReady(roomId) && !broken.Contains(roomId);

    // The rooms still use the records of the old save. A running show would pay its chest and open its next room in the new one.
    private void OnSaveReplaced(ProfileReplacedEvent _)
    {
        if (CurrentInRoom is not null)
        {
            StateInHome.Instance.Exit();
            SeaView.Show();
        }
        ClearAllRoomsCache();
        jumpToRoomId = -1;
        LastEnterRoomId = 0;
        PlayingChapterId = 0;
    }

    private bool TryBuild(Room room)
    {
        ExitRoom();
        CurrentInRoom = room;
        room.InitGraphic();
        room.InitAlongWithNodeGraphic();
        if (room.IsCurrentRoomReady())
            return true;
        broken.Add(room.Id);
        ExitRoom();
        return false;
    }

    // A design that was won opens its place.
    private void OnRewardRoomItem(int itemId)
    {
        if (DataVisiter.Instance.GetNodeConfigByItem(itemId) is not { } node)
            return;
        GetRoom(node.Nod_Room_ID)?.Data.UnlockNode(node.Id);
        Decoration?.UpdateBubbles();
    }
}
