using Tools;

namespace Levels;

/// <summary>Writes the sheets of the level table. Only levels of the main road have a second variant.</summary>
public static class LevelTables
{
    public static string Write(IReadOnlyCollection<(LevelDesign Level, LevelHand Hand)> levels)
    {
        var road = levels.Where(static each => !each.Level.IsBranch).ToArray();
        (string Name, IEnumerable<object> Rows)[] sheets =
        [
            ("cardpassconfig", levels.Select(static each => Curve.Row(each.Level))),
            (
                "cardpassparam",
                levels
                    .Select(static each => Curve.Deal(each.Level, each.Hand))
                    .Concat(levels.Select(static each => Curve.LateDeal(each.Level, each.Hand)))
            ),
            ("cardpassconfig_b", road.Select(static each => Curve.Row(each.Level))),
            ("cardpassparam_b", road.Select(static each => Curve.DealB(each.Level, each.Hand))),
        ];
        return Output.Sheets(sheets.Select(static sheet => (sheet.Name, sheet.Rows.Select(Output.Filled))));
    }
}
