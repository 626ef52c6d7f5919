using Engine.Animation;
using Game.Common;
using Game.Homecoming;
using Game.Rooms.Decorating;
using Game.Rooms.Model;
using Game.UI;
using Sdk.Core;
using Sdk.Plugins;

namespace Game.Rooms;

/// <summary>Opens the windows that lie over a room, and closes them again.</summary>
public sealed partial class StateInHome : Singletion<StateInHome>
{
    private static readonly string[] Windows =
    [
        .. HomeBar.OverTheRoom,
        UINameConst.UIDecorationExpBar,
        UINameConst.PostCardMainUI,
        UINameConst.RoomListPanelUI,
    ];

    /// <summary>True after a film that ended with its own music: the next room lets it play on.</summary>
    public static bool CGVideoPlay { get; set; }

    public void Enter()
    {
        // The cover goes when the windows under it stand.
        Tweens.Delay(0.1f, static () => UIManager.Instance.HideLoading());
        HapticsManager.Active = SetModel.Instance.ShakeEnable && HapticsManager.Avaiable;
        TryRoomIntro();
    }

    /// <summary>The room's music, and the window with its places.</summary>
    public void TryRoomIntro()
    {
        var room = RoomManager.Instance.CurrentInOrStrorageRoom?.Data;
        playMapBgMusic(room);
        RoomIntro(room);
    }

    public void playMapBgMusic(RoomData? roomData)
    {
        if (!CGVideoPlay && roomData is not null)
            AudioManager.Instance.PlayMusic(roomData.HomeMusic, loop: true);
        CGVideoPlay = false;
    }

    /// <summary>Opens the window with the places; it finds the room itself.</summary>
    public void RoomIntro(RoomData? roomData) =>
        UIManager.Instance.OpenWindowCtrlLayer<UIDecorationMainController>(
            UINameConst.UIDecorationMain,
            UIWindowLayer.Normal0,
            UIWindowType.Fixed
        );

    public void Exit()
    {
        PostCardRoomModel.I.DeInit();
        RoomManager.Instance.ExitRoom();
        ClearHomeUI();
    }

    public void ClearHomeUI()
    {
        foreach (var path in Windows)
            UIManager.Instance.CloseWindow(path);
    }
}
