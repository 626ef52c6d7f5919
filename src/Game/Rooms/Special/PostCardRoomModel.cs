using Game.Common;
using Game.Frame;
using Game.Rooms.Model;
using Game.UI;
using Sdk.Core;

namespace Game.Rooms;

/// <summary>
/// A visit to the room of a post card. It is only decorated: without bubbles, experience, chest or a next room.
/// </summary>
public sealed partial class PostCardRoomModel : Singletion<PostCardRoomModel>
{
    public static PostCardRoomModel I => Instance;

    /// <summary>-1 until a post card was chosen.</summary>
    public int PostCardRoomId { get; private set; } = -1;

    /// <summary>True while the rules for a post card's room apply.</summary>
    public bool IsInside { get; private set; }

    /// <summary>Opens the player's post cards; without it the room has no button for them.</summary>
    public Action? OpenPostCards { get; set; }

    private static RoomManager Rooms => RoomManager.Instance;

    public void Init(int roomId) => PostCardRoomId = roomId;

    /// <summary>When the room cannot be shown, the player gets a message and stays where she is.</summary>
    public void EntryPostCardRoom(Action? OnRoomInitOver = null)
    {
        var roomId = PostCardRoomId;
        // The bar over another post card's room closes.
        if (Rooms.CurrentInRoom?.Id != roomId && LevelResVisiter.Instance.IsRoomResReady(roomId))
            EventDispatcher.Tell(EventEnum.OnChangePostCardRoom);
        InTheDark(() =>
        {
            Rooms.EnterRoom(
                roomId,
                () => OnEnterPostCardRoomInit(OnRoomInitOver),
                _ =>
                {
                    if (Rooms.CurrentInRoom is null)
                        ReturnNormalRoom();
                }
            );
            if (Rooms.CurrentInRoom?.Id == roomId)
                InitInjector();
        });
    }

    public void OnEnterPostCardRoomInit(Action? OnInitUIOver)
    {
        EventDispatcher.Queue(EventEnum.OnEnterPostCardRoom);
        UIManager.Instance.OpenWindow<PostCardRoomMainUIController>(UIWindowType.Fixed);
        OnInitUIOver?.Invoke();
    }

    // The rules end only behind the curtain; otherwise bubbles would be seen for a moment.
    public void ReturnNormalRoom() =>
        InTheDark(() =>
        {
            DeInit();
            Rooms.EnterNormalRoomFromHomeState(Rooms.GetCurrentStorageRoomId(), showCutScene: false);
        });

    public void InitInjector() => Inject(true);

    public void DeInit()
    {
        if (IsInside)
            Inject(false);
    }

    // Runs a change of rooms behind a curtain, which opens as soon as it has closed.
    private static void InTheDark(Action change) =>
        CutSceneCtrl.Instance.Play(
            CutSceneCtrl.CutSceneType.Black,
            stage =>
            {
                if (stage == CutSceneCtrl.StageIndex.CoverScreen)
                    change();
            },
            stayTime: 0
        );

    private void Inject(bool on)
    {
        IsInside = on;
        var hooks = MethodInjector.I;
        hooks.InjectCanShowRepBadgeDelegate(on ? static _ => false : null);
        hooks.InjectShouldAddExpDelegate(on ? static (_, _) => false : null);
        hooks.InjectExHideUIForCompleteShowDelegate(on ? static _ => { } : null);
        hooks.InjectExOnRoomCompleteShowOverDelegate(on ? static _ => AudioManager.Instance.ResumeAllMusic() : null);
        hooks.InjectExShouldShowSelectBagNumDelegate(on ? static _ => false : null);
        hooks.InjectExExItemCompleteAniDelegate(on ? static (_, animator) => animator.Play(Room.ANI_FIRST_CONFIRM) : null);
        hooks.InjectCantShowBubblesDelegate(on ? static _ => true : null);
    }
}
