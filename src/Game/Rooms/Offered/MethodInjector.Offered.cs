/*
 * Fills the Ex slots through which outside code can step into buying, experience and the display
 * of rooms. Each method only stores its delegate: a later call replaces the earlier one, and null
 * empties the slot. Most delegates take as first argument a function shaped like the rest of their
 * own signature, so a hook can call that function, alter its result or leave it out.
 */
using Engine;
using Engine.UI;
using Game.Frame;
using Game.Rooms.Model;

namespace Game.Rooms;

// Nothing in the game itself calls these: they are for tables, scripts, partners and the developer menu.
public sealed partial class MethodInjector
{
    public void InjectAffordNodeDelegate(Func<Func<ItemData, bool>, ItemData, bool>? method) => ExAffordNodeTest = method;

    public void InjectBuyNodeCostDelegate(Action<Action<ItemData>, ItemData>? method) => ExBuyNodeCost = method;

    public void InjectAddExpDelegate(Action<Action<RoomItem>, RoomItem>? method) => ExAddExp = method;

    public void InjectFlyExpForeplayDelegate(Action<Action<int>, int>? method) => ExFlyExpForeplay = method;

    public void InjectExpEffectPathDelegate(Func<Func<string, string>, string, string>? method) =>
        ExRoomItemExpEffectPath = method;

    public void InjectFlyExpTargetDelegate(Func<Func<GameObject?, GameObject?>, GameObject?, GameObject?>? method) =>
        ExFlyExpTarget = method;

    public void InjectExReplaceBoardStarDelegate(Action<Action<GameObject>, GameObject>? method) => ExReplaceBoardStar = method;

    public void InjectExBuyNodeLackResDelegate(Action<Action<Action, int, Action>, Action, int, Action>? method) =>
        ExBuyNodeLackRes = method;

    public void InjectExCloseLackResDelegate(Action<Action>? method) => ExCloseLackRes = method;

    public void InjectExLackResAmountDelegate(Func<Func<ItemData, int>, ItemData, int>? method) => ExLackResAmount = method;

    /// <summary>
    /// Unlike its neighbours, the inner action takes no argument here; the Image goes to the hook
    /// alone.
    /// </summary>
    public void InjectExChangeReputationBadgeDelegate(Action<Action, Image>? method) => ExChangeReputationBadge = method;

    /// <summary>
    /// The slot is named for the opposite, ExCantShowSpecialBubbles, so look there for what a true
    /// result means.
    /// </summary>
    public void InjectShowSpecialBubblesDelegate(Func<Func<int, bool>, int, bool>? method) => ExCantShowSpecialBubbles = method;
}
