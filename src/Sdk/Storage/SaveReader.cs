using System.Globalization;
using System.Numerics;
using System.Text.Json;
using Engine;

namespace Sdk.Storage;

/// <summary>Fills a record from a JSON object. Fields that the text lacks, or holds no value for, stay as they are.</summary>
internal sealed class SaveReader(JsonElement json) : RecordFields
{
    public override void Value<T>(string name, ref T value, bool force)
    {
        if (Find(name) is not { } member)
            return;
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
        value = default!;
        if (typeof(T) == typeof(int) && json.ValueKind == JsonValueKind.Number && json.TryGetInt32(out var whole))
            value = (T)(object)whole;
        else if (typeof(T) == typeof(string))
            value = (T)
                (object)(json.ValueKind is JsonValueKind.String or JsonValueKind.Null ? json.GetString()! : json.GetRawText());
        else if (typeof(T).IsAssignableTo(typeof(StorageBase)))
        {
            if (json.ValueKind != JsonValueKind.Object)
                return false;
            value = Activator.CreateInstance<T>();
            ((ISaved)value!).Read(json);
        }
        else
            return TryParse(json.ValueKind == JsonValueKind.String ? json.GetString()! : json.GetRawText(), out value);
        return true;
    }

    /// <summary>Reads a number or flag from its text, as dictionary keys are saved.</summary>
    public static bool TryParse<T>(string text, out T value)
    {
        var ok = false;
        object? read = null;
        if (typeof(T) == typeof(string))
        {
            ok = true;
            read = text;
        }
        else if (typeof(T) == typeof(bool))
        {
            ok = TryFlag(text, out var flag);
            read = flag;
        }
        else if (typeof(T) == typeof(double))
        {
            ok = double.TryParse(text, CultureInfo.InvariantCulture, out var number);
            read = number;
        }
        else if (typeof(T) == typeof(float))
        {
            ok = float.TryParse(text, CultureInfo.InvariantCulture, out var number);
            read = number;
        }
        else if (typeof(T) == typeof(int))
        {
            ok = TryWhole<int>(text, out var number);
            read = number;
        }
        else if (typeof(T) == typeof(long))
        {
            ok = TryWhole<long>(text, out var number);
            read = number;
        }
        else if (typeof(T) == typeof(uint))
        {
            ok = TryWhole<uint>(text, out var number);
            read = number;
        }
        else if (typeof(T) == typeof(ulong))
        {
            ok = TryWhole<ulong>(text, out var number);
            read = number;
        }
        value = ok ? (T)read! : default!;
        return ok;
    }

    /// <summary>Other programs write the same whole number as 12.0 or 1.2e1, and a flag as 1.</summary>
    private static bool TryWhole<T>(string text, out T number)
        where T : struct, IBinaryInteger<T>, IMinMaxValue<T>
    {
        if (T.TryParse(text, CultureInfo.InvariantCulture, out number))
            return true;
        if (bool.TryParse(text, out var flag))
        {
            number = flag ? T.One : T.Zero;
            return true;
        }
        if (!decimal.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out var written))
            return false;
        var whole = Math.Round(written);
        if (whole < decimal.CreateChecked(T.MinValue) || whole > decimal.CreateChecked(T.MaxValue))
            return false;
        number = T.CreateChecked(whole);
        return true;
    }

    private static bool TryFlag(string text, out bool flag)
    {
        if (bool.TryParse(text, out flag))
            return true;
        var isNumber = double.TryParse(text, CultureInfo.InvariantCulture, out var number);
        flag = isNumber && number != 0;
        return isNumber;
    }

    private JsonElement? Find(string name)
    {
        if (!json.TryGetProperty(name, out var found))
            foreach (var member in json.EnumerateObject())
                if (member.Name.Equals(name, StringComparison.OrdinalIgnoreCase))
                    found = member.Value;
        return found.ValueKind is JsonValueKind.Undefined or JsonValueKind.Null ? null : found;
    }
}
