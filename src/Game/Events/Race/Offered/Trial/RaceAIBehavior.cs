/*
 * Plays one rival of a trial race through a small behaviour tree. InitProperty sets the rival's
 * values, and each UpdateBehavior makes one pass over the nodes: check that levels remain, work
 * out the pace, wait until the interval has passed, then settle one attempt and report it. The
 * nodes keep no race data of their own; they look up the rival's runtime and global properties at
 * each pass, so a replaced object takes effect at the next one.
 */
using Engine;
using static Game.Events.Race.AIProperty;

namespace Game.Events.Race;

/// <summary>One rival of the trial race.</summary>
public sealed class RaceAIBehavior : Component, IAIBehavior
{
    // No level takes less than a tenth of its time.
    private const int MostHaste = -9000;

    public RaceAIRuntimeProperty RuntimeRaceProoerty { get; private set; } = new();

    public RaceAIFGlobalProperty GlobalRaceProperty { get; set; } = new();

    public Selector? RootAI { get; private set; }

    public Action<RaceAIRuntimeProperty>? OnRuntimePropertyChange { get; private set; }

    private static float Now => (float)Time.Now;

    /// <summary>
    /// The order matters, since a sequence stops at its first failing node. The pace is worked out
    /// before the time is tested, so a changed buff also shortens or lengthens a wait that is
    /// already under way.
    /// </summary>
    public void Initialize() =>
        RootAI = new Selector([
            new Sequence([
                new RaceAICondition(this),
                new RaceAIBuffTask(this),
                new RaceProcessTask(this),
                new RaceCompleteTask(this),
            ]),
        ]);

    public void InitProperty(
        int gid,
        int id,
        RaceAIFGlobalProperty shared,
        Action<RaceAIRuntimeProperty>? onRuntimePropertyChange
    )
    {
        GlobalRaceProperty = shared;
        OnRuntimePropertyChange = onRuntimePropertyChange;
        // Put in place before the row is looked up. A rival without a row keeps zero for its
        // interval and rate, so a pass that gets as far as the attempt counts one but clears
        // nothing.
        var me = new RaceAIRuntimeProperty
        {
            GlobalID = gid,
            ConfigID = id,
            CompletionStartTime = Now,
        };
        RuntimeRaceProoerty = me;
        if (!AIManager.DEBUGMODE || AITest.Instance!.Rivals.ElementAtOrDefault(id) is not { } row)
            return;
        me.CompleteInterval = row.CompleteInterval;
        me.CompleteTime = Now;
        me.InitCompleteRate = row.CompleteRate;
        me.RuntimeCompleteRate = row.CompleteRate;
        me.InitCompletionInterval = row.Interval;
        me.RuntimeCompletionInterval = row.Interval;
    }

    public void UpdateBehavior() => RootAI?.Evaluate();

    private sealed class RaceAICondition(RaceAIBehavior rival) : BTCondition
    {
        public override BTNodeStates Evaluate() =>
            CurrentNodeStates =
                rival.RuntimeRaceProoerty.CompleteCount < rival.GlobalRaceProperty.TotalCompletcOunt
                    ? BTNodeStates.SUCCESS
                    : BTNodeStates.FAILED;
    }

    private sealed class RaceAIBuffTask(RaceAIBehavior rival) : BTNode
    {
        public override BTNodeStates Evaluate()
        {
            var me = rival.RuntimeRaceProoerty;
            var race = rival.GlobalRaceProperty;
            // With a SubRank of 2, a rival at rank 3 gets this help against a player at rank 1,
            // and a rival at rank 2 does not.
            me.RankBuff = me.MyRanak - race.PlayerRank >= race.SubRank ? race.PlayerSubRankValue : 0;
            me.PlayerFirstBuff = race.PlayerRank == 1 ? race.PlayerFirstRankValue : 0;
            // Positive parts lengthen the interval and slow the rival; the two rank buffs are
            // subtracted and so quicken it. The position of a value in its array also picks its
            // state.
            var change =
                (race.PlayerCompeleteCount == 0 ? race.CompletionIntervalBuffvalue : 0)
                + (race.FirstlyRace ? race.FirstlyIntervalBuffvalue : 0)
                + race.RaceCompleteBuffValue.Where((_, kind) => race.RaceCompleteBuffState[kind]).Sum()
                - me.RankBuff
                - me.PlayerFirstBuff;
            // Starts from the initial interval at each pass, so buffs do not pile up. An interval
            // of 20 s with a change of -2500 gives 20 * 7500 / 10000 = 15 s.
            me.RuntimeCompletionInterval = me.InitCompletionInterval * (Whole + Math.Max(change, MostHaste)) / Whole;
            return CurrentNodeStates = BTNodeStates.SUCCESS;
        }
    }

    private sealed class RaceProcessTask(RaceAIBehavior rival) : BTNode
    {
        public override BTNodeStates Evaluate()
        {
            var me = rival.RuntimeRaceProoerty;
            me.CurentCompletionTime = Now - me.CompletionStartTime;
            if (me.CurentCompletionTime < me.RuntimeCompletionInterval)
                return CurrentNodeStates = BTNodeStates.FAILED;
            // The next wait counts from now, not from the moment the last one was due. A pass that
            // comes late therefore settles one attempt, and the excess time is dropped.
            me.CompletionStartTime = Now;
            me.CurentCompletionTime = 0;
            return CurrentNodeStates = BTNodeStates.SUCCESS;
        }
    }

    private sealed class RaceCompleteTask(RaceAIBehavior rival) : BTNode
    {
        public override BTNodeStates Evaluate()
        {
            var me = rival.RuntimeRaceProoerty;
            me.CompletionCount++;
            // The count has already been raised, so a CompleteInterval of 5 makes attempts 5, 10
            // and 15 certain. Zero turns this off, and the test for it also prevents a division by
            // zero.
            if (
                RandomCheck(me.RuntimeCompleteRate, Whole)
                || me.CompleteInterval != 0 && me.CompletionCount % me.CompleteInterval == 0
            )
            {
                me.CompleteCount++;
                me.CompleteTime = Now;
            }
            // Reports failed attempts too, and hands over the live object, not a copy.
            rival.OnRuntimePropertyChange?.Invoke(me);
            return CurrentNodeStates = BTNodeStates.SUCCESS;
        }
    }
}
