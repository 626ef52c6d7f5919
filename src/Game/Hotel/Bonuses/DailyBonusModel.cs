using Engine;
using Game.Cards.Rules;
using Game.Common;
using Game.Config.Hotel;
using Game.Frame;
using Game.UI;
using Sdk.Core;
using Sdk.Storage;
using static Protocol.BiEventQuillane.Types;

namespace Game.Hotel;

/// <summary>
/// The hotel's week: a gift on each of the player's own days. The first six days each add something to the gift of the seventh.
/// </summary>
public sealed partial class DailyBonusModel : Manager<DailyBonusModel>
{
    public const int DailyDays = 7;

    public enum BonusState
    {
        Received,
        CanReceive,
        WillReceive,
    }

    /// <summary>
    /// True while the window is closed for the chest, and until it has shown what the day adds to the big gift.
    /// </summary>
    public bool IsCloseOnGetReward { get; set; }

    /// <summary>The day whose gift was taken last in this run.</summary>
    public int LastBounsDay { get; set; }

    public static List<HotelDailyBonusConfig> Rows => HotelConfigManager.Instance.HotelDailyBonusConfigs;

    private static StorageHotel Saved => StorageManager.Instance.GetStorage<StorageHotel>();

    /// <summary>
    /// Seconds since 1970 on the player's own clock. A day of them ends at her midnight, unlike one of
    /// <see cref="CommonUtils.GetTimeStampSeconds"/>.
    /// </summary>
    public static long GetTimeStamp() =>
        Days.Now + (long)Host.Zone.GetUtcOffset(DateTimeOffset.FromUnixTimeSeconds(Days.Now)).TotalSeconds;

    public int GetCurTotalDays() => (int)Days.NumberOf(GetTimeStamp());

    public bool IsTodayClaimed() => Saved.LastClaimDailyBonusDay >= GetCurTotalDays();

    /// <summary>The day of the week whose gift comes next. The first look saves that it is the first.</summary>
    public int GetCurRewardDay()
    {
        if (Saved.CurDailyBonusDay < 1)
            Saved.CurDailyBonusDay = 1;
        return Saved.CurDailyBonusDay;
    }

    public bool IsUnlock() =>
        Rows.Count >= DailyDays
        && CardPassModle.Instance.IsReached(HotelConfigManager.Instance.HotelGlobalConfig.DailyBonusUnlockLevel);

    public bool CheckIsHaveCanClaim() => IsUnlock() && !IsTodayClaimed();

    public BonusState GetDailyBonusState(int day) =>
        day.CompareTo(GetCurRewardDay()) switch
        {
            < 0 => BonusState.Received,
            0 when !IsTodayClaimed() => BonusState.CanReceive,
            // After today's seventh gift the first day is the next one. In a save that says so without a seventh gift, today's was
            // the first.
            0 when day == 1 && Saved.LastDailyBonusDay != DailyDays => BonusState.Received,
            _ => BonusState.WillReceive,
        };

    public bool HaveAddReward() => GetCurRewardDay() > 1;

    /// <summary>The contents of this week's big gift so far; null on its first day.</summary>
    public List<(int Id, int Count)>? GetLastDayAddReward()
    {
        if (!HaveAddReward())
            return null;
        var taken = Rows.Take(GetCurRewardDay() - 1).Where(static row => row.AddRewardNum != 0);
        return [.. taken.Select(static row => (row.AddRewardId, row.AddRewardNum))];
    }

    /// <summary>Gives the gift of that day this many times over; false when it is not its turn.</summary>
    public bool ClaimBonus(int day, out Dictionary<int, int>? rewardMap, bool disEvent = false, int ratio = 1)
    {
        rewardMap = null;
        if (day is < 1 or > DailyDays || Rows.Count < DailyDays || GetDailyBonusState(day) != BonusState.CanReceive)
            return false;
        var rewards = day == DailyDays ? GetLastDayAddReward()! : [];
        foreach (var (id, count) in Rows[day - 1].RewardInfo ?? [])
            rewards.Add((id, count));
        var gift = rewards.ConvertAll(each => (each.Id, each.Count * ratio));
        rewardMap = Wallet.Gifts.Sum(gift);
        StorageManager.Instance.InOneWrite(() =>
        {
            HotelItemModel.Instance.AddEach(gift, new(ItemChangeReason.DailyBonus) { data1 = $"{day}" });
            Saved.LastClaimDailyBonusDay = GetCurTotalDays();
            Saved.CurDailyBonusDay = day % DailyDays + 1;
            Saved.LastDailyBonusDay = day;
            LastBounsDay = day;
        });
        if (disEvent)
            EventDispatcher.Queue(new ClaimDailyBonusEvent(day));
        return true;
    }

    public long GetNextRewardLeftSeconds() => Days.MidnightAfter(GetTimeStamp()) - GetTimeStamp();

    public void PopUI()
    {
        if (Rows.Count >= DailyDays)
            UIManager.Instance.OpenWindow(UINameConst.DailyBonus);
    }

    public void DebugReset()
    {
        Saved.CurDailyBonusDay = 1;
        DebugMoveToNext();
    }

    public void DebugMoveToNext() => Saved.LastClaimDailyBonusDay = GetCurTotalDays() - 1;
}
