using System.Buffers;
using System.Text.Encodings.Web;
using System.Text.Json;

namespace Engine.Data;

/// <summary>Named texts and numbers, kept in one file or, without a file, in memory only. Usable from any thread.</summary>
public sealed class PreferenceStore
{
    // The entry of the file that holds Writes.
    private const string WritesKey = "#";

    // Letters of a text that are written together.
    private const int Piece = 4096;

    private static readonly JsonWriterOptions Format = new()
    {
        Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
        Indented = true,
    };

    private readonly string? path;
    private readonly Lock gate = new();
    private readonly Lock writing = new();
    private readonly Dictionary<string, object> kept;
    private readonly ArrayBufferWriter<byte> buffer = new();

    // The values that were taken for a write that has not begun.
    private Dictionary<string, object>? waiting;
    private bool changed;

    /// <summary>Reads the file, or starts empty when there is none.</summary>
    public PreferenceStore(string? path = null)
        : this(path, path == null ? null : Load(path)) { }

    /// <summary>Goes on from the values of another store, or from none, whatever the file holds now.</summary>
    public PreferenceStore(string? path, PreferenceStore? from)
    {
        this.path = path;
        kept = from == null ? [] : new(from.kept);
        Writes = from?.Writes ?? 0;
    }

    /// <summary>How often its file was written: of two copies the later one has more, whatever the clock said.</summary>
    public int Writes { get; private set; }

    /// <summary>The last write did not reach the disk.</summary>
    public bool HasFailed { get; private set; }

    /// <summary>A store in memory with what a file holds; null when that is something else.</summary>
    public static PreferenceStore? TryParse(byte[] content)
    {
        try
        {
            return Parse(content);
        }
        catch (Exception error) when (error is JsonException or InvalidOperationException or FormatException)
        {
            return null;
        }
    }

    /// <summary>The text kept under the key, or the default.</summary>
    public string GetString(string key, string fallback = "") =>
        Get(key) switch
        {
            string text => text,
            Lazy<string> later => later.Value,
            byte[] bytes => Convert.ToBase64String(bytes),
            Lazy<byte[]> later => Convert.ToBase64String(later.Value),
            _ => fallback,
        };

    /// <summary>The whole number kept under the key, or the default.</summary>
    public int GetInt(string key, int fallback = 0) => Get(key) is int number ? number : fallback;

    /// <summary>The number kept under the key, or the default.</summary>
    public float GetFloat(string key, float fallback = 0) =>
        Get(key) switch
        {
            float number => number,
            int number => number,
            _ => fallback,
        };

    /// <summary>Keeps a text.</summary>
    public void SetString(string key, string value) => Set(key, value);

    /// <summary>Keeps a text that is made when it is first read or written, on whichever thread does that.</summary>
    public void SetString(string key, Func<string> make) => Set(key, new Lazy<string>(make));

    /// <summary>Keeps bytes as base64 text. The store takes the array over; a large one never becomes a string.</summary>
    public void SetBytes(string key, byte[] value) => Set(key, value);

    /// <summary>Keeps bytes that are made when they are first read or written, on whichever thread does that.</summary>
    public void SetBytes(string key, Func<byte[]> make) => Set(key, new Lazy<byte[]>(make));

    /// <summary>Keeps a whole number.</summary>
    public void SetInt(string key, int value) => Set(key, value);

    /// <summary>Keeps a number.</summary>
    public void SetFloat(string key, float value) =>
        Set(key, float.IsFinite(value) ? value : throw new ArgumentOutOfRangeException(nameof(value)));

    /// <summary>Whether something is kept under the key.</summary>
    public bool HasKey(string key) => Get(key) != null;

    /// <summary>Forgets one key.</summary>
    public void DeleteKey(string key)
    {
        lock (gate)
            if (kept.Remove(key))
                changed = true;
    }

    /// <summary>Forgets everything, or all but some keys.</summary>
    public void DeleteAll(Predicate<string>? but = null)
    {
        lock (gate)
        {
            foreach (var key in kept.Keys.ToArray())
                if (but is null || !but(key))
                    DeleteKey(key);
        }
    }

    /// <summary>Has the changes written to disk in the background, without waiting.</summary>
    public void Save()
    {
        if (TakeChanges())
            ThreadPool.UnsafeQueueUserWorkItem(static store => store.Write(), this, false);
    }

    /// <summary>Writes the changes and returns when they are on disk; false when they could not be written.</summary>
    public bool Flush()
    {
        TakeChanges();
        return Write();
    }

    /// <summary>
    /// Returns when what <see cref="Save"/> has taken is on disk. Later changes stay where they are, so any thread may wait.
    /// </summary>
    public void WaitForSave() => Write();

    /// <summary>Like <see cref="Flush"/>, also when nothing has changed.</summary>
    public bool Rewrite()
    {
        lock (gate)
            changed = true;
        return Flush();
    }

    private object? Get(string key)
    {
        lock (gate)
            return kept.GetValueOrDefault(key);
    }

    private void Set(string key, object value)
    {
        ArgumentNullException.ThrowIfNull(value);
        lock (gate)
        {
            if (kept.TryGetValue(key, out var old) && old.Equals(value))
                return;
            kept[key] = value;
            changed = true;
        }
    }

    /// <summary>Has the next write take the values as they are now; false when nothing has changed.</summary>
    private bool TakeChanges()
    {
        lock (gate)
        {
            if (!changed || path == null)
                return false;
            changed = false;
            waiting = new(kept);
            return true;
        }
    }

    /// <summary>Writes what waits for the background, if anything does.</summary>
    private bool Write()
    {
        lock (writing)
        {
            Dictionary<string, object>? values;
            lock (gate)
            {
                values = waiting;
                waiting = null;
            }
            // With nothing waiting, the background was quicker: its result is the answer.
            if (values == null)
                return !HasFailed;
            Writes++;
            var isWritten = SafeFile.Write(path!, ToJson(values));
            lock (gate)
            {
                // What could not be written is tried again with the next save.
                if (!isWritten)
                    changed = true;
                HasFailed = !isWritten;
            }
            return isWritten;
        }
    }

    private ReadOnlySpan<byte> ToJson(Dictionary<string, object> values)
    {
        buffer.ResetWrittenCount();
        using var json = new Utf8JsonWriter(buffer, Format);
        json.WriteStartObject();
        json.WriteNumber(WritesKey, Writes);
        foreach (var (key, value) in values)
        {
            if (value is string text)
                Write(json, key, text);
            else if (value is Lazy<string> laterText)
                Write(json, key, laterText.Value);
            else if (value is byte[] bytes)
                json.WriteBase64String(key, bytes);
            else if (value is Lazy<byte[]> later)
                json.WriteBase64String(key, later.Value);
            else if (value is int whole)
                json.WriteNumber(key, whole);
            else
                json.WriteNumber(key, (float)value);
        }
        json.WriteEndObject();
        json.Flush();
        return buffer.WrittenSpan;
    }

    /// <summary>
    /// Writes a text in pieces: for a whole one the writer would take six times its length, and every thread that ever saved would
    /// keep that.
    /// </summary>
    private static void Write(Utf8JsonWriter json, string key, string text)
    {
        json.WritePropertyName(key);
        var rest = text.AsSpan();
        for (; rest.Length > Piece; rest = rest[Piece..])
            json.WriteStringValueSegment(rest[..Piece], isFinalSegment: false);
        json.WriteStringValueSegment(rest, isFinalSegment: true);
    }

    private static PreferenceStore? Load(string path)
    {
        var bytes = SafeFile.Read(path);
        return bytes == null ? null : Parse(bytes);
    }

    private static PreferenceStore Parse(byte[] bytes)
    {
        var store = new PreferenceStore();
        var values = store.kept;
        using var json = JsonDocument.Parse(bytes);
        foreach (var entry in json.RootElement.EnumerateObject())
        {
            if (entry.Value.ValueKind == JsonValueKind.String)
                values[entry.Name] = entry.Value.GetString()!;
            else if (entry.Value.TryGetInt32(out var whole))
                values[entry.Name] = whole;
            else
                values[entry.Name] = entry.Value.GetSingle();
        }
        if (values.Remove(WritesKey, out var writes))
            store.Writes = writes as int? ?? 0;
        return store;
    }
}
