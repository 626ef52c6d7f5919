using Bench;

// One line a figure: name, value, unit, and its target where it has one. Without a name everything is measured.
// "tour" goes through all scenes and windows; "scenes" and "windows" are its halves, and further words choose among them: "scenes
// season win".
// Measure on a quiet machine. Under "chrt" the runtime's workers outrank the game, and a long run can lock up.
// BENCH_PICTURES names a folder for a picture of each screen.
if (Settings.Read(args) is not { } settings)
    return 2;
using var screen = new VirtualScreen(settings.Window.Size);
var measured = false;
if (Asked("start"))
    StartBench.Run(settings.Window);
if (Asked("consent"))
    ConsentBench.Run(settings.Window);
foreach (var name in InGame.Benches.Keys)
    if (Asked(name, isPartOfAll: name is not ("scenes" or "windows")))
        InGame.Run(name, args);
if (Asked("still"))
    StillBench.Run(settings.Window);
if (Asked("window"))
    WindowBench.Run();
if (Asked("server"))
    ServerBench.Run();
if (Asked("download"))
    DownloadBench.Run(settings.Window);
if (Asked("net"))
    NetworkBench.Run();
if (Asked("table"))
    TableBench.Run();
if (Asked("hotel-rules"))
    HotelRulesBench.Run();
if (!measured)
    Console.Error.WriteLine(
        $"There are: start, consent, {string.Join(", ", InGame.Benches.Keys)}, still, window, server, download, net, table, hotel-rules."
    );
return measured ? 0 : 2;

bool Asked(string name, bool isPartOfAll = true)
{
    var isAsked = settings.Words is [var first, ..] ? first == name : isPartOfAll;
    measured |= isAsked;
    return isAsked;
}
