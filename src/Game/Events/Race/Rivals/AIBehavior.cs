using Engine;
using Game.Config.Race;

namespace Game.Events.Race;

/// <summary>
/// One rival: while the event runs it turns time into attempts, slower when far ahead of the player and quicker when far behind.
/// </summary>
public sealed class AIBehavior : Component, IAIBehavior
{
    public AIRuntimeProperty RuntimeProoerty { get; private set; } = new();

    public AIFGlobalProperty GlobalProperty { get; private set; } = new();

    public Model Model { get; set; } = null!;

    public bool AIDebug { get; set; }

    public Selector? RootAI { get; private set; }

    public Action<AIRuntimeProperty>? OnRuntimePropertyChange { get; private set; }

    public void Initialize() =>
        RootAI = new Selector([
            new Sequence([new AICondition(this), new AIBuffTask(this), new AIAddScoreTask(this, OnComplete)]),
        ]);

    public void InitProperty(
        int gid,
        AIData cfg,
        AIFGlobalProperty globalProperty,
        Action<AIRuntimeProperty>? onRuntimePropertyChange
    )
    {
        var start = cfg.StartPoint.Count > 0 ? cfg.StartPoint[AIManager.Instance.Random.Next(cfg.StartPoint.Count)] : 0;
        RuntimeProoerty = new AIRuntimeProperty
        {
            GlobalID = gid,
            Config = cfg,
            MyRank = 1,
            MyScore = start,
        };
        GlobalProperty = globalProperty;
        OnRuntimePropertyChange = onRuntimePropertyChange;
    }

    public void UpdateBehavior() => RootAI?.Evaluate();

    /// <summary>Sets how long the next attempt takes and how likely it scores, by the rival's row and its lead.</summary>
    public void UpdateBuff()
    {
        var me = RuntimeProoerty;
        var player = GlobalProperty;
        var row = me.Config!;
        var lead = me.MyScore - player._playerScore;
        var seconds = row.Interval;
        var rate = row.CompleteRate;
        if (player.Config is { } band)
        {
            if (player._playerScore == 0)
                seconds += Share(band.PlayNoScore, row.Interval);
            if (player._firstPlay)
                seconds += Share(band.PlayFirst, row.Interval);
            if (lead >= band.ScoreHigher)
            {
                seconds += band.HigherTime;
                rate -= Share(band.HigherRate, row.CompleteRate);
            }
            if (lead <= -band.ScoreLower)
            {
                seconds -= band.LowerTime;
                rate += Share(band.LowerRate, row.CompleteRate);
            }
        }
        me.CompletionInterval = Math.Max(seconds, 1);
        me.CompleteRate = rate;

        static int Share(int share, int of) => (int)(share / (float)AIProperty.Whole * of);
    }

    /// <summary>How the rival will stand at that time if the player scores no more. It plays there in a copy.</summary>
    internal AIRuntimeProperty Forecast(long time)
    {
        var now = RuntimeProoerty;
        var then = now.Copy();
        RuntimeProoerty = then;
        UpdateBuff();
        new AIAddScoreTask(this, null).PlayUntil(time);
        RuntimeProoerty = now;
        return then;
    }

    public long GetCurrentTime() => Model.GetAICurrentTime();

    public void OnComplete() => OnRuntimePropertyChange?.Invoke(RuntimeProoerty);

    private sealed class AICondition(AIBehavior rival) : BTCondition
    {
        protected override bool Holds => rival.AIDebug || rival.Model.IsActivityActive();
    }

    private sealed class AIBuffTask(AIBehavior rival) : BTNode
    {
        protected override BTNodeStates Run()
        {
            rival.UpdateBuff();
            return BTNodeStates.SUCCESS;
        }
    }
}
