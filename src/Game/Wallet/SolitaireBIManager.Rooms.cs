/*
 * Turns each step that RoomHappenings reports into a Decoration event, from Awake, which hands
 * over the callback, until OnDestroy stops it.
 */
using Game.Rooms;
using static Protocol.BiEventPennmark.Types;

namespace Game.Wallet;

// What the player does in the rooms.
public sealed partial class SolitaireBIManager
{
    /// <summary>
    /// Null until Awake has run, and OnDestroy counts on it being set.
    /// </summary>
    private RoomHappenings rooms = null!;

    /// <param name="unPurchasedItem">Places still to furnish; 0 has them counted.</param>
    public void SendDecorationEvent(
        DecorFeatureType feature,
        DecorRoomItemChangeReason reason = DecorRoomItemChangeReason.DEFAULT,
        string itemId = "",
        long nodeId = 0,
        uint roomEnterTime = 0,
        int roomId = 0,
        int unPurchasedItem = 0,
        uint coinCost = 0
    )
    {
        // In a room with 12 places of which 9 are owned, 3 is sent. If there is no such room, the
        // 0 stays.
        if (unPurchasedItem == 0 && RoomManager.Instance.GetRoom(roomId) is { } room)
            unPurchasedItem = room.NodeCount - room.OwnNodeCount;
        SendEvent(
            new Decoration
            {
                Feature = $"{feature}",
                ChangeReason = RoomHappenings.TextOf(reason),
                ItemStyleId = itemId,
                RoomItemId = (ulong)nodeId,
                RoomId = (uint)roomId,
                RoomEnterTime = roomEnterTime,
                RoomTaskCoin = (uint)unPurchasedItem,
                CoinCost = coinCost,
            }
        );
    }

    /// <summary>
    /// The count of unfurnished places is left out here, so it is taken from the room at the moment
    /// of each step.
    /// </summary>
    protected override void Awake() =>
        rooms = new(step =>
            SendDecorationEvent(
                step.Feature,
                step.Reason,
                step.ItemId,
                step.NodeId,
                step.EnterTimes,
                step.RoomId,
                coinCost: step.Cost
            )
        );

    protected override void OnDestroy() => rooms.Stop();
}
