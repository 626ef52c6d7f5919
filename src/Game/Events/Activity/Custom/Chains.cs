using System.Globalization;
using Game.Config.Activity;
using Protocol;
using Sdk.Storage;

namespace Game.Events.Activity;

// Chains of events that the game starts itself, depending on the days played and on whether the player is a beginner.
public sealed partial class ProxyCustom
{
    private readonly Dictionary<int, List<Entity>> configByGroup = [];

    // The runs of all chains, the oldest first, as the save keeps them in CustomList. Those that are over stay: none comes twice.
    private readonly List<EntityCustom> chosen = [];

    public override void Update()
    {
        for (var i = 0; i < chosen.Count; i++)
            chosen[i].UpdateState();
        if (CountDay())
            ChooseAndAskServer();
    }

    public override Dictionary<string, string> GetActivityCustom()
    {
        ChooseNextRuns();
        return chosen
            .Where(static run => run.StateNow != State.Closed)
            .DistinctBy(static run => run.ActivityType)
            .ToDictionary(static run => run.ActivityType, static run => run.UserData);
    }

    /// <summary>
    /// For the developer menu: begins a chain anew, without regard to level and days, and even if another run owns its type.
    /// </summary>
    private void StartChain(int id)
    {
        var rows = RowsOf(id);
        if (tables.GroupList.Find(row => row.Id == id) is not { } group || rows.Count == 0)
            throw new FormatException($"There is no chain {id}.");
        var first = rows[0];
        var ids = rows.ConvertAll(static row => row.Id);
        foreach (var item in data.CustomList.Where(item => ids.Contains(item.Id)).ToArray())
            data.CustomList.Remove(item);
        chosen.RemoveAll(run => run.Row.GroupId == id);
        // The player becomes one who may have the chain, and has played on enough days.
        if (Enum.TryParse(group.ValidType, out eCustomStatus who))
            Status = who;
        data.LoginTime = Math.Max(data.LoginTime, group.UnlockDays);
        data.MainActivity.Remove(first.ActivityType);
        ChooseNextRuns();
        var run = chosen.Find(run => run.Row == first)!;
        run.OpenType = [];
        SaveMainActivity(
            run.ActivityType,
            run.Mode,
            run.UserData,
            Utils.GetServerTime() + (ulong)first.Duration * 1000,
            isTestActivity: false
        );
        Model.Instance.RequestActivityInfosFromServer();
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

    private void InitChains()
    {
        ReadChains();
        TakeUpSavedRuns();
        UpdateStatus();
        CountDay();
        ChooseNextRuns();
    }

    private void ReadChains()
    {
        var available = tables.EntityList.DistinctBy(static row => row.Id).Where(static row => row.Available).ToList();
        // When several chains name a type, the first of them gets it.
        var owners = available
            .DistinctBy(static row => row.ActivityType)
            .ToDictionary(static row => row.ActivityType, static row => row.GroupId);
        var owned = available.Where(row => owners[row.ActivityType] == row.GroupId);
        foreach (var chain in owned.GroupBy(static row => row.GroupId))
            configByGroup[chain.Key] = [.. chain];
    }

    // A run that the tables no longer have is forgotten.
    private void TakeUpSavedRuns()
    {
        foreach (var item in data.CustomList.ToArray())
        {
            if (
                tables.EntityList.Find(row => row.Id == item.Id) is { } row
                && configDefinesById.TryGetValue(item.ActivityType, out var define)
                && HasRoom(row.GroupId, item.ActivityType)
            )
                chosen.Add(new(define, row, item));
            else
                data.CustomList.Remove(item);
        }
    }

    private List<Entity> RowsOf(int groupId) => configByGroup.GetValueOrDefault(groupId) ?? [];

    private List<EntityCustom> RunsOf(int groupId) => chosen.FindAll(run => run.Row.GroupId == groupId);

    // Each row runs once, so a type can run as often as the chain has rows for it.
    private bool HasRoom(int groupId, string type) =>
        RunsOf(groupId).Count(run => run.ActivityType == type) < RowsOf(groupId).Count(row => row.ActivityType == type);

    private bool IsComplete(int groupId)
    {
        var runs = RunsOf(groupId);
        return runs.Count >= RowsOf(groupId).Count && runs.TrueForAll(static run => run.StateNow == State.Closed);
    }

    // The player stays a beginner until all chains that are marked for it are complete.
    private void UpdateStatus()
    {
        if (Status == eCustomStatus.None)
        {
            Status = Configure.GetCurLevelId() > baseConfig.LevelNovice ? eCustomStatus.NonNovice : eCustomStatus.Novice;
            return;
        }
        var marked = tables.GroupList.Where(static group =>
            group.ValidType == nameof(eCustomValidType.Novice) && group.NoviceDepend != 0
        );
        if (marked.All(group => IsComplete(group.Id)))
            Status = eCustomStatus.NonNovice;
    }

    // Chooses the next run of each chain that can go on. True when there was one.
    private bool ChooseNextRuns()
    {
        var before = chosen.Count;
        foreach (var group in tables.GroupList)
        {
            if (data.LoginTime < group.UnlockDays)
                continue;
            if (NextRow(group) is not { } row || !configDefinesById.TryGetValue(row.ActivityType, out var define))
                continue;
            var item = new StorageActivityCustomItem
            {
                Id = row.Id,
                ActivityType = row.ActivityType,
                UserData = row.Id.ToString(CultureInfo.InvariantCulture),
            };
            ForgetGoneTest(row.ActivityType);
            if (!CanBeMain(row.ActivityType, ActivityMode.CustomMode, item.UserData, Utils.GetServerTime()))
                continue;
            data.CustomList.Add(item);
            chosen.Add(new(define, row, item));
        }
        return chosen.Count > before;
    }

    // The row with which the chain can go on now; null when there is none.
    private Entity? NextRow(Group group)
    {
        var rows = RowsOf(group.Id);
        var runs = RunsOf(group.Id);
        if (runs.Count == 0)
            return isValid(group.ValidType) ? rows.FirstOrDefault() : null;
        var last = runs[^1];
        var isClosed = last.StateNow == State.Closed;
        var letsNextStart = isClosed || last.StateNow == last.StartNextActivityState;
        if (!letsNextStart || runs.Count >= rows.Count)
            return null;
        // The next row of the chain; if its type has no room, the ones after it, and then those from the beginning.
        foreach (var row in rows.Skip(runs.Count).Concat(rows.Take(runs.Count)))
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

    // A run opens only when the server has answered for it.
    private void ChooseAndAskServer()
    {
        if (ChooseNextRuns())
            Model.Instance.RequestActivityInfosFromServer();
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
