using Game.Common;
using Game.Homecoming;
using Game.Rooms.Decorating;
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
    public bool CGVideoPlay { get; set; }

    public void Enter()
    {
        UIManager.Instance.HideLoading();
        HapticsManager.Active = SetModel.Instance.ShakeEnable && HapticsManager.Avaiable;
        if (!CGVideoPlay && RoomManager.Instance.CurrentInOrStrorageRoom is { } room)
            AudioManager.Instance.PlayMusic(room.Data.HomeMusic, loop: true);
        CGVideoPlay = false;
        UIManager.Instance.OpenWindowCtrlLayer<UIDecorationMainController>(
            UINameConst.UIDecorationMain,
            UIWindowLayer.Normal0,
            UIWindowType.Fixed
        );
    }

    public void Exit()
    {
        PostCardRoomModel.I.DeInit();
        RoomManager.Instance.ExitRoom();
        foreach (var path in Windows)
            UIManager.Instance.CloseWindow(path);
    }
}
