/*
 * Gives outside callers a view of a room by the ids of its places, handing each request on to the
 * place, the room's data or its graphic. An unknown id throws nothing here: it gives a zero
 * position or has no effect.
 */
using Engine.Animation;

namespace Game.Rooms.Model;

public sealed partial class Room
{
    public static float DesignWidth => DESIGN_WIDTH;

    public static float DesignHeight => DESIGN_HEIGHT;

    public Vector2 GetRoomNodeScreenPos(long nodeId) => GetNode(nodeId)?.ScreenPos ?? Vector2.Zero;

    /// <summary>
    /// Places without a current piece drop out, so the list can be shorter than AllNodesDic.
    /// </summary>
    public List<RoomItem> GetDisplayedItems() =>
        [.. AllNodesDic.Values.Select(static node => node.CurrentItem).OfType<RoomItem>()];

    /// <summary>Shows a design without choosing it.</summary>
    public void SetItem(long nodeId, string itemId, bool change, bool firstShowUp) =>
        GetNode(nodeId)?.SetItem(itemId, onSelectEffect: change, onFirstShowUp: firstShowUp);

    public bool IsRoomComplete => Data.IsRoomComplete;

    public void HideNodes() => HideReplaced();

    /// <summary>Hides what the place replaces, and not the place.</summary>
    public void HideNode(long nodeid)
    {
        if (GetNode(nodeid) is { } place)
            HideReplacedBy(place);
    }

    /// <summary>
    /// Without a Graphic neither callback runs, so don't let anything depend on onEnd alone.
    /// </summary>
    public void ShowBluePrint(Action<Animator>? onAppear, Action? onEnd) => Graphic?.ShowRoomBluePrint(onAppear, onEnd);
}
