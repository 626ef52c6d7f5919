/*
 * Builds the tables, lessons and English texts of the hotel's maps and, depending on the task,
 * checks, simulates or balances their levels. For each map the layout becomes a set of tables,
 * which balancing may still adjust before they go to the shared output. Texts gather over the maps
 * and are written after the last one. Problems collect in one list, which decides whether the
 * output is finished and what the exit code is.
 */
using System.Collections.Concurrent;
using System.Text.Json;
using Engine;
using Game.Config.Hotel;
using Game.Hotel;
using Hotel;
using Tools;

var task = args.FirstOrDefault();
var checks = task == "--check";
var simulates = task == "simulate";
var balances = task == "balance";
var games = checks ? 12 : 300;
// TryParse overwrites the default in games; when it fails, isKnown is false and the run ends
// before games is used.
var isKnown = args.Length switch
{
    0 => true,
    1 => checks || simulates || balances,
    2 => (simulates || balances) && int.TryParse(args[1], out games) && games > 0,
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
var goalsFile = Path.Combine(Resources.Folder, "../tools/Hotel/goals.json");
var faults = new List<string>();
var logged = new ConcurrentQueue<string>();
// Set before the configs load, so that whatever is logged from here on at a level other than Info
// becomes a fault.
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
        // Also sets the goals and times of the tables that are written below.
        if (balances)
            measured.AddRange(new Career(tables, layout, games).Balance());
        Tables.Write(output, tables);
        faults.AddRange(Checks.Run(layout, tables, output.Folder).Select(fault => $"Map {id}: {fault}."));
        // Faults of earlier maps count too: after one in the first map, the later maps are still
        // built and checked, but neither Check nor Report runs for them.
        var canBePlayed = faults.Count == 0;
        if (checks && canBePlayed)
            faults.AddRange(new Career(tables, layout, games).Check());
        if (simulates && canBePlayed)
            foreach (var line in new Career(tables, layout, games).Report(faults).Prepend(Career.Heading))
                Console.WriteLine(line);
    }
    if (balances)
        File.WriteAllText(goalsFile, Output.Rows(measured) + "\n");
    // Adds the lessons' words to the same texts, so it must come before the locale file is made
    // from them.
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
if (checks && faults.Count == 0)
    faults.AddRange(output.Finish(write: false).Select(static file => $"{file} is stale: dotnet run --project tools/Hotel"));
else if (!checks && !simulates && faults.Count == 0)
    Console.WriteLine($"{output.Finish(write: true).Count} files changed");
faults.ForEach(Console.Error.WriteLine);
return faults.Count == 0 ? 0 : 1;
