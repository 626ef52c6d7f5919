using System.Buffers;
using System.Text;
using System.Text.Json;
using Engine;
using Sdk.Core;

namespace Game.Config;

/// <summary>
/// The texts of each language. A text added by an event is preferred to the main table, and that to the small table that ships
/// with the loading screen. A key that is there is used even with an empty text.
/// </summary>
public sealed partial class LocaleConfigManager
{
    private readonly Dictionary<string, Dictionary<string, string>> loading = [];

    // Labels look up texts while the tables load in the background, so a new map is filled first and then replaces the old one.
    private Dictionary<string, Dictionary<string, string>> main = [];

    public static LocaleConfigManager Instance { get; } = new();

    /// <summary>Reads the texts of the loading screen, once a run.</summary>
    public void LoadBakLocale() => Load(loading, "Export/Configs/LocaleConfig/locale_loading_", null);

    /// <summary>Reads the main texts of each language that has none yet.</summary>
    /// <param name="remote">
    /// Gets the key "locale_en" and the text of all shipped rows, and answers the text to read: the remote configuration's, which
    /// replaces them all, or else the same.
    /// </param>
    public void InitConfigs(Func<string, string, string?>? remote = null)
    {
        var filled = new Dictionary<string, Dictionary<string, string>>(main);
        Load(filled, "Configs/LocaleConfig/locale_", remote);
        main = filled;
    }

    /// <summary>The text of a key with the keys in it filled in; the key itself when no table has it.</summary>
    public string GetLocalString(string key, string locale) =>
        Find(key, locale) is not { } text ? key
        : text.Contains("%{", StringComparison.Ordinal) ? Expand(text, locale, [key])
        : text;

    /// <summary>Whether any table has the key.</summary>
    public bool Has(string key, string locale) => Find(key, locale) != null;

    private static void Load(
        Dictionary<string, Dictionary<string, string>> tables,
        string path,
        Func<string, string, string?>? remote
    )
    {
        foreach (var locale in LocalizationManager.SupportedLocale)
        {
            if (tables.ContainsKey(locale))
                continue;
            var rows = Shipped(path + locale);
            if (rows == null)
                continue;
            if (remote != null)
                rows = Chosen(rows, own => remote("locale_" + locale, own));
            var table = new Dictionary<string, string>(rows.Count);
            foreach (var row in rows)
            {
                if (row.Key.Length == 0)
                    Log.Warning($"key is {row.Key}  value is {row.Value}");
                else
                    table[row.Key] = row.Value;
            }
            tables[locale] = table;
        }
    }

    // One text for all rows, although they may come from many files.
    private static List<LocaleItemConfig> Chosen(List<LocaleItemConfig> rows, Func<string, string?> choose)
    {
        var buffer = new ArrayBufferWriter<byte>();
        using (var json = new Utf8JsonWriter(buffer))
        {
            json.WriteStartArray();
            foreach (var row in rows)
            {
                json.WriteStartObject();
                json.WriteString(nameof(row.Key), row.Key);
                json.WriteString(nameof(row.Value), row.Value);
                json.WriteEndObject();
            }
            json.WriteEndArray();
        }
        var own = Encoding.UTF8.GetString(buffer.WrittenSpan);
        var chosen = choose(own);
        return ReferenceEquals(chosen, own) ? rows : Parse(chosen, "remote texts") ?? rows;
    }

    /// <summary>The shipped texts: one file of that name, or a folder with a file for each feature.</summary>
    private static List<LocaleItemConfig>? Shipped(string path)
    {
        var files = Resources.FilesIn(path).ToArray();
        if (files.Length == 0)
            return Parse(Resources.Load<string>(path), path);
        var rows = new List<LocaleItemConfig>();
        var keys = new HashSet<string>();
        foreach (var file in files)
        {
            // In place of a damaged download, the shipped file is read.
            var texts = Parse(Resources.Load<string>(file), file) ?? Parse(Resources.CoveredText(file), file) ?? [];
            foreach (var row in texts)
            {
                if (!keys.Add(row.Key))
                    Log.Warning($"{file}: the text '{row.Key}' is written twice");
                rows.Add(row);
            }
        }
        return rows;
    }

    private static List<LocaleItemConfig>? Parse(string? text, string source)
    {
        if (string.IsNullOrEmpty(text))
            return null;
        try
        {
            using var document = RowReader.Parse(text);
            var rows = RowReader.Read<LocaleItemConfig>(document.RootElement);
            return rows.Count > 0 ? rows : null;
        }
        catch (JsonException error)
        {
            Log.Error($"{source}: {error.Message}");
            return null;
        }
    }

    private string? Find(string key, string locale) =>
        TextIn(ReplaceLocalConfigManager.Instance.GetLocaleConfigs(), key, locale)
        ?? TextIn(main, key, locale)
        ?? TextIn(loading, key, locale);

    private static string? TextIn(IReadOnlyDictionary<string, Dictionary<string, string>> tables, string key, string locale) =>
        tables.GetValueOrDefault(locale)?.GetValueOrDefault(key);

    /// <summary>Fills "%{key}" places. A key that contains itself is written as its name.</summary>
    private string Expand(string text, string locale, HashSet<string> open)
    {
        var result = new StringBuilder();
        var copied = 0;
        var start = text.IndexOf("%{", StringComparison.Ordinal);
        while (start >= 0)
        {
            // A key has at least one letter, which may be a brace.
            var end = start + 3 < text.Length ? text.IndexOf('}', start + 3) : -1;
            if (end < 0)
                break;
            var key = text[(start + 2)..end];
            result.Append(text, copied, start - copied);
            if (Find(key, locale) is { } inner && !open.Contains(key))
                result.Append(Expand(inner, locale, [.. open, key]));
            else
                result.Append(key);
            copied = end + 1;
            start = text.IndexOf("%{", copied, StringComparison.Ordinal);
        }
        return result.Append(text, copied, text.Length - copied).ToString();
    }
}
