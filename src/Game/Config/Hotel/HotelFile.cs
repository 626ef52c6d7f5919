using System.Text.Json;
using Engine;

namespace Game.Config.Hotel;

/// <summary>
/// A file of the hotel game. A remote text under its key replaces the whole file, if it can be read and has the needed sheets.
/// </summary>
public abstract class HotelFile(string path, string key) : ConfigManager(path)
{
    /// <summary>Gets a key and the text of its file, and answers the remote configuration's text, or else the same.</summary>
    public static Func<string, string?, string?>? Remote { get; set; }

    /// <summary>Sheets that must be there.</summary>
    protected virtual string[] Needed => [];

    /// <summary>Sheets that must have a row.</summary>
    protected virtual string[] Filled => [];

    protected override bool MayLackSheets => false;

    protected override string? Replacement
    {
        get
        {
            var own = Resources.Has<string>(ResourcePath!) ? Resources.Load<string>(ResourcePath!) : null;
            var chosen = Remote?.Invoke(key, own);
            // The very same text: the remote configuration has none.
            return ReferenceEquals(chosen, own) ? null : chosen;
        }
    }

    protected override string Complaint => FaultOf(ResourcePath!, key) ?? base.Complaint;

    public override bool CheckTable(JsonElement file) =>
        Needed.All(sheet => RowsOf(file, sheet) >= 0) && Filled.All(sheet => RowsOf(file, sheet) > 0);

    /// <summary>Why a file has no text; null when it has one.</summary>
    protected static string? FaultOf(string path, string key) =>
        !Resources.Has<string>(path) ? $"Load config error: ta=null configPath={path},key={key}"
        : string.IsNullOrEmpty(Resources.Load<string>(path))
            ? $"Load config error: ta.text IsNullOrEmpty configPath={path},key={key}"
        : null;

    protected static Dictionary<TKey, T> FirstBy<TKey, T>(IEnumerable<T> rows, Func<T, TKey> keyOf)
        where TKey : notnull => rows.DistinctBy(keyOf).ToDictionary(keyOf);

    protected static Dictionary<TKey, T> LastBy<TKey, T>(IEnumerable<T> rows, Func<T, TKey> keyOf)
        where TKey : notnull => rows.GroupBy(keyOf).ToDictionary(static same => same.Key, static same => same.Last());

    protected static Dictionary<int, List<T>> GroupsBy<T>(IEnumerable<T> rows, Func<T, int> keyOf) =>
        rows.GroupBy(keyOf).ToDictionary(static same => same.Key, static same => same.ToList());

    /// <summary>How many rows a sheet has; -1 when the file has no such sheet.</summary>
    private static int RowsOf(JsonElement file, string sheet) =>
        file.TryGetProperty(sheet, out var rows) && rows.ValueKind == JsonValueKind.Array
            ? rows.EnumerateArray().Count(static row => row.ValueKind == JsonValueKind.Object)
            : -1;
}
