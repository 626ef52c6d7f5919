using System.Collections;
using Engine;
using Game.Common;
using Game.Config.Hotel;
using Game.Rooms;
using Game.UI;

namespace Game.Hotel;

// The flight to a hotel that has just opened, and those from world to world.
public sealed partial class WorldMapChapter
{
    private const float HopSeconds = 1.8f;
    private const float FlightSeconds = 3;
    private const float CheerSeconds = 2;
    private const float BurstAfter = 0.45f;

    private PreWorldController? preWorld;
    private RestaurantCellController? wanted;
    private RestaurantCellController? unlocking;
    private WorldPlane? landing;
    private Routine? show;

    public NextWorldController NextWorldController { get; private set; } = null!;

    private static bool IsInSight => !UIManager.Instance.IsWindowOpen(UINameConst.WorldLoadingUI) && !Curtain.IsAnyShown;

    public void GoNextBtnClicked() => Go(tableChapter.Post_Id, toLast: false);

    public void GoPreBtnClicked() => Go(tableChapter.Pre_Id, toLast: true);

    public void ChangeWorld(int worldId, bool toLast)
    {
        var tables = HotelConfigManager.Instance;
        if (!tables.WorldConfigDic.ContainsKey(worldId) || !tables.WorldMapsCofnigDic.TryGetValue(worldId, out var maps))
            return;
        RoomManager.Instance.SetCurrentChapter(worldId);
        window.CloseWindowWithinUIMgr(destroy: false);
        var map = toLast ? maps[^1] : maps[0];
        WorldLoadingUIController.Open(worldId, map.MapId, OnNewWorldLoadingFinish, showArrive: true);
    }

    public void OnNewWorldLoadingFinish(bool success)
    {
        if (success)
            return;
        RoomManager.Instance.SetCurrentChapter(tableChapter.WorldId);
        SceneFsmChapter.OpenWorldMap(tableChapter.WorldId, ClientMgr.Instance.CurMapId, showArrive: false);
    }

    /// <summary>Ends the show of a new hotel, which then stands open.</summary>
    public void EndShow()
    {
        if (unlocking is not { } cell)
            return;
        show?.Stop();
        unlocking = null;
        landing?.Node.Active = true;
        landing?.ArriveAction = null;
        seaplane.Moor(MooringOf(cell));
        cell.EndUnlockAnima();
        GoTo(cell);
        window.ShowBar(true);
    }

    /// <summary>A plane takes off: nothing else is left on the screen.</summary>
    internal void OnTakeOff()
    {
        ClearScreen();
        HideCurMapName();
    }

    private void Go(int worldId, bool toLast)
    {
        AudioManager.Instance.PlaySound("sfx_newmap_unlock");
        if (worldId is >= 0 and < NoWorld)
            ChangeWorld(worldId, toLast);
    }

    private void CreatePlanes()
    {
        var folder = WorldPiece.FolderOf(tableChapter.WorldId);
        if (content.TryFind("PreWorldPos") is { } place)
            preWorld = PreWorldController.Create(folder + "PreWorld", place);
        preWorld?.NextAction = GoPreBtnClicked;
        NextWorldController = NextWorldController.Create(folder + "NextWorld", content.Find("NextWorldPos")!);
        NextWorldController.tableChapter = tableChapter;
        NextWorldController.NextAction = GoNextBtnClicked;
    }

    // The map opens as it was before the news, which Show then tells: a plane lands, a hotel opens, or a lesson points at the plane
    // to the next world.
    private void Begin(RestaurantCellController? cell, bool showArrive)
    {
        var leadsOn = HotelMapModel.Instance.MarkShowWorldUnlock;
        HotelMapModel.Instance.MarkShowWorldUnlock = false;
        wanted = cell;
        if (showArrive)
            landing = preWorld is not null ? preWorld : NextWorldController;
        // A hotel in the next world keeps its mark until the player has flown there.
        if (!leadsOn && cell is not null && TakeMark(cell))
            unlocking = cell;

        var start = unlocking is null ? cell : BeforeUnlocking(unlocking);
        if ((start ?? ItemRoots.FirstOrDefault()) is { } moored)
            seaplane.Moor(MooringOf(moored));
        paging.Init(Node.Find<Engine.UI.ScrollView>("Root/Scroll View")!, pages, FirstPage(start, leadsOn), report: false);

        if (landing is not null || unlocking is not null)
            window.ShowBar(false, atOnce: true);
        else if (cell is not null && !leadsOn)
            OnChooseRestaurant(cell);
        show = StartRoutine(Show(cell, leadsOn));
    }

    // True once for a hotel that has just opened. A mark that names no hotel is for the one that the map is opened for.
    private static bool TakeMark(RestaurantCellController cell)
    {
        var marks = HotelMapModel.Instance;
        if (!marks.MarkShowMapUnlock || (marks.MarkedMapId != 0 && marks.MarkedMapId != cell.MapId))
            return false;
        marks.MarkShowMapUnlock = false;
        marks.MarkedMapId = 0;
        return true;
    }

    // Locks the new hotel once more, and returns the one before it: from there the seaplane will fly to it.
    private RestaurantCellController BeforeUnlocking(RestaurantCellController cell)
    {
        cell.SetDisplayState(DisplayState.Locked);
        return ItemRoots.ElementAtOrDefault(ItemRoots.IndexOf(cell) - 1) ?? cell;
    }

    // The plane back is on the first page, that to the next world on the last.
    private int FirstPage(RestaurantCellController? start, bool leadsOn)
    {
        if (leadsOn || landing is NextWorldController)
            return pages.Count - 1;
        return landing is null && start is not null ? PageOf(start) : 0;
    }

    private IEnumerator Show(RestaurantCellController? cell, bool leadsOn)
    {
        landing?.Node.Active = false;
        landing?.ArriveAction = () => OnLanded(cell);
        yield return Wait.Until(static () => IsInSight);
        if (landing is not null)
            yield return Wait.Seconds(landing.PlayArrive());
        if (unlocking is not null)
            yield return ShowMapUnlock(unlocking);
        else if (leadsOn)
            HotelWorldGuideManager.Instance.CheckGuide(HotelWorldGuideStepEnum.WorldUnlockGuide, 0);
    }

    private void OnLanded(RestaurantCellController? cell)
    {
        // The show of a hotel that opens now ends with the same.
        if (unlocking is not null)
        {
            window.PauseInteractive();
            return;
        }
        if (cell is not null)
            GoTo(cell);
        window.ShowBar(true);
    }

    private IEnumerator ShowMapUnlock(RestaurantCellController cell)
    {
        paging.Follow(PageOf(cell), FlightSeconds);
        if (seaplane.FlyTo(MooringOf(cell), FlightSeconds))
        {
            AudioManager.Instance.PlaySound("sfx_newmap_unlock");
            yield return Wait.Seconds(FlightSeconds);
        }
        AudioManager.Instance.PlaySound("sfx_map_HotelUnlock");
        var isOpen = false;
        cell.PlayUnlockAnima(() => isOpen = true);
        yield return Wait.Seconds(BurstAfter);
        var burst = GameObject.Instantiate(Resources.Load<GameObject>(WorldPiece.Folder + "UnLock_UI_TX")!, Node.Find("Root"));
        burst.CanvasPosition = cell.Node.CanvasMiddle;
        yield return Wait.Until(() => isOpen);
        yield return Wait.Seconds(CheerSeconds);
        EndShow();
    }
}
