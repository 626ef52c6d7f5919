using System.Globalization;
using Game.Config.General;

namespace Game.Config;

/// <summary>
/// Checks the loaded tables: unknown items, sprites, texts and rows, lists that do not pair up. Each fault is one sentence with
/// file, sheet and row. The caller says which sprites and texts exist.
/// </summary>
public sealed class ConfigCheck
{
    private readonly Predicate<string> isSprite;
    private readonly Predicate<string> isText;
    private readonly List<string> faults = [];
    private readonly HashSet<int> items;
    private string place = "";

    private ConfigCheck(Predicate<string> isSprite, Predicate<string> isText)
    {
        this.isSprite = isSprite;
        this.isText = isText;
        items = [.. QZ7CfgGameConfigManager.Instance.HotelItemConfigList.Select(item => item.Id)];
    }

    public static IReadOnlyList<string> Run(
        IEnumerable<Action<ConfigCheck>> checks,
        Predicate<string> isSprite,
        Predicate<string> isText
    )
    {
        var check = new ConfigCheck(isSprite, isText);
        foreach (var each in checks)
            each(check);
        return check.faults;
    }

    /// <summary>Checks each row, and reports one that repeats an id.</summary>
    public void Each<T>(ConfigManager file, string sheet, List<T> rows, Action<T> check)
    {
        var column = typeof(T).GetField("Id")!;
        Each(file, sheet, rows, row => (int)column.GetValue(row)!, check);
    }

    /// <summary>The same for rows that are told apart by another column, or by none.</summary>
    public void Each<T>(ConfigManager file, string sheet, List<T> rows, Func<T, int>? id, Action<T> check)
    {
        var ids = new HashSet<int>();
        for (var i = 0; i < rows.Count; i++)
        {
            place = $"{file.ResourcePath}, sheet {sheet}, row {i + 1}";
            if (id != null && !ids.Add(id(rows[i])))
                Fault($"repeats the id {id(rows[i])}");
            check(rows[i]);
        }
    }

    /// <summary>Sets the place that the next faults are reported for, when they are not about a row.</summary>
    public void At(string where) => place = where;

    public void Fault(string what) => faults.Add($"{place} {what}.");

    public void Sprite(string name)
    {
        if (!isSprite(name))
            Fault($"names the sprite \"{name}\", which does not exist");
    }

    public void Text(string key)
    {
        if (!isText(key))
            Fault($"names the text \"{key}\", which does not exist");
    }

    public void Item(int id) => Known("item", items, id);

    public void Known(string what, HashSet<int> ids, int id)
    {
        if (!ids.Contains(id))
            Fault($"names the {what} {id}, which does not exist");
    }

    public void Above(string column, int value)
    {
        if (value <= 0)
            Fault($"needs a number above 0 in {column}");
    }

    public void Paired(string first, int firstCount, string second, int secondCount)
    {
        if (firstCount != secondCount)
            Fault($"has {firstCount} values in {first}, but {secondCount} in {second}");
    }

    /// <summary>A list of items with their counts, as "50001|3".</summary>
    public void Entries(List<string> entries) => entries.ForEach(entry => Entry(entry, '|'));

    /// <summary>Items with their counts in one text, as "50001,3;50006,100".</summary>
    public void Price(string price)
    {
        foreach (var entry in price.Split(';', StringSplitOptions.RemoveEmptyEntries))
            Entry(entry, ',');
    }

    private void Entry(string entry, char separator)
    {
        var parts = entry.Split(separator);
        if (
            parts.Length == 2
            && int.TryParse(parts[0], NumberStyles.None, CultureInfo.InvariantCulture, out var id)
            && int.TryParse(parts[1], NumberStyles.None, CultureInfo.InvariantCulture, out _)
        )
            Item(id);
        else
            Fault($"has \"{entry}\" where an item id and a count belong, parted by \"{separator}\"");
    }
}
