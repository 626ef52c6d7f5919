using Game.Config.Race;

namespace Game.Events.Race;

/// <summary>A rival's knowledge of the player, and the table row for its reactions.</summary>
public sealed class AIFGlobalProperty(AIGlobal? config = null) : AIProperty.IAIGlobalProperty
{
    public AIGlobal? Config { get; } = config;

    public int _playerScore { get; set; }

    public bool _firstPlay { get; set; }

    /// <summary>Minutes.</summary>
    public long _refreshTime { get; set; }
}
