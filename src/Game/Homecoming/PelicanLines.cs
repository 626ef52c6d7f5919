using Game.Common;
using Game.Config;

namespace Game.Homecoming;

/// <summary>What the pelican says, the texts "UI_pelican_{occasion}_{number}": none of them comes twice until all have been heard.</summary>
public static class PelicanLines
{
    // The next line stands first, the one just said last.
    private static readonly Dictionary<string, Queue<string>> Sitting = [];

    /// <summary>The text's key. Where his lines answer each other they come in their order, else as chance has it.</summary>
    public static string Next(string occasion, bool inOrder = false)
    {
        if (!Sitting.TryGetValue(occasion, out var lines))
            Sitting[occasion] = lines = new(inOrder ? All(occasion) : Shuffled(All(occasion)));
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
