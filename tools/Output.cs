using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Tools;

/// <summary>All files that the tool makes, gathered before any is written.</summary>
internal sealed class Output(string folder)
{
    private static readonly JsonSerializerOptions Plain = new() { Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping };

    private static readonly JsonSerializerOptions Columns = new()
    {
        IncludeFields = true,
        DefaultIgnoreCondition = JsonIgnoreCondition.WhenWritingDefault,
    };

    private readonly Dictionary<string, string> files = [];
    private readonly HashSet<string> owned = [];

    public string Folder => folder;

    /// <summary>A list in JSON, one row a line.</summary>
    public static string Rows(IEnumerable<object> rows, string indent = "")
    {
        var lines = rows.Select(row => $"{indent}  {JsonSerializer.Serialize(row, Plain)}").ToList();
        return lines.Count == 0 ? "[]" : $"[\n{string.Join(",\n", lines)}\n{indent}]";
    }

    /// <summary>A table file in JSON: its sheets by their names.</summary>
    public static string Sheets(IEnumerable<(string Name, IEnumerable<object> Rows)> sheets) =>
        $"{{\n{string.Join(",\n", sheets.Select(static sheet => $"  \"{sheet.Name}\": {Rows(sheet.Rows, "  ")}"))}\n}}";

    /// <summary>A row without the columns that are 0, false or empty.</summary>
    public static object Filled(object row)
    {
        var columns = JsonSerializer.SerializeToNode(row, Columns)!.AsObject();
        foreach (var (column, value) in columns.ToArray())
            if (value!.ToJsonString() is "[]" or "\"\"")
                columns.Remove(column);
        return columns;
    }

    /// <summary>A file in a folder where others lie too.</summary>
    public void Add(string path, string text) => files.Add(path, text + "\n");

    /// <summary>A file in a folder that is the tool's alone: whatever else lies there is left over.</summary>
    public void Own(string path, string text)
    {
        owned.Add(path[..path.LastIndexOf('/')]);
        Add(path, text);
    }

    /// <summary>The files that are not as they should be; they are mended when asked.</summary>
    public List<string> Finish(bool write)
    {
        var stale = files.Keys.Where(path => !File.Exists(Full(path)) || File.ReadAllText(Full(path)) != files[path]).ToList();
        stale.AddRange(
            owned
                .Where(path => Directory.Exists(Full(path)))
                .SelectMany(path => Directory.GetFiles(Full(path)).Select(file => $"{path}/{Path.GetFileName(file)}"))
                .Except(files.Keys)
        );
        if (!write)
            return stale;
        foreach (var path in stale)
        {
            Directory.CreateDirectory(Path.GetDirectoryName(Full(path))!);
            if (files.TryGetValue(path, out var text))
                File.WriteAllText(Full(path), text);
            else
                File.Delete(Full(path));
        }
        return stale;
    }

    private string Full(string path) => Path.Combine(folder, path);
}
