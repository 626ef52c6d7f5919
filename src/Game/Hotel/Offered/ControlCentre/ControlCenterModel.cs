using Engine;
using Game.Config.ControlCenter;
using Game.Frame;
using Game.UI;
using Sdk.Core;

namespace Game.Hotel;

/// <summary>
/// Tells partners whether a feature is open to this player, and keeps the widgets that they register. The game's own features ask
/// for her level themselves.
/// </summary>
public sealed partial class ControlCenterModel : Singletion<ControlCenterModel>
{
    private readonly Dictionary<eSchedule, UIScheduleInfo> scheduleDict = [];
    private Dictionary<eMainControl, MainControl> configs = [];
    private Dictionary<eSchedule, Schedule> scheduleInfo = [];

    /// <summary>Makes a widget below the anchor; false leaves the place to the next.</summary>
    public delegate bool OnCreateFun(GameObject parent, UIScheduleSource source, eMapMode mode, int levelId);

    /// <summary>Reads the table: one that was kept in the preferences, or else the shipped one.</summary>
    public static void Init()
    {
        var file = ControlCenterConfigManager.Instance;
        file.InitConfig(Utils.ReadFromLocal("controlcenter", ""));
        Instance.configs = ByName<eMainControl, MainControl>(file.MainControlList, static row => row.Id);
        Instance.scheduleInfo = ByName<eSchedule, Schedule>(file.ScheduleList, static row => row.Id);
    }

    public static MainControl? GetConfig(eMainControl t) => Instance.configs.GetValueOrDefault(t);

    public static Schedule? GetConfigSchedule(eSchedule t) => Instance.scheduleInfo.GetValueOrDefault(t);

    /// <summary>A feature without a row is locked.</summary>
    public static bool IsUnlock(eMainControl t) => GetConfig(t) is { } row && CheckUnlockType(row.UnlockType, row.UnlockParam);

    /// <summary>Whether all conditions hold; it stops at the first that does not.</summary>
    public static bool CheckUnlockType(List<int>? unlockType, List<int> unlockParam, bool showLog = false)
    {
        foreach (var (index, type) in (unlockType ?? []).Index())
        {
            if (Holds((UnlockType)type, unlockParam[index]))
                continue;
            if (showLog)
                Log.Info($"Locked by {(UnlockType)type} {unlockParam[index]}");
            return false;
        }
        return true;
    }

    /// <summary>The entries with an order above 0, the highest first.</summary>
    public List<UIScheduleInfo> GetSchedules() =>
        [.. scheduleDict.Values.Where(static each => each.Cfg?.Order > 0).OrderByDescending(static each => each.Cfg!.Order)];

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

    private static bool Holds(UnlockType type, int p)
    {
        // A negative time is never reached.
        var seconds = p < 0 ? long.MaxValue : p;
        return type switch
        {
            UnlockType.ArriveLevel => p < 1 || HotelUtils.IsArrivedLevel(p),
            UnlockType.PassLevel => p < 1 || HotelUtils.IsPassLevel(p),
            UnlockType.PlayerType => UserUtils.IsOfType(p),
            UnlockType.RegisterTimeGreater => CommonUtils.SecondsSinceInstall() >= seconds,
            UnlockType.RegisterTimeLess => CommonUtils.SecondsSinceInstall() <= seconds,
            UnlockType.LastLoginTimeGreater => CommonUtils.SecondsAway() >= seconds,
            UnlockType.LastLoginTimeLess => CommonUtils.SecondsAway() <= seconds,
            _ => throw new ArgumentOutOfRangeException(nameof(type), type, "No such condition."),
        };
    }

    private static Dictionary<TName, TRow> ByName<TName, TRow>(List<TRow> rows, Func<TRow, string> idOf)
        where TName : struct, Enum
    {
        var byName = new Dictionary<TName, TRow>();
        foreach (var row in rows)
            if (Enum.TryParse<TName>(idOf(row), out var name))
                byName[name] = row;
        return byName;
    }

    /// <summary>A registered widget.</summary>
    public sealed record UIScheduleInfo(eSchedule Type, OnCreateFun OnCreate)
    {
        public Schedule? Cfg => GetConfigSchedule(Type);
    }
}
