using Engine;
using Game.Config.Race;

namespace Game.Events.Race;

/// <summary>
/// One rival: it turns time into attempts to score, slower when far ahead of the player and quicker when far behind. The luck of an
/// attempt depends only on the rival and the attempt's number. So a forecast of the race's end is right, however often the game is
/// closed on the way, as long as no slice of time holds two attempts.
/// </summary>
public sealed partial class AIBehavior : Component, IAIBehavior
{
    private AIGlobal reactions = new();
    private ulong dice;

    public AIRuntimeProperty RuntimeProoerty { get; private set; } = new();

    public Model Model { get; set; } = null!;

    public Action<AIRuntimeProperty>? OnRuntimePropertyChange { get; private set; }

    public void InitProperty(int gid, AIData cfg, AIGlobal reactionsToPlayer, Action<AIRuntimeProperty>? onRuntimePropertyChange)
    {
        var start = cfg.StartPoint.Count > 0 ? cfg.StartPoint[AIManager.Instance.Random.Next(cfg.StartPoint.Count)] : 0;
        RuntimeProoerty = new AIRuntimeProperty
        {
            GlobalID = gid,
            Config = cfg,
            MyRank = 1,
            MyScore = start,
        };
        reactions = reactionsToPlayer;
        OnRuntimePropertyChange = onRuntimePropertyChange;
    }

    /// <summary>Plays up to the race's clock, while there is a race.</summary>
    public void UpdateBehavior()
    {
        if (!Model.IsRaceOn)
            return;
        PlayUntil(Model.GetAICurrentTime());
        OnRuntimePropertyChange?.Invoke(RuntimeProoerty);
    }

    /// <summary>How the rival will stand at that time if the player scores no more. It plays there in a copy.</summary>
    internal AIRuntimeProperty Forecast(long time)
    {
        var now = RuntimeProoerty;
        var then = now.Copy();
        RuntimeProoerty = then;
        PlayUntil(time);
        RuntimeProoerty = now;
        return then;
    }

    /// <summary>Sets how long the next attempt takes and how likely it scores, by the rival's row and its lead.</summary>
    public void UpdateBuff()
    {
        var me = RuntimeProoerty;
        var row = me.Config!;
        var player = Model.Storage();
        var lead = me.MyScore - player.PlayerScore;
        var seconds = row.Interval;
        var rate = row.CompleteRate;
        if (player.PlayerScore == 0)
            seconds += Share(reactions.PlayNoScore, row.Interval);
        // Never so in the game's own events: their races set it when they choose the rivals.
        if (!player.NotFirstPlay)
            seconds += Share(reactions.PlayFirst, row.Interval);
        if (lead >= reactions.ScoreHigher)
        {
            seconds += reactions.HigherTime;
            rate -= Share(reactions.HigherRate, row.CompleteRate);
        }
        if (lead <= -reactions.ScoreLower)
        {
            seconds -= reactions.LowerTime;
            rate += Share(reactions.LowerRate, row.CompleteRate);
        }
        me.CompletionInterval = Math.Max(seconds, 1);
        me.CompleteRate = rate;

        static int Share(int share, int of) => (int)(share / (float)AIProperty.Whole * of);
    }

    // In slices of the race's refresh period, as if the game had never been closed. A new rival has time for one attempt. If the clock
    // was set back behind the time already played, the rival waits.
    private void PlayUntil(long now)
    {
        UpdateBuff();
        var me = RuntimeProoerty;
        if (me.LastTime == 0)
            me.LastTime = now - me.CompletionInterval * 1000L;
        var slice = (Model.RankBase?.RefreshTime ?? 0) * TimeSpan.MillisecondsPerMinute;
        var passed = Model.GetTimeDiff(now, me.LastTime);
        for (; slice > 0 && passed >= slice; passed -= slice)
            PlaySlice(slice);
        PlaySlice(passed);
    }

    private void PlaySlice(long time)
    {
        var me = RuntimeProoerty;
        // Read once, though each attempt may change it: a second one in this slice comes at another time than in a slice of its
        // own.
        var interval = me.CompletionInterval * 1000L;
        me.LastTime += time;
        me.AccumulateInterval += time;
        for (; me.AccumulateInterval >= interval; me.AccumulateInterval -= interval)
            Attempt();
    }

    private void Attempt()
    {
        var me = RuntimeProoerty;
        // The interval, in attempts, at which one scores for certain; 0 for never.
        var sure = me.Config!.CompleteInterval;
        // All luck of this attempt comes from one number, made of the rival's name and id, the run, and the count of attempts.
        var self = me.MyName.Aggregate((ulong)me.GlobalID + Model.Luck, static (sum, letter) => sum * 31 + letter);
        me.CompletionIntervalCount++;
        dice = self + ((ulong)me.CompletionIntervalCount << 32);
        if (Roll(AIProperty.Whole) < me.CompleteRate || sure != 0 && me.CompletionIntervalCount % sure == 0)
            AddScore();
        UpdateBuff();
    }

    private void AddScore()
    {
        var row = RuntimeProoerty.Config!;
        var drawn = Roll(row.ScoreWeight.Sum());
        foreach (var (score, weight) in row.ScoreRangle.Zip(row.ScoreWeight))
        {
            drawn -= weight;
            // The number on the border of two weights belongs to the first of them.
            if (drawn > 0)
                continue;
            RuntimeProoerty.MyScore += score;
            return;
        }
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
