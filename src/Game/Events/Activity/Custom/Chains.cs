using System.Globalization;
using Game.Config.Activity;
using Game.Frame;
using Protocol;
using Sdk.Storage;

namespace Game.Events.Activity;

/// <summary>
/// The runs that the game chooses itself. They come in chains, one after the other, depending on the days played and on whether the
/// player is a beginner.
/// </summary>
internal sealed partial class Chains(ActivityConfigManager tables, ProxyBase proxy)
{
    private readonly EventListeners events = new();

    // The oldest first, as the save keeps them in CustomList. Those that are over stay: none comes twice.
    private readonly List<EntityCustom> runs = [];

    public static eCustomStatus Status
    {
        get => (eCustomStatus)data.Status;
        set => data.Status = (int)value;
    }

    public IReadOnlyList<EntityCustom> Runs => runs;

    private static StorageActivityCustom data => Configure.GetData().Custom;

    public void Init()
    {
        TakeUpSavedRuns();
        UpdateStatus();
        CountDay();
        ChooseNextRuns();
        events.Add<State, State, State>(EventEnum.OnActivityStateChanged, OnActivityStateChanged);
    }

    public void Dispose()
    {
        runs.Clear();
        events.RemoveAll();
    }

    public void Update()
    {
        for (var i = 0; i < runs.Count; i++)
            runs[i].UpdateState();
        if (CountDay())
            ChooseAndAskServer();
    }

    /// <summary>Some events and chains are only for beginners, or only for all others.</summary>
    public static bool IsForPlayer(string validType) =>
        validType switch
        {
            nameof(eCustomValidType.Novice) => Status == eCustomStatus.Novice,
            nameof(eCustomValidType.NonNovice) => Status == eCustomStatus.NonNovice,
            _ => true,
        };

    /// <summary>The player stays a beginner until all chains that are marked for it are complete.</summary>
    public void UpdateStatus()
    {
        if (Status == eCustomStatus.None)
        {
            Status = Configure.GetCurLevelId() > tables.Base.LevelNovice ? eCustomStatus.NonNovice : eCustomStatus.Novice;
            return;
        }
        var marked = tables.GroupList.Where(static group =>
            group.ValidType == nameof(eCustomValidType.Novice) && group.NoviceDepend != 0
        );
        if (marked.All(group => IsComplete(group.Id)))
            Status = eCustomStatus.NonNovice;
    }

    /// <summary>Chooses the next runs. A new one opens only when the server has answered for it.</summary>
    public void ChooseAndAskServer()
    {
        if (ChooseNextRuns())
            Model.Instance.RequestActivityInfosFromServer();
    }

    // Chooses the next run of each chain that can go on. True when there was one.
    private bool ChooseNextRuns()
    {
        var before = runs.Count;
        foreach (var group in tables.GroupList)
        {
            if (data.LoginTime < group.UnlockDays)
                continue;
            if (NextRow(group) is not { } row || tables.DefineOf(row.ActivityType) is not { } define)
                continue;
            var item = new StorageActivityCustomItem
            {
                Id = row.Id,
                ActivityType = row.ActivityType,
                UserData = row.Id.ToString(CultureInfo.InvariantCulture),
            };
            if (!proxy.CheckActivityIsMain(row.ActivityType, ActivityMode.CustomMode, item.UserData, Utils.GetServerTime()))
                continue;
            data.CustomList.Add(item);
            runs.Add(new(define, row, item));
        }
        return runs.Count > before;
    }

    // A run that the tables no longer have is forgotten.
    private void TakeUpSavedRuns()
    {
        foreach (var item in data.CustomList.ToArray())
        {
            if (
                tables.EntityList.Find(row => row.Id == item.Id) is { } row
                && tables.DefineOf(item.ActivityType) is { } define
                && HasRoom(row.GroupId, item.ActivityType)
            )
                runs.Add(new(define, row, item));
            else
                data.CustomList.Remove(item);
        }
    }

    // Counts the days on which the player has played: that is what LoginTime holds. True on a new day.
    private static bool CountDay()
    {
        var now = Utils.GetServerTime();
        if (Utils.GetDayByMillisecond(data.LastLoginTime) >= Utils.GetDayByMillisecond(now))
            return false;
        data.LoginTime++;
        data.LastLoginTime = now;
        return true;
    }

    private List<Entity> RowsOf(int groupId) =>
        tables.EntityList.FindAll(row => row.Available && row.GroupId == groupId && tables.GroupOf(row.ActivityType) == groupId);

    private List<EntityCustom> RunsOf(int groupId) => runs.FindAll(run => run.Row.GroupId == groupId);

    // Each row runs once, so a type can run as often as the chain has rows for it.
    private bool HasRoom(int groupId, string type) =>
        RunsOf(groupId).Count(run => run.ActivityType == type) < RowsOf(groupId).Count(row => row.ActivityType == type);

    private bool IsComplete(int groupId)
    {
        var ofChain = RunsOf(groupId);
        return ofChain.Count >= RowsOf(groupId).Count && ofChain.TrueForAll(static run => run.StateNow == State.Closed);
    }

    // The row with which the chain can go on now; null when there is none.
    private Entity? NextRow(Group group)
    {
        var rows = RowsOf(group.Id);
        var past = RunsOf(group.Id);
        if (past.Count == 0)
            return IsForPlayer(group.ValidType) ? rows.FirstOrDefault() : null;
        var last = past[^1];
        var isClosed = last.StateNow == State.Closed;
        var letsNextStart = isClosed || last.StateNow == last.StartNextActivityState;
        if (!letsNextStart || past.Count >= rows.Count)
            return null;
        // The next row of the chain; if its type has no room, the ones after it, and then those from the beginning.
        foreach (var row in rows.Skip(past.Count).Concat(rows.Take(past.Count)))
        {
            if (!HasRoom(group.Id, row.ActivityType) || !Enum.TryParse(row.TriggerMode, out eCustomTriggerMode mode))
                continue;
            if (mode == eCustomTriggerMode.Immediately)
                return row;
            var lastDay = Utils.GetDayByMillisecond(isClosed ? last.RewardEndTime : last.EndTime);
            var firstDay = lastDay + (ulong)Math.Max(row.TriggerParam, 1);
            return Utils.GetDayByMillisecond(Utils.GetServerTime()) >= firstDay ? row : null;
        }
        return null;
    }

    // The message also says from which state on the next event of the chain may start.
    private void OnActivityStateChanged(State before, State now, State startsNext)
    {
        if (now != State.Closed && now != startsNext)
            return;
        UpdateStatus();
        ChooseAndAskServer();
    }
}
