using System.Diagnostics.CodeAnalysis;
using System.Globalization;
using System.Reflection;
using System.Text;
using System.Text.Json;

namespace Sdk.Core;

/// <summary>
/// Fills the public fields of record classes from JSON rows. A hundred classes are read once each, at the start: there,
/// setting fields by reflection is five times quicker than compiling generated readers for all of them.
/// </summary>
public static class RowReader
{
    private static readonly JsonDocumentOptions Lenient = new()
    {
        CommentHandling = JsonCommentHandling.Skip,
        AllowTrailingCommas = true,
    };

    /// <summary>Called with columns that a class lacks, for tests and tools that look for misspelled ones.</summary>
    public static Action<string>? UnknownColumn { get; set; }

    /// <summary>Parses JSON that may have comments and trailing commas.</summary>
    // Given the text itself, the document would borrow these bytes from the thread, which then keeps them: 2 MB for the levels.
    public static JsonDocument Parse(string text) => JsonDocument.Parse(Encoding.UTF8.GetBytes(text), Lenient);

    /// <summary>
    /// Reads an array of rows. Columns that the class lacks are ignored, absent ones and null keep their default. Throws a
    /// <see cref="JsonException"/> that names row and column of a value of the wrong kind.
    /// </summary>
    public static List<T> Read<[DynamicallyAccessedMembers(DynamicallyAccessedMemberTypes.PublicFields)] T>(
        JsonElement rows,
        StringComparer? names = null
    )
        where T : class, new() => ReadWithTexts<T>(rows, names).ConvertAll(static each => each.Row);

    /// <summary>Likewise, with the text of each row beside it.</summary>
    public static List<(T Row, JsonElement Text)> ReadWithTexts<
        [DynamicallyAccessedMembers(DynamicallyAccessedMemberTypes.PublicFields)] T
    >(JsonElement rows, StringComparer? names = null)
        where T : class, new()
    {
        if (rows.ValueKind == JsonValueKind.Null)
            return [];
        if (rows.ValueKind != JsonValueKind.Array)
            throw new JsonException("is no list of rows");
        var columns = typeof(T)
            .GetFields(BindingFlags.Public | BindingFlags.Instance)
            .ToDictionary(field => field.Name, names ?? StringComparer.OrdinalIgnoreCase);
        var list = new List<(T, JsonElement)>(rows.GetArrayLength());
        var number = 0;
        foreach (var row in rows.EnumerateArray())
        {
            number++;
            if (row.ValueKind == JsonValueKind.Null)
                continue;
            if (row.ValueKind != JsonValueKind.Object)
                throw new JsonException($"row {number} is no row");
            var record = new T();
            foreach (var cell in row.EnumerateObject())
                if (columns.TryGetValue(cell.Name, out var column))
                    Fill(column, record, cell.Value, number);
                else
                    UnknownColumn?.Invoke($"{typeof(T).Name} has no column {cell.Name}.");
            list.Add((record, row));
        }
        return list;
    }

    /// <summary>Copies the rows with their lists, for a reader whose rows must not change with the original ones.</summary>
    public static List<T> Copy<[DynamicallyAccessedMembers(DynamicallyAccessedMemberTypes.PublicFields)] T>(List<T> rows)
        where T : class, new() => rows.ConvertAll(static row => Copy(row, new T()));

    /// <summary>Copies the columns that two kinds of rows share into the second row, and returns that.</summary>
    public static TRow Copy<[DynamicallyAccessedMembers(DynamicallyAccessedMemberTypes.PublicFields)] TShared, TRow>(
        TShared from,
        TRow to
    )
        where TRow : class, TShared
    {
        foreach (var column in typeof(TShared).GetFields(BindingFlags.Public | BindingFlags.Instance))
            column.SetValue(to, CopyOf(column.GetValue(from)));
        return to;
    }

    private static void Fill(FieldInfo column, object record, JsonElement cell, int row)
    {
        if (cell.ValueKind == JsonValueKind.Null)
            return;
        var value = Convert(cell, column.FieldType)
            ?? throw new JsonException($"row {row}, {column.Name}: {cell.GetRawText()} does not fit this column");
        column.SetValue(record, value);
    }

    private static object? CopyOf(object? value) =>
        value switch
        {
            List<int> numbers => numbers.ToList(),
            List<float> fractions => fractions.ToList(),
            List<string> texts => texts.ToList(),
            Array values => values.Clone(),
            _ => value,
        };

    private static object? Convert(JsonElement value, Type type) =>
        value.ValueKind switch
        {
            JsonValueKind.Number when type == typeof(int) => value.TryGetInt32(out var number) ? number : null,
            JsonValueKind.Number when type == typeof(float) => value.TryGetSingle(out var number) ? number : null,
            JsonValueKind.Number when type == typeof(long) => value.TryGetInt64(out var number) ? number : null,
            JsonValueKind.String when type == typeof(string) => value.GetString(),
            // Some classes read an id as a number, others read the same id as a text.
            JsonValueKind.String when type == typeof(int) => NumberIn(value.GetString()),
            JsonValueKind.Number when type == typeof(string) => value.GetRawText(),
            JsonValueKind.True when type == typeof(bool) => true,
            JsonValueKind.False when type == typeof(bool) => false,
            JsonValueKind.Array when type == typeof(List<int>) => Numbers(value),
            JsonValueKind.Array when type == typeof(List<float>) => Fractions(value),
            JsonValueKind.Array when type == typeof(List<string>) => Texts(value),
            JsonValueKind.Array when type == typeof(int[]) => Numbers(value)?.ToArray(),
            JsonValueKind.Array when type == typeof(string[]) => Texts(value)?.ToArray(),
            _ => null,
        };

    private static int? NumberIn(string? text) =>
        int.TryParse(text, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out var number) ? number : null;

    private static List<int>? Numbers(JsonElement values)
    {
        var list = new List<int>(values.GetArrayLength());
        foreach (var value in values.EnumerateArray())
        {
            if (value.ValueKind != JsonValueKind.Number || !value.TryGetInt32(out var number))
                return null;
            list.Add(number);
        }
        return list;
    }

    private static List<float>? Fractions(JsonElement values) =>
        values.EnumerateArray().All(static value => value.ValueKind == JsonValueKind.Number)
            ? [.. values.EnumerateArray().Select(static value => value.GetSingle())]
            : null;

    private static List<string>? Texts(JsonElement values)
    {
        var list = new List<string>(values.GetArrayLength());
        foreach (var value in values.EnumerateArray())
        {
            if (value.ValueKind != JsonValueKind.String)
                return null;
            list.Add(value.GetString()!);
        }
        return list;
    }
}
