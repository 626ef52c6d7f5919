using Engine.Animation;
using Engine.UI;
using Game.Common;
using Game.Homecoming;
using Game.UI;

namespace Game.Rooms;

/// <summary>The thanks after the last room, with a post card of each.</summary>
[WindowPath(Path)]
public sealed class UIHotelCompleteController : UIWindow
{
    public const string Path = "Home/UIHotelComplete";

    private const float BetweenCards = 0.12f;
    private const float Pitch = 143;

    // To a guest's dance.
    private const int Beats = 4;

    private Action? onSeen;

    protected override void PrivateAwake()
    {
        isPlayDefaultOpenAudio = false;
        BindClick("Root/CloseButton", () =>
        {
            if (!IsClosing)
                Close(onSeen);
        });
    }

    protected override void OnOpenWindow(object[] objs)
    {
        onSeen = Optional<Action>(objs, 0);
        AudioManager.Instance.PlaySound("sfx_ui_Hotel_complete");
        var rooms = UIRoomListPanelController.GetRooms().ConvertAll(static row => RoomManager.Instance.GetRoom(row.Id)!);
        CommonUtils.FillList(GetItem("Root/Rooms"), rooms.Count, (i, card) =>
        {
            GetItem<Image>("Picture", card).Sprite = RoomPhotos.Of(rooms[i]);
            card.Position = new Vector2((i - (rooms.Count - 1) / 2f) * Pitch, 0);
            card.Scale = Vector2.Zero;
            card.Rotation = i % 2 == 0 ? 2.5f : -2;
            card.ScaleTo(1, 0.35f).SetEase(Ease.OutBack).SetDelay(0.2f + i * BetweenCards);
        });
        foreach (var figure in Node.GetBelow<Character>())
            figure.Play("happy");
        // Each a beat behind its neighbour: they all keep time, and no two side by side do the same.
        foreach (var row in new[] { GetItem("Stage/Lanterns"), GetItem("Stage/Dancers/Guests") })
        foreach (var (i, dancer) in row.GetBelow<Animator>().Index())
            dancer.Play("dance", from: i % Beats * dancer.Length("dance") / Beats);
    }

    // Only the button calls onSeen. When another window has closed this one, the thanks were not read and come again.
    protected override void OnCloseWindow(bool destroy)
    {
        foreach (var card in GetItem("Root/Rooms").Children)
            GetItem<Image>("Picture", card).Sprite?.Release();
        HomeBar.BackHome();
    }
}
