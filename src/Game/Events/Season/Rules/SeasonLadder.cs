using Game.Config.Season;

namespace Game.Events.Season;

/// <summary>
/// The levels of one season, lowest first, and which of them a number of golden tickets has reached. There is at least one.
/// </summary>
public sealed partial class SeasonLadder(IReadOnlyList<SeasonMapConfig> rows)
{
    public IReadOnlyList<SeasonMapConfig> Rows => rows;

    /// <summary>This row also holds what is the same for the whole season.</summary>
    public SeasonMapConfig First => rows[0];

    public SeasonMapConfig Last => rows[^1];

    public SeasonMapConfig? Row(int level) => rows.ElementAtOrDefault(level - 1);

    /// <summary>The tickets, from the beginning, that complete a level; 0 below the first.</summary>
    public int Total(int level) => Row(level)?.NeedPoint ?? 0;

    /// <summary>The level that the player is working on; after the last one, the last one.</summary>
    public int Running(int tickets)
    {
        var level = 1;
        while (level < rows.Count && Total(level) <= tickets)
            level++;
        return level;
    }

    public int Need(int level) => Math.Max(Total(level) - Total(level - 1), 0);

    /// <summary>How many of these levels the season still has for her.</summary>
    public int Left(int tickets, int levels) => Math.Min(levels, rows.Count - Running(tickets) + 1);

    /// <summary>The tickets that move the player on by this many levels, at most to the season's end.</summary>
    public int ToAdvance(int tickets, int levels) => Math.Max(Total(Running(tickets) - 1 + Left(tickets, levels)) - tickets, 0);

    /// <summary>The place on the track, from 0 to 1.</summary>
    public float Track(int tickets)
    {
        var level = Running(tickets);
        var share = Need(level) > 0 ? Math.Clamp((tickets - Total(level - 1)) / (float)Need(level), 0, 1) : 1;
        return Math.Clamp(float.Lerp(Place(level - 1), Place(level), share), 0, 1);
    }

    private float Place(int level) => Row(level)?.ReferenceSliderValue ?? 0;
}
