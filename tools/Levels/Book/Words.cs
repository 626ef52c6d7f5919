using System.Globalization;
using Game.Cards.Rules;

namespace Levels;

/// <summary>The words of one line of the design book, read one after another.</summary>
internal sealed class Words(string line, string place)
{
    private readonly string[] words = line.Split(' ', StringSplitOptions.RemoveEmptyEntries);
    private int next;

    public string Place => place;

    public bool AtEnd => next == words.Length;

    /// <summary>The word that comes next; empty at the end.</summary>
    public string Next => AtEnd ? "" : words[next];

    public string Take()
    {
        if (AtEnd)
            throw Fault("the line ends too early");
        var word = words[next];
        next++;
        return word;
    }

    public bool TryTake(string word)
    {
        if (AtEnd || words[next] != word)
            return false;
        next++;
        return true;
    }

    /// <summary>A word that starts with a mark, as "@" in "@120,60"; null when the next word is another.</summary>
    public string? TakeAfter(char mark) => AtEnd || words[next][0] != mark ? null : Take()[1..];

    public int Number() =>
        int.TryParse(Take(), CultureInfo.InvariantCulture, out var number)
            ? number
            : throw Fault($"'{words[next - 1]}' is no number");

    public bool IsNumber =>
        !AtEnd && int.TryParse(words[next], NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out _);

    /// <summary>All numbers that follow.</summary>
    public List<int> Numbers()
    {
        var numbers = new List<int>();
        while (IsNumber)
            numbers.Add(Number());
        return numbers;
    }

    public LayoutPoint Point(string text)
    {
        var parts = text.Split(',');
        return
            parts.Length == 2
            && float.TryParse(parts[0], CultureInfo.InvariantCulture, out var x)
            && float.TryParse(parts[1], CultureInfo.InvariantCulture, out var y)
            ? new LayoutPoint(x, y, 0)
            : throw Fault($"'{text}' is no place, as 120,60");
    }

    public DesignException Fault(string what) => new($"{place}: {what}");
}
