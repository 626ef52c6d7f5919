namespace Game.Events.Race;

/// <summary>
/// Plays the attempts that fit into the time that has passed. Their luck depends only on the rival and the number of the attempt.
/// So a forecast of the race's end is right, however often the game is closed on the way, as long as no slice holds two attempts.
/// </summary>
public sealed class AIAddScoreTask(AIBehavior rival, Action? onCompleteTask) : BTNode
{
    private ulong dice;

    private AIRuntimeProperty Me => rival.RuntimeProoerty;

    /// <summary>
    /// Plays in slices of the race's refresh period, as if the game had never been closed. A new rival has time for one attempt.
    /// If the clock was set back behind the time already played, the rival waits.
    /// </summary>
    public void CheckTryAddScore() => PlayUntil(rival.GetCurrentTime());

    internal void PlayUntil(long now)
    {
        var slice = rival.GlobalProperty._refreshTime * TimeSpan.MillisecondsPerMinute;
        if (Me.LastTime == 0)
            Me.LastTime = now - Me.CompletionInterval * 1000L;
        var passed = Model.GetTimeDiff(now, Me.LastTime);
        for (; slice > 0 && passed >= slice; passed -= slice)
            RunAddScore(slice);
        RunAddScore(passed);
    }

    /// <summary>One slice.</summary>
    public void RunAddScore(long addTime)
    {
        var me = Me;
        // Read once, though each attempt may change it: a second one in this slice comes at another time than in a slice of its
        // own.
        var interval = me.CompletionInterval * 1000L;
        me.LastTime += addTime;
        me.AccumulateInterval += addTime;
        for (; me.AccumulateInterval >= interval; me.AccumulateInterval -= interval)
            Attempt();
    }

    public void AddScore()
    {
        var row = Me.Config!;
        var drawn = Roll(row.ScoreWeight.Sum());
        foreach (var (score, weight) in row.ScoreRangle.Zip(row.ScoreWeight))
        {
            drawn -= weight;
            // The number on the border of two weights belongs to the first of them.
            if (drawn > 0)
                continue;
            Me.MyScore += score;
            return;
        }
    }

    protected override BTNodeStates Run()
    {
        CheckTryAddScore();
        onCompleteTask?.Invoke();
        return BTNodeStates.SUCCESS;
    }

    private void Attempt()
    {
        var me = Me;
        // Every so many attempts one scores for certain; 0 for never.
        var sure = me.Config!.CompleteInterval;
        // All luck of this attempt comes from one number, made of the rival's name and id, the run, and the count of attempts.
        var self = me.MyName.Aggregate((ulong)me.GlobalID + rival.Model.Luck, static (sum, letter) => sum * 31 + letter);
        me.CompletionIntervalCount++;
        dice = self + ((ulong)me.CompletionIntervalCount << 32);
        if (Roll(AIProperty.Whole) < me.CompleteRate || sure != 0 && me.CompletionIntervalCount % sure == 0)
            AddScore();
        rival.UpdateBuff();
    }

    // SplitMix64.
    private int Roll(int below)
    {
        dice += 0x9E3779B97F4A7C15;
        var mixed = (dice ^ dice >> 30) * 0xBF58476D1CE4E5B9;
        mixed = (mixed ^ mixed >> 27) * 0x94D049BB133111EB;
        return below <= 0 ? 0 : (int)((mixed ^ mixed >> 31) % (ulong)below);
    }
}
