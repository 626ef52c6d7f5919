using System.Text.Json;
using Engine;
using Sdk.Assets;

namespace Sdk.Core;

/// <summary>
/// Reads a table by its record class: TableRoom_Level is in room_level.json. Nothing is kept; callers keep the rows they need.
/// During development a folder "TestConfig" beside the player's data replaces single tables, and a folder that is named by the
/// caller may lie on the disk.
/// </summary>
public sealed partial class TableManager
{
    private string location = "";

    public static TableManager Instance { get; } = new();

    /// <summary>Folder of test tables; null reads only the shipped ones.</summary>
    public string? TestFolder { get; set; }

    /// <summary>Sets the folder of the shipped tables.</summary>
    public void InitLocation(string path) => location = path;

    /// <summary>The rows of a class in file order; none when the table is missing.</summary>
    public List<T> GetTable<T>()
        where T : TableBase, new() => Rows<T>(location, TestFolder);

    /// <summary>The rows from another folder.</summary>
    public List<T> GetTable<T>(string tableLocation)
        where T : TableBase, new() => Rows<T>(tableLocation, OnDisk(tableLocation));

    /// <summary>Reads an array of rows, either alone or under the key "v".</summary>
    public static List<T> DeSerialize<T>(string json)
        where T : class, new()
    {
        using var document = RowReader.Parse(json);
        var rows = document.RootElement;
        if (rows.ValueKind == JsonValueKind.Object && !rows.TryGetProperty("v", out rows))
            return [];
        return RowReader.Read<T>(rows, StringComparer.Ordinal);
    }

    /// <summary>
    /// The rows of the file at a path; none when it is missing. For the two tables that are of no use without rows: a downloaded
    /// one without any gives way to the shipped one. The test folder does not change them. All others take GetTable.
    /// </summary>
    public static List<T> RowsAt<T>(string path)
        where T : class, new()
    {
        var text = UsableText(path, static each => DeSerialize<T>(each).Count > 0);
        return text == null ? [] : DeSerialize<T>(text);
    }

    /// <summary>The text at a path. When a downloaded one cannot be read or used, the shipped one is taken.</summary>
    public static string? UsableText(string path, Func<string, bool> isUsable)
    {
        var text = Resources.Load<string>(path);
        if (Resources.CoveredText(path) is not { } shipped)
            return text;
        var fault = "it is of no use";
        try
        {
            if (isUsable(text!))
                return text;
        }
        catch (JsonException error)
        {
            fault = error.Message;
        }
        Log.Warning($"The downloaded {path} gives way to the shipped one: {fault}");
        return shipped;
    }

    /// <summary>The class's name in lower case without "table".</summary>
    public static string NameOf(Type type) => type.Name.ToLowerInvariant().Replace("table", "", StringComparison.Ordinal);

    private static List<T> Rows<T>(string tableLocation, string? testFolder)
        where T : TableBase, new()
    {
        var name = NameOf(typeof(T));
        // A table without rows is of use too, if it can be read.
        var text = TestText(testFolder, name)
            ?? UsableText($"{tableLocation}/{name}", static each => DeSerialize<T>(each) is not null);
        return text is null ? [] : DeSerialize<T>(text);
    }

    // Players' tables come from the game only.
    private string? OnDisk(string tableLocation) => TestFolder is null ? null : tableLocation;

    private static string? TestText(string? folder, string name)
    {
        var file = folder is null ? null : Path.Combine(folder, name + ".json");
        if (!File.Exists(file))
            return null;
        Log.Info($"{name}: read from {file}");
        return File.ReadAllText(file);
    }
}
