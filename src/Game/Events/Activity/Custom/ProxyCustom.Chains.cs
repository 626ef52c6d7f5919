/*
 * Chooses, keeps and updates the chained events. InitChains sorts the table rows into chains,
 * takes up the saved runs and then chooses new ones. After that, a new day in Update or a state
 * change leads to StartAndTell, which asks the server for the schedule if UpdateEntity has added a
 * run. getAvailableConfig proposes a row, and CheckActivityIsMain can still refuse it. The list of
 * chosen runs mirrors CustomList in the save, so a run has to be added to or removed from both.
 */
using System.Globalization;
using Game.Config.Activity;
using Protocol;
using Sdk.Storage;

namespace Game.Events.Activity;

// Chains of events that the game starts itself, depending on the days played and on whether the player is a beginner.
public sealed partial class ProxyCustom
{
    /// <summary>
    /// Available rows by chain id, in table order. A chain without such rows has no entry, and
    /// RowsOf then answers with an empty list.
    /// </summary>
    private readonly Dictionary<int, List<Entity>> configByGroup = [];

    // The running events of the chains, in the order in which they began.
    private readonly List<(Entity Row, EntityCustom Run)> chosen = [];

    public override void Update()
    {
        // Counts by index because a state change during UpdateState can add a run to the list,
        // which would make a foreach throw.
        for (var i = 0; i < chosen.Count; i++)
            chosen[i].Run.UpdateState();
        if (UpdateTime())
            StartAndTell();
    }

    public override Dictionary<string, string> GetActivityCustom()
    {
        // The result is ignored: this call already belongs to a request to the server, so a new
        // run needs no further one.
        UpdateEntity();
        // Two open runs can share a type. The older one is kept, as ToDictionary would throw on
        // the second key.
        return chosen
            .Select(static each => each.Run)
            .Where(static run => run.state != State.Closed)
            .DistinctBy(static run => run.ActivityType)
            .ToDictionary(static run => run.ActivityType, static run => run.UserData);
    }

    /// <summary>
    /// For the developer menu: begins a chain anew, without regard to level and days, and even if another run owns its type.
    /// </summary>
    private void StartChain(int id)
    {
        if (tables.GroupList.Find(row => row.Id == id) is not { } group || RowsOf(id) is not [var first, ..])
            throw new FormatException($"There is no chain {id}.");
        // Copied first, because the loop removes from the list it searches.
        foreach (var item in data.CustomList.Where(item => RowsOf(id).Exists(row => row.Id == item.Id)).ToArray())
            data.CustomList.Remove(item);
        chosen.RemoveAll(each => each.Row.GroupId == id);
        if (Enum.TryParse(group.ValidType, out eCustomStatus who))
            Status = who;
        // Raises the day count just far enough to unlock the chain, and never lowers it.
        data.LoginTime = Math.Max(data.LoginTime, group.UnlockDays);
        data.MainActivity.Remove(first.ActivityType);
        UpdateEntity();
        var run = chosen.Find(each => each.Row == first).Run;
        run.OpenType = [];
        // Duration is in seconds and server time in milliseconds: one day, 86,400, adds
        // 86,400,000.
        SaveMainActivity(
            run.ActivityType,
            run.Mode,
            run.UserData,
            Utils.GetServerTime() + (ulong)first.Duration * 1000,
            isTestActivity: false
        );
        Model.Instance.RequestActivityInfosFromServer();
    }

    private static bool UpdateTime()
    {
        var now = Utils.GetServerTime();
        // Compares days, not hours. After a gap from day 100 to day 105 the count rises by 1, not
        // 5, and a clock set back adds nothing.
        if (Utils.GetDayByMillisecond(data.LastLoginTime) >= Utils.GetDayByMillisecond(now))
            return false;
        data.LoginTime++;
        data.LastLoginTime = now;
        return true;
    }

    private void InitChains()
    {
        // Of rows with the same Id, the first counts. If chains 1 and 2 both name a type and chain
        // 1 comes first in the table, chain 2 loses its rows of that type but keeps its others.
        var rows = tables.EntityList.DistinctBy(static row => row.Id).ToList();
        var available = rows.FindAll(static row => row.Available);
        // When several chains name a type, the first of them gets it.
        foreach (
            var chain in available
                .Where(row => available.Find(first => first.ActivityType == row.ActivityType)!.GroupId == row.GroupId)
                .GroupBy(static row => row.GroupId)
        )
            configByGroup[chain.Key] = [.. chain];
        // Needs configByGroup filled, as HasRoom counts its rows. The search covers unavailable
        // rows too, so a saved run whose row was switched off stays if its chain still has room
        // for the type.
        foreach (var item in data.CustomList.ToArray())
        {
            if (
                rows.Find(row => row.Id == item.Id) is { } row
                && configDefinesById.TryGetValue(item.ActivityType, out var define)
                && HasRoom(row.GroupId, item.ActivityType)
            )
                chosen.Add((row, new EntityCustom(define, row, item)));
            else
                data.CustomList.Remove(item);
        }
        // The order matters: the status needs the saved runs, and choosing needs both the status
        // and today's count of days.
        UpdateStatus();
        UpdateTime();
        UpdateEntity();
    }

    private List<Entity> RowsOf(int groupId) => configByGroup.GetValueOrDefault(groupId) ?? [];

    private List<EntityCustom> RunsOf(int groupId) =>
        [.. chosen.Where(each => each.Row.GroupId == groupId).Select(static each => each.Run)];

    /// <summary>
    /// With two rows of a type and one run there is room, 1 &lt; 2; after the second run there is
    /// none.
    /// </summary>
    private bool HasRoom(int groupId, string type) =>
        RunsOf(groupId).Count(run => run.ActivityType == type) < RowsOf(groupId).Count(row => row.ActivityType == type);

    /// <summary>
    /// A chain without available rows counts as complete, so it cannot hold a player back as a
    /// beginner.
    /// </summary>
    private bool isGroupComplete(int groupId)
    {
        var runs = RunsOf(groupId);
        return runs.Count >= RowsOf(groupId).Count && runs.TrueForAll(static run => run.state == State.Closed);
    }

    // The player stays a beginner until all chains that are marked for it are complete.
    private void UpdateStatus()
    {
        // A player without a status is judged by level, and one exactly at LevelNovice is still a
        // beginner. Later calls can only end that status; if no chain is marked, the next call
        // does so.
        if (Status == eCustomStatus.None)
            Status = Configure.GetCurLevelId() > baseConfig.LevelNovice ? eCustomStatus.NonNovice : eCustomStatus.Novice;
        else if (
            tables.GroupList.TrueForAll(group =>
                group is not { ValidType: nameof(eCustomValidType.Novice), NoviceDepend: not 0 } || isGroupComplete(group.Id)
            )
        )
            Status = eCustomStatus.NonNovice;
    }

    // True when an event was added.
    private bool UpdateEntity()
    {
        var before = chosen.Count;
        foreach (var group in tables.GroupList)
        {
            if (
                data.LoginTime < group.UnlockDays
                || getAvailableConfig(group) is not { } row
                || !configDefinesById.TryGetValue(row.ActivityType, out var define)
            )
                continue;
            var item = new StorageActivityCustomItem
            {
                Id = row.Id,
                ActivityType = row.ActivityType,
                UserData = row.Id.ToString(CultureInfo.InvariantCulture),
            };
            // A refused row leaves no trace in the save, so a later call can propose it again.
            if (!CheckActivityIsMain(row.ActivityType, ActivityMode.CustomMode, item.UserData, Utils.GetServerTime()))
                continue;
            data.CustomList.Add(item);
            chosen.Add((row, new EntityCustom(define, row, item)));
        }
        return chosen.Count > before;
    }

    private Entity? getAvailableConfig(Group group)
    {
        var rows = RowsOf(group.Id);
        var runs = RunsOf(group.Id);
        if (runs is not [.., var last])
            return isValid(group.ValidType) ? rows.FirstOrDefault() : null;
        var isClosed = last.state == State.Closed;
        // The chain waits until its latest run is closed or has reached the state that lets the
        // next one start, and stops when it has had as many runs as rows.
        if (runs.Count >= rows.Count || !isClosed && last.state != last.StartNextActivityState)
            return null;
        // The next row of the chain; if its type has no room, the ones after it, and then those from the beginning.
        foreach (var row in rows.Skip(runs.Count).Concat(rows.Take(runs.Count)))
        {
            if (!HasRoom(group.Id, row.ActivityType) || !Enum.TryParse(row.TriggerMode, out eCustomTriggerMode mode))
                continue;
            // Counts from the end of the reward time if the last run is closed, otherwise from its
            // own end. With that on day 100, a TriggerParam of 0 or 1 gives day 101, and 3 gives
            // day 103.
            var firstDay =
                Utils.GetDayByMillisecond(isClosed ? last.RewardEndTime : last.EndTime) + (ulong)Math.Max(row.TriggerParam, 1);
            // The first row that fits decides. If its day has not come, the chain waits and tries
            // no later row.
            return mode == eCustomTriggerMode.Immediately || Utils.GetDayByMillisecond(Utils.GetServerTime()) >= firstDay
                ? row
                : null;
        }
        return null;
    }

    private void StartAndTell()
    {
        if (UpdateEntity())
            Model.Instance.RequestActivityInfosFromServer();
    }

    private void OnActivityStateChanged(State _, State from, State to)
    {
        // Despite its name, from is the state just entered, and to is the state from which the
        // next event may start; Chains reads the same message in this order.
        if (from != State.Closed && from != to)
            return;
        // Comes before choosing, because the end of a beginner chain can change which chains the
        // player may have.
        UpdateStatus();
        StartAndTell();
    }
}
