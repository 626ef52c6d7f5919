/*
 * Reports each decorating step from RoomHappenings as a decoration event to two statistics
 * services. Begin registers one listener per service, and RoomsFeature has it run at launch. Both
 * listeners call a method named SendDecorationEvent; the type of the receiver decides which of the
 * two extension blocks below answers. They differ in how they find the number of places still to
 * furnish, and only the SolitaireBIManager one carries a coin cost.
 */
using Game.Frame;
using Game.Wallet;
using Protocol;

namespace Game.Rooms;

/// <summary>Tells the statistics of both games what the player does in the rooms.</summary>
public static class RoomStatistics
{
    /// <summary>Starts the reports, for the rest of the run.</summary>
    public static void Begin()
    {
        RoomHappenings.Listen(TellHotel);
        // Passes no unPurchasedItem, so the extension counts the open places itself at every step,
        // not just on entry. The reason goes through unchanged, unlike in TellHotel.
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
    }

    private static void TellHotel(RoomHappenings.Step step)
    {
        // Both stay 0 when the step is no entry or the room is unknown, because the call that
        // fills them is then skipped; the event reports 0.
        var bought = 0;
        var all = 0;
        var isEntry = step.Feature == DecorFeatureType.enter_room;
        if (isEntry)
            RoomManager.Instance.GetRoom(step.RoomId)?.Data.GetPurchasedItemCount(out bought, out all);
        // Only a change of style keeps its reason; other steps are sent with DEFAULT.
        var reason = step.Feature == DecorFeatureType.change_style ? step.Reason : DecorRoomItemChangeReason.DEFAULT;
        var statistics = HotelBI.Instance;
        statistics.SendDecorationEvent(
            step.Feature,
            reason,
            step.ItemId,
            step.NodeId,
            step.EnterTimes,
            step.RoomId,
            all - bought
        );
        // An entry sends this second event as well, with the room id as text.
        if (isEntry)
            statistics.SendGameEvent(BiEventQuillane.Types.GameEventType.GameEventFteEnterBackroom1, $"{step.RoomId}");
    }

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
            // 0 doubles as "not given". With 12 places and 5 owned, 7 is sent; a finished room
            // comes to 0 again, and an unknown room leaves 0.
            if (unPurchasedItem == 0 && RoomManager.Instance.GetRoom(roomId) is { } room)
                unPurchasedItem = room.NodeCount - room.OwnNodeCount;
            statistics.SendEvent(
                new BiEventPennmark.Types.Decoration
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

    extension(HotelBI statistics)
    {
        // Takes unPurchasedItem as it is, so 0 is sent as 0. RoomTaskCoin holds this count, not an
        // amount of coins.
        public void SendDecorationEvent(
            DecorFeatureType feature,
            DecorRoomItemChangeReason reason = DecorRoomItemChangeReason.DEFAULT,
            string itemId = "",
            long nodeId = 0,
            uint roomEnterTime = 0,
            int roomId = 0,
            int unPurchasedItem = 0
        ) =>
            statistics.SendEvent(
                new BiEventQuillane.Types.Decoration
                {
                    Feature = $"{feature}",
                    ChangeReason = RoomHappenings.TextOf(reason),
                    ItemStyleId = itemId,
                    RoomItemId = (ulong)nodeId,
                    RoomId = (uint)roomId,
                    RoomEnterTime = roomEnterTime,
                    RoomTaskCoin = (uint)unPurchasedItem,
                }
            );
    }
}
