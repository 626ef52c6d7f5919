using Engine;
using Game.Hotel;

namespace Game.Unlocks;

// Nothing in the game itself calls these: they are for tables, scripts, partners and the developer menu.
public sealed partial class ControlCenterModel
{
    /// <summary>The parameter of the feature's first condition of that kind, or 0.</summary>
    public static int GetUnlockParam(eMainControl t, UnlockType unlockType) =>
        GetConfig(t) is { } row ? GetUnlockParam(unlockType, row.UnlockType, row.UnlockParam) : 0;

    public static int GetUnlockParam(UnlockType t, List<int>? unlockType, List<int> unlockParam)
    {
        var index = unlockType?.IndexOf((int)t) ?? -1;
        return index >= 0 ? unlockParam[index] : 0;
    }

    /// <summary>Whether the feature is open, and the map is not one before that where it opens.</summary>
    public static bool IsUnlockInMap(eMainControl t, int mapId) =>
        IsUnlock(t) && mapId >= HotelUtils.GetMapIdByLevelId(GetUnlockParam(t, UnlockType.ArriveLevel));

    public static bool IsActiveInMapMode(eMainControl t) => GetConfig(t) is not null;

    public void RegisterSchedule(eSchedule t, OnCreateFun f)
    {
        if (!scheduleDict.TryAdd(t, new UIScheduleInfo(t, f)))
            Log.Warning($"The schedule {t} is registered already");
    }

    public void UnRegisterSchedule(eSchedule t)
    {
        if (!scheduleDict.Remove(t))
            Log.Warning($"The schedule {t} is not registered");
    }
}
