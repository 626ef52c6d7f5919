using Engine;
using Game.Config.ControlCenter;
using Sdk.Core;

namespace Game.Hotel;

/// <summary>Keeps the widgets that partners register for the hotel's level windows. The game has none.</summary>
public sealed partial class ControlCenterModel : Singletion<ControlCenterModel>
{
    private readonly Dictionary<eSchedule, UIScheduleInfo> scheduleDict = [];
    private Dictionary<eSchedule, Schedule> scheduleInfo = [];

    /// <summary>Makes a widget below the anchor; false leaves the place to the next.</summary>
    public delegate bool OnCreateFun(GameObject parent, UIScheduleSource source, eMapMode mode, int levelId);

    public static Schedule? GetConfigSchedule(eSchedule t) => Instance.scheduleInfo.GetValueOrDefault(t);

    /// <summary>The entries with an order above 0, the highest first.</summary>
    public List<UIScheduleInfo> GetSchedules() =>
        [.. scheduleDict.Values.Where(static each => each.Cfg?.Order > 0).OrderByDescending(static each => each.Cfg!.Order)];

    /// <summary>Its row is looked up now: before the table is read there is none, and the widget is never shown.</summary>
    public void RegisterSchedule(eSchedule t, OnCreateFun f)
    {
        if (!scheduleDict.TryAdd(t, new UIScheduleInfo(t, f, GetConfigSchedule(t))))
            Log.Warning($"The schedule {t} is registered already");
    }

    public void UnRegisterSchedule(eSchedule t)
    {
        if (!scheduleDict.Remove(t))
            Log.Warning($"The schedule {t} is not registered");
    }

    /// <summary>A registered widget.</summary>
    public sealed record UIScheduleInfo(eSchedule Type, OnCreateFun OnCreate, Schedule? Cfg);
}
