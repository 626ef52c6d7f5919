/*
 * Run takes the hands of the shipped levels, checks the whole design book, tunes in parallel what
 * is new or changed, and then writes all files in one go. Files renders layouts and tables from
 * pairs of level and hand, and HasSameLayout renders a layout the same way to compare it with the
 * one on disk. The shipped state must therefore be read and compared before Finish writes.
 */
using Engine;
using Game.Cards.Rules;
using Tools;

namespace Levels;

/// <summary>Turns the design book into the game's files.</summary>
public static class Make
{
    /// <summary>A level keeps its hand and deal unless its layout changed or its number is one to <paramref name="retune"/>.</summary>
    public static int Run(Predicate<int> retune)
    {
        var kept = Shipped
            .Levels.Where(level => !retune(Shipped.Number(level)))
            .ToDictionary(static level => level.Id, LevelHand.Of);
        var designs = DesignBook.Read(Shipped.Designs);
        // Faults are gathered from all designs and reported together in the order of the book,
        // before the slow tuning starts.
        var faults = designs.AsParallel().AsOrdered().Select(Fault).OfType<string>().ToList();
        if (faults.Count > 0)
            throw new DesignException(string.Join('\n', faults));
        var hands = new LevelHand[designs.Count];
        // Each takes a second, which would make the runtime start ever more threads.
        var cores = new ParallelOptions { MaxDegreeOfParallelism = Environment.ProcessorCount };
        Parallel.For(0, designs.Count, cores, i =>
        {
            var level = designs[i];
            // A new hand has no first deal, so one is searched for again below where the level
            // needs it.
            if (!kept.TryGetValue(level.Id, out var hand) || !HasSameLayout(level, hand))
                hand = new LevelHand(Tuner.Stock(level, Shipped.Global));
            // This runs for kept hands too, and must come before the search for a deal, which
            // depends on the stock.
            hand = hand with { Stock = Tuner.StockForLater(level, hand.Stock, Shipped.Global) };
            if (Curve.HasFirstDeal(level) && hand.First is null)
                hand = hand with { First = DealFinder.Find(level, hand.Stock, Shipped.Global) };
            // Each pass writes only its own place, so no lock is needed and the hands stay in the
            // order of the designs for Zip.
            hands[i] = hand;
        });
        var changed = Files([.. designs.Zip(hands)]).Finish(write: true);
        Console.WriteLine($"{designs.Count} levels made, {changed.Count} files changed.");
        var large = designs
            .Zip(hands)
            .Where(static each => !each.First.IsBranch && each.Second.OnFirstTry >= Curve.LargeHand)
            .Select(static each => each.First.Number)
            .ToList();
        Console.WriteLine(
            $"{large.Count} first tries have {Curve.LargeHand} cards or more in the hand: {string.Join(", ", large)}"
        );
        return 0;
    }

    /// <summary>The layouts and the level table as they should be.</summary>
    internal static Output Files(IReadOnlyCollection<(LevelDesign Level, LevelHand Hand)> levels)
    {
        var output = new Output(Resources.Folder);
        foreach (var (level, hand) in levels)
        {
            var deal = Curve.Deal(level, hand);
            output.Own(FileOf(deal.Name), LayoutFiles.Write(LayoutMaker.Make(level, hand)));
            // An empty second name means that the first try has no layout of its own.
            if (deal.Name2.Length > 0)
                output.Own(FileOf(deal.Name2), LayoutFiles.Write(LayoutMaker.Make(level, hand, isFirst: true)));
        }
        output.Add("Configs/QZ7/cardpassconfig.json", LevelTables.Write(levels));
        return output;
    }

    private static string FileOf(string layout) => $"{CardPassModle.LayoutPath}{layout}.json";

    // That of the first try counts: it decides the hand and the deal.
    private static bool HasSameLayout(LevelDesign level, LevelHand hand)
    {
        var deal = Curve.Deal(level, hand);
        var isFirst = deal.Name2.Length > 0;
        var file = Path.Combine(Resources.Folder, FileOf(isFirst ? deal.Name2 : deal.Name));
        // A missing file counts as changed. The file on disk ends with a line break that Write
        // does not add.
        return File.Exists(file) && File.ReadAllText(file) == LayoutFiles.Write(LayoutMaker.Make(level, hand, isFirst)) + "\n";
    }

    /// <summary>
    /// Gives the message of a design fault, or null, which OfType drops; other exceptions go
    /// through. The result of Curve.Level is not needed here.
    /// </summary>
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
