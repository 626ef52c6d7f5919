using System.Collections.Concurrent;
using System.Text.Json;
using Engine;
using Game.Config.Hotel;
using Game.Hotel;
using Hotel;
using Rooms;

const int CheckedGames = 12;
var task = args.FirstOrDefault();
var games = 300;
var isKnown = args.Length switch
{
    0 => true,
    1 => task is "--check" or "simulate" or "balance",
    2 => task is "simulate" or "balance" && int.TryParse(args[1], out games) && games > 0,
    _ => false,
};
if (!isKnown)
{
    Console.Error.WriteLine(
        """
        Hotel                   makes the tables of the hotel's maps and lessons
        Hotel --check           changes nothing; fails when any of it is stale or does not fit, or a level hangs or cannot be won
        Hotel simulate [GAMES]  plays each level 300 times with each kind of computer player, and prints who wins
        Hotel balance [GAMES]   measures each level's goal and time anew, then makes the tables
        """
    );
    return 2;
}

var output = new Output(Resources.Folder);
var goalsFile = Path.Combine(Path.GetDirectoryName(Resources.Folder)!, "tools", "Hotel", "goals.json");
var faults = new List<string>();
var logged = new ConcurrentQueue<string>();
Log.Sink = (level, text) =>
{
    if (level != LogLevel.Info)
        logged.Enqueue(text);
};
try
{
    HotelConfigManager.Instance.InitConfig();
    HotelConfigManager.Instance.World.InitConfig();
    var measures = JsonSerializer.Deserialize<Measure[]>(File.ReadAllText(goalsFile))!.ToDictionary(measure => measure.Level);
    var texts = new SortedDictionary<string, string>(StringComparer.Ordinal);
    var measured = new List<Measure>();
    foreach (var id in Catalogue.Maps)
    {
        var layout = MapLayout.Parse(File.ReadAllText(Path.Combine(output.Folder, $"{MapLayout.PathOf(id)}.json")));
        var tables = Tables.Make(layout, measures, texts);
        if (task == "balance")
            measured.AddRange(new Career(tables, layout, games).Balance());
        faults.AddRange(Checks.Run(layout, tables, output.Folder).Select(fault => $"Map {id}: {fault}."));
        Tables.Write(output, tables);
        if (faults.Count > 0)
            continue;
        if (task == "--check")
            faults.AddRange(new Career(tables, layout, CheckedGames).Check());
        if (task != "simulate")
            continue;
        foreach (var line in new Career(tables, layout, games).Report(faults).Prepend(Career.Heading))
            Console.WriteLine(line);
    }
    if (task == "balance")
        File.WriteAllText(goalsFile, Output.Rows(measured) + "\n");
    Tables.WriteLessons(output, texts);
    output.Add(
        "Configs/LocaleConfig/locale_en/hotel-facilities.json",
        Output.Rows(texts.Select(text => new { text.Key, text.Value }))
    );
}
catch (Exception error) when (error is IOException or JsonException or KeyNotFoundException)
{
    faults.Add(error.Message);
}

faults.AddRange(logged.Distinct());
if (faults.Count == 0 && task != "simulate")
{
    var stale = output.Finish(write: task != "--check");
    if (task != "--check")
        Console.WriteLine($"{stale.Count} files changed");
    else
        faults.AddRange(stale.Select(file => $"{file} is stale: dotnet run --project tools/Hotel"));
}
faults.ForEach(Console.Error.WriteLine);
return faults.Count == 0 ? 0 : 1;
