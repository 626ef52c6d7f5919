using System.Globalization;
using System.Numerics;
using System.Text.Json;
using Engine;

namespace Sdk.Storage;

/// <summary>Fills a record from a JSON object. Fields that the text lacks, or holds no value for, stay as they are.</summary>
internal sealed class SaveReader(JsonElement json) : RecordFields
{
    // Each returns null for a text that it cannot read.
    private static readonly Dictionary<Type, Func<string, object?>> Parsers = new()
    {
        [typeof(string)] = static text => text,
        [typeof(bool)] = ParseFlag,
        [typeof(double)] = Parse<double>,
        [typeof(float)] = Parse<float>,
        [typeof(int)] = ParseWhole<int>,
        [typeof(long)] = ParseWhole<long>,
        [typeof(uint)] = ParseWhole<uint>,
        [typeof(ulong)] = ParseWhole<ulong>,
    };

    [ThreadStatic]
    private static bool isWhole;

    /// <summary>Reads a text that lacks only what had no value: the texts that it lacks are then nothing instead of empty.</summary>
    public static void ReadWhole(Action read)
    {
        isWhole = true;
        try
        {
            read();
        }
        finally
        {
            isWhole = false;
        }
    }

    public override void Value<T>(string name, ref T value, bool force)
    {
        if (Find(name) is not { } member)
        {
            if (isWhole && typeof(T) == typeof(string))
                value = default!;
            return;
        }
        if (TryRead<T>(member, out var read))
            value = read;
        else
            Log.Warning($"[storage] {name} keeps its value, the save holds {member.ValueKind}");
    }

    public override void Part(string name, ISaved part)
    {
        if (Find(name) is { } member)
            part.Read(member);
    }

    /// <summary>Reads one value; numbers and flags that were saved as text are understood too.</summary>
    public static bool TryRead<T>(JsonElement json, out T value)
    {
        // Most values are whole numbers, so these are read without a text in between.
        if (typeof(T) == typeof(int) && json.ValueKind == JsonValueKind.Number && json.TryGetInt32(out var whole))
        {
            value = (T)(object)whole;
            return true;
        }
        if (typeof(T).IsAssignableTo(typeof(StorageBase)))
            return TryReadRecord(json, out value);
        var text = json.ValueKind is JsonValueKind.String or JsonValueKind.Null ? json.GetString() : json.GetRawText();
        if (typeof(T) != typeof(string))
            return TryParse(text ?? "", out value);
        value = (T)(object)text!;
        return true;
    }

    /// <summary>Reads a number or flag from its text, as dictionary keys are saved.</summary>
    public static bool TryParse<T>(string text, out T value)
    {
        var read = Parsers.GetValueOrDefault(typeof(T))?.Invoke(text);
        value = read is null ? default! : (T)read;
        return read is not null;
    }

    private static bool TryReadRecord<T>(JsonElement json, out T value)
    {
        value = default!;
        if (json.ValueKind != JsonValueKind.Object)
            return false;
        value = Activator.CreateInstance<T>();
        ((ISaved)value!).Read(json);
        return true;
    }

    private static object? Parse<T>(string text)
        where T : struct, IParsable<T> => T.TryParse(text, CultureInfo.InvariantCulture, out var number) ? number : null;

    /// <summary>Other programs write the same whole number as 12.0 or 1.2e1, and a flag as 1.</summary>
    private static object? ParseWhole<T>(string text)
        where T : struct, IBinaryInteger<T>, IMinMaxValue<T>
    {
        if (T.TryParse(text, CultureInfo.InvariantCulture, out var number))
            return number;
        if (bool.TryParse(text, out var flag))
            return flag ? T.One : T.Zero;
        if (!decimal.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out var written))
            return null;
        var whole = Math.Round(written);
        if (whole < decimal.CreateChecked(T.MinValue) || whole > decimal.CreateChecked(T.MaxValue))
            return null;
        return T.CreateChecked(whole);
    }

    private static object? ParseFlag(string text)
    {
        if (bool.TryParse(text, out var flag))
            return flag;
        return double.TryParse(text, CultureInfo.InvariantCulture, out var number) ? number != 0 : null;
    }

    /// <summary>
    /// The value of that name, in other letter case if there is none in the right one; null when it is missing or null.
    /// </summary>
    private JsonElement? Find(string name)
    {
        if (!json.TryGetProperty(name, out var found))
            foreach (var member in json.EnumerateObject())
                if (member.Name.Equals(name, StringComparison.OrdinalIgnoreCase))
                    found = member.Value;
        return found.ValueKind is JsonValueKind.Undefined or JsonValueKind.Null ? null : found;
    }
}
