using Game.Config.Race;

namespace Game.Events.Race;

/// <summary>What a rival reacts to at this moment, and the table row for its reactions.</summary>
public sealed class AIFGlobalProperty(AIGlobal? config = null) : AIProperty.IAIGlobalProperty
{
    public AIGlobal? Config { get; } = config;

    public int _playerScore { get; init; }

    public bool _firstPlay { get; init; }

    /// <summary>Minutes.</summary>
    public long _refreshTime { get; init; }

    public override string ToString() => "";
}
