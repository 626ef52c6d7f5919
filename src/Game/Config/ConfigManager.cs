using System.Text.Json;
using Engine;
using Sdk.Core;

namespace Game.Config;

/// <summary>
/// One configuration file: named sheets, each a list of rows of one record class. A manager names its sheets in its constructor;
/// reading, checking and the file in the resources as a fallback are the same for all.
/// </summary>
public abstract class ConfigManager(string? path)
{
    private static readonly JsonElement NoRows = JsonElement.Parse("[]");

    // Converting a sheet gives the action that puts its rows into the manager's list.
    private readonly List<(string Key, Func<JsonElement, Action> Convert, bool IsKept)> sheets = [];
    private bool isLoaded;

    /// <summary>
    /// The path of the file in the resources, without extension; null for tables that have none. A downloaded file may cover the
    /// shipped one there.
    /// </summary>
    public string? ResourcePath => path;

    /// <summary>
    /// False when the last load took the file in the resources, shipped or downloaded; true also when it could read nothing at all.
    /// </summary>
    public bool ConfigFromRemote { get; private set; }

    /// <summary>A text that is tried before the file in the resources, when the caller gives none.</summary>
    protected virtual string? Replacement => null;

    /// <summary>Whether the file in the resources is also read when it lacks sheets, whose lists are then empty.</summary>
    protected virtual bool MayLackSheets => true;

    /// <summary>The log line when neither the text nor the file in the resources can be read.</summary>
    protected virtual string Complaint => $"Load {Name} error!";

    private string Name => path ?? GetType().Name.Replace("ConfigManager", "", StringComparison.Ordinal);

    /// <summary>
    /// Reads the sheets from a text, or from the file in the resources when the text is absent or lacks a sheet. A damaged one gives
    /// way to the file only before anything was read, and later changes nothing. The old lists also stay when neither can be read:
    /// all sheets are converted before the first is replaced.
    /// </summary>
    public void InitConfig(string? configJson = null)
    {
        var isSent = configJson is not null;
        configJson ??= Replacement;
        ConfigFromRemote = true;
        if (!TryRead(configJson, complete: true, out var isDamaged))
        {
            if (isSent && isDamaged && isLoaded)
                return;
            if (path == null || !TryReadFile(path))
            {
                Log.Error(Complaint);
                return;
            }
            ConfigFromRemote = false;
        }
        Loaded(configJson);
    }

    /// <summary>Reads all sheets from this text only, without logging. Returns its fault, or null.</summary>
    public string? Read(string? configJson) => ReplaceSheets(configJson, complete: true, out _);

    /// <summary>Whether a parsed file holds every sheet of this manager.</summary>
    public virtual bool CheckTable(JsonElement file) => sheets.TrueForAll(sheet => file.TryGetProperty(sheet.Key, out _));

    /// <summary>
    /// Registers one sheet, in the order of the file. A sheet that a file leaves out is emptied, unless <paramref
    /// name="isKept"/>.
    /// </summary>
    protected void Sheet<[DynamicallyAccessedMembers(DynamicallyAccessedMemberTypes.PublicFields)] T>(
        string key,
        Action<List<T>> assign,
        bool isKept = false
    )
        where T : class, new()
    {
        sheets.Add((key, Convert, isKept));

        Action Convert(JsonElement element)
        {
            var rows = RowReader.Read<T>(element);
            return () => assign(rows);
        }
    }

    /// <summary>Reads some of the sheets from a parsed file, which must have them.</summary>
    protected void ReadSheets(IReadOnlyDictionary<string, JsonElement> file, params string[] keys)
    {
        var assignments = sheets
            .Where(sheet => keys.Contains(sheet.Key))
            .Select(sheet => sheet.Convert(file[sheet.Key]))
            .ToList();
        assignments.ForEach(static assign => assign());
    }

    /// <summary>Called after each load that read a text, for managers that fill more than their own sheets.</summary>
    protected virtual void Loaded(string? configJson) { }

    // When a downloaded file cannot be read, or lacks a sheet of the shipped one, the shipped one is read.
    private bool TryReadFile(string file)
    {
        var text = Resources.Load<string>(file);
        // Without a download, the text is the shipped one itself.
        if (Resources.CoveredText(file) is not { } shipped)
            return TryRead(text, complete: !MayLackSheets, out _);
        if (TryRead(text, complete: true, out _))
            return true;
        if (TryRead(shipped, complete: true, out _))
        {
            Log.Warning($"The downloaded {file} is set aside: it is damaged, or lacks a sheet that the shipped one has.");
            return true;
        }
        // Neither has every sheet, so whichever can be read will do.
        return MayLackSheets && (TryRead(text, complete: false, out _) || TryRead(shipped, complete: false, out _));
    }

    // Only damage is logged here. When a text is absent or lacks a sheet, the next one is tried in silence.
    private bool TryRead(string? text, bool complete, out bool isDamaged)
    {
        var fault = ReplaceSheets(text, complete, out isDamaged);
        if (isDamaged)
            Log.Error(fault!);
        return fault is null;
    }

    /// <summary>All sheets or none. Returns the fault, or null.</summary>
    /// <param name="complete">Whether a text that lacks a sheet is refused.</param>
    private string? ReplaceSheets(string? text, bool complete, out bool isDamaged)
    {
        isDamaged = false;
        if (string.IsNullOrEmpty(text))
            return $"{Name}: the text is empty";
        var place = Name;
        try
        {
            using var document = RowReader.Parse(text);
            var file = document.RootElement;
            if (file.ValueKind is not (JsonValueKind.Object or JsonValueKind.Null))
                throw new JsonException("holds no sheets");
            if (file.ValueKind == JsonValueKind.Null || (complete && !CheckTable(file)))
                return $"{Name}: a sheet is missing";
            var assignments = new List<Action>(sheets.Count);
            foreach (var (key, convert, isKept) in sheets)
            {
                place = $"{Name}, sheet {key}";
                if (file.TryGetProperty(key, out var rows))
                    assignments.Add(convert(rows));
                else if (!isKept)
                    assignments.Add(convert(NoRows));
            }
            assignments.ForEach(static assign => assign());
            isLoaded = true;
            return null;
        }
        catch (JsonException error)
        {
            isDamaged = true;
            return $"{place}: {error.Message}";
        }
    }
}
