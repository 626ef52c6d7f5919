using Game.Cards.Rules;

namespace Levels;

/// <summary>Turns the design book into the game's files.</summary>
public static class Make
{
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
                kept.TryGetValue(designs[i].Id, out var stock) && Shipped.IsMadeFrom(designs[i], stock)
                    ? stock
                    : Tuner.Stock(designs[i], Shipped.Global)
        );

        var folder = Path.Combine(Engine.Resources.Folder, "Configs", "CardPassDataConfig");
        if (Directory.Exists(folder))
            Directory.Delete(folder, true);
        Directory.CreateDirectory(folder);
        for (var i = 0; i < designs.Count; i++)
        {
            var deal = Curve.Deal(designs[i], stocks[i]);
            Write(deal.Name, LayoutMaker.Make(designs[i], stocks[i]));
            if (deal.Name2.Length > 0)
                Write(deal.Name2, LayoutMaker.Make(designs[i], stocks[i], lesson: true));
        }
        File.WriteAllText(
            Path.Combine(Engine.Resources.Folder, "Configs", "QZ7", "cardpassconfig.json"),
            LevelTables.Write([.. designs.Zip(stocks)])
        );
        Console.WriteLine($"{designs.Count} levels made.");
        return 0;

        void Write(string name, CardPassEditData layout) =>
            File.WriteAllText(Path.Combine(folder, $"CardPassData{name}.json"), LayoutFiles.Write(layout));
    }
}
