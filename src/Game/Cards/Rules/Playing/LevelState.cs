namespace Game.Cards.Rules;

/// <summary>How a level stands: it can always be played on, or it has ended.</summary>
public enum LevelState
{
    /// <summary>Before <see cref="CardLevel.Begin"/>: not dealt yet, or dealt, while the boosters act.</summary>
    New,
    Playing,

    /// <summary>No stock and nothing to play; the aids still help.</summary>
    OutOfCards,

    /// <summary>A bomb went off; the level goes on when it is defused.</summary>
    Exploded,
    Won,
    Lost,
}
