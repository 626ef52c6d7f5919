/*
 * Fills one cell with a room's picture, name and progress, and turns a tap into a queued request
 * to enter that room. Show stores the two ids that ClickOnCell later sends, so it has to run
 * before a tap can name a room.
 */
using Engine;
using Engine.Drawing;
using Engine.UI;
using Game.Frame;
using Game.Rooms;
using Game.Rooms.Model;
using Game.UI;

namespace Game.Hotel;

/// <summary>One room in the strip; a tap leads into it.</summary>
public sealed class RoomSelectCellController : Component
{
    private int roomId;
    private int mapId;
    private Sprite? picture;

    public void Show(Room roomInfo, int map)
    {
        roomId = roomInfo.Id;
        mapId = map;
        Node.Active = true;
        var image = Node.Find<Image>("Bg/Image")!;
        var isOpen = roomInfo.IsUnlock;
        // The cell holds one picture at a time: the one from an earlier Show goes before the next
        // is taken, and OnDestroy releases the last.
        picture?.Release();
        picture = RoomPhotos.Of(roomInfo);
        image.Sprite = picture;
        image.Grey = !isOpen;
        Node.Find<Label>("Name")!.Key = roomInfo.Data.RoomName;
        new UIProgress(Node, "Progress", "Progress/ProgressText").SetData(roomInfo.OwnNodeCount, roomInfo.NodeCount, "{0}/{1}");
        Get<Button>()!.Interactable = isOpen;
        Node.Find("NameBG")!.Active = isOpen;
        Node.Find("Lock")!.Active = !isOpen;
    }

    public void Hide() => Node.Active = false;

    public void ClickOnCell()
    {
        if (LevelResVisiter.Instance.IsMapResReady(mapId))
            EventDispatcher.Queue(EventEnum.StartEnterRoom, roomId, mapId);
    }

    protected override void Awake() => Get<Button>()!.OnClick(ClickOnCell);

    protected override void OnDestroy() => picture?.Release();
}
