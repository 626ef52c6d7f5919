using Engine;
using Game.Config.Rooms;
using Game.Frame;
using Game.Home;
using Game.Homecoming;
using Game.Rooms.Model;
using Game.UI;
using Sdk.Storage;
using static Game.Frame.DebugCfg;

namespace Game.Rooms;

/// <summary>From one room to the next: the list, the chest, pictures, downloads, and rooms that are only visited.</summary>
public sealed class TourFeature : Feature
{
    private const int SampleRoom = RoomCommands.SampleRoom;
    private const float FetchSeconds = 3;

    private static RoomManager Rooms => RoomManager.Instance;

    public override void Plug(Sockets game)
    {
        game.AtHome("RoomEnterDialogueCheck", static () => Rooms.RoomEnterDialogueCheck());
        game.HoldHomeWhile(static () => UIRoomListPanelController.Instance is not null || PostCardRoomModel.I.IsInside);
        game.Commands("Home", static () =>
            Commands().Select(static command => command with { ClosesMenu = true, NeedsHome = true })
        );
        Samples(game);
    }

    private static IEnumerable<DebugCfg> Commands() =>
        [
            // For each command its name, and what it does.
            new("Post card room", static (_, _) =>
            {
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
            new("Run the home checks", static (_, _) => WorldCheckModel.Instance.RestartCheck()),
            new("Run one home check\nname", static (name, _) => WorldCheckModel.Instance.RunStep(name)),
        ];

    private static void Samples(Sockets game)
    {
        game.Sample(UINameConst.RoomListPanelUI, UIRoomListPanelController.Show);
        game.Sample(UINameConst.RoomListPanelUI + " unlock", static () =>
            UIRoomListPanelController.ShowUnlockRoom(2, static () => { })
        );
        game.Sample(
            UIRoomChestController.Path,
            InFinale(static () => UIRoomChestController.Show(UIRoomListPanelController.GetRooms()[0].CompleteRewards, null))
        );
        game.Sample(
            UIHotelCompleteController.Path,
            InFinale(static () => UIManager.Instance.OpenWindow(UIHotelCompleteController.Path))
        );
        game.Sample(UINameConst.UIFinishedRoomSaveShare, static () =>
            WithDesigns(static _ => UIManager.Instance.OpenWindow(UINameConst.UIFinishedRoomSaveShare))
        );
        game.Sample(UINameConst.UIUnlockPanel, static () =>
            WithDesigns(static designs => UIUnlockPanelController.Show(designs, null))
        );
        game.Sample(UINameConst.UIDeliveryPanel, static () =>
            WithDesigns(static designs =>
                UIDeliveryPanelController.Show(designs.ConvertAll(static item => new StorageItem { Id = item.GraphicId }), null)
            )
        );
        game.Sample(RvRestaurantDownloadController.Path, static () =>
            UIManager.Instance.OpenWindow<RvRestaurantDownloadController>(UIWindowType.PopupTip)?.OnDownloading(0.6f)
        );
        game.Sample(RvRestaurantDownloadController.Path + " done", static () =>
            UIManager.Instance.OpenWindow<RvRestaurantDownloadController>(UIWindowType.PopupTip)?.Init(1)
        );
    }

    /// <summary>Opens a sample of a room's end, where the home bar is hidden.</summary>
    internal static Action InFinale(Action show) =>
        () =>
        {
            UIMainGroupController.Instance?.SetAllUIToOut();
            show();
        };

    // Shows some designs of the room on screen. Without a room, the lobby is shown meanwhile.
    private static void WithDesigns(Action<List<RoomItem>> show)
    {
        var isEmpty = Rooms.CurrentInRoom is null;
        if (isEmpty)
            Rooms.EnterRoom(1);
        show([
            .. Rooms.CurrentInRoom?.AllNodesDic.Values.Skip(2).Take(5).Select(static node => node.ItemListWithOutOld[0]) ?? [],
        ]);
        if (isEmpty)
            Rooms.ExitRoom();
    }

    private static int FurnishedSample()
    {
        HomeConfigModel.Instance.Visit("Debug/SampleRoom");
        RoomsPast.Furnish(RoomsPast.Arrive(SampleRoom), int.MaxValue);
        return SampleRoom;
    }

    // Visits a room as an event does: it is downloaded in the background, and entered when it is complete.
    private static void VisitEventRoom()
    {
        LevelResVisiter.Instance.Source = new WithheldRoom(FurnishedSample(), FetchSeconds);
        var model = new GameObject("Event room").Add<ActivityRoomModel>();
        model.Init(SampleRoom);
        model.TryDownloadRoomRes();
        CommonTipsCtrl.Instance.OpenTips("UI_acitvity_download_tips");
        model.StartRoutine(Enter());

        System.Collections.IEnumerator Enter()
        {
            yield return Wait.Until(() => model.IsRoomResReady);
            Rooms.EnterNormalRoomFromHomeState(SampleRoom);
            model.Node.Destroy();
        }
    }
}
