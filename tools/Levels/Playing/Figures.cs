namespace Levels;

/// <summary>The averages of many plays of a level by one player.</summary>
public sealed record Figures
{
    public float WinRate { get; init; }

    /// <summary>Layout cards left in lost games.</summary>
    public float CardsLeft { get; init; }

    /// <summary>The longest run of plays without a turn.</summary>
    public float BestRun { get; init; }

    /// <summary>Stars of won games.</summary>
    public float Stars { get; init; }

    /// <summary>Coins that a won game pays.</summary>
    public float CoinsWon { get; init; }
    public float Seconds { get; init; }

    /// <summary>Games in which nothing could ever have been played, so that the rules had to remove an obstacle.</summary>
    public int Stuck { get; init; }
}
