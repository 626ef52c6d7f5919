using System.Text.Json;
using System.Text.Json.Serialization.Metadata;
using Engine;
using Sdk.Core;

namespace Game.Config;

/// <summary>
/// One configuration file: named sheets, each a list of rows of one record class. A manager names its sheets in its
/// constructor; reading, checking and falling back to the shipped file are the same for all.
/// </summary>
public abstract class ConfigManager(string? path)
{
    private static readonly JsonDocumentOptions Lenient = new() { CommentHandling = JsonCommentHandling.Skip, AllowTrailingCommas = true };

    private readonly List<SheetReader> sheets = [];

    private delegate Action SheetRead(JsonElement rows);

    /// <summary>Where the shipped file stands in the resources, without extension; null for tables that have none.</summary>
    public string? ResourcePath => path;

    /// <summary>Whether the lists were asked of a text handed in and not of the shipped file.</summary>
    public bool ConfigFromRemote { get; private set; }

    /// <summary>
    /// Reads the sheets from a text, or from the shipped file when the text is absent, damaged or lacks a sheet.
    /// The old lists stay when neither can be read: all sheets are converted before the first is replaced.
    /// </summary>
    public void InitConfig(string? configJson = null)
    {
        ConfigFromRemote = true;
        if (!TryRead(configJson, complete: true))
        {
            if (path != null && TryRead(TextFiles.Read(path), complete: false))
                ConfigFromRemote = false;
            else
                Log.Error($"Load {path ?? GetType().Name.Replace("ConfigManager", "", StringComparison.Ordinal)} error!");
        }
        Loaded(configJson);
    }

    /// <summary>Whether a parsed file holds every sheet of this manager.</summary>
    public bool CheckTable(JsonElement file) => sheets.TrueForAll(sheet => file.TryGetProperty(sheet.Key, out _));

    /// <summary>Names one sheet, in the order of the file.</summary>
    protected void Sheet<T>(string key, JsonTypeInfo<List<T>> type, Action<List<T>> assign) where T : class =>
        sheets.Add(new SheetReader(key, element =>
        {
            var rows = element.Deserialize(type) ?? [];
            rows.RemoveAll(static row => row is null);
            return () => assign(rows);
        }));

    /// <summary>Runs at the end of each load, for managers that read more from the same text.</summary>
    protected virtual void Loaded(string? configJson)
    {
    }

    private bool TryRead(string? text, bool complete)
    {
        if (string.IsNullOrEmpty(text))
            return false;
        try
        {
            using var document = JsonDocument.Parse(text, Lenient);
            var file = document.RootElement;
            if (file.ValueKind != JsonValueKind.Object || (complete && !CheckTable(file)))
                return false;
            var assignments = sheets.ConvertAll(sheet => Convert(sheet, file));
            assignments.ForEach(static assign => assign());
            return true;
        }
        catch (JsonException error)
        {
            Log.Error($"{path ?? GetType().Name}: {error.Message}");
            return false;
        }
    }

    private static Action Convert(SheetReader sheet, JsonElement file)
    {
        if (!file.TryGetProperty(sheet.Key, out var rows))
            rows = JsonDocument.Parse("null").RootElement;
        try
        {
            return sheet.Read(rows);
        }
        catch (JsonException error)
        {
            throw new JsonException($"sheet {sheet.Key}, {Place(error.Path)} has a value that does not fit its column.", error);
        }
    }

    /// <summary>"$[3].Price" is for machines; people count rows from one.</summary>
    private static string Place(string? jsonPath)
    {
        var parts = (jsonPath ?? "").Split('[', ']');
        return parts.Length > 2 && int.TryParse(parts[1], out var row) ? $"row {row + 1}, {parts[2].TrimStart('.')}" : "the sheet";
    }

    private sealed record SheetReader(string Key, SheetRead Read);
}
