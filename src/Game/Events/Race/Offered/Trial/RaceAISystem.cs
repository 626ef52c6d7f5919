/*
 * Runs the rivals of one trial race by rules taken from the test component. Initialize has to come
 * before CreateAIBehavior, which hands the same rules object to each rival; later changes inside
 * that object reach them all at once. UpdateBehaviors then steps the rivals in the order of their
 * creation until ReleaseBehaviors drops them.
 */
using Game.Config.Hotel;
using static Game.Events.Race.AIProperty;

namespace Game.Events.Race;

/// <summary>A trial of the behaviour trees: rivals who race in real time to clear so many levels.</summary>
public sealed class RaceAISystem : BaseAISystem
{
    private readonly List<RaceAIBehavior> aiBehaviors = [];

    public RaceAIFGlobalProperty _AIGlobalProperty { get; set; } = new();

    /// <summary>
    /// A lazy query: each enumeration walks the current list again.
    /// </summary>
    public IEnumerable<RaceAIRuntimeProperty> AIProperties => aiBehaviors.Select(static rival => rival.RuntimeRaceProoerty);

    public override void Initialize()
    {
        // Without the test component these empty rules stay. Their total is 0, so the rivals'
        // first condition fails and none of them plays.
        _AIGlobalProperty = new();
        if (!AIManager.DEBUGMODE || AITest.Instance is not { } test)
            return;
        var row = test.Global;
        _AIGlobalProperty = new()
        {
            TotalCompletcOunt = row.TotalCount,
            PlayerCompeleteCount = test.PlayerCompeleteCount,
            FirstlyRace = test.FirstlyRace,
            PlayerRank = 1,
            CompletionIntervalBuffvalue = row.CompletionBuff,
            FirstlyIntervalBuffvalue = row.FirstRacebuff,
            PlayerFirstRankValue = row.FirstRankBuff,
            SubRank = row.SubRank,
            PlayerSubRankValue = row.SubRankBuff,
            RaceIntervalBuffRate = row.RaceIntervalBuffRate,
            RaceCompleteBuffValue = row.RaceCompleteBuffValue,
        };
    }

    public void CreateAIBehavior(IEnumerable<int> ids, Action<RaceAIRuntimeProperty>? onRuntimePropertyChange)
    {
        foreach (var id in ids)
        {
            var gid = AIManager.GetAIGID();
            aiBehaviors.Add(AddBehavior<RaceAIBehavior>(gid));
            aiBehaviors[^1].InitProperty(gid, id, _AIGlobalProperty, onRuntimePropertyChange);
        }
    }

    public override void UpdateBehaviors()
    {
        // The race may be released while a rival reports.
        for (var i = 0; i < aiBehaviors.Count; i++)
            aiBehaviors[i].UpdateBehavior();
    }

    /// <summary>
    /// Needed only after the rules object itself was replaced; changes within it are seen without
    /// this.
    /// </summary>
    public void UpdateGlobalProperty() => aiBehaviors.ForEach(rival => rival.GlobalRaceProperty = _AIGlobalProperty);

    public override void ReleaseBehaviors()
    {
        base.ReleaseBehaviors();
        // Also ends a loop in UpdateBehaviors that is still running, because it reads Count again
        // at each step.
        aiBehaviors.Clear();
    }

    /// <summary>The helps that the player has used: each changes the rivals' pace by chance.</summary>
    public void SetPlayerBuffBehavior(bool[] states)
    {
        // Earlier luck is forgotten, so each call draws anew for the helps in use.
        Array.Clear(_AIGlobalProperty.RaceCompleteBuffState);
        for (var kind = 0; kind < Math.Min(states.Length, (int)RaceAIBuffType.COUNT); kind++)
            if (states[kind])
                SetPlayerBuffBehavior((RaceAIBuffType)kind);
    }

    public void SetPlayerBuffBehavior(RaceAIBuffType kind)
    {
        // A rate of 2500 succeeds on draws 0 to 2499 of 10000, a quarter of the time. A failed
        // draw leaves the state as it was.
        if (RandomCheck(_AIGlobalProperty.RaceIntervalBuffRate[(int)kind], Whole))
            _AIGlobalProperty.RaceCompleteBuffState[(int)kind] = true;
    }

    /// <summary>
    /// With a total of 10, a count of 12 is stored as 10.
    /// </summary>
    public void SetPlayerCompeleteCount(int count) =>
        _AIGlobalProperty.PlayerCompeleteCount = Math.Min(count, _AIGlobalProperty.TotalCompletcOunt);
}
