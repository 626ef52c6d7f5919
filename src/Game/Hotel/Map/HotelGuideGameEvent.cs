using Game.Frame;

namespace Game.Hotel;

/// <summary>
/// An event that a lesson in a hotel level may wait for. The card lessons use the same name, so listeners must test the class.
/// </summary>
public sealed class HotelGuideGameEvent(HotelGGEventTypeEnum eventType, int paramId = 0) : BaseEvent(EventEnum.GUIDE_GAME_EVENT)
{
    public HotelGGEventTypeEnum GuideEventType { get; } = eventType;

    /// <summary>The guest, area, facility or step that it is about; 0 for none.</summary>
    public int ParamId { get; } = paramId;

    // The game sets none of the following; scripts may.
    public int DropFoodId { get; init; }

    public int DropAreaId { get; init; }

    public int BurnFoodId { get; init; }

    public int BurnAreaId { get; init; }

    /// <summary>Called after the lesson that the event begins, or at once when its kind has lessons but none is due.</summary>
    public Action? EndAction { get; init; }
}
