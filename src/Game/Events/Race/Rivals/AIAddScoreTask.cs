namespace Game.Events.Race;

/// <summary>
/// Plays the attempts that fit into the time that has passed. Each attempt's luck follows from the rival and the attempt's number
/// alone, so a
/// forecast of the race's end comes true, however often the game is closed on the way.
/// </summary>
public sealed class AIAddScoreTask(AIBehavior rival, Action? onCompleteTask) : BTNode
{
    private ulong dice;

    private AIRuntimeProperty Me => rival.RuntimeProoerty;

    /// <summary>
    /// A new rival is credited one attempt. While the clock stands behind the time already played, the rival waits.
    /// </summary>
    public void CheckTryAddScore()
    {
        var now = rival.GetCurrentTime();
        if (Me.LastTime == 0)
            Me.LastTime = now - Me.CompletionInterval * 1000L;
        if (Model.GetTimeDiff(now, Me.LastTime) is > 0 and var passed)
            RunAddScore(passed);
    }

    public void RunAddScore(long addTime)
    {
        var (me, sure) = (Me, Me.Config!.CompleteInterval);
        var seed = me.MyName.Aggregate((ulong)me.GlobalID + rival.Model.Luck, static (sum, letter) => sum * 31 + letter);
        me.LastTime += addTime;
        me.AccumulateInterval += addTime;
        while (me.AccumulateInterval >= me.CompletionInterval * 1000L)
        {
            me.AccumulateInterval -= me.CompletionInterval * 1000L;
            dice = seed + ((ulong)++me.CompletionIntervalCount << 32);
            if (Roll(AIProperty.Whole) >= me.CompleteRate && (sure == 0 || me.CompletionIntervalCount % sure != 0))
                continue;
            AddScore();
            rival.UpdateBuff();
        }
    }

    public void AddScore()
    {
        var row = Me.Config!;
        var (drawn, index) = (Roll(row.ScoreWeight.Sum()), 0);
        while (index < row.ScoreWeight.Count && (drawn -= row.ScoreWeight[index]) > 0)
            index++;
        if (index < Math.Min(row.ScoreWeight.Count, row.ScoreRangle.Count))
            Me.MyScore += row.ScoreRangle[index];
    }

    protected override BTNodeStates Run()
    {
        CheckTryAddScore();
        onCompleteTask?.Invoke();
        return BTNodeStates.SUCCESS;
    }

    // SplitMix64.
    private int Roll(int below)
    {
        var mixed = dice += 0x9E3779B97F4A7C15;
        mixed = (mixed ^ mixed >> 30) * 0xBF58476D1CE4E5B9;
        mixed = (mixed ^ mixed >> 27) * 0x94D049BB133111EB;
        return below <= 0 ? 0 : (int)((mixed ^ mixed >> 31) % (ulong)below);
    }
}
