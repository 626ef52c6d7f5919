/*
 * Turns the text of the design book into LevelDesign objects. Read(folder) reads the files one by
 * one, sorts the levels by number and checks that the numbering has no holes. Read(file, lines)
 * walks one file: a chapter line sets the table for the levels below it, a level line opens a
 * design, and other lines add to the design opened last. Words keeps the position within a line,
 * so Start, Add and Order each take the words they understand and leave the rest to the next call.
 */
using System.Globalization;
using Game.Cards.Rules;

namespace Levels;

/// <summary>Reads the design book: short texts that describe all levels. README.md explains the words.</summary>
public static class DesignBook
{
    /// <summary>
    /// ToDictionary throws on a repeated key, so two card types with the same Word would keep this
    /// class from initializing.
    /// </summary>
    private static readonly Dictionary<string, (CardType Type, int Param)> Kinds = Enum.GetValues<CardType>()
        .Where(static type => CardKind.Of(type).Word is not null)
        .ToDictionary(static type => CardKind.Of(type).Word!, static type => (type, CardKind.Of(type).Param));

    /// <summary>Reads all files of a folder; a fault throws a <see cref="DesignException"/>.</summary>
    public static List<LevelDesign> Read(string folder)
    {
        var levels = Directory
            .GetFiles(folder, "*.txt", SearchOption.AllDirectories)
            .SelectMany(file => Read(Path.GetFileName(file), File.ReadAllLines(file)))
            .OrderBy(level => level.Number)
            .ToList();
        for (var i = 0; i < levels.Count; i++)
        {
            // After level 7 this is 8, so both a skipped level 8 and a second level 7 are faults.
            var next = i == 0 ? 1 : levels[i - 1].Number + 1;
            // Step 1 of a branch is a number that ends in 01. A gap is let through only there and
            // only upwards; within a branch map the numbers must follow on.
            var beginsBranch = levels[i] is { IsBranch: true, Step: 1 } && levels[i].Number > next;
            if (levels[i].Number != next && !beginsBranch)
                throw new DesignException($"{levels[i].Place}: level {levels[i].Number} stands where {next} should");
        }
        return levels;
    }

    public static List<LevelDesign> Read(string file, IReadOnlyList<string> lines)
    {
        var levels = new List<LevelDesign>();
        string? chapter = null;
        for (var i = 0; i < lines.Count; i++)
        {
            var line = lines[i].Split('#')[0].Trim();
            if (line.Length == 0)
                continue;
            var words = new Words(line, $"{file}({i + 1})");
            if (words.TryTake("chapter"))
            {
                // Holds until the next chapter line of the same file. Levels before the first one
                // get a null Table and are not tidied.
                chapter = words.Take();
                if (!Curve.HasTable(chapter))
                    throw words.Fault($"there is no table '{chapter}'");
            }
            else if (words.TryTake("level"))
                levels.Add(Start(words, chapter));
            else if (levels.Count == 0)
                throw words.Fault("a level starts with 'level 1 Name'");
            else
                Add(levels[^1], words);
        }
        // Runs only after the last line, because the fit depends on the outermost cards of the
        // finished level.
        foreach (var level in levels.Where(level => level.IsTidied))
            Framing.Fit(level);
        return levels;
    }

    private static LevelDesign Start(Words words, string? table)
    {
        var number = words.Number();
        var name = new List<string>();
        while (!words.AtEnd)
            name.Add(words.Take());
        return new LevelDesign(number, string.Join(' ', name), words.Place) { Table = table };
    }

    private static void Add(LevelDesign level, Words words)
    {
        var first = words.Take();
        switch (first)
        {
            case "rows" or "line" or "ring" or "fan" or "path":
                // Shape.Read takes words up to the end of the line, so a shape can follow other
                // settings but nothing can follow a shape.
                level.Cards.AddRange(Shape.Read(first, words));
                return;
            case "hard":
                level.IsHard = true;
                break;
            case "finale":
                level.IsFinale = true;
                break;
            case "long":
                level.IsLong = true;
                break;
            case "balloon":
                level.HasBalloon = true;
                break;
            case "treasure":
                level.Treasures.Add(words.Take());
                break;
            case "stock":
                level.Stock = words.Number();
                break;
            case "target":
                level.Target = words.Number();
                break;
            case "fuse":
                level.Fuse = words.Number();
                break;
            case "new":
                level.Lesson = Kind(words, words.Take()).Type;
                break;
            case "values":
                level.Values.AddRange(words.Numbers());
                break;
            case "drawn":
                level.StockValues.AddRange(words.Numbers());
                break;
            default:
                level.Kinds.Add(Order(words, first));
                break;
        }
        // One line may hold several settings: "hard stock 20" is read in two calls.
        if (!words.AtEnd)
            Add(level, words);
    }

    private static (CardType Type, int Param) Kind(Words words, string name) =>
        Kinds.TryGetValue(name, out var kind) ? kind : throw words.Fault($"unknown word '{name}'");

    private static KindOrder Order(Words words, string name)
    {
        // An order ends at the next kind word, so several fit on one line. Any other word is tried
        // as a condition, which is why settings such as "hard" belong before the orders.
        var (type, param) = Kind(words, name);
        var count = words.IsNumber ? words.Number() : 1;
        var depth = 0;
        var spots = new List<LayoutPoint>();
        var conditions = new List<Condition>();
        while (!words.AtEnd && !Kinds.ContainsKey(words.Next))
            if (words.TakeAfter('~') is { } under)
                depth = int.Parse(under, CultureInfo.InvariantCulture);
            else if (words.TakeAfter('@') is { } at)
                spots.Add(words.Point(at));
            else if (words.TakeAfter('=') is { } value)
                param = int.Parse(value, CultureInfo.InvariantCulture);
            else
            {
                var word = words.Take();
                conditions.Add(Condition.Read(word) ?? throw words.Fault($"unknown word '{word}'"));
            }
        // Places outrank the number: an order with count 3 and two '@' places has a Count of 2.
        return new KindOrder(type, spots.Count > 0 ? spots.Count : count, depth, spots, param, conditions);
    }
}
