using Engine.Animation;
using Engine.Drawing;
using Engine.Platform;
using Engine.UI;
using Game.Common;
using Game.Homecoming;
using Game.Rooms.Model;
using Game.UI;

namespace Game.Rooms;

/// <summary>The midsummer ball after the last room: in the ballroom as she furnished it, with a post card of each room.</summary>
[WindowPath(Path)]
public sealed class UIHotelCompleteController : UIWindow
{
    public const string Path = "Home/UIHotelComplete";

    private const float BetweenCards = 0.12f;
    private const float Pitch = 143;
    private const float Step = 6;

    // In a guest's dance.
    private const int Beats = 4;

    // As in the clips of the guests and lanterns: all change their pose together, so that most pictures need not draw anybody.
    private const float PosesASecond = 24.264f;

    private const int Quality = 90;

    private readonly List<Character> figures = [];
    private float danced;
    private float shown;
    private Sprite? ballroom;
    private Action? onSeen;

    protected override void PrivateAwake()
    {
        isPlayDefaultOpenAudio = false;
        figures.AddRange(Node.GetBelow<Character>());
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
        ballroom = PhotoOf(rooms[^1]);
        GetItem<Image>("Ballroom").Sprite = ballroom;
        CommonUtils.FillList(GetItem("Root/Rooms"), rooms.Count, (i, card) =>
        {
            var isUpper = i % 2 == 1;
            GetItem<Image>("Picture", card).Sprite = RoomPhotos.Of(rooms[i]);
            card.Position = new Vector2((i - (rooms.Count - 1) / 2f) * Pitch, isUpper ? Step : -Step);
            card.Scale = Vector2.Zero;
            card.Rotation = isUpper ? -2.5f : 3;
            card.ScaleTo(1, 0.35f).SetEase(Ease.OutBack).SetDelay(0.2f + i * BetweenCards);
        });
        foreach (var figure in figures)
            figure.Play(figure.Has("waltz") ? "waltz" : "happy");
        // Each a beat behind its neighbour: they all keep time, and no two side by side do the same.
        foreach (var row in new[] { GetItem("Lanterns"), GetItem("Stage/Dancers/Guests") })
        foreach (var (i, dancer) in row.GetBelow<Animator>().Index())
            dancer.Play("dance", from: i % Beats * dancer.Length("dance") / Beats);
    }

    protected override void Tick(float dt)
    {
        if (dt == 0)
            return;
        danced += dt;
        var pose = MathF.Floor(danced * PosesASecond + 0.25f) / PosesASecond;
        foreach (var figure in figures)
            figure.Speed = (pose - shown) / dt;
        shown = pose;
    }

    // Only the button calls onSeen. When another window has closed this one, the ball was not seen and comes again.
    protected override void OnCloseWindow(bool destroy)
    {
        foreach (var card in GetItem("Root/Rooms").Children)
            GetItem<Image>("Picture", card).Sprite?.Release();
        ballroom?.Release();
        HomeBar.BackHome();
    }

    // As large as the room is drawn: in a large window that is a little soft, as suits what is behind the guests. A photo in JPEG
    // is opaque, so the living room behind it is not drawn.
    private static Sprite PhotoOf(Room room)
    {
        if (room != RoomManager.Instance.CurrentInRoom || RoomManager.Instance.ScreenShotCamera(Room.DesignSize) is not { } photo)
            return RoomPhotos.Of(room);
        var opaque = Sprite.From(Picture.ToJpeg(photo, Quality))!;
        photo.Release();
        return opaque;
    }
}
