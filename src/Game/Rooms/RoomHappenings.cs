using System.Globalization;
using Game.Frame;

namespace Game.Rooms;

/// <summary>The events in a room. The names are used in the statistics.</summary>
public enum DecorFeatureType
{
    enter_room = 0,
    purchase_style = 1,
    change_style = 2,
    complete_room = 3,
}

/// <summary>How a design was paid for. The names go into the statistics.</summary>
public enum DecorRoomItemChangeReason
{
    DEFAULT = 0,

    /// <summary>For nothing, or for coins or stars.</summary>
    FREE = 1,
    DIAMOND = 2,
    ADS = 3,
}

/// <summary>
/// Reads the rooms' four events for the statistics of both games. An event with missing or other values is ignored.
/// </summary>
public sealed class RoomHappenings
{
    private static readonly string[] Names =
    [
        EventEnum.OnEnterRoom,
        EventEnum.OnCompleteRoom,
        EventEnum.OnDecoItemChange,
        EventEnum.ONNodeFirstPurchased,
    ];

    private readonly EventDispatcher events = EventDispatcher.Instance;
    private readonly Action<Step> tell;

    private RoomHappenings(Action<Step> tell) => this.tell = tell;

    /// <summary>Tells of each event from now on, until it is stopped.</summary>
    public static RoomHappenings Listen(Action<Step> tell)
    {
        var happenings = new RoomHappenings(tell);
        foreach (var name in Names)
            happenings.events.AddEventListener(name, happenings.Hear);
        return happenings;
    }

    public void Stop()
    {
        foreach (var name in Names)
            events.RemoveEventListener(name, Hear);
    }

    public static string TextOf(DecorRoomItemChangeReason reason) =>
        reason == DecorRoomItemChangeReason.DEFAULT ? "" : $"{reason}";

    private void Hear(BaseEvent message)
    {
        if (message.type == EventEnum.OnEnterRoom)
        {
            if (RoomManager.Instance.CurrentInOrStrorageRoom is { } room)
                tell(new(DecorFeatureType.enter_room, room.Id, room.EnterTimes));
        }
        else if (message.type == EventEnum.OnCompleteRoom)
        {
            if (message.Optional<int?>(0) is { } completed)
                tell(new(DecorFeatureType.complete_room, completed));
        }
        else
        {
            HearOfPlace(message);
        }
    }

    private void HearOfPlace(BaseEvent message)
    {
        var isChange = message.type == EventEnum.OnDecoItemChange;
        // The place's id may come as any kind of number.
        if (
            !Given.Read($"Event {message.type}", message.datas, out int roomId, out uint enterTimes, out object place)
            || !long.TryParse($"{place}", CultureInfo.InvariantCulture, out var nodeId)
            || message.Optional<object>(3) is not { } itemId
        )
            return;
        var reason = message.Optional<DecorRoomItemChangeReason?>(4);
        if (isChange && reason is null)
            return;
        tell(
            new(
                isChange ? DecorFeatureType.change_style : DecorFeatureType.purchase_style,
                roomId,
                enterTimes,
                nodeId,
                $"{itemId}",
                reason ?? default,
                Cost: (uint)message.Optional<int>(5)
            )
        );
    }

    public sealed record Step(
        DecorFeatureType Feature,
        int RoomId,
        uint EnterTimes = 0,
        long NodeId = 0,
        string ItemId = "",
        DecorRoomItemChangeReason Reason = DecorRoomItemChangeReason.DEFAULT,
        uint Cost = 0
    );
}
