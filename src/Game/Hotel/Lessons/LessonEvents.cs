using Game.Config.Hotel;
using static Game.Hotel.HotelGGEventTypeEnum;

namespace Game.Hotel;

/// <summary>
/// What an event can do to the lessons: begin one, or end a step of one. A new event does neither until it stands here.
/// </summary>
internal static class LessonEvents
{
    // Begin a lesson that names their id, or none.
    private static readonly HashSet<HotelGGEventTypeEnum> BeginLessons =
    [
        TouchAny,
        TouchHole,
        Immediately,
        WorkDone,
        TouchArea,
        HadSome,
        GuideFinished,
        ArrivedCheckin,
        Checkin,
        ChooseRoom,
        ArrivedCheckout,
        Checkout,
        WaitForSecondsEnd,
        CallSlotService,
        ManagerArrival,
        LoverCallService,
        LevelRushOrder,
        CallVendorService,
    ];

    private static readonly HashSet<HotelGGEventTypeEnum> EndSteps =
    [
        WorkDone,
        TouchArea,
        HadSome,
        ArrivedCheckin,
        Checkin,
        ChooseRoom,
        ArrivedCheckout,
        Checkout,
        WaitForSecondsEnd,
        DropItem,
        DropLeft,
        DropRight,
        WaiterArrival,
        GuestArriveFountain,
        GuestArrivePark,
        FinishPark,
        CallSlotService,
    ];

    /// <summary>For a lesson that waits for this kind of event: whether one about this id begins it.</summary>
    public static bool Begins(HotelGGGroup lesson, int id) =>
        (HotelGGEventTypeEnum)lesson.TriggerType switch
        {
            LevelStart => IsAbout(lesson, id),
            GoldOrder or VIPGusetArrivedCheckin or MoreCoinOrderShow => true,
            var kind => BeginLessons.Contains(kind) && (lesson.TriggerValue1 == "" || IsAbout(lesson, id)),
        };

    /// <summary>Whether an event of this kind can end a step. A touch of the lesson's mask does so without an event.</summary>
    public static bool EndsStep(HotelGGEventTypeEnum kind) => EndSteps.Contains(kind);

    private static bool IsAbout(HotelGGGroup lesson, int id) =>
        int.TryParse(lesson.TriggerValue1, out var wanted) && wanted == id;
}
