using Game.Common;
using Game.Guide;
using Sdk.Storage;

namespace Game.Events.Season;

// When the ticket, and after it more levels, are offered at home. Levels come on offer once for each season level in the sheet
// seasonuplevelconfig that she reaches, and once for each time in it that has passed since the season began. The record holds the
// moments of both offers in seconds of the device's clock.
public sealed partial class SeasonMapModle
{
    private const int WinsForAnotherOffer = 5;

    private StorageSeasonItem? OpenRecord => IsOpen ? Record : null;

    private bool MayOfferLevels =>
        GetShowLevelUpBuyBtnSurplusCDTime() == 0
        && GetIsBuySeasonTicket()
        && GetCurRunningSeasonLevel() < GetSeasonMapMaxSeasonLevel();

    public void AddSeasonOpenRecordPassCount(int num) => OpenRecord?.SeasonOpenRecordPassCount += num;

    public void ResetSeasonOpenRecordPassCount() => OpenRecord?.SeasonOpenRecordPassCount = 0;

    /// <summary>Notes that the ticket is offered now.</summary>
    public void ResetOpenSeasonTicketBuyTime() => OpenRecord?.OpenSeasonTicketBuyTime = (ulong)Days.Now;

    /// <summary>
    /// True when the ticket is to be offered: once a day after a win, and again after five wins in a row while a reward waits.
    /// </summary>
    public bool CheckOpenSeasonTicketBuyPanel(out string trigger)
    {
        trigger = "";
        if (
            OpenRecord is not { IsBuySeasonTicket: false } record
            || QZ7GameGuideManager.Instance.GetState(Season.Lesson(GameGuideTypeEnum.SeasonMapTaskEnd)) != QZ7GuideState.Over
        )
            return false;
        var isFirstToday = !Days.IsToday((long)record.OpenSeasonTicketBuyTime);
        var wins = record.SeasonOpenRecordPassCount;
        var isDue = isFirstToday ? wins > 0 : wins >= WinsForAnotherOffer && IsHaveCompleteSeasonLevel();
        if (isDue)
            trigger = isFirstToday ? "daily" : "per_5level";
        return isDue;
    }

    /// <summary>Seconds for which levels stay on offer.</summary>
    public long GetShowLevelUpBuyBtnSurplusCDTime() =>
        OpenRecord is { } record ? Math.Max((long)record.BuyLevelUpEndTime - Days.Now, 0) : 0;

    /// <summary>True a second longer than the offer runs, so that its count-down is seen to reach 0.</summary>
    public bool ShowsLevelOffer() => Record is { } record && Days.Now <= (long)record.BuyLevelUpEndTime;

    /// <summary>Begins the offer unless it runs. It never outlives the season.</summary>
    public bool RefreshOpenBuyLevelUpBtnTimer()
    {
        if (Record is not { } record || GetSeasonUpLevelConfig() is not { } offer || Days.Now < (long)record.BuyLevelUpEndTime)
            return false;
        record.BuyLevelUpEndTime = Math.Min((ulong)(Days.Now + offer.CdTime), record.EndTime / 1000);
        return true;
    }

    /// <summary>The player has tapped the button for buying levels, which begins the offer too.</summary>
    public bool CheckPlayClickBuyLevelUpBtnRefreshTime() => GetIsBuySeasonTicket() && RefreshOpenBuyLevelUpBtnTimer();

    /// <summary>
    /// Begins the offer of levels if a trigger is due, and uses that one up. Says for the statistics of which kind it was.
    /// </summary>
    public bool TryOfferLevels(out string trigger)
    {
        var isByLevel = CheckOpenLevelUpBuyPanelByLevelId();
        trigger = isByLevel ? "level" : "day";
        return isByLevel || CheckOpenLevelUpBuyPanelByCDTime();
    }

    public bool CheckOpenLevelUpBuyPanelByLevelId() =>
        OpenRecord is { } record
        && Fire(GetSeasonUpLevelConfig()?.SeasonMapLevelOpen, GetCurRunningSeasonLevel(), record.BuyLevelUpLevelTiggerDict);

    public bool CheckOpenLevelUpBuyPanelByCDTime() =>
        OpenRecord is { } record
        && Fire(
            GetSeasonUpLevelConfig()?.AssignTimeOpen,
            Math.Max((long)ServerMs - (long)record.StartTime, 0) / 1000,
            record.BuyLevelUpTimeTiggerDict
        );

    // Uses up the first trigger that is reached and new. True when that begins the offer.
    private bool Fire(List<int>? triggers, long reached, StorageDictionary<int, int> used)
    {
        if (!MayOfferLevels)
            return false;
        foreach (var trigger in triggers ?? [])
            if (trigger <= reached && used.TryAdd(trigger, 1))
                return RefreshOpenBuyLevelUpBtnTimer();
        return false;
    }
}
