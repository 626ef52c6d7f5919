using Game.Config.Levels;
using Tools;

namespace Levels;

/// <summary>
/// Writes the sheets of the level table. Only levels of the main road have a second variant. The road is there twice, from its 21st
/// level on: a row of its own lets each level begin with a first try once more. Its rows stand in the order of play, before those of
/// the branch maps.
/// </summary>
public static class LevelTables
{
    public static string Write(IReadOnlyCollection<(LevelDesign Level, LevelHand Hand)> levels)
    {
        var designed = levels.Where(static each => !each.Level.IsBranch).ToArray();
        var branches = levels.Where(static each => each.Level.IsBranch).ToArray();
        var repeated = designed.Where(static each => each.Level.Number >= Curve.FirstRepeated).ToArray();
        (LevelDesign Level, CardPassParam Deal)[] Rows(
            IEnumerable<(LevelDesign Level, LevelHand Hand)> offRoad,
            Func<LevelDesign, LevelHand, CardPassParam> dealOf
        ) =>
            [
                .. designed.Select(each => (each.Level, dealOf(each.Level, each.Hand))),
                .. repeated.Select(each =>
                {
                    var again = each.Level.Again(repeated.Length);
                    return (again, dealOf(each.Level, each.Hand) with { Id = again.Id });
                }),
                .. offRoad.Select(each => (each.Level, dealOf(each.Level, each.Hand))),
            ];
        var usual = Rows(branches, static (level, hand) => Curve.Deal(level, hand));
        var late = Rows(branches, Curve.LateDeal);
        var kinder = Rows([], Curve.DealB);
        (string Name, IEnumerable<object> Rows)[] sheets =
        [
            ("cardpassconfig", usual.Select(static each => Curve.Row(each.Level))),
            ("cardpassparam", usual.Concat(late).Select(static each => each.Deal)),
            ("cardpassconfig_b", kinder.Select(static each => Curve.Row(each.Level))),
            ("cardpassparam_b", kinder.Select(static each => each.Deal)),
        ];
        return Output.Sheets(sheets.Select(static sheet => (sheet.Name, sheet.Rows.Select(Output.Filled))));
    }
}
