namespace Game.Events.Race;

/// <summary>The rivals of one race. The race tells them when to play.</summary>
public sealed partial class AISystem : BaseAISystem
{
    /// <summary>Lets rivals play while their event is not running.</summary>
    public bool AIDebug { get; set; }

    public List<AIBehavior> AiBehaviors { get; private set; } = [];

    /// <summary>Their lines of the standings.</summary>
    public List<AIRuntimeProperty> AIProperties => AiBehaviors.ConvertAll(static rival => rival.RuntimeProoerty);

    public override void Initialize() => AiBehaviors = [];

    /// <summary>One rival for each id that has a row; none without a race.</summary>
    public void CreateAIBehavior(Model? model, IEnumerable<int> behaviorids, Action<AIRuntimeProperty>? onRuntimePropertyChange)
    {
        if (model is null)
            return;
        foreach (var id in behaviorids)
        {
            var gid = AIManager.GetAIGID();
            if (model.GetAIDataByID(id) is not { } cfg)
                continue;
            var rows = model.Config.AIGlobalList;
            var rival = AddBehavior<AIBehavior>(gid);
            rival.Model = model;
            rival.InitProperty(
                gid,
                cfg,
                rows.Find(row => row.Id == cfg.GlobalId) ?? rows.FirstOrDefault() ?? new(),
                onRuntimePropertyChange
            );
            AiBehaviors.Add(rival);
        }
    }

    /// <summary>Lets every rival play up to the race's clock; each one's report sorts the standings.</summary>
    public void UpdateAI() => AiBehaviors.ForEach(static rival => rival.UpdateBehavior());

    public override void ReleaseBehaviors()
    {
        base.ReleaseBehaviors();
        Initialize();
    }
}
