using Engine;
using Game.Cards.Rules;
using Game.Common;
using Game.Config;
using Sdk.Core;
using Sdk.Storage;

namespace Game.Cards.Map;

/// <summary>
/// The hotel earns coins by itself; now and then they can be collected at home. The plants on the level map have a time of their
/// own, which <see cref="CardPassMapModle"/> keeps.
/// </summary>
public sealed partial class HavrestMgr : Singletion<HavrestMgr>
{
    // Only partners listen.
    private Action<long>? OnHarvestTick;

    private static StorageSolitaire Saved => StorageManager.Instance.GetStorage<StorageSolitaire>();

    /// <summary>Milliseconds from one harvest to the next.</summary>
    public static long Span => CardPassGlobalModle.Settings.GrowUpHarvestSpanTime;

    /// <summary>The tick reaches its listeners only while this is set: from the start on, and then while the button at home counts.</summary>
    public bool mStartTick { get; set; }

    /// <summary>
    /// The style of the window's buttons in the player's group: 2 shows both side by side at once. The groups set it.
    /// </summary>
    public Func<int> SettleUIShowType { get; set; } = static () => 1;

    /// <summary>The level that brings the first harvest.</summary>
    public static int FirstPassId => CardPassGlobalModle.Settings.OpenHaverstBtn;

    /// <summary>Whether the player has come far enough.</summary>
    public bool IsOpen => CardPassModle.Instance.IsReached(FirstPassId);

    /// <summary>The first harvest is ripe at once.</summary>
    public void Init()
    {
        if (Saved.NextGrowUpHarvestTime == 0)
            SetNextGrowUpHarvestTime(Utils.GetTimeStamp());
        TimeTaskManager.Instance.removeTask(RefreshGrowUpDCTimer);
        TimeTaskManager.Instance.addTask(1, true, RefreshGrowUpDCTimer);
        RefreshGrowUpDCTimer();
    }

    /// <summary>Milliseconds until the next harvest; 0 or less when it is ready.</summary>
    public long GetHarvestCD() => GetNextGrowUpHarvestTime() - Utils.GetTimeStamp();

    /// <summary>When the next harvest is ready, in milliseconds since 1970.</summary>
    public long GetNextGrowUpHarvestTime() => (long)Saved.NextGrowUpHarvestTime;

    public void SetNextGrowUpHarvestTime(long time) => Saved.NextGrowUpHarvestTime = (ulong)time;

    /// <summary>Ripens the harvest: for developers.</summary>
    public void SetDebugGrowUpTime() => SetNextGrowUpHarvestTime(Utils.GetTimeStamp() + 1000);

    /// <summary>Begins to wait for the next harvest.</summary>
    public void SetNextGrowUpTime() => SetNextGrowUpHarvestTime(Utils.GetTimeStamp() + Span);

    /// <summary>The coins of a harvest; they grow with the price of the player's level.</summary>
    public static int GetHavrestCoin() =>
        CardUtil.GetHarvestRewardGold(CardPassModle.Instance.NextLevel?.EnterGold ?? 0, CardPassGlobalModle.Settings);

    /// <summary>Tells the listeners how many milliseconds are left.</summary>
    public void RefreshGrowUpDCTimer()
    {
        FollowClock();
        if (mStartTick)
            OnHarvestTick.Run(GetHarvestCD());
    }

    // A clock that was set back starts both waits anew, here and on the level map, but never makes them longer.
    private void FollowClock()
    {
        var latest = Utils.GetTimeStamp() + Span;
        var plants = CardPassMapModle.Instance;
        if (GetNextGrowUpHarvestTime() > latest)
            SetNextGrowUpHarvestTime(latest);
        if (plants.GetNextGrowUpHarvestTime() > latest)
            plants.SetNextGrowUpHarvestTime(latest);
    }
}
