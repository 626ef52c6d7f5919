using Engine;
using Game.Config.General;
using Sdk.Core;

namespace Game.Tasks;

/// <summary>
/// The calendar of daily gifts: weeks of seven, one after another, the last for ever. A missed day costs nothing.
/// </summary>
public sealed partial class DailySignModel : Singletion<DailySignModel>
{
    public const int VALID_START_GROUP_INDEX = 1;
    public const int SIGN_DAYS = 7;

    private List<List<DailySign>> configs = [];

    /// <summary>False while the table has no whole weeks.</summary>
    public bool HasDays => configs.Count > 0;

    private static StorageDailyTaskHelper Saved => StorageDailyTaskHelper.Instance;

    public bool InitConfigPre()
    {
        configs =
        [
            .. QZ7CfgGameConfigManager
                .Instance.DailySignList.OrderBy(static row => (row.GroupIndex, row.Daily))
                .GroupBy(static row => row.GroupIndex, static (_, week) => week.ToList()),
        ];
        if (configs.Exists(static week => week.Count < SIGN_DAYS))
            configs.Clear();
        if (!HasDays)
            Log.Warning("have not dailysign json data");
        return HasDays;
    }

    /// <summary>Gifts taken in the current week.</summary>
    public int GetConsecutiveLoginDays() => Saved.GetConsecutiveLoginDays();

    public void SetConsecutiveLoginDays(int day) => Saved.SetConsecutiveLoginDays(day);

    /// <summary>The moment of the last claim, in seconds.</summary>
    public long GetLastClaimDailyBonusDay() => Saved.GetLastClaimDailyBonusDay();

    public void SetLastClaimDailyBonusDay(long seconds) => Saved.SetLastClaimDailyBonusDay(seconds);

    /// <summary>The current week, from 1; 0 before the first.</summary>
    public int GetDailyBonusGroup() => Saved.GetDailyBonusGroup();

    public void SetDailyBonusGroup(int group) => Saved.SetDailyBonusGroup(group);

    /// <summary>Begins the first week, or the next when one is full.</summary>
    public void ResetData()
    {
        var group = GetDailyBonusGroup();
        if (group < VALID_START_GROUP_INDEX || GetConsecutiveLoginDays() >= SIGN_DAYS)
        {
            SetConsecutiveLoginDays(0);
            group++;
        }
        SetDailyBonusGroup(Math.Max(Math.Min(group, configs.Count), VALID_START_GROUP_INDEX));
    }

    public IReadOnlyList<DailySign> GetDailySignList() => GetDailySignList(GetDailyBonusGroup());

    /// <summary>The days of a week, from 1.</summary>
    public IReadOnlyList<DailySign> GetDailySignList(int group) =>
        HasDays ? configs[Math.Clamp(group, VALID_START_GROUP_INDEX, configs.Count) - 1] : [];

    public DailySign? GetDailyConfigByDaily(int curDay) => GetDailySignList().FirstOrDefault(row => row.Daily == curDay);
}
