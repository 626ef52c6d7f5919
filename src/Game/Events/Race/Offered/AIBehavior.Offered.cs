/*
 * Offers a rival's turn as tree nodes. Initialize builds one sequence that checks whether the race
 * is on, updates the rival's buff, plays it up to the rivals' clock and then reports the change.
 * The nodes keep only their last result and work through the rival they were given. RootAI is null
 * before Initialize, and building the tree plays nothing until its Evaluate is called.
 */
using Game.Config.Race;

namespace Game.Events.Race;

// A rival's turn as a behaviour tree, for partners who build on such trees. The race itself calls UpdateBehavior, which does the same.
public sealed partial class AIBehavior
{
    public Selector? RootAI { get; private set; }

    public AIFGlobalProperty GlobalProperty => Situation(reactions);

    public bool AIDebug => Model.AISystem.AIDebug;

    public void Initialize() =>
        RootAI = new Selector([
            new Sequence([new AICondition(this), new AIBuffTask(this), new AIAddScoreTask(this, OnComplete)]),
        ]);

    public long GetCurrentTime() => Model.GetAICurrentTime();

    public void OnComplete() => OnRuntimePropertyChange?.Invoke(RuntimeProoerty);

    /// <summary>Does nothing.</summary>
    public void AILog(string str, params object[] args) { }

    /// <summary>
    /// Reads the save and the settings at each call, so a kept result grows stale. Without settings
    /// the refresh time is 0.
    /// </summary>
    internal AIFGlobalProperty Situation(AIGlobal? config) =>
        new(config)
        {
            _playerScore = Model.Storage().PlayerScore,
            _firstPlay = !Model.Storage().NotFirstPlay,
            _refreshTime = Model.RankBase?.RefreshTime ?? 0,
        };

    private sealed class AICondition(AIBehavior rival) : BTCondition
    {
        /// <summary>
        /// A failure ends the sequence here, so neither buff nor score changes while the race is
        /// off.
        /// </summary>
        public override BTNodeStates Evaluate() =>
            CurrentNodeStates = rival.Model.IsRaceOn ? BTNodeStates.SUCCESS : BTNodeStates.FAILED;
    }

    private sealed class AIBuffTask(AIBehavior rival) : BTNode
    {
        public override BTNodeStates Evaluate()
        {
            rival.UpdateBuff();
            return CurrentNodeStates = BTNodeStates.SUCCESS;
        }
    }

    public sealed class AIAddScoreTask(AIBehavior rival, Action? onCompleteTask) : BTNode
    {
        public void CheckTryAddScore() => rival.PlayUntil(rival.GetCurrentTime());

        public void RunAddScore(long addTime) => rival.PlaySlice(addTime);

        public void AddScore() => rival.AddScore();

        public override BTNodeStates Evaluate()
        {
            // Play first, then report: the race's own handler sorts and saves the standings by the
            // scores it finds.
            CheckTryAddScore();
            onCompleteTask?.Invoke();
            return CurrentNodeStates = BTNodeStates.SUCCESS;
        }
    }
}
