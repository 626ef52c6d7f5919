/*
 * Translates between the general OffersChanged message and the messages named for single offers.
 * An OffersChanged that carries a name is announced again under that name, while a message in
 * Known that comes from elsewhere queues an OffersChanged without a name. Both handlers share the
 * flag isPassedOn, which keeps the first from setting off the second.
 */
using Game.Frame;

namespace Game.App;

/// <summary>Partners know the changes of each offer by a message of its own, which they hear and may send.</summary>
internal static class OfferMessages
{
    private static readonly string[] Known =
    [
        EventEnum.FAIL_PACK_STATUS_CHANGE,
        EventEnum.STARTER_PACK_STATUS_CHANGE,
        "Event_SpecialPromotionChange",
        EventEnum.HOTEL_SPECIALOFFER_BEGIN,
        EventEnum.HOTEL_SPECIALOFFER_END,
        EventEnum.SeasonMapLevelUpPackChangedEvent,
        EventEnum.SeasonMapLevelUpPackChangedEvent60002,
    ];

    public static void Listen()
    {
        var events = EventDispatcher.Instance;
        var isPassedOn = false;
        events.AddEventListener(EventEnum.OffersChanged, message =>
        {
            if (message.Optional<string>(0) is not { } name)
                return;
            isPassedOn = true;
            // The number goes along only if the message holds exactly two values and the second is
            // an int; otherwise the name is announced alone.
            EventDispatcher.Announce(message.datas is [_, int offer] ? new CommonEvent<int>(name, offer) : new CommonEvent(name));
            isPassedOn = false;
        });
        foreach (var name in Known)
            events.AddEventListener(name, _ =>
            {
                if (!isPassedOn)
                    EventDispatcher.Queue(EventEnum.OffersChanged);
            });
    }
}
