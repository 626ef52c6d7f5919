/*
 * Runs the map of one world, from its layout to the zoom into a hotel. Awake finds the nodes;
 * OnOpenWindow then makes planes and hotels, lays out the pages and only then calls Begin, which
 * needs them all. A page that comes to rest and a tapped hotel both lead to Choose, unless that
 * hotel is chosen already; it sets the shared chosen field and refreshes the play button, room
 * window and seaplane. While a page shows a plane, chosen is null.
 */
using Engine;
using Engine.Animation;
using Game.Common;
using Game.Config.Hotel;
using Game.Frame;
using Game.Rooms;
using Game.UI;

namespace Game.Hotel;

/// <summary>One world: its hotels, a page for each, and the planes between them.</summary>
public sealed partial class WorldMapChapter : Component, IWorldMap
{
    // Stands for no world, as -1 does.
    private const int NoWorld = 9999;

    // The picture is at least this much enlarged, and this much wider than the screen. The pages in the table are made for
    // TablePlay units to either side.
    private const float Zoom = 1.2f;
    private const float Overhang = 1.14f;
    private const float TablePlay = 308;

    // How far the chosen hotel is above the middle of the screen, where the picture allows.
    private const float Raised = 20;

    private readonly EventListeners events = new();
    private readonly List<Vector2> pages = [];
    private WorldMapController window = null!;
    private WorldMapScroll paging = null!;
    private GameObject content = null!;
    private Seaplane seaplane = null!;
    private RestaurantCellController? chosen;
    private Vector2 laidOutFor;
    private bool isEnterRoom;

    public List<RestaurantCellController> ItemRoots { get; } = [];

    public HotelWorldConfig tableChapter { get; private set; } = null!;

    /// <summary>
    /// With a plane back, page 0 is that plane's, so the hotel at index 0 has page 1.
    /// </summary>
    private int FirstHotelPage => preWorld is null ? 0 : 1;

    /// <summary>
    /// False during the show of a new hotel, so that its rooms stay out of reach until EndShow
    /// clears unlocking.
    /// </summary>
    private bool CanEnterChosen =>
        unlocking is null && chosen is { MapModel.IsUnlocked: true, CurState: not DisplayState.Download };

    /// <summary>False for the numbers that stand for none.</summary>
    public static bool IsWorld(int worldId) => worldId is >= 0 and not NoWorld;

    public static WorldMapChapter? Create(string assetPath, GameObject parent) =>
        WorldPiece.TryCreate<WorldMapChapter>(assetPath, parent);

    public void OnOpenWindow(int cid, int chooseMapId, bool showArrive)
    {
        var tables = HotelConfigManager.Instance;
        tableChapter = tables.WorldConfigDic[cid];
        CreatePlanes();
        // Stops at the first hotel without a page, place or tree and skips none, so an index in
        // ItemRoots is also the index in ScrollPagePos.
        foreach (var map in tables.WorldMapsCofnigDic[cid].Take(tableChapter.ScrollPagePos.Count))
        {
            var number = ItemRoots.Count + 1;
            if (content.TryFind($"RestaurantPos{number}") is not { } place)
                break;
            var cell = RestaurantCellController.Create($"{WorldPiece.FolderOf(cid)}RestaurantCell{number}", place);
            if (cell is null)
                break;
            cell.SetData(new HotelRestaurantModel(map), OnCellDownloadEnd);
            cell.ClickedAction = ClickRestaurantAction;
            ItemRoots.Add(cell);
        }
        LayOut();
        AudioManager.Instance.PlayMusic(tableChapter.worldBGM, loop: true);
        CurrencyUtils.InsUi.ChangeWorldCoin(cid);
        Begin(ItemRoots.Find(cell => cell.MapId == chooseMapId), showArrive);
    }

    public void OnPageChanged(int pageIndex)
    {
        // On a plane's page the index is -1 or one past the last hotel; both give null, and no
        // hotel stays chosen.
        if (ItemRoots.ElementAtOrDefault(pageIndex - FirstHotelPage) is { } cell)
            OnChooseRestaurant(cell);
        else
            HideCurMapName();
    }

    /// <summary>Called when a hotel was tapped. The number is its map's id, which is not needed here.</summary>
    public void ClickRestaurantAction(int number, RestaurantCellController cell)
    {
        if (cell == chosen)
            TryShowRoomSelect();
        else
            GoTo(cell);
    }

    public void OnChooseRestaurant(RestaurantCellController cell)
    {
        if (cell == chosen)
            TryShowRoomSelect();
        else
            Choose(cell);
    }

    public void RefreshCurChooseRestaurant()
    {
        // Read once, before the window opens. When it is true, chosen is not null, which the uses
        // below rely on.
        var isOpen = CanEnterChosen;
        window.Offer(isOpen ? chosen!.MapId : null);
        if (isOpen)
        {
            UIManager.Instance.OpenWindow(UINameConst.UIRoomSelect, UIWindowType.Fixed, chosen!.MapModel.StaticData);
            seaplane.FlyTo(MooringOf(chosen), HopSeconds);
        }
        TryShowRoomSelect();
    }

    public void TryShowRoomSelect()
    {
        if (CanEnterChosen)
            RoomSelectController.Instance?.PlayFadeIn();
        else
            RoomSelectController.Instance?.PlayFadeOut();
    }

    public void OnCellDownloadEnd(RestaurantCellController cell)
    {
        // A hotel that was downloading could not be entered; choosing it again brings its button,
        // rooms and seaplane up to date.
        if (cell == chosen)
            Choose(cell);
    }

    public void HideCurMapName()
    {
        chosen?.SetSelected(false);
        chosen = null;
        RefreshCurChooseRestaurant();
    }

    protected override void Awake()
    {
        window = Node.GetAbove<WorldMapController>()!;
        content = Node.Find("Root/Scroll View/Viewport/Content")!;
        seaplane = content.Find("Seaplane")!.Add<Seaplane>();
        paging = Node.Find("Root/Scroll View")!.Add<WorldMapScroll>();
        // A slow sideways drag must cover this share divided by the number of pages: with five
        // pages, 0.012 of the whole scroll range.
        paging.DragMaxDeltaOfScreen = 0.06f;
        paging.DelegatePageChanged = OnPageChanged;
        events.Add(EventEnum.StartDragWorldBg, static _ => RoomSelectController.Instance?.PlayFadeOut());
        events.Add<int, int>(EventEnum.StartEnterRoom, OnStartEnterRoom);
    }

    protected override void Update(float dt)
    {
        // No pages means OnOpenWindow has not laid out the map yet, and LayOut would find neither
        // table row nor planes.
        if (pages.Count > 0 && laidOutFor != Screen.Canvas)
            LayOut();
    }

    protected override void OnDestroy() => events.RemoveAll();

    private void GoTo(RestaurantCellController cell)
    {
        // The hotel is chosen right here, so the arrival at its page need not be reported.
        paging.GotoPage(PageOf(cell), -1, invokePageChanged: false);
        Choose(cell);
    }

    private void Choose(RestaurantCellController cell)
    {
        if (cell != chosen)
            chosen?.SetSelected(false);
        chosen = cell;
        cell.SetSelected(true);
        RefreshCurChooseRestaurant();
    }

    private int PageOf(RestaurantCellController cell) => FirstHotelPage + ItemRoots.IndexOf(cell);

    private Vector2 MooringOf(RestaurantCellController cell) =>
        cell.Node.Parent!.Position + cell.Node.Parent.Find("Mooring")!.Position;

    private void LayOut()
    {
        laidOutFor = Screen.Canvas;
        // The overhang keeps the zoomed picture at least 1.14 times the canvas both ways, so play
        // is never negative and Clamp gets a valid range.
        var needed = laidOutFor * Overhang / content.Size;
        var zoom = Math.Max(Zoom, Math.Max(needed.X, needed.Y));
        // How far the picture can shift to either side: 2000 units wide at zoom 1.2 on a canvas of
        // 1000 gives 700.
        var play = (content.Size * zoom - laidOutFor) / 2;
        content.Scale = new Vector2(zoom);
        pages.Clear();
        if (preWorld is not null)
            Add(tableChapter.PrePagePos, preWorld.Node);
        foreach (var (x, cell) in tableChapter.ScrollPagePos.Zip(ItemRoots))
            Add(x, cell.Node);
        Add(tableChapter.PostPagePos, NextWorldController.Node);
        paging.SetPages(pages);

        void Add(float x, GameObject shown)
        {
            // A table value of 154 is half of TablePlay, so with a play of 700 it becomes 350. The
            // height comes from the place itself: at 100 and zoom 1.2 it is 20 - 120 = -100,
            // before the clamp.
            var page = new Vector2(x / TablePlay * play.X, Raised - shown.Parent!.Position.Y * zoom);
            pages.Add(Vector2.Clamp(page, -play, play));
        }
    }

    private void OnStartEnterRoom(int roomId, int mapId)
    {
        // With no hotel chosen the event still counts, and the zoom then goes to the middle.
        var isOfAnother = chosen is not null && chosen.MapId != mapId;
        if (isEnterRoom || isOfAnother)
            return;
        isEnterRoom = true;
        chosen?.PlayAnimaOutNameObj();
        ClearScreen();
        var root = Node.Find("Root")!;
        var door = chosen?.Node.CanvasPosition ?? Vector2.Zero;
        // The pivot is a share of the root's size, so the zoom closes in on the hotel: 200 right
        // of the middle on a root 1000 wide gives 0.7.
        root.Pivot = new Vector2(0.5f) + door / root.Size;
        root.ScaleTo(1.6f, 1).SetEase(Ease.InOutSine);
        // The scene changes halfway through the one-second zoom; until then isEnterRoom turns
        // further requests away.
        Tweens.Delay(
            0.5f,
            () =>
            {
                isEnterRoom = false;
                RoomManager.Instance.SetEnterRoomId(roomId);
                SceneFsm.mInstance.ChangeSceneWithEffect(SceneType.Home, mapId: mapId);
            },
            Node
        );
    }

    private void ClearScreen()
    {
        window.ShowBar(false);
        RoomSelectController.Instance?.PlayOutAnima();
    }
}
