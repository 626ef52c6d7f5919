namespace Game.Hotel;

/// <summary>How a level ended.</summary>
public enum LevelOutcome
{
    None,
    Won,
    Lost,
    Quit,
}
