using Game.Config.Race;

namespace Game.Events.Race;

/// <summary>What a rival knows of the player, and the table row that says how it reacts.</summary>
public sealed class AIFGlobalProperty(AIGlobal? config = null) : AIProperty.IAIGlobalProperty
{
    public AIGlobal? Config { get; } = config;

    public int _playerScore { get; set; }

    public bool _firstPlay { get; set; }

    /// <summary>Minutes.</summary>
    public long _refreshTime { get; set; }
}
