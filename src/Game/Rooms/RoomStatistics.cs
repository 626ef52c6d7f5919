using Game.Wallet;
using static Protocol.BiEventPennmark.Types;

namespace Game.Rooms;

/// <summary>Tells the statistics of the card game what the player does in the rooms.</summary>
public static class RoomStatistics
{
    /// <summary>Starts the reports, for the rest of the run.</summary>
    public static void Begin() =>
        RoomHappenings.Listen(static step =>
            SolitaireBIManager.Instance.SendDecorationEvent(
                step.Feature,
                step.Reason,
                step.ItemId,
                step.NodeId,
                step.EnterTimes,
                step.RoomId,
                coinCost: step.Cost
            )
        );

    extension(SolitaireBIManager statistics)
    {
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
            if (unPurchasedItem == 0 && RoomManager.Instance.GetRoom(roomId) is { } room)
                unPurchasedItem = room.NodeCount - room.OwnNodeCount;
            statistics.SendEvent(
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
    }
}
