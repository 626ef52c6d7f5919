namespace Game.Events.Race;

/// <summary>The rivals of one race. The race tells them when to play.</summary>
public sealed class AISystem : BaseAISystem
{
    private Model? _model;

    /// <summary>What the rivals know of the player. <see cref="UpdateGlobalProperty"/> copies it to each of them.</summary>
    public AIFGlobalProperty _AIGlobalProperty { get; set; } = new();

    /// <summary>Lets rivals play while their event is not running.</summary>
    public bool AIDebug { get; set; }

    public List<AIBehavior> AiBehaviors { get; private set; } = [];

    public List<AIRuntimeProperty> AIProperties { get; private set; } = [];

    public override void Initialize()
    {
        AiBehaviors = [];
        AIProperties = [];
    }

    /// <summary>One rival for each id that has a row.</summary>
    public void CreateAIBehavior(Model model, IEnumerable<int> behaviorids, Action<AIRuntimeProperty>? onRuntimePropertyChange)
    {
        _model = model;
        foreach (var id in behaviorids)
        {
            if (model.GetAIDataByID(id) is not { } cfg)
                continue;
            var gid = AIManager.GetAIGID();
            var rows = model.Config.AIGlobalList;
            var rival = AddBehavior<AIBehavior>(gid);
            rival.Model = model;
            rival.AIDebug = AIDebug;
            rival.InitProperty(
                gid,
                cfg,
                new AIFGlobalProperty(rows.Find(row => row.Id == cfg.GlobalId) ?? rows.FirstOrDefault()),
                onRuntimePropertyChange
            );
            AiBehaviors.Add(rival);
            AIProperties.Add(rival.RuntimeProoerty);
        }
    }

    /// <summary>Lets every rival play up to the race's clock; the standings are sorted once, afterwards.</summary>
    public void UpdateAI() => _model?.InOneSort(() => AiBehaviors.ForEach(static rival => rival.UpdateBehavior()));

    public void UpdateGlobalProperty()
    {
        var shared = _AIGlobalProperty;
        foreach (var own in AiBehaviors.Select(static rival => rival.GlobalProperty))
        {
            own._playerScore = shared._playerScore;
            own._firstPlay = shared._firstPlay;
            own._refreshTime = shared._refreshTime;
        }
    }

    public override void UpdateBehaviors() { }

    public override void ReleaseBehaviors()
    {
        base.ReleaseBehaviors();
        Initialize();
    }
}
