using System.Text.Json;
using Game.Hotel;
using Hotel;
using Rooms;

if (args is not ([] or ["--check"]))
{
    Console.Error.WriteLine("""
        Hotel            makes the tables and templates of the hotel's maps from resources/Configs/Map*Config/map.json
        Hotel --check    changes nothing, and fails when any of it is stale or does not fit together
        """);
    return 2;
}

var top = new DirectoryInfo(AppContext.BaseDirectory);
while (!Directory.Exists(Path.Combine(top.FullName, "resources", "sprites")))
    top = top.Parent ?? throw new DirectoryNotFoundException("There is no resources folder above this program");
var output = new Output(Path.Combine(top.FullName, "resources"));
var faults = new List<string>();
try
{
    var texts = new SortedDictionary<string, string>(StringComparer.Ordinal);
    foreach (var id in Catalogue.Maps)
    {
        var layout = MapLayout.Parse(File.ReadAllText(Path.Combine(output.Folder, $"{MapLayout.PathOf(id)}.json")));
        var tables = Tables.Make(layout, texts);
        faults.AddRange(Checks.Run(layout, tables, output.Folder).Select(fault => $"Map {id}: {fault}."));
        Tables.Write(output, tables);
    }
    Tables.WriteLessons(output, texts);
    output.Add("Configs/LocaleConfig/locale_en/hotel-facilities.json", Output.Rows(texts.Select(text => new { text.Key, text.Value })));
}
catch (Exception error) when (error is IOException or JsonException or KeyNotFoundException)
{
    faults.Add(error.Message);
}

if (faults.Count == 0)
{
    var stale = output.Finish(write: args is []);
    if (args is []) Console.WriteLine($"{stale.Count} files changed");
    else faults.AddRange(stale.Select(file => $"{file} is stale: dotnet run --project tools/Hotel"));
}
faults.ForEach(Console.Error.WriteLine);
return faults.Count == 0 ? 0 : 1;
