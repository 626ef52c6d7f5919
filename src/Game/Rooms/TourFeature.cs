/*
 * Ties the room tour to the home screen: Plug adds the dialogue check and the condition that holds
 * the home, then registers sample windows for developers. Samples that need the look of a finished
 * room go through InFinale, and those that need furniture to show go through WithDesigns, which
 * borrows a room if none is on screen.
 */
using Game.Frame;
using Game.Homecoming;
using Game.Rooms.Model;
using Game.UI;
using Sdk.Storage;

namespace Game.Rooms;

/// <summary>From one room to the next: the list, the chest, pictures, downloads, and rooms that are only visited.</summary>
public sealed class TourFeature : Feature
{
    private static RoomManager Rooms => RoomManager.Instance;

    public override void Plug(Sockets game)
    {
        game.AtHome("RoomEnterDialogueCheck", static () => Rooms.RoomEnterDialogueCheck());
        // Asked anew each time, so a visit to a post card's room counts until DeInit, which
        // ReturnNormalRoom runs only behind the curtain.
        game.HoldHomeWhile(static () => UIRoomListPanelController.Instance is not null || PostCardRoomModel.I.IsInside);
        Samples(game);
    }

    private static void Samples(Sockets game)
    {
        game.Sample(UINameConst.RoomListPanelUI, UIRoomListPanelController.Show);
        game.Sample(UINameConst.RoomListPanelUI + " unlock", static () =>
            UIRoomListPanelController.ShowUnlockRoom(2, static () => { })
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
        // The suffix keeps this entry apart from the one above for the same window: that one
        // stands at 0.6 of a download, this one is initialised with 1.
        game.Sample(RvRestaurantDownloadController.Path + " done", static () =>
            UIManager.Instance.OpenWindow<RvRestaurantDownloadController>(UIWindowType.PopupTip)?.Init(1)
        );
    }

    /// <summary>Opens a sample of a room's end, where the home bar is hidden.</summary>
    internal static Action InFinale(Action show) =>
        () =>
        {
            // Runs when the sample is opened, not when it is registered, since InFinale only
            // returns the action.
            HomeBar.Instance?.SetAllUIToOut();
            show();
        };

    // Shows some designs of the room on screen. Without a room, the lobby is shown meanwhile.
    private static void WithDesigns(Action<List<RoomItem>> show)
    {
        // Remembered before entering, so that only a room entered here is left again at the end.
        var isEmpty = Rooms.CurrentInRoom is null;
        if (isEmpty)
            Rooms.EnterRoom(1);
        // Takes the first current design of the third to seventh place: a room with four places
        // gives two designs, one with two gives an empty list. Each place used needs at least one
        // design.
        show([
            .. Rooms.CurrentInRoom?.AllNodesDic.Values.Skip(2).Take(5).Select(static node => node.ItemListWithOutOld[0]) ?? [],
        ]);
        if (isEmpty)
            Rooms.ExitRoom();
    }
}
