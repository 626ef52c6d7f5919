using Engine;
using Game.Config.Rooms;
using Game.Frame;
using Game.Rooms.Decorating;

namespace Game.Rooms;

public sealed partial class RoomManager
{
    public void EnterSpecialRoomFromHomeState(int roomId, Action? onRoomInitOver) => EnterRoom(roomId, onRoomInitOver);

    public GameObject? GetBubbleByRoomItem(int itemId) =>
        DataVisiter.Instance.GetNodeConfigByItem(itemId) is { } node ? Decoration?.GetBubbleTransform(node.Id) : null;

    public int GetMaxUnlockChapterId() => Home.CurrentChapter;

    public int GetCurrentChapterId() => PlayingChapterId != 0 ? PlayingChapterId : GetMaxUnlockChapterId();

    /// <summary>The room to enter next. Reading it forgets a room that was chosen.</summary>
    public int JumpToRoomId
    {
        get
        {
            var next = NextRoomId;
            jumpToRoomId = -1;
            return next;
        }
        set => jumpToRoomId = value;
    }

    public bool HasItemAffordByWand() =>
        CurrentInRoom?.AllNodesDic.Values.Any(static node => node.HaveItemCanDecorByWand()) == true;

    /// <summary>Shows dirt and broom or hides them. Without dirt there is no broom.</summary>
    public void DeployRoomCleanProcedure(bool show)
    {
        if (UIDecorationMainController.I is not { } window)
            return;
        window.DeployCleanState(show);
        CurrentInRoom?.ShowDirtyStuff(show);
    }
}
