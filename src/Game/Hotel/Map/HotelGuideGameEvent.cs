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

    public int DropFoodId { get; init; }

    public int DropAreaId { get; init; }

    public int BurnFoodId { get; init; }

    public int BurnAreaId { get; init; }

    public Action? EndAction { get; init; }
}
