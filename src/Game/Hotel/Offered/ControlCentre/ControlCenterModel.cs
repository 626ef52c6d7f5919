using Engine;
using Game.Config.ControlCenter;
using Game.Frame;
using Game.UI;
using Sdk.Core;
using Sdk.Network;
using Sdk.Storage;

namespace Game.Hotel;

// Tells partners whether a feature is open to this player. The game's own features ask for her level themselves.
public sealed partial class ControlCenterModel
{
    private Dictionary<eMainControl, MainControl> configs = [];

    /// <summary>Reads the table: one that was kept in the preferences, or else the shipped one.</summary>
    public static void Init()
    {
        var file = ControlCenterConfigManager.Instance;
        file.InitConfig(Utils.ReadFromLocal("controlcenter", ""));
        Instance.configs = ByName<eMainControl, MainControl>(file.MainControlList, static row => row.Id);
        Instance.scheduleInfo = ByName<eSchedule, Schedule>(file.ScheduleList, static row => row.Id);
    }

    public static MainControl? GetConfig(eMainControl t) => Instance.configs.GetValueOrDefault(t);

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

    private static bool Holds(UnlockType type, int p)
    {
        // Times are counted without a sign: one before its beginning is very long, and a negative parameter is never reached.
        var seconds = (ulong)p;
        return type switch
        {
            UnlockType.ArriveLevel => p < 1 || HotelUtils.IsArrivedLevel(p),
            UnlockType.PassLevel => p < 1 || HotelUtils.IsPassLevel(p),
            UnlockType.PlayerType => UserUtils.IsOfType(p),
            UnlockType.RegisterTimeGreater => SinceInstall() >= seconds,
            UnlockType.RegisterTimeLess => SinceInstall() <= seconds,
            UnlockType.LastLoginTimeGreater => SinceLastLogin() >= seconds,
            UnlockType.LastLoginTimeLess => SinceLastLogin() <= seconds,
            _ => throw new ArgumentOutOfRangeException(nameof(type), type, "No such condition."),
        };
    }

    private static ulong SinceInstall() =>
        (DeviceHelper.CurrentTimeMillis() - StorageManager.Instance.GetStorage<StorageCommon>().InstalledAt) / 1000;

    // Null until the server has said.
    private static ulong? SinceLastLogin()
    {
        var last = PlayerPropertiesManager.Instance.PlayerProperties.LastLoginDate;
        var now = CommonUtils.GetLastSyncServerTime();
        return last > 0 && now > 0 ? (now - last) / 1000 : null;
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
}
