using Engine;

namespace Game.Hotel;

/// <summary>Fills its children Point1, Point2 … with the widgets that partners register for events, the most important first.</summary>
public sealed class UIScheduleGroup : Component
{
    public void Init(UIScheduleSource source)
    {
        var place = 1;
        foreach (var schedule in ControlCenterModel.Instance.GetSchedules())
        {
            if (Node.TryFind($"Point{place}") is not { } anchor)
                return;
            if (schedule.OnCreate(anchor, source, eMapMode.None, ClientMgr.Instance.CurLevelId))
                place++;
        }
    }
}
