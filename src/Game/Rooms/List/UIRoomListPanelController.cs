using System.Collections;
using Engine;
using Engine.Animation;
using Engine.Input;
using Engine.UI;
using Game.Common;
using Game.Config;
using Game.Config.Rooms;
using Game.Homecoming;
using Game.UI;
using Game.Wallet;

namespace Game.Rooms;

/// <summary>
/// All rooms of the hotel, side by side: the way back into any that is open. Opened with a room's id, it shows that room opening.
/// </summary>
[WindowPath(UINameConst.RoomListPanelUI)]
public sealed partial class UIRoomListPanelController : UIWindow
{
    private const float GlideSeconds = 0.5f;
    private const float BeforeFlight = 1;
    private const float FlightSeconds = 0.8f;
    private const float UnlockSeconds = 2;

    private readonly List<RoomCell> cells = [];
    private ScrollView list = null!;
    private Button enter = null!;
    private RoomCell? selected;
    private Action? unlockEndCb;
    private int unlockRoomId;
    private bool takesTaps;
    private bool leadsIntoRoom;

    /// <summary>The list while it is open.</summary>
    public static UIRoomListPanelController? Instance =>
        UIManager.Instance.GetOpenedWindowByPath<UIRoomListPanelController>(UINameConst.RoomListPanelUI);

    public bool InUnlockShow => unlockRoomId > 0;

    public override bool IsLocked => InUnlockShow;

    protected internal override bool IsSpent => true;

    private static RoomManager Rooms => RoomManager.Instance;

    public static void Show() => Open();

    /// <summary>Calls back once, when the player has seen it.</summary>
    public static void ShowUnlockRoom(int roomId, Action callback) => Open(roomId, callback);

    /// <summary>
    /// The rooms in the order of their table; of two rows with one id the later stands in the place of the first.
    /// </summary>
    public static List<TableRoom> GetRooms() =>
        [.. HomeConfigModel.Instance.GetRoomList().GroupBy(static row => row.Id).Select(static rows => rows.Last())];

    public override bool OnBackKey()
    {
        if (!InUnlockShow && !IsClosing)
            LeaveAloud(intoRoom: null);
        return true;
    }

    protected override void PrivateAwake()
    {
        list = GetItem<ScrollView>("Scroll View");
        enter = BindClick("EnterButton", OnClickEnterBtn);
        BindClick("ExitBtn", OnClickExitBtn);
        // A tap between two cards does not close the list.
        Quiet(list.Node.Listen().Swallow());
        var shade = GetItem("Shade")
            .Listen()
            .On(PointerKind.Click, touch =>
            {
                // She may have swiped below the cards.
                if (takesTaps && !touch.IsSwipe)
                    OnBackKey();
            });
        // It lies over the room button, which has opened the list.
        shade.Careful = true;
        Quiet(shade);
        var rooms = GetRooms().Select(static row => Rooms.GetRoom(row.Id)!).ToList();
        CommonUtils.FillList(list.Content!, rooms.Count, (i, node) =>
        {
            var cell = new RoomCell(node, rooms[i]);
            node.Name = $"Room{cell.Room.Id}";
            node.GetOrAdd<Button>().OnClick(() => OnTap(cell));
            cells.Add(cell);
        });

        static void Quiet(PointerListener listener)
        {
            listener.Lifts = false;
            listener.Invites = static _ => false;
        }
    }

    protected override void OnOpenWindow(object[] objs)
    {
        unlockRoomId = Optional<int>(objs, 0);
        unlockEndCb = Optional<Action>(objs, 1);
        HomeBar.HideOtherUIForPopPanel();
        QZ7Utils.EnableBlur(true);
        SolitaireBIManager.Instance.SendGameEvent("GameEventPopShowRoomChoose");
        GetItem("ExitBtn").Active = !InUnlockShow;
        list.Interactable = !InUnlockShow;
        // During the show the cards are pictures, not buttons.
        foreach (var cards in (GameObject[])[list.Node, GetItem("MiddleGroup")])
            cards.GetOrAdd<Group>().BlocksPointers = !InUnlockShow;
        GetItem("Tip").Active = false;
        selected = cells.Find(static cell => cell.Room == Rooms.CurrentInOrStrorageRoom);
        foreach (var cell in cells)
        {
            cell.SetItem(isLocked: !cell.Room.IsUnlock || cell.Room.Id == unlockRoomId, InUnlockShow);
            cell.Node.Active = false;
        }
        selected?.Light(true);
        GetItem("Hint").Active = !InUnlockShow && cells.Exists(cell => !cell.IsLocked && cell != selected);
        // The first and the last card can also stand in the middle.
        var side = (Screen.Canvas.X - list.Content!.Children[0].Size.X) / 2;
        list.Content!.Get<HorizontalLayout>()!.Padding = new Vector4(side, 0, side, 0);
        StartRoutine(ShowFlow());
        if (InUnlockShow)
            return;
        takesTaps = true;
        if (selected is not null)
            ShowTip(selected.Room.Data.RoomConfig.RoomTips);
    }

    // The button stands below the chosen card, wherever the list has it.
    protected override void Tick(float dt)
    {
        if (selected is null)
            return;
        var most = (Screen.Canvas.X - enter.Node.Size.X) / 2 - 20;
        var at = Math.Clamp(selected.Node.CanvasPosition.X, -most, most);
        enter.Node.CanvasPosition = enter.Node.CanvasPosition with { X = at };
    }

    protected override void OnCloseWindow(bool destroy)
    {
        QZ7Utils.EnableBlur(false);
        cells.ForEach(static cell => cell.Release());
        if (!leadsIntoRoom)
            HomeBar.BackHome();
    }

    private static void Open(params object[] objs) =>
        UIManager.Instance.OpenWindow<UIRoomListPanelController>(UIWindowType.Normal, objs);

    private void OnTap(RoomCell cell)
    {
        if (!takesTaps)
            return;
        if (cell.IsLocked)
        {
            cell.Rattle();
            return;
        }
        AudioManager.Instance.PlaySound("sfx_ui_Common_ClickButton");
        if (cell == selected)
            return;
        selected?.Light(false);
        selected?.Play("normal");
        selected = cell;
        cell.Light(true);
        cell.Play("loop");
        var isElsewhere = cell.Room != Rooms.CurrentInOrStrorageRoom;
        // At the edge of the screen the button may stand below another card.
        if (isElsewhere)
            GetItem<Label>("EnterButton/Label").Text = LocalizationManager.Say(
                "UI_roomlist_enter",
                Label.Translate(cell.Room.Data.RoomName)
            );
        EnableEnterButton(isElsewhere);
        ShowTip(cell.Room.Data.RoomConfig.RoomTips);
    }

    private void EnableEnterButton(bool active)
    {
        var isEnabled = enter.Node.Active && enter.Interactable;
        if (active == isEnabled)
            return;
        enter.Node.Active = true;
        enter.Interactable = active;
        GetItem("Hint").Active = !active;
        enter.Node.Get<Animator>()?.Play(active ? "appear" : "disappear", () => enter.Node.Active = active);
    }

    private void ShowTip(string key)
    {
        var tip = GetItem("Tip");
        var text = GetItem<Label>("Tip/BG/Text");
        if (tip.Active && text.Key == key)
            return;
        text.Key = key;
        tip.Active = true;
        tip.Get<Animator>()?.Play("appear");
    }

    // The cards appear one after another. Then the list moves to the room that she is in, or to the one that opens.
    private IEnumerator ShowFlow()
    {
        foreach (var cell in cells)
        {
            cell.Node.Active = true;
            cell.Play(cell == selected ? "loop_appear" : "appear");
            yield return null;
        }
        Layouts.Rebuild(list.Node);
        if (InUnlockShow)
            StartRoutine(ShowUnlockRoomImp());
        else if (selected is not null)
            list.ShowNode(selected.Node, GlideSeconds);
    }

    private IEnumerator ShowUnlockRoomImp()
    {
        if (cells.Find(cell => cell.Room.Id == unlockRoomId) is { } from)
        {
            list.ShowNode(from.Node, GlideSeconds);
            ShowTip(from.Room.Data.RoomConfig.RoomTips);
            yield return Wait.Seconds(BeforeFlight);
            var stage = new RoomCell(GetItem("MiddleGroup/RoomItem"), from.Room);
            stage.SetItem(isLocked: true, inShow: true);
            GetItem("MiddleGroup").Active = true;
            GetItem("Rays").Active = true;
            // The flight ends where the card is now. It begins in the next frame, from where the card is put below.
            stage.Node.ScaleTo(stage.Node.Scale, FlightSeconds).SetEase(Ease.InOutSine);
            stage.Node.MoveTo(Vector2.Zero, FlightSeconds).SetEase(Ease.InOutSine);
            stage.Node.CanvasPosition = from.Node.CanvasPosition;
            stage.Node.Scale = Vector2.One;
            from.Node.Scale = Vector2.Zero;
            list.Node.FadeTo(0, FlightSeconds / 2);
            yield return Wait.Seconds(FlightSeconds);
            stage.Play("unlock");
            AudioManager.Instance.PlaySound("sfx_room_decor_Unlock");
            GetItem<Label>("Ribbon/Label").Key = "UI_roomlist_new";
            GetItem("Ribbon").PunchScale(0.15f, 0.4f);
            yield return Wait.Seconds(UnlockSeconds);
        }
        LeaveAloud(unlockEndCb);
    }

    private void OnClickExitBtn()
    {
        if (takesTaps)
            Leave(intoRoom: null);
    }

    private void LeaveAloud(Action? intoRoom)
    {
        AudioManager.Instance.PlaySound("sfx_ui_Common_ClickButton");
        Leave(intoRoom);
    }

    // With a way into another room, the home bar stays away.
    private void Leave(Action? intoRoom)
    {
        takesTaps = false;
        leadsIntoRoom = intoRoom is not null;
        Close(intoRoom);
    }

    private void OnClickEnterBtn()
    {
        if (!takesTaps || selected is null)
            return;
        var roomId = selected.Room.Id;
        if (LevelResVisiter.Instance.IsRoomResReady(roomId))
            Leave(() => Rooms.EnterNormalRoomFromHomeState(roomId));
        else
            RvRestaurantDownloadController.ShowLackRes(roomId);
    }
}
