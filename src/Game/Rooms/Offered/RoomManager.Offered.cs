using Engine;
using Game.Config.Rooms;

namespace Game.Rooms;

// Nothing in the game itself calls these: they are for tables, scripts, partners and the developer menu.
public sealed partial class RoomManager
{
    public void EnterSpecialRoomFromHomeState(int roomId, Action? onRoomInitOver) => EnterRoom(roomId, onRoomInitOver);

    public GameObject? GetBubbleByRoomItem(int itemId) =>
        DataVisiter.Instance.GetNodeConfigByItem(itemId) is { } node ? Decoration?.GetBubbleTransform(node.Id) : null;

    public int GetMaxUnlockChapterId() => Home.CurrentChapter;

    public int GetCurrentChapterId() => PlayingChapterId != 0 ? PlayingChapterId : GetMaxUnlockChapterId();
}
