/*
 * Lets a developer restart a chain, switch the beginner status and print the runs. BeginAnew first
 * removes whatever would keep the chain's first row from being chosen, then goes through the usual
 * ChooseNextRuns and asks the server.
 */
using Game.UI;

namespace Game.Events.Activity;

// For the developer menu.
internal sealed partial class Chains
{
    /// <summary>Without regard to level and days, and even if another run has its type.</summary>
    public void BeginAnew(int id)
    {
        if (tables.GroupList.Find(row => row.Id == id) is not { } group || RowsOf(id) is not [var first, ..])
            throw new FormatException($"There is no chain {id}.");
        // Saved items and live runs go together: with no past run left, NextRow answers with the
        // chain's first row.
        data.CustomList.RemoveAll(item => tables.EntityList.Exists(row => row.Id == item.Id && row.GroupId == id));
        runs.RemoveAll(run => run.Row.GroupId == id);
        // The player becomes one who may have the chain, and has played on enough days.
        if (Enum.TryParse(group.ValidType, out eCustomStatus who))
            Status = who;
        data.LoginTime = Math.Max(data.LoginTime, group.UnlockDays);
        // Without a main run of this type, CheckActivityIsMain has no other run's end to wait for.
        proxy.ResetMainActivity(first.ActivityType, checkTest: false);
        ChooseNextRuns();
        var run = runs.Find(run => run.Row == first)!;
        run.OpensAtAnyLevel = true;
        var end = Utils.GetServerTime() + (ulong)first.Duration * 1000;
        proxy.SaveMainActivity(run.ActivityType, run.Mode, run.UserData, end, isTestActivity: false);
        Model.Instance.RequestActivityInfosFromServer();
    }

    public void SwitchStatus()
    {
        var before = Status;
        Status = before == eCustomStatus.Novice ? eCustomStatus.NonNovice : eCustomStatus.Novice;
        // This can undo the switch: once all marked beginner chains are complete, Novice turns
        // straight back into NonNovice, and the message below says so.
        UpdateStatus();
        if (Status == before)
            CommonUtils.Tell($"the status cannot be changed, status:{Status}");
        else
            CommonUtils.Tell($"status:{Status}", Configure.ReloadGame);
    }

    public override string ToString()
    {
        var text = "";
        foreach (var chain in runs.GroupBy(static run => run.Row.GroupId))
        {
            var states = chain.Select(static run => $"ActivityID:{run.UserData} State:{run.StateNow} ");
            text += $"ChainID:{chain.Key}  {string.Concat(states)}\r\n";
        }
        return text;
    }
}
