using System.Text.Encodings.Web;
using System.Text.Json;

namespace Rooms;

/// <summary>All files that the tool makes, gathered before any is written.</summary>
internal sealed class Output(string folder)
{
    private static readonly JsonSerializerOptions Plain = new() { Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping };

    private readonly Dictionary<string, string> files = [];
    private readonly HashSet<string> owned = [];

    public string Folder => folder;

    /// <summary>A list in JSON, one row a line.</summary>
    public static string Rows(IEnumerable<object> rows, string indent = "") =>
        $"[\n{string.Join(",\n", rows.Select(row => $"{indent}  {JsonSerializer.Serialize(row, Plain)}"))}\n{indent}]";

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
