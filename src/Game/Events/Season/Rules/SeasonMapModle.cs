/*
 * Holds the text of one season and answers questions about its levels and golden tickets from that
 * text and the stored record. InitServerConfig takes a run: it reads the text, binds the record,
 * fills in the reward states and starts the tasks. Tickets then come in through
 * AddGoldenTicketCount, which stores and reports them and opens the rewards they reach. Before a
 * text is taken, the getters fall back to plain values such as 0, false or an empty list.
 */
using System.Text.Json;
using Game.Config.Season;
using Game.Frame;
using Game.Wallet;
using Sdk.Core;
using Sdk.Storage;
using static Game.Wallet.SolitaireBIManager;

namespace Game.Events.Season;

/// <summary>The rules of one of the two seasons: its levels, and the golden tickets that complete them.</summary>
public sealed partial class SeasonMapModle
{
    private const string CopyKey = "SeasonActivityConfig_";

    /// <summary>
    /// Also handed to Read as the earlier text, so a sheet missing from an update of the same
    /// season is kept from here.
    /// </summary>
    private SeasonText? text;

    public SeasonMapModle(SeasonInstance season)
    {
        Season = season;
        Tasks = new(this);
        Util = new(this);
    }

    public SeasonInstance Season { get; }

    public StorageSeasonMapHelper Storage { get; } = new();

    public SeasonMapTaskCtrl Tasks { get; }

    public SeasonMapUtil Util { get; }

    /// <summary>Null until the schedule has brought a sound text.</summary>
    public SeasonLadder? Ladder => text?.Ladder;

    /// <summary>
    /// Looked up by the bound id at each use. Null before InitServerConfig has bound a run and
    /// after Init.
    /// </summary>
    private StorageSeasonItem? Record => Storage.GetCurSeasonData();

    private bool IsOpen => Season.Ctrl.IsActivityOpenedWithRes();

    private static ulong ServerMs => Activity.Utils.GetServerTime();

    /// <summary>Forgets the running season; the schedule brings it again.</summary>
    public void Init()
    {
        text = null;
        // Drops only the binding. The record stays in storage, so the same run finds its progress
        // again.
        Storage.Forget();
        Tasks.Forget();
    }

    /// <summary>Why a run with this text cannot be played, or null.</summary>
    public string? FaultIn(string? configJson) => Read(configJson).Fault;

    /// <summary>Takes a run, or what is new about it. A text that cannot be played changes nothing.</summary>
    public void InitServerConfig(string activityId, string? configJson, ulong startTime, ulong endTime)
    {
        if (Read(configJson) is not { Text: { } read })
            return;
        // The order matters from here on: the reward states need this ladder and the record that
        // SetCurSeasonData binds, and the tasks take their ids from the one and their saved
        // progress from the other.
        text = read;
        Utils.SaveToLocal(CopyKey + activityId, text.LevelRows);
        Storage.SetCurSeasonData(activityId, startTime, endTime);
        InitSeasonMapDataByActivityId();
        Tasks.Init();
        GrantPending();
    }

    public bool IsInitSeasonMapConfig() => text is not null;

    public IReadOnlyList<SeasonMapConfig> GetSeasonMapConfigList() => Ladder?.Rows ?? [];

    public SeasonMapConfig? GetSeasonCommonConfig() => Ladder?.First;

    public SeasonUpLevelConfig? GetSeasonUpLevelConfig() => text?.UpLevel;

    public IReadOnlyList<int> GetSeasonMapTaskIdList() => Ladder?.First.SeasonTaskIdList ?? [];

    public IReadOnlyList<string> GetSeasonCompleteReward() => Ladder?.First.CompleteReward ?? [];

    public string GetSeasonBGM() => Ladder?.First.Bgm ?? "";

    public int GetSeasonMapOpenPassId() => Ladder?.First.UnLockPassId ?? 0;

    public int GetSeasonMapMaxSeasonLevel() => Ladder?.Last.SeasonLevel ?? 0;

    public bool IsMaxLevelId(int levelId) => levelId == Ladder?.Last.SeasonLevel;

    public int GetGoldenTicketNum() => Record?.GoldenTicketNum ?? 0;

    public int GetCurRunningSeasonLevel() => Ladder?.Running(GetGoldenTicketNum()) ?? 1;

    /// <summary>
    /// Without a ladder or such a level the need is null, and comparing with null gives false.
    /// </summary>
    public bool IsCompleteSeasonLevel(int levelId) => GetGoldenTicketNum() >= Ladder?.Row(levelId)?.NeedPoint;

    /// <summary>
    /// Looks at the tickets alone: it stays true after the reward is taken, and does not ask
    /// whether the season ticket was bought.
    /// </summary>
    public bool IsCanGetCompleteReward() => IsCompleteSeasonLevel(GetSeasonMapMaxSeasonLevel());

    public int GetSeasonLevelNeedGoldenTicketNum(int levelId) => Ladder?.Need(levelId) ?? 0;

    /// <summary>Returns the tickets that this took.</summary>
    public int AddSeasonLevel(int level, ItemChangeReasonArgs? reason)
    {
        if (level < 1 || Ladder is null)
            return 0;
        // Levels are turned into tickets counted from the present total, then added like earned
        // ones, so the same rewards open.
        var tickets = Ladder.ToAdvance(GetGoldenTicketNum(), level);
        AddGoldenTicketCount(tickets, reason, isSendEvent: true);
        return tickets;
    }

    public bool AddGoldenTicketCount(int num, ItemChangeReasonArgs? reason, bool isSendEvent)
    {
        // Refused for a negative number or without a record. Then nothing is reported, but the
        // refresh and the event still follow.
        var isAdded = Storage.AddGoldenTicketCount(num);
        // Must follow the add, because the report carries the new total: 5 tickets on top of 20
        // are sent as 5 and 25.
        if (isAdded)
            Report(num, reason);
        // Runs before the event, so that listeners find the new rewards already open.
        RefreshLevelRewardState();
        if (isSendEvent)
            EventDispatcher.Announce(EventEnum.CardPass_RefreshGoldenTicketCount);
        return isAdded;
    }

    public void Debug_AddGoldenTicketCount(int num)
    {
        if (num > 0)
            AddGoldenTicketCount(num, new(ItemChangeReason.Debug, "debug_add"), isSendEvent: true);
    }

    // Either the text or what is wrong with it.
    private (SeasonText? Text, string? Fault) Read(string? configJson)
    {
        try
        {
            // The text in play is only passed along, not replaced, which lets FaultIn test a text
            // without touching the season.
            var read = SeasonText.Read(configJson ?? "", text);
            return Season.Sells(read.Ladder.First, read.UpLevel) ? (read, null) : (null, "it sells what this season cannot give");
        }
        catch (JsonException error)
        {
            return (null, error.Message);
        }
    }

    private void Report(int num, ItemChangeReasonArgs? reason) =>
        SolitaireBIManager.Instance.SendItemChangeEvent("Battlepass", num, GetGoldenTicketNum(), reason);
}
