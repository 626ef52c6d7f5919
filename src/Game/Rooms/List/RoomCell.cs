using Engine;
using Engine.Animation;
using Engine.Drawing;
using Engine.UI;
using Game.Common;
using Game.Rooms.Model;
using Game.UI;

namespace Game.Rooms;

/// <summary>One room of the list, as a post card.</summary>
internal sealed class RoomCell(GameObject node, Room room)
{
    private Sprite? picture;

    public GameObject Node => node;

    public Room Room => room;

    public bool IsLocked { get; private set; }

    /// <summary>Our own picture of the room with all its furniture.</summary>
    public static Sprite PictureOf(int resId) => Sprites.Get($"WorldRoomIcon/roomlist_room_{resId:00}");

    /// <summary>
    /// Shows the room as it is now. While a new room is shown opening, the chests and the mark of the current room are hidden.
    /// </summary>
    public void SetItem(bool isLocked, bool inShow)
    {
        IsLocked = isLocked;
        picture = RoomPhotos.Of(room);
        Part<Image>("RoomIcon").Sprite = picture;
        Part<Image>("Locked/Dust").Sprite = PictureOf(room.ResId);
        Part<Image>("BottomGroup/Decorate").Sprite = Sprites.Get($"WorldRoomIconItem/roomlist_room_{room.ResId:00}_item");
        Part<Label>("TittleGroup/Content").Key = room.Data.RoomName;
        new UIProgress(Part("BottomGroup/ProgressGroup"), "Slider", "Content").SetData(
            room.FurnishedCount,
            room.NodeCount,
            "{0}/{1}"
        );
        Part("Locked").Active = isLocked;
        // The dust hides it whole.
        Part("RoomIcon").Active = !isLocked;
        Part("BottomGroup").Active = !isLocked;
        Part("BottomGroup/Done").Active = room.FurnishedCount == room.NodeCount;
        Part("Here").Active = !inShow && room == RoomManager.Instance.CurrentInOrStrorageRoom;
        new RoomRewardBox(Part("Box")).UpdateRoomInfo(room.Id);
        if (inShow)
            Part("Box").Active = false;
        // A locked room has no progress bar, so the chest stands in the middle.
        if (isLocked)
            Part("Box").Position = Part("Box").Position with { X = 0 };
        Light(false);
    }

    public void Release() => picture?.Release();

    public void Light(bool isOn)
    {
        Part("Light").Active = isOn;
        Part("BottomGroup/Decorate").Active = isOn;
    }

    public void Play(string state) => node.Get<Animator>()?.Play(state);

    public void Rattle()
    {
        AudioManager.Instance.PlaySound("sfx_ui_Common_Cancel");
        Part<Animator>("Locked/Lock").Play("loop");
    }

    private GameObject Part(string path) => node.Find("Root/" + path)!;

    private T Part<T>(string path)
        where T : class => Part(path).Get<T>()!;
}
