using Engine;
using Game.Ads;
using Game.Config.Hotel;
using Game.Frame;
using Sdk.Core;
using Sdk.Storage;
using static Protocol.BiEventQuillane.Types;

namespace Game.Hotel;

/// <summary>
/// A facility that the player has, with its level. The row of a level holds the price and the time of the step to the next.
/// </summary>
public sealed partial class HotelUpgradeItem
{
    private readonly StorageMapUpgradeItem saved;
    private readonly List<HotelUpgradeConfig> rows;

    public HotelUpgradeItem(StorageMapUpgradeItem saved, List<HotelUpgradeConfig> rows)
    {
        this.saved = saved;
        this.rows = rows;
        MaxLevel = rows.Max(static row => row.Level);
        if (saved.Level <= MaxLevel)
            return;
        Log.Error($"The upgrade {Id} was saved at level {Level} of {MaxLevel}");
        saved.Level = MaxLevel;
    }

    public int Id => saved.Id;

    public int Level => saved.Level;

    public int MaxLevel { get; }

    /// <summary>The second at which the running upgrade began, or 0.</summary>
    public long Lasttime => saved.Lasttime;

    /// <summary>The finished upgrade was shown.</summary>
    public bool PlaydAnim
    {
        get => saved.IsPlayAnim;
        set => saved.IsPlayAnim = value;
    }

    /// <summary>Stops a running upgrade: it neither counts as running nor finishes. The game never sets it; scripts may.</summary>
    public bool IsNotify { get; set; }

    public int WatchRvTimes => saved.WatchRvTimes;

    public HotelUpgradeConfig? Config => rows.Find(row => row.Level == Level);

    public bool IsMax => Level == MaxLevel;

    /// <summary>True while an upgrade runs. In the game <see cref="Lasttime"/> alone decides; the rest is for scripts.</summary>
    public bool IsUpgrading => Lasttime != 0 && !IsNotify && !PlaydAnim;

    /// <summary>Seconds that the running upgrade still takes.</summary>
    public float SecondsLeft
    {
        get
        {
            if (Lasttime == 0)
                return 0;
            var waited = Math.Max(0, Utils.GetTimeStampSeconds() - Lasttime);
            return Math.Max(0, (Config?.DeliveryTime ?? 0) - waited);
        }
    }

    /// <summary>True when the time of the running upgrade is up.</summary>
    public bool IsDue => Lasttime != 0 && !IsNotify && SecondsLeft == 0;

    /// <summary>The diamonds that finish the running upgrade now.</summary>
    public int SpeedUpPrice => HotelUtils.GetDiamondByTime(SecondsLeft);

    public bool CanUpgrade()
    {
        var refusal =
            IsMax ? "it is at its highest level"
            : Lasttime != 0 ? "its upgrade is under way"
            : Config is not { } row ? "its level is not in the table"
            : HotelCoinModel.Instance.CoinNumber() < row.Coins ? "there are too few coins"
            : HotelDiamondModel.Instance.DiamondNumber() < row.Diamond ? "there are too few diamonds"
            : null;
        if (refusal is null)
            return true;
        Log.Info($"The facility {Id} cannot be upgraded: {refusal}");
        return false;
    }

    public void StartUpgrade()
    {
        if (!CanUpgrade() || Config is not { } row)
            return;
        StorageManager.Instance.InOneWrite(() =>
        {
            HotelCoinModel.Instance.CostCoin(row.Coins, Reason());
            HotelDiamondModel.Instance.CostDiamond(row.Diamond, Reason());
            saved.Lasttime = Utils.GetTimeStampSeconds();
            PlaydAnim = false;
        });
        EventDispatcher.Queue(EventEnum.HOTEL_UPGRADE_START, Id);
    }

    /// <summary>Finishes the running upgrade; false when none runs.</summary>
    public bool UpgradeNow()
    {
        if (Lasttime == 0)
            return false;
        saved.Lasttime = 0;
        saved.Level = Math.Min(Level + 1, MaxLevel);
        ClientMgr.Instance.AnyUpgradeToDisplay = true;
        EventDispatcher.Queue(EventEnum.HOTELCOMPONENT_UPGRADE, Id);
        ClientMgr.Instance.UpgradeModel?.OnItemUpgrade(Id, Level);
        return true;
    }

    /// <summary>Shortens the running upgrade. One that finished during the video is left alone.</summary>
    public void AfterWatchVideo()
    {
        if (Lasttime != 0)
            saved.Lasttime -= UserGroupModel.Instance.HotelAdCfg.AdDeliveryTime;
        saved.WatchRvTimes++;
    }

    public void ResetWatchRVTimes() => saved.WatchRvTimes = 0;

    /// <summary>Leaves ten seconds of the running upgrade, also when its time is up during a level.</summary>
    public void DEBUG_timeover()
    {
        if (Lasttime != 0 && Config is { } row)
            saved.Lasttime -= (long)(row.DeliveryTime - (Utils.GetTimeStampSeconds() - Lasttime) - 10);
    }

    /// <summary>A clock that was set back starts the wait anew, but never makes it longer.</summary>
    internal void FollowClock() => saved.Lasttime = Math.Min(Lasttime, Utils.GetTimeStampSeconds());

    // Made anew for each payment, because paying coins changes its details.
    private HotelChangeReason Reason() =>
        new(ItemChangeReason.Upgrade)
        {
            data1 = $"{ClientMgr.Instance.CurMapId}",
            data2 = $"{Id}",
            data3 = " ",
        };
}
