/*
 * Checks level data and returns an exit code. Run examines the shipped tables and layouts through
 * Faults, which also brings in Book if the design folder exists; Sketches works from the design
 * book alone, building each layout with Curve.Level. Both gather plain messages in a list and end
 * in Print. The checks of single levels come first, and Repeats and Fifty then look at the levels
 * together.
 */
using Engine;
using Game.App;
using Game.Cards.Rules;
using Game.Config;
using Game.Config.General;

namespace Levels;

/// <summary>Names everything in level tables and layouts that cannot be right, with file, sheet and row.</summary>
public static class Check
{
    public static int Run() => Print(Faults());

    /// <summary>The same for the layouts of the design book, which may not be made yet.</summary>
    public static int Sketches()
    {
        var designs = DesignBook.Read(Shipped.Designs);
        // Designs are checked in parallel, so Sketch must not change anything shared. AsOrdered
        // keeps the messages in the order of the book.
        var faults = designs.AsParallel().AsOrdered().SelectMany(Sketch).ToList();
        faults.AddRange(Repeats.Find(designs.ConvertAll(static design => Curve.Level(design, Tuner.LeastStock))));
        // The lines are a report and go to standard output; only the strays count as faults.
        var (lines, strays) = Fifty.Of(designs);
        lines.ForEach(Console.WriteLine);
        faults.AddRange(strays);
        return Print(faults);
    }

    private static IEnumerable<string> Sketch(LevelDesign design)
    {
        var layout = Curve.Level(design, Tuner.LeastStock).Layout;
        var faults = LayoutCheck.Faults(layout);
        // Blemishes are looked for only in levels of a chapter; other levels answer for faults
        // alone.
        if (design.IsTidied)
            faults = faults.Concat(LayoutCheck.Blemishes(layout));
        return faults.Select(fault => $"{design.Place}, level {design.Number}: {fault}.");
    }

    /// <summary>
    /// Faults go to the error stream and the summary to standard output. The result, 0 or 1,
    /// becomes that of Run and Sketches.
    /// </summary>
    private static int Print(List<string> faults)
    {
        foreach (var fault in faults)
            Console.Error.WriteLine(fault);
        Console.WriteLine(faults.Count == 0 ? $"{Shipped.Levels.Count} levels are in order." : $"{faults.Count} faults");
        return faults.Count == 0 ? 0 : 1;
    }

    public static List<string> Faults()
    {
        // The locale comes first because the table check below asks it whether each text exists in
        // English.
        LocaleConfigManager.Instance.LoadBakLocale();
        LocaleConfigManager.Instance.InitConfigs();
        var faults = new List<string>(
            Features.CheckTables(
                sprite => Resources.FindFile("sprites/" + sprite, ".svg") != null,
                text => LocaleConfigManager.Instance.Has(text, "en")
            )
        );
        faults.AddRange(CardPassModle.Instance.Problems);
        foreach (var level in Shipped.Levels)
        {
            var place = $"Configs/CardPassDataConfig/CardPassData{level.Name}";
            faults.AddRange(Layout(level, isLater: true, place));
            // The first play has a layout of its own only if there is a second card list.
            if (level.CardDataList2 != null)
                faults.AddRange(Layout(level, isLater: false, place + ", first play"));
        }
        var game = QZ7CfgGameConfigManager.Instance;
        var road = CardPassModle.Instance.CardPassList;
        if (game.CardPassCycleList.FirstOrDefault()?.CycleFinalLevel != road.Count)
            faults.Add(
                $"Configs/QZ7/gameconfig, sheet cardpasscycle, row 1: CycleFinalLevel should be {road.Count}, the number of levels."
            );
        // Takes the last match in list order, not the highest id, so it relies on the levels being
        // sorted. At least one level outside the branch maps must exist, or reading Id throws.
        var last = Shipped.Levels.FindLast(static level => level.Id < CardPassModle.FirstBranchPassId)!.Id;
        if (game.MapConfigList[^1].PassEndId != last)
            faults.Add(
                $"Configs/QZ7/gameconfig, sheet mapconfig, last row: PassEndId should be {last}, the last designed level."
            );
        faults.AddRange(Repeats.Find(Shipped.Levels));
        if (Directory.Exists(Shipped.Designs))
            faults.AddRange(Book());
        return faults;
    }

    private static IEnumerable<string> Layout(CardPassData level, bool isLater, string place)
    {
        var played = CardUtil.DeepCopyUseCardPassDataByIsSecondEnter(level, isLater);
        return LayoutCheck.Faults(played.Layout).Select(fault => $"{place}: {fault}.");
    }

    /// <summary>Blemishes of the design book, and files that no longer say what it says.</summary>
    private static IEnumerable<string> Book()
    {
        var designs = DesignBook.Read(Shipped.Designs);
        var levels = Shipped.Levels;
        // Everything below pairs designs and levels by index, and Zip would silently drop the
        // surplus of the longer list. With unequal counts this one message is given and the rest
        // is left out.
        if (designs.Count != levels.Count)
        {
            yield return $"The design book has {designs.Count} levels, the game {levels.Count}: run 'Levels make'.";
            yield break;
        }
        // The blemishes are sought in the shipped layout but reported at the line of the design,
        // where a change has to be made.
        for (var i = 0; i < designs.Count; i++)
            if (designs[i].IsTidied)
                foreach (var blemish in LayoutCheck.Blemishes(levels[i].Layout))
                    yield return $"{designs[i].Place}, level {designs[i].Number}: {blemish}.";
        foreach (var stray in Fifty.Of(designs).Faults)
            yield return stray;
        var hands = levels.Select(LevelHand.Of);
        // Each file that Finish names becomes a fault. It is called with write: false, since this
        // is a check and making the files is left to 'Levels make'.
        foreach (var file in Make.Files([.. designs.Zip(hands)]).Finish(write: false))
            yield return $"{file} differs from the design book and its curve: run 'Levels make'.";
    }
}
