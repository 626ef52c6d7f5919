using Engine;
using Game.Cards.Rules;
using Tools;

namespace Levels;

/// <summary>Turns the design book into the game's files.</summary>
public static class Make
{
    /// <summary>A level keeps its hand unless its layout changed or its number is one to <paramref name="retune"/>.</summary>
    public static int Run(Predicate<int> retune)
    {
        var kept = Shipped
            .Levels.Where(level => !retune(Shipped.Number(level)))
            .ToDictionary(level => level.Id, level => level.HandCardList.Count);
        var designs = DesignBook.Read(Shipped.Designs);
        var faults = designs.AsParallel().AsOrdered().Select(Fault).OfType<string>().ToList();
        if (faults.Count > 0)
            throw new DesignException(string.Join('\n', faults));
        var stocks = new int[designs.Count];
        Parallel.For(0, designs.Count, i =>
            stocks[i] =
                kept.TryGetValue(designs[i].Id, out var stock) && HasSameLayout(designs[i], stock)
                    ? stock
                    : Tuner.Stock(designs[i], Shipped.Global)
        );
        var changed = Files([.. designs.Zip(stocks)]).Finish(write: true);
        Console.WriteLine($"{designs.Count} levels made, {changed.Count} files changed.");
        return 0;
    }

    /// <summary>The layouts and the level table as they should be.</summary>
    /// <param name="levels">Each with the cards in its hand.</param>
    internal static Output Files(IReadOnlyCollection<(LevelDesign Level, int Stock)> levels)
    {
        var output = new Output(Resources.Folder);
        foreach (var (level, stock) in levels)
        {
            var deal = Curve.Deal(level, stock);
            output.Own(FileOf(deal.Name), LayoutFiles.Write(LayoutMaker.Make(level, stock)));
            if (deal.Name2.Length > 0)
                output.Own(FileOf(deal.Name2), LayoutFiles.Write(LayoutMaker.Make(level, stock, lesson: true)));
        }
        output.Add("Configs/QZ7/cardpassconfig.json", LevelTables.Write(levels));
        return output;
    }

    private static string FileOf(string layout) => $"{CardPassModle.LayoutPath}{layout}.json";

    private static bool HasSameLayout(LevelDesign level, int stock)
    {
        var file = Path.Combine(Resources.Folder, FileOf($"{level.Number}"));
        return File.Exists(file) && File.ReadAllText(file) == LayoutFiles.Write(LayoutMaker.Make(level, stock)) + "\n";
    }

    private static string? Fault(LevelDesign level)
    {
        try
        {
            Curve.Level(level, Tuner.MostStock);
            return null;
        }
        catch (DesignException fault)
        {
            return fault.Message;
        }
    }
}
