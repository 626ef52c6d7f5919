using Tools;

namespace Levels;

/// <summary>Writes the sheets of the level table. Only levels of the main road have a second variant.</summary>
public static class LevelTables
{
    /// <param name="levels">Each with the cards in its hand.</param>
    public static string Write(IReadOnlyCollection<(LevelDesign Level, int Stock)> levels)
    {
        var road = levels.Where(static each => !each.Level.IsBranch).ToArray();
        (string Name, IEnumerable<object> Rows)[] sheets =
        [
            ("cardpassconfig", levels.Select(static each => Curve.Row(each.Level))),
            (
                "cardpassparam",
                ((int[])[Curve.Everybody, Curve.LatePayers]).SelectMany(useType =>
                    levels.Select(each => Curve.Deal(each.Level, each.Stock, useType))
                )
            ),
            ("cardpassconfig_b", road.Select(static each => Curve.Row(each.Level))),
            ("cardpassparam_b", road.Select(static each => Curve.DealB(each.Level, each.Stock))),
        ];
        return Output.Sheets(sheets.Select(static sheet => (sheet.Name, sheet.Rows.Select(Output.Filled))));
    }
}
