using System.Text.Json;
using System.Text.Json.Serialization;

namespace Levels;

/// <summary>
/// Writes the sheets of the level table, a row a line, without what is 0, false or empty. Only levels of the main road have a
/// second variant.
/// </summary>
public static class LevelTables
{
    private static readonly JsonSerializerOptions Fields = new()
    {
        IncludeFields = true,
        DefaultIgnoreCondition = JsonIgnoreCondition.WhenWritingDefault,
        Encoder = System.Text.Encodings.Web.JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
    };

    /// <param name="levels">Each with the cards in its hand.</param>
    public static string Write(IReadOnlyCollection<(LevelDesign Level, int Stock)> levels)
    {
        var road = levels.Where(static each => !each.Level.IsBranch).ToArray();
        string[] sheets =
        [
            Sheet("cardpassconfig", levels.Select(static each => Curve.Row(each.Level))),
            Sheet(
                "cardpassparam",
                ((int[])[Curve.Everybody, Curve.LatePayers]).SelectMany(useType =>
                    levels.Select(each => Curve.Deal(each.Level, each.Stock, useType))
                )
            ),
            Sheet("cardpassconfig_b", road.Select(static each => Curve.Row(each.Level))),
            Sheet("cardpassparam_b", road.Select(static each => Curve.DealB(each.Level, each.Stock))),
        ];
        return $"{{\n{string.Join(",\n", sheets)}\n}}\n";
    }

    private static string Sheet<T>(string name, IEnumerable<T> rows) =>
        $"  \"{name}\": [\n    {string.Join(",\n    ", rows.Select(Filled))}\n  ]";

    private static string Filled<T>(T row)
    {
        var columns = JsonSerializer.SerializeToNode(row, Fields)!.AsObject();
        foreach (var (column, value) in columns.ToArray())
            if (value!.ToJsonString() is "[]" or "\"\"")
                columns.Remove(column);
        return columns.ToJsonString(Fields);
    }
}
