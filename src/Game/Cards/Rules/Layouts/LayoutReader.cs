using System.Text.Json;

namespace Game.Cards.Rules;

/// <summary>
/// Reads the layout files of levels, each once however many levels share it, and keeps their faults.
/// <paramref name="readText"/> gives a resource's text or null.
/// </summary>
internal sealed class LayoutReader(Func<string, string?> readText)
{
    private readonly Dictionary<string, CardPassEditData?> known = [];
    private readonly List<string> unreadable = [];
    private readonly List<(string Name, CardPassEditData Layout)> read = [];

    /// <summary>The faults of all files. Asking for them checks each layout.</summary>
    public List<string> Problems
    {
        get
        {
            var all = new List<string>(unreadable);
            foreach (var (name, file) in read)
            foreach (var problem in new CardLayout(file.CardDataList, file.IsLongPass == 2).Problems)
                all.Add($"{name}, {problem}");
            return all;
        }
    }

    /// <summary>The layout of that name; null when there is none, or a damaged one.</summary>
    /// <param name="level">The id of the level that asks, for the report of a fault.</param>
    /// <param name="mayMiss">Whether it is no fault when there is none.</param>
    public CardPassEditData? Read(string name, int level, bool mayMiss = false)
    {
        if (!known.TryGetValue(name, out var layout))
        {
            layout = Parse(name, $"{CardPassModle.LayoutPath}{name}, level {level}", mayMiss);
            known[name] = layout;
        }
        return layout;
    }

    private CardPassEditData? Parse(string name, string report, bool mayMiss)
    {
        if (readText(CardPassModle.LayoutPath + name) is not { } text)
        {
            if (!mayMiss)
                unreadable.Add($"{report}: no such layout");
            return null;
        }
        try
        {
            var layout = CardPassEditData.Read(text);
            read.Add((report, layout));
            return layout;
        }
        catch (JsonException e)
        {
            unreadable.Add($"{report}: {e.Message}");
            return null;
        }
    }
}
