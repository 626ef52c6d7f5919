using Engine;
using Game.Common;
using Game.Config.Hotel;
using Game.Frame;
using Game.UI;
using Sdk.Core;
using Sdk.Storage;
using static Protocol.BiEventQuillane.Types;

namespace Game.Hotel;

/// <summary>
/// The hotel's thirty days: a gift a day in rounds of seven, and a bar with chests that moves on each day on which the player
/// looks.
/// </summary>
public sealed partial class Day30Model : Manager<Day30Model>
{
    public const int DailyDays = 30;
    public const int LoopDays = 7;

    /// <summary>Gifts taken in this round.</summary>
    public int Count
    {
        get => Saved.Day30count;
        set => Saved.Day30count = value;
    }

    /// <summary>True once the first round, which has gifts of its own, is over.</summary>
    public bool Finished
    {
        get => Saved.Day30Finish;
        set => Saved.Day30Finish = value;
    }

    public int GiftProgress
    {
        get => Saved.Day30GiftProgress;
        set => Saved.Day30GiftProgress = value;
    }

    /// <summary>When the player took the last gift, in milliseconds; 0 before the first.</summary>
    public long ClaimTime
    {
        get => Saved.Day30LastClaimTime;
        set => Saved.Day30LastClaimTime = value;
    }

    /// <summary>When the bar last moved, in milliseconds.</summary>
    public long GiftProgressTime
    {
        get => Saved.Day30LastGiftProgressTime;
        set => Saved.Day30LastGiftProgressTime = value;
    }

    public static IEnumerable<Day30SignBonusConfig> Boxes =>
        HotelConfigManager.Instance.Day30SignBonusConfigs.Where(static box => box.Bonus.Count > 0);

    private static StorageHotel Saved => StorageManager.Instance.GetStorage<StorageHotel>();

    /// <summary>
    /// Whether today's gift waits. Only the day of the last one counts: when the clock is set back to an earlier day, gift and bar are
    /// due again.
    /// </summary>
    public bool CheckDailyBonus() => !Days.IsToday(ClaimTime / 1000);

    public bool CanDoProgress() => !Days.IsToday(GiftProgressTime / 1000);

    /// <summary>On a new day, a finished round and a full bar begin again.</summary>
    public void BeginDay()
    {
        if (CheckDailyBonus() && Count >= LoopDays)
        {
            Count = 0;
            Finished = true;
        }
        if (CanDoProgress() && GiftProgress >= DailyDays)
            GiftProgress = 0;
    }

    public bool TryPopDailyBonus()
    {
        if (HotelConfigManager.Instance.Day30Configs.Count == 0)
        {
            Log.Warning("There are no gifts for the thirty days");
            return false;
        }
        BeginDay();
        return CheckDailyBonus() && UIManager.Instance.OpenWindow(UINameConst.Day30UI) is not null;
    }

    /// <summary>The gift of a day of the round, from 0.</summary>
    public Day30Config? GetConfigByDay(int day)
    {
        var row = HotelConfigManager.Instance.Day30Configs.ElementAtOrDefault(day + (Finished ? LoopDays : 0));
        if (row is null)
            Log.Error($"The thirty days have no gift for day {day + 1} of this round");
        return row;
    }

    /// <summary>Gives today's gift and answers it; null when there is none.</summary>
    public Day30Config? ClaimBonus()
    {
        BeginDay();
        if (!CheckDailyBonus() || GetConfigByDay(Count) is not { } row)
            return null;
        StorageManager.Instance.InOneWrite(() =>
        {
            Count++;
            ClaimTime = Utils.GetTimeStamp();
            var reason = new HotelChangeReason(ItemChangeReason.DailyBonus) { data1 = $"{Count}" };
            HotelItemModel.Instance.AddItem(row.DailyReward, row.RewardNum, reason, disEvent: false);
        });
        return row;
    }

    /// <summary>Moves the bar, once a day. Gives and answers the chest that it reaches.</summary>
    public Day30SignBonusConfig? TryClaimGift()
    {
        BeginDay();
        if (!CanDoProgress())
            return null;
        var box = BoxAt(GiftProgress + 1);
        StorageManager.Instance.InOneWrite(() =>
        {
            GiftProgress++;
            GiftProgressTime = Utils.GetTimeStamp();
            if (box is not null)
                HotelItemModel.Instance.AddEach(
                    box.Bonus.Zip(box.BonusNum),
                    new(ItemChangeReason.DailyAccubonus) { data1 = $"{box.Id}" }
                );
        });
        return box;
    }

    public void DEBUG_Reset()
    {
        Count = 0;
        GiftProgress = 0;
        Finished = false;
        ClaimTime = 0;
        GiftProgressTime = 0;
    }

    public void DEBUG_Print() => Log.Info($"Thirty days: finished {Finished}, progress {GiftProgress}, count {Count}");

    public void DEBUG_ResetDay()
    {
        ClaimTime -= Days.Seconds * 1000;
        GiftProgressTime -= Days.Seconds * 1000;
    }

    private static Day30SignBonusConfig? BoxAt(int day) => Boxes.FirstOrDefault(box => box.BonusOrder == day);
}
