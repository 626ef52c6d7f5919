using Engine;
using Game.Config.Rooms;
using Game.Frame;
using Game.Guide;
using Game.Rooms.Model;

namespace Game.Rooms.Decorating;

/// <summary>Points at the cheapest place that the player can afford: sooner if she could afford five.</summary>
public sealed class WeakGuideNode : WeakGuideBase
{
    private const int MULTI_CHECK_COUNT = 5;
    private const float SINGLE_NODE_DELAY = 10;
    private const float MULTI_NODE_DELAY = 0.7f;

    // The place that the last check has found.
    private int guideNodeId;
    private GameObject? finger;

    public override float CheckGuideDelayTime()
    {
        if (
            !QZ7GameGuideManager.IsOnlyHomeOpen
            || UIDecorationMainController.NeedsScreen
            || RoomManager.Instance.CurrentInRoom is not { NeedClean: false, Data: var data }
        )
            return INVALID_DELAY;
        // A place with a design that she has not seen has a bubble too, and counts with its old price.
        var cheapest = data.SuggestNodesDic.Values.MinBy(static row => RoomData.PriceOf(row).count);
        var open = data.GetAllPreviewNode().Values.Where(row => !data.IsNodeOwned(row.Id)).ToList();
        if (cheapest is null || open.Count == 0 || !UserData.Instance.CanAfford(RoomData.PriceOf(cheapest)))
            return INVALID_DELAY;
        guideNodeId = cheapest.Id;
        return CanAffordSeveral(open, cheapest) ? MULTI_NODE_DELAY : SINGLE_NODE_DELAY;
    }

    public override void Start()
    {
        // An open price lies where the finger would be.
        if (UIDecorationMainController.I?.GetBubble(guideNodeId) is not { IsShowingBoard: false } bubble)
            return;
        finger = bubble.GameObject?.TryFind("PlaceBg_Rectangle/guide");
        if (finger is null)
            return;
        finger.Active = true;
        IsGuiding = true;
    }

    public override void End()
    {
        finger?.Active = false;
        finger = null;
        IsGuiding = false;
    }

    // Whether the player could pay for five places at once: this one and the four cheapest others.
    private static bool CanAffordSeveral(List<TableRoom_Node> open, TableRoom_Node cheapest)
    {
        if (open.Count < MULTI_CHECK_COUNT)
            return false;
        var others = open.Where(row => row != cheapest)
            .OrderBy(static row => RoomData.PriceOf(row).count)
            .Take(MULTI_CHECK_COUNT - 1);
        return UserData.Instance.CanAfford(ItemData.MergeList(others.Prepend(cheapest).Select(RoomData.PriceOf)));
    }
}
