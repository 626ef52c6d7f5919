using Game.Cards.Rules;
using Game.Common;
using Game.Config;
using Game.Config.General;
using Game.UI;
using Game.Wallet;
using Sdk.Core;

namespace Game.Tasks;

/// <summary>One gift a day.</summary>
public sealed class DailySignCtrl : Singletion<DailySignCtrl>
{
    /// <summary>Whether a gift waits.</summary>
    public bool IsDue => IsFunctionOpened() && !IsTodaySigned();

    private static DailySignModel Model => DailySignModel.Instance;

    public bool IsFunctionOpened() =>
        Model.HasDays
        && QZ7Utils.GetGlobalConfigList() is [var global, ..]
        && CardPassModle.Instance.IsReached(global.OpenDailySignPassId);

    /// <summary>True also when the clock was set back to before the last gift: none comes until that day is over.</summary>
    public bool IsTodaySigned()
    {
        var last = Model.GetLastClaimDailyBonusDay();
        return Days.Now < last || Days.IsToday(last);
    }

    /// <summary>When the next gift comes, in seconds since 1970; 0 while one waits.</summary>
    public long GetNextClaimTime() => IsTodaySigned() ? Days.MidnightAfter(Model.GetLastClaimDailyBonusDay()) : 0;

    /// <summary>Gifts taken in this week; the next is one more.</summary>
    public int GetCurSignedDay() => Model.GetConsecutiveLoginDays() % DailySignModel.SIGN_DAYS;

    public void AddSignDay()
    {
        // Called twice: before the gift it begins the very first week, and after a seventh gift the next one.
        Model.ResetData();
        Model.SetLastClaimDailyBonusDay(Days.Now);
        Model.SetConsecutiveLoginDays(Model.GetConsecutiveLoginDays() + 1);
        Model.ResetData();
    }

    /// <summary>Gives today's gift and answers its row; null when the player has had it.</summary>
    public DailySign? Claim()
    {
        Model.ResetData();
        if (IsTodaySigned() || Model.GetDailyConfigByDaily(GetCurSignedDay() + 1) is not { } row)
            return null;
        Gifts.Grant(
            row.Rewards,
            // For the statistics a seventh gift counts as 0, because the next week has then begun.
            new(ItemChangeReason.DailyBonus, $"{row.Daily % DailySignModel.SIGN_DAYS}")
            {
                extras = { ["day_n"] = $"{row.Daily}" },
            },
            AddSignDay
        );
        return row;
    }

    /// <summary>The step at home.</summary>
    public bool CheckOpenDailySignWindow() =>
        IsDue && UIManager.Instance.OpenWindow(DailySignWindow.Path, UIWindowType.Normal) is not null;

    /// <summary>Sets how many gifts of this week are taken; the next one waits.</summary>
    public void Debug_SetSignDay(int day)
    {
        Model.ResetData();
        Model.SetConsecutiveLoginDays(day % DailySignModel.SIGN_DAYS);
        Debug_SetNextSignDay();
    }

    public void Debug_SetNextSignDay() => Model.SetLastClaimDailyBonusDay((Days.Today - 1) * Days.Seconds);

    public void Debug_OpenUI() => DailySignWindow.Open();
}
