using Game.Common;
using Game.Config;

namespace Game.Homecoming;

/// <summary>
/// The pelican's lines, the texts "UI_pelican_{occasion}_{number}". None comes again until all of its occasion were used.
/// </summary>
public static class PelicanLines
{
    // The lines of each occasion: the next one first, the last used at the end.
    private static readonly Dictionary<string, Queue<string>> Sitting = [];

    /// <summary>The key of the next line; in the order of their numbers, or shuffled.</summary>
    public static string Next(string occasion, bool inOrder = false)
    {
        if (!Sitting.TryGetValue(occasion, out var lines))
        {
            lines = new(inOrder ? All(occasion) : Shuffled(All(occasion)));
            Sitting[occasion] = lines;
        }
        var line = lines.Dequeue();
        lines.Enqueue(line);
        return line;
    }

    private static List<string> Shuffled(List<string> lines)
    {
        lines.Shuffle();
        return lines;
    }

    private static List<string> All(string occasion)
    {
        var lines = new List<string>();
        do lines.Add($"UI_pelican_{occasion}_{lines.Count + 1}");
        while (LocaleConfigManager.Instance.Has($"UI_pelican_{occasion}_{lines.Count + 1}", "en"));
        return lines;
    }
}
